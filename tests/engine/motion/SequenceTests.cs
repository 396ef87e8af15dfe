namespace Engine.Tests;

public class SequenceTests
{
    readonly World world = new();
    readonly List<string> log = [];
    readonly SceneObject o = new SceneObject("o").Live();

    void Run(int tenths)
    {
        for (int i = 0; i < tenths; i++) world.Frame(.1f);
    }

    Tween Named(string name, float seconds = .2f) =>
        Tween.Value(0f, 1, seconds, _ => { }).OnStart(() => log.Add($"{name} from {Time.Frame}")).OnComplete(() => log.Add($"{name} to {Time.Frame}"));

    [Fact]
    public void PartsRunInTheirOrderOfTime()
    {
        var inner = Sequence.Of(Named("c")).Delay(.1f);
        var all = Sequence.Of(Named("a"), Named("b"))
            .Append(.1f).Append(() => log.Add($"call {Time.Frame}"))
            .Insert(.1f, inner).Prepend(.1f).OnComplete(() => log.Add("end"));
        Assert.Equal(.6f, all.Duration, 1e-5);
        all.Play();
        Run(8);
        Assert.Equal(["a from 1", "a to 3", "c from 3", "b from 3", "c to 5", "b to 5", "call 6", "end"], log);
    }

    [Fact]
    public void AnEmptyOneCompletesAtTheNextUpdate()
    {
        Sequence.Of().OnComplete(() => log.Add("end")).Play();
        Assert.Empty(log);
        world.Frame(0);
        Assert.Equal(["end"], log);
    }

    [Theory]
    [InlineData(false, .5f)]
    [InlineData(true, 2)]
    public void RoundsPutEverythingBackFirst(bool backAndForth, float inTheSecond)
    {
        // Two moves of one value: going round again must begin with the first one's start.
        Sequence.Of(o.MoveXTo(1, .1f).Ease(Ease.Linear), o.MoveXTo(3, .1f).Ease(Ease.Linear)).Append(() => log.Add("call"))
            .Forever(backAndForth).Play();
        Run(2);
        world.Frame(.05f);
        Assert.Equal(inTheSecond, o.Position.X, 1e-3);
        Run(2);
        Assert.Equal(.5f, o.Position.X, 1e-3);
        Assert.Equal(2, log.Count);
    }

    [Fact]
    public void CompletingItRunsWhatIsLeftAndKillingAPartSkipsIt()
    {
        var part = o.MoveXTo(5, .2f);
        var all = Sequence.Of(Named("a"), part, o.MoveYTo(2, .2f)).Append(() => log.Add("call")).Play();
        Run(1);
        part.Kill();
        all.Kill(complete: true);
        Assert.Equal((0, 2), (o.Position.X, o.Position.Y));
        Assert.Equal(["a from 1", "a to 1", "call"], log);
    }

    [Fact]
    public void APartWhoseTargetIsGoneHoldsNothingUp()
    {
        var lost = new SceneObject("lost").Live();
        Sequence.Of(lost.MoveXTo(1, .2f), o.MoveXTo(1, .1f)).OnComplete(() => log.Add("end")).Play();
        lost.Destroy();
        Run(3);
        Assert.Equal(["end"], log);
        Assert.Equal(1, o.Position.X);
    }

    [Fact]
    public void AnEndlessPartIsAMistake() =>
        Assert.Throws<ArgumentException>(() => Sequence.Of(o.MoveXTo(1, 1).Forever()));
}
