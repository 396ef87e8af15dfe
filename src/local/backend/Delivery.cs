using ZKQuorl;

namespace Local;

/// <summary>Brings bundles as the setting "downloads" says: at once, "slow", "stalled" on half the way, "damaged", "fail" or "never".</summary>
static class Delivery
{
    const int Parts = 40;
    // A little better than the slowest that is accepted.
    const double KilobytesPerSecond = 30, ShortestSeconds = 3;

    public static async Task Send(byte[] bundle, Stream to)
    {
        string way = Settings.Get("downloads");
        if (way is "fail" or "never") await Mood.Answer("downloads").ConfigureAwait(false);
        if (way == "damaged") bundle[^1] ^= 1;
        var pause = way == "slow" ? TimeSpan.FromSeconds(Math.Max(ShortestSeconds, bundle.Length / 1024d / KilobytesPerSecond) / Parts) : TimeSpan.Zero;
        for (int part = 0; part < Parts; part++)
        {
            if (way == "stalled" && part == Parts / 2) await Task.Delay(Timeout.Infinite).ConfigureAwait(false);
            await to.WriteAsync(bundle.AsMemory((bundle.Length * part / Parts)..(bundle.Length * (part + 1) / Parts))).ConfigureAwait(false);
            await to.FlushAsync().ConfigureAwait(false);
            await Task.Delay(pause).ConfigureAwait(false);
        }
    }
}
