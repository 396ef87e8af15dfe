using System.Collections;
using System.Numerics;

namespace Engine.Tests;

public class TweenTests
{
    readonly World world = new();
    readonly List<string> log = [];
    readonly SceneObject o = new SceneObject("o").Live();

    void Run(int tenths)
    {
        for (int i = 0; i < tenths; i++) world.Frame(.1f);
    }

    [Fact]
    public void EveryEaseBeginsAndEndsExactly()
    {
        foreach (var ease in Enum.GetValues<Ease>())
        {
            Assert.Equal((0, 1), (ease.At(0), ease.At(1)));
            Assert.InRange(ease.At(.999f), .95f, 1.05f);
        }
    }

    [Theory]
    [InlineData(Ease.Unset, .75f)]
    [InlineData(Ease.Linear, .5f)]
    [InlineData(Ease.InQuad, .25f)]
    [InlineData(Ease.InOutCubic, .5f)]
    [InlineData(Ease.InBack, -.0876975f)]
    [InlineData(Ease.OutBack, 1.0876975f)]
    [InlineData(Ease.OutBounce, .765625f)]
    public void AnEaseShapesTheWay(Ease ease, float half) => Assert.Equal(half, ease.At(.5f), 1e-4);

    [Fact]
    public void ADrawnCurveRunsThroughItsPointsAndNeverBeyondThem()
    {
        var curve = new Curve { Keys = [new(0, 0), new(.4f, 2), new(1, 1)] };
        Assert.Equal((0, 2, 1, 1), (curve.At(-1), curve.At(.4f), curve.At(1), curve.At(9)));
        for (float t = 0; t < 1; t += .01f) Assert.InRange(curve.At(t), 0, 2);
    }

    [Fact]
    public void NothingMovesUntilToldAndTheEndIsExact()
    {
        var move = o.MoveTo(new(3, 0, 0), .3f).Delay(.1f).Ease(Ease.Linear)
            .OnStart(() => log.Add("start")).OnComplete(() => log.Add("replaced")).OnComplete(() => log.Add("complete"));
        move.Completed += () => log.Add("others");
        Run(5);
        Assert.Equal(0, o.Position.X);
        move.Play();
        Run(2);
        Assert.Equal(1, o.Position.X, 1e-4);
        move.Pause();
        Run(5);
        move.Play();
        Run(2);
        Assert.Equal(new(3, 0, 0), o.Position);
        Assert.True(move is { IsComplete: true, IsOver: true, IsPlaying: false });
        Assert.Equal(["start", "complete", "others"], log);
    }

    [Fact]
    public void StartsAreWrittenAtOnceAndGoalsCanBeRelative()
    {
        o.MoveXTo(2, 1).From(8);
        Assert.Equal(8, o.Position.X);
        o.ScaleTo(0, .1f).Backwards().Play();
        Assert.Equal(Vector3.Zero, o.LocalScale);
        o.MoveTo(new(1, 0, 0), .2f).Relative().Play();
        o.MoveTo(new(0, 5, 0), .3f).Relative().Play();
        Run(3);
        Assert.Equal(Vector3.One, o.LocalScale);
        Assert.True(Vector3.Distance(new(9, 5, 0), o.Position) < 1e-4);
    }

    [Theory]
    [InlineData(350, 10, 0)]
    [InlineData(10, 270, 320)]
    public void ATurnTakesTheShortestWay(float from, float to, float half)
    {
        o.LocalAngles = new(0, 0, from);
        o.TurnTo(new(0, 0, to), .2f).Ease(Ease.Linear).Play();
        Run(1);
        Assert.Equal(half, o.LocalAngles.Z, 1e-3);
        Run(1);
        Assert.Equal(to, o.LocalAngles.Z);
    }

    [Fact]
    public void APunchEndsWhereItBegan()
    {
        o.LocalScale = new(1.1f);
        o.PunchScale(new(.3f), .4f).Play();
        Run(1);
        Assert.NotEqual(1.1f, o.LocalScale.X);
        Run(3);
        Assert.Equal(new(1.1f), o.LocalScale);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void APathIsWalkedAtAnEvenPace(bool curved)
    {
        o.MoveAlong([new(1, 0, 0), new(2, 0, 0), new(8, 0, 0)], .7f, curved).Ease(Ease.Linear).Play();
        Run(3);
        Assert.Equal(4, o.Position.X, .05);
        Run(4);
        Assert.Equal(8, o.Position.X);
    }

    [Fact]
    public void SpeedAndWholeUnits()
    {
        var move = o.MoveXTo(6, 1).AtSpeed(10).Ease(Ease.Linear).Snapped().Play();
        Assert.Equal(.6f, move.Duration, 1e-5);
        var rolled = Tween.Value(0f, 5, .2f, v => log.Add($"{v}")).Snapped().Ease(Ease.Linear).Play();
        Run(2);
        Assert.Equal(2, o.Position.X);
        Assert.Equal(["2", "5"], log);
    }

    [Fact]
    public void ThereAndBackForever()
    {
        var pulse = o.ScaleTo(2, .2f).Ease(Ease.Linear).Forever(backAndForth: true).Play();
        Run(3);
        Assert.Equal(1.5f, o.LocalScale.X, 1e-3);
        Run(5);
        Assert.Equal(1, o.LocalScale.X, 1e-3);
        pulse.OnComplete(() => log.Add("complete")).Kill(complete: true);
        Assert.True(pulse.IsOver);
        Assert.Empty(log);
    }

    [Fact]
    public void OnlyUnscaledTweensMoveWhileTheGameStandsStill()
    {
        Time.Scale = 0;
        o.MoveXTo(1, .1f).Play();
        o.MoveYTo(1, .1f).Unscaled().Play();
        Run(2);
        Assert.Equal(new(0, 1, 0), o.Position);
    }

    [Fact]
    public void KillingWithCompletionRunsTheCallbacksInsideTheCall()
    {
        Tween next = o.MoveYTo(1, .1f);
        var first = o.MoveXTo(4, 1).OnComplete(() => { log.Add("done"); next.Play(); Tween.KillOf(o, true); }).Play();
        var other = o.ScaleTo(3, 1).Play();
        Run(1);
        Tween.KillOf(o, complete: true);
        log.Add("returned");
        Assert.Equal(["done", "returned"], log);
        Assert.Equal((4, 1, 3), (o.Position.X, o.Position.Y, o.LocalScale.X));
        Assert.True(next.IsOver && first.IsOver && other.IsOver);
    }

    [Fact]
    public void AWaitEndsWithTheTweenHoweverItEnds()
    {
        IEnumerator Await(string name, Tween tween)
        {
            yield return tween;
            log.Add($"{name} {Time.Frame}");
        }
        var lost = new SceneObject("lost").Live();
        var killed = o.MoveXTo(1, 9).Play();
        world.Run(Await("done", o.MoveYTo(1, .2f).Play()));
        world.Run(Await("killed", killed));
        world.Run(Await("lost", lost.MoveYTo(1, 9).OnComplete(() => log.Add("wrong")).Play()));
        Run(2);
        killed.Kill();
        Run(1);
        lost.Destroy();
        Run(3);
        Assert.Equal(["done 2", "killed 3", "lost 5"], log);
    }

    [Fact]
    public void AnErrorOfOneLeavesTheOthersAndItsOwnEnd()
    {
        void Note(LogLine line) => log.Add(line.Error!.Message);
        Log.Written += Note;
        try
        {
            Tween.Value(0f, 1, .3f, _ => throw new InvalidDataException("setter")).OnComplete(() => throw new InvalidDataException("callback")).Play();
            o.MoveXTo(1, .3f).Play();
            Run(4);
        }
        finally { Log.Written -= Note; }
        Assert.Equal(["setter", "callback"], log);
        Assert.Equal(1, o.Position.X);
    }
}
