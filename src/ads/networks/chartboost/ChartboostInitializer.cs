using System.Text.Json;
using ZKQuorl.Ads.Mediation;

namespace ZKQuorl.Ads.Networks;

public sealed class ChartboostInitializer(IChartboostKit kit) : INetworkInitializer
{
    public const string NETWORK_ID = "chartboost";

    public string NetworkId => NETWORK_ID;

    public NetworkWrappers Initialize(NetworkId networkInstanceId, NetworkParameters parameters, BuildConfig buildConfig, bool hasConsented,
        IQuorlEventProxy quorlEventProxy)
    {
        this.Log("Initialize start");
        var wrappers = new NetworkWrappers();
        var config = parameters.SpecificInfo;
        if (!InitChartboostSdk(config, hasConsented)) return wrappers;
        wrappers.Add(parameters, map => new RewardedChartboostWrapper(kit, map), map => new InterstitialChartboostWrapper(kit, map));
        this.Log("Initialize end");
        return wrappers;
    }

    bool InitChartboostSdk(IReadOnlyDictionary<string, JsonElement> adsConfig, bool hasConsented)
    {
        if (!adsConfig.TryGetValue("appId", out var appId))
        {
            this.LogError("[initChartboostSDK] adsconfig json does not contain appId for chartboost network");
            return false;
        }
        if (!adsConfig.TryGetValue("AppSignature", out var signature))
        {
            this.LogError("[initChartboostSDK] adsconfig json does not contain appSign for chartboost network");
            return false;
        }
        kit.CreateWithAppId(appId.Text(), signature.Text());
        kit.didInitialize += OnChartboostInitialized;
        kit.setAutoCacheAds(false);
        kit.setPIDataUseConsent(hasConsented ? CBPIDataUseConsent.YesBehavioral : CBPIDataUseConsent.NoBehavioral);
        return true;
    }

    void OnChartboostInitialized(bool status)
    {
        if (status) this.Log("[OnChartboostInitialized] ChartboostSDK initialized successfully.");
        else this.LogError("[OnChartboostInitialized] ChartboostSDK initialization error.");
    }
}
