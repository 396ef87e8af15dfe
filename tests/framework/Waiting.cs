namespace Framework.Tests;

static class Waiting
{
    /// <summary>Runs frames until another thread has done its part, however busy the machine is.</summary>
    public static void Until(this World world, Func<bool> done, float frame = .01f)
    {
        for (int i = 0; i < 20_000 && !done(); i++) { Thread.Sleep(1); world.Frame(frame); }
        Assert.True(done());
    }
}
