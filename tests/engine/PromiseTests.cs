namespace Engine.Tests;

public class PromiseTests
{
    readonly World world = new();

    [Fact]
    public void HandlersRunInsideTheSettlingCallInOrderAndLaterOnesAtOnce()
    {
        var log = new List<string>();
        var promise = new Promise<int>();
        promise.Then(v => log.Add("a" + v));
        promise.Then(v => v * 2).Then(v => log.Add("b" + v));
        promise.Resolve(1);
        promise.Resolve(2);
        promise.Then(v => log.Add("c" + v));
        Assert.Equal(["a1", "b2", "c1"], log);
    }

    [Fact]
    public void OnlyAFailureThatNobodyHandledIsReported()
    {
        var reported = new List<string>();
        world.RejectionUnhandled += e => reported.Add(e.Message);
        Promise<int>.Rejected(new IOException("alone"));
        Promise<int>.Rejected(new IOException("handled")).Then(_ => { }).Catch(_ => { });
        Promise<int>.Rejected(new IOException("passed on")).Then(v => v + 1);
        Promise.Rejected(new IOException("over")).Catch(_ => { }).Then(() => throw new IOException("thrown"));
        world.Frame(.02f);
        Assert.Equal(["alone", "passed on", "thrown"], reported);
    }

    [Fact]
    public void AllOfNothingResolvesAndOneFailureFailsAll()
    {
        Assert.True(Promise.All().IsResolved);
        var (a, b) = (new Promise(), new Promise());
        string failure = "";
        var all = Promise.All(a, b);
        all.Catch(e => failure = e.Message);
        a.Resolve();
        Assert.False(all.IsSettled);
        b.Reject(new IOException("b"));
        Assert.Equal("b", failure);
    }
}
