/*
 * Starts the Chartboost kit from the config and tells how to make its two wrappers. Start returns
 * false if a key is missing, before it touches the kit; AddTo gives one factory for each kind, and
 * both wrappers use the same kit.
 */
using System.Text.Json;
using ZKQuorl.Ads.Mediation;

namespace ZKQuorl.Ads.Networks;

public sealed class ChartboostInitializer(IChartboostKit kit) : PlacedNetworkInitializer(NETWORK_ID)
{
    public const string NETWORK_ID = "chartboost";

    protected override bool Start(NetworkId id, IReadOnlyDictionary<string, JsonElement> config, bool hasConsented)
    {
        if (!config.TryGetValue("appId", out var appId))
        {
            this.LogError("[initChartboostSDK] adsconfig json does not contain appId for chartboost network");
            return false;
        }
        // The key read is AppSignature, though the message calls it appSign.
        if (!config.TryGetValue("AppSignature", out var signature))
        {
            this.LogError("[initChartboostSDK] adsconfig json does not contain appSign for chartboost network");
            return false;
        }
        kit.CreateWithAppId(appId.Text(), signature.Text());
        kit.didInitialize += OnChartboostInitialized;
        // With this off, loading is left to PrepareAd in the wrappers, which calls Cache.
        kit.setAutoCacheAds(false);
        kit.setPIDataUseConsent(hasConsented ? CBPIDataUseConsent.YesBehavioral : CBPIDataUseConsent.NoBehavioral);
        return true;
    }

    /// <summary>
    /// Only logs the outcome; Start doesn't wait for it.
    /// </summary>
    void OnChartboostInitialized(bool status)
    {
        if (status) this.Log("[OnChartboostInitialized] ChartboostSDK initialized successfully.");
        else this.LogError("[OnChartboostInitialized] ChartboostSDK initialization error.");
    }

    protected override void AddTo(NetworkWrappers wrappers, NetworkId id, NetworkParameters parameters, IQuorlEventProxy events) =>
        wrappers.Add(parameters, map => new RewardedChartboostWrapper(kit, map), map => new InterstitialChartboostWrapper(kit, map));
}
