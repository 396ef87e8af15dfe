using ZKQuorl.Ads.Networks;
using ZKQuorl.Services;

namespace ZKQuorl.Ads.Mediation;

public interface IInterstitialMediator : IInterstitialDevMediator
{
    event EventHandler<AvailabilityChangedEventArgs>? AdAvailabilityChanged;
    void Init(AdTypeMediationConfig config, IReadOnlyCollection<IInterstitialNetwork> adNetworks);
}

/// <summary>Shows an ad between two screens if there is one and the moment is right. The game goes on in any case.</summary>
public sealed class InterstitialMediator(
    IPreLoadManager<IInterstitialNetwork> preLoadManager, IMediatorInfoState sharedMediatorInfoState, IInterstitialCriteriaFactory criteriaFactory,
    IAdsAnalytics adsAnalytics) : IInterstitialMediator
{
    const AdType AD_TYPE = AdType.Interstitial;

    AdTypeMediationConfig config = new([]);
    List<IShowAdCriterion> showAdCriteria = [];
    bool initialized;

    public IReadOnlyCollection<IInterstitialNetwork> AdNetworks { get; private set; } = [];

    public event EventHandler<AvailabilityChangedEventArgs>? AdAvailabilityChanged;

    public void Init(AdTypeMediationConfig config, IReadOnlyCollection<IInterstitialNetwork> adNetworks)
    {
        (this.config, AdNetworks) = (config, adNetworks);
        showAdCriteria = criteriaFactory.CreateShowCriteria(config);
        preLoadManager.AvailabilityChanged += OnAvailabilityChanged;
        preLoadManager.Init(AD_TYPE, config, adNetworks, criteriaFactory.CreateLoadCriteria(config));
        initialized = true;
    }

    void OnAvailabilityChanged(object? sender, AvailabilityChangedEventArgs change) => AdAvailabilityChanged?.Invoke(sender, change);

    public bool HasAvailableAd(AdLocation gameLocation) => initialized && preLoadManager.TryGetNetworkWithAvailableAd(gameLocation, out _, out _, out _);

    public bool IsCriteriaSatisfied(AdLocation gameLocation, AdLocation actualLocation, out IReadOnlyDictionary<ShowCriterionType, bool> criterionListResult) =>
        showAdCriteria.AllAgree(this, static c => c.Type, c => c.CanShowAd(gameLocation, actualLocation, sharedMediatorInfoState), out criterionListResult);

    public void ShowAd(AdLocation gameLocation, Action? whenClosed)
    {
        if (!initialized)
        {
            whenClosed?.Invoke();
            return;
        }
        var location = GetActualLocation(gameLocation);
        bool available = preLoadManager.TryGetNetworkWithAvailableAd(location, out int backfillIndex, out var network, out var loadRequestId);
        string impressionId = ZKAnalytics.GenerateUniqueString();
        if (!IsCriteriaSatisfied(gameLocation, location, out var answers))
        {
            adsAnalytics.LogAdImpressionDenied(gameLocation, location, AD_TYPE, available, answers, impressionId);
            whenClosed?.Invoke();
        }
        else if (!available)
        {
            adsAnalytics.LogAdLostImpression(gameLocation, location, AD_TYPE, impressionId);
            whenClosed?.Invoke();
        }
        else Show(network!, gameLocation, location, backfillIndex, impressionId, loadRequestId, whenClosed);
    }

    AdLocation GetActualLocation(AdLocation gameLocation)
    {
        if (config.LocationsConfig.ContainsKey(gameLocation)) return gameLocation;
        this.Log("No ad network configured for adLocation {0}. Using default instead.", gameLocation);
        return AdLocation.Default;
    }

    void Show(IInterstitialNetwork network, AdLocation gameLocation, AdLocation location, int backfillIndex, string impressionId, string? loadRequestId,
        Action? whenClosed)
    {
        var id = network.NetworkInstanceId;
        network.AdClicked += OnClicked;
        preLoadManager.BeginShow();
        try { network.ShowAd(location).Then(Complete, Fail); }
        catch (Exception e) { Fail(e); }
        adsAnalytics.LogAdImpression(gameLocation, location, id, backfillIndex,
            sharedMediatorInfoState.GetAdsCountInSession(AD_TYPE, gameLocation), sharedMediatorInfoState.GetAdsCountInSession(AD_TYPE, null), AD_TYPE,
            sharedMediatorInfoState.GetAdsCountInLifetime(AD_TYPE, null), impressionId, loadRequestId);

        void OnClicked(object? sender, EventArgs _) => adsAnalytics.LogAdImpressionClicked(gameLocation, location, backfillIndex, AD_TYPE, id, impressionId);

        void Complete()
        {
            sharedMediatorInfoState.UpdateAdShowInfo(AD_TYPE, gameLocation);
            adsAnalytics.LogAdImpressionCompleted(gameLocation, location, id, AD_TYPE, true, backfillIndex, impressionId);
            Finish();
        }

        void Fail(Exception error)
        {
            this.LogError(error.Message);
            adsAnalytics.LogAdImpressionNetworkError(gameLocation, location, AD_TYPE, id, backfillIndex, error, impressionId);
            Finish();
        }

        // New ads come also when the game makes a mistake now.
        void Finish()
        {
            network.AdClicked -= OnClicked;
            preLoadManager.ScheduleLoadAffectedLocation(location, network);
            whenClosed?.Invoke();
        }
    }

    public void Shutdown()
    {
        if (!initialized) return;
        initialized = false;
        preLoadManager.Shutdown();
        preLoadManager.AvailabilityChanged -= OnAvailabilityChanged;
    }
}
