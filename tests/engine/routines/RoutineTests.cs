using System.Collections;

namespace Engine.Tests;

public class RoutineTests
{
    readonly World world = new();
    readonly List<string> log = [];

    void Note(string text) => log.Add($"{text} {Time.Frame}");

    void Frames(int count)
    {
        for (int i = 0; i < count; i++) world.Frame(.1f);
    }

    [Fact]
    public void ANestedRoutineEndsInTheSameStepAsItsParentGoesOn()
    {
        IEnumerator Nothing() { yield break; }
        IEnumerator Inner() { yield return null; Note("inner"); }
        IEnumerator Middle() { yield return Inner(); }
        IEnumerator Outer(Routine other) { yield return Nothing(); Note("free"); yield return Middle(); yield return other; Note("outer"); }
        IEnumerator Waiting(Routine other) { yield return other; Note("waiter"); }
        IEnumerator Long() { yield return null; yield return null; Note("long"); }
        var outer = world.Run(Outer(world.Run(Long())));
        world.Run(Waiting(outer));
        Frames(3);
        Assert.Equal(["free 0", "inner 1", "long 2", "outer 2", "waiter 2"], log);
    }

    [Theory]
    [InlineData("seconds", .3f, 3)]
    [InlineData("seconds", 0, 1)]
    [InlineData("real", .3f, 3)]
    [InlineData("real", 0, 1)]
    [InlineData("until", 0, 0)]
    [InlineData("until", 2, 2)]
    [InlineData("while", 2, 2)]
    public void AWaitEndsInTheFirstFrameItCan(string kind, float amount, int frame)
    {
        IEnumerator Steps()
        {
            yield return kind switch
            {
                "seconds" => Wait.Seconds(amount),
                "real" => Wait.RealSeconds(amount),
                "until" => Wait.Until(() => Time.Frame >= amount),
                _ => Wait.While(() => Time.Frame < amount),
            };
            Note("over");
        }
        world.Run(Steps());
        Frames(5);
        Assert.Equal([$"over {frame}"], log);
    }

    [Fact]
    public void GameTimeStandsStillAndRealTimeDoesNot()
    {
        IEnumerator Steps(object wait, string name) { yield return wait; Note(name); }
        Time.Scale = 0;
        world.Run(Steps(Wait.Seconds(.1f), "game"));
        world.Run(Steps(Wait.RealSeconds(.1f), "real"));
        Frames(5);
        Assert.Equal(["real 1"], log);
    }

    [Fact]
    public void StoppingEndsWhatIsNestedAndReleasesWhoWaits()
    {
        IEnumerator Inner() { try { yield return Wait.Until(() => false); } finally { Note("closed"); } }
        IEnumerator Outer() { yield return Inner(); Note("never"); }
        IEnumerator Waiting(Routine other) { yield return other; Note("released"); }
        var routine = world.Run(Outer());
        world.Run(Waiting(routine));
        Frames(1);
        routine.Stop();
        Frames(1);
        Assert.Equal(["closed 1", "released 2"], log);
    }

    [Theory]
    [InlineData("deactivate")]
    [InlineData("destroy")]
    public void ARoutineEndsWithItsOwnerAfterItsStep(string how)
    {
        var o = new SceneObject("o") { new Probe([]) }.Live();
        IEnumerator Steps()
        {
            yield return null;
            if (how == "destroy") o.DestroyNow(); else o.Active = false;
            Note("finished its step");
            yield return null;
            Note("never");
        }
        o.Get<Probe>()!.Run(Steps());
        Frames(3);
        Assert.Equal(["finished its step 1"], log);
    }

    [Fact]
    public void EndOfFrameIsThisOneUnlessItIsReached()
    {
        IEnumerator Steps() { yield return Wait.EndOfFrame; Note("first"); yield return Wait.EndOfFrame; Note("second"); yield return null; Note("next"); }
        MainThread.Run(Steps());
        Frames(3);
        Assert.Equal(["first 1", "second 2", "next 3"], log);
    }
}
