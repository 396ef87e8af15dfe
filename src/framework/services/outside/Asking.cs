namespace ZKQuorl.Services;

/// <summary>Calls to the outside world, where anything may fail.</summary>
static class Asking
{
    /// <summary>A call that fails is lost, and nothing else: whoever makes it has something better to do.</summary>
    public static void Try(this object caller, Action call)
    {
        try { call(); }
        catch (Exception e) { caller.LogError(e.Message); }
    }

    /// <summary>A service that fails to answer is as one that knows nothing.</summary>
    public static T? Ask<T>(this object caller, Func<T?> question)
    {
        T? answer = default;
        caller.Try(() => answer = question());
        return answer;
    }

    /// <summary>A service that fails at once is as one that fails later, and so is one that stays silent for too long.</summary>
    public static Promise<T> Await<T>(Func<Task<T>> question, TimeSpan longestWait)
    {
        return Begin().WaitAsync(longestWait, World.Current.Calendar).ToPromise();

        async Task<T> Begin() => await question();
    }
}
