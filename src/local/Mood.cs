using ZKQuorl;

namespace Local;

/// <summary>How something outside behaves, as its setting says: at once, or "slow", "shuffled", "fail" or "never".</summary>
static class Mood
{
    static readonly TimeSpan usual = TimeSpan.FromMilliseconds(20), slow = TimeSpan.FromSeconds(3);

    /// <summary>Waits as long as the answer takes. Shuffled, the last to ask may be the first to hear.</summary>
    public static async Task Answer(string setting)
    {
        string way = Settings.Get(setting);
        await Task.Delay(way switch
        {
            "slow" => slow,
            "never" => Timeout.InfiniteTimeSpan,
            "shuffled" => slow * System.Random.Shared.NextDouble(),
            _ => usual,
        }).ConfigureAwait(false);
        if (way == "fail") throw new IOException($"the setting \"{setting}\" wants a failure");
    }

    /// <summary>Answers after so much of the game's own time: driven runs have to go the same way each time.</summary>
    public static void After(float seconds, Action answer)
    {
        World.Current.Run(Steps());

        IEnumerator<object?> Steps()
        {
            yield return Wait.RealSeconds(seconds);
            answer();
        }
    }
}
