using System.Collections;

namespace Engine.Tests;

public class ClipTests
{
    readonly World world = new();
    readonly List<string> log = [];

    sealed class Called(List<string> log) : Component
    {
        void Step(string foot) => log.Add($"{foot} {Time.Frame}");
        void Done() => log.Add($"done {Time.Frame}");
    }

    Clip Walk => new Clip("walk").Ease(Ease.Linear)
        .Turn("leg", (0, 0f), (.2f, 90f), (.4f, 0f))
        .Value("leg", (SceneObject o, string shoe) => o.Layer = shoe, (0, "up"), (.3f, "down"))
        .Call(0, "Step", "left").Call(.2f, "Step", "right").Call(.4f, "Done").Call(.4f, "Nowhere");

    (ClipPlayer Player, SceneObject Leg) Figure(ClipPlayer player)
    {
        var leg = new SceneObject("leg");
        new SceneObject("figure") { player, new Called(log), new SceneObject("body") { leg } }.Live();
        return (player, leg);
    }

    void Run(int tenths)
    {
        for (int i = 0; i < tenths; i++) world.Frame(.1f);
    }

    [Fact]
    public void PartsMoveByKeysAndMethodsAreCalledOnTheWay()
    {
        var warnings = new List<string>();
        void Warned(LogLine line) => warnings.Add(line.Text);
        Log.Written += Warned;
        var (player, leg) = Figure(new SkeletalClip(Walk));
        IEnumerator Wait()
        {
            yield return player.Play("walk");
            log.Add($"waited {Time.Frame}");
        }
        world.Run(Wait());
        Run(2);
        Assert.Equal((45, "up"), (MathF.Round(leg.LocalAngles.Z), leg.Layer));
        Run(2);
        Assert.Equal((45, "down"), (MathF.Round(leg.LocalAngles.Z), leg.Layer));
        Run(3);
        Log.Written -= Warned;
        Assert.False(player.IsPlaying);
        Assert.Equal(["left 1", "right 3", "done 5", "waited 6"], log.Select(l => l.Replace("Step ", "")));
        Assert.Equal(["A clip calls Nowhere, which no component has"], warnings);
    }

    [Fact]
    public void ALoopGoesOnAtItsSpeedUntilTheObjectIsSwitchedOff()
    {
        var (player, leg) = Figure(new SkeletalClip(Walk.Loop()) { First = "walk" });
        player.Speed = 2;
        Run(4);
        Assert.True(player.IsPlaying);
        Assert.Equal(90, leg.LocalAngles.Z, 1e-3);
        player.Object.Active = false;
        Assert.False(player.IsPlaying);
        player.Object.Active = true;
        Assert.Equal(0, leg.LocalAngles.Z);
        Run(1);
        Assert.Equal(0, leg.LocalAngles.Z);
    }
}
