using ZKQuorl;
using ZKQuorl.Services;

namespace Local;

/// <summary>The cloud's client is fine after a moment; "cloud" set to "fail" or "never" shows the other ways.</summary>
public sealed class LocalCloudCheck : ICloudCheck
{
    public async Task<DependencyStatus> CheckAndFix()
    {
        string way = Settings.Get("cloud");
        await Task.Delay(way == "never" ? Timeout.Infinite : 50).ConfigureAwait(false);
        return way == "fail" ? DependencyStatus.UnavailableMissing : DependencyStatus.Available;
    }
}
