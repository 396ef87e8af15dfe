using ZKQuorl.Services;

namespace ZKQuorl;

/// <summary>Starts the service that tells where players come from.</summary>
public sealed class AppTracker : Component
{
    public bool isDebug { get; init; }

    protected override void OnStarted()
    {
        var config = BuildConfig.Get();
        OutsideServices.Attribution?.Start(isDebug, config.AppsFlyerKey, config.BundleId, nameof(AppTracker), config.GcmNumber);
    }
}
