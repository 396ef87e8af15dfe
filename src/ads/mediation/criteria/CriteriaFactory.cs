/*
 * Builds the lists of criteria that decide on loading and showing interstitial and rewarded ads.
 * Cap, CutOff and FirstAd return null when the configuration sets no such limit, and Those drops
 * the nulls, so the lists hold what really applies. The game's criteria are checked once, in the
 * constructor.
 */
namespace ZKQuorl.Ads.Mediation;

public interface IInterstitialCriteriaFactory
{
    List<ILoadAdCriterion> CreateLoadCriteria(AdTypeMediationConfig config);
    List<IShowAdCriterion> CreateShowCriteria(AdTypeMediationConfig config);
}

public interface IRewardedCriteriaFactory
{
    List<ILoadAdCriterion> CreateLoadCriteria(AdTypeMediationConfig config);
    /// <summary>
    /// These also tell how long a refusal lasts, which a plain IShowAdCriterion can't.
    /// </summary>
    List<IExpirableShowAdCriterion> CreateShowCriteria(AdTypeMediationConfig config);
}

/// <summary>Turns the configuration into criteria. The game's own come first.</summary>
public sealed class CriteriaFactory : IInterstitialCriteriaFactory, IRewardedCriteriaFactory
{
    readonly GameCriteria arguments;
    readonly ITimeService timeService;

    public CriteriaFactory(GameCriteria arguments, ITimeService timeService)
    {
        (this.arguments, this.timeService) = (arguments, timeService);
        // Criteria.AllAgree files the answers by type. A game criterion that called itself Cap
        // would share an entry with the real cap, and the report would keep just the later answer.
        // A missing criterion is fine.
        if (arguments is not
            {
                InterstitialLoadAdCriterion: null or { Type: LoadCriterionType.GameCriteria },
                InterstitialShowAdCriterion: null or { Type: ShowCriterionType.GameCriteria },
                RewardedLoadAdCriterion: null or { Type: LoadCriterionType.GameCriteria },
                RewardedShowAdCriterion: null or { Type: ShowCriterionType.GameCriteria },
            })
            throw new ArgumentException("Every game-made criterion should be of GameCriteria type.");
    }

    /// <summary>
    /// Both interfaces have a method of this name and parameters, so the interface through which
    /// the caller holds the factory decides which kind of ads is meant.
    /// </summary>
    List<ILoadAdCriterion> IInterstitialCriteriaFactory.CreateLoadCriteria(AdTypeMediationConfig config) =>
        Those(arguments.InterstitialLoadAdCriterion, Cap(config, AdType.Interstitial));

    List<IShowAdCriterion> IInterstitialCriteriaFactory.CreateShowCriteria(AdTypeMediationConfig config) =>
        Those(arguments.InterstitialShowAdCriterion, FirstAd(config), CutOff(config), Cap(config, AdType.Interstitial));

    List<ILoadAdCriterion> IRewardedCriteriaFactory.CreateLoadCriteria(AdTypeMediationConfig config) =>
        Those(arguments.RewardedLoadAdCriterion, Cap(config, AdType.Rewarded));

    // The player asks for these, so there is no wrong moment.
    List<IExpirableShowAdCriterion> IRewardedCriteriaFactory.CreateShowCriteria(AdTypeMediationConfig config)
    {
        // The criterion is made just to see whether the configuration asks for one, and is then
        // dropped. The built-in values for rewarded ads are 0, so this is logged when the
        // configuration itself sets a time.
        if (FirstAd(config) is not null) this.LogError("TimeToFirstAd not supported for Rewarded");
        if (CutOff(config) is not null) this.LogError("CutOff not supported for Rewarded");
        return Those(arguments.RewardedShowAdCriterion, Cap(config, AdType.Rewarded));
    }

    /// <summary>
    /// OfType skips nulls, which is how limits that aren't set disappear, and keeps the order of
    /// the arguments.
    /// </summary>
    static List<T> Those<T>(params T?[] criteria) where T : class => [.. criteria.OfType<T>()];

    CapCriterion? Cap(AdTypeMediationConfig config, AdType type)
    {
        // Holds the places with a cap; CapCriterion lets the others pass.
        var caps = config.LocationsConfig.Where(static l => l.Value.Cap is not null).ToDictionary(static l => l.Key, static l => l.Value.Cap!.Value);
        return caps.Count == 0 ? null : new(caps, type, timeService);
    }

    /// <summary>An ad for a reward counts as well: nobody wants two in a row.</summary>
    static CutOffCriterion? CutOff(AdTypeMediationConfig config)
    {
        // Places with 0, such as those with "ignoreCutOff", are left out, and CutOffCriterion lets
        // them pass. Seconds become whole milliseconds: 1.5 turns into 1500.
        var cutOffs = config.LocationsConfig.Where(static l => l.Value.CutOffInSeconds > 0)
            .ToDictionary(static l => l.Key, static l => (int)(l.Value.CutOffInSeconds * 1000));
        return cutOffs.Count == 0 ? null : new(cutOffs, [AdType.Interstitial, AdType.Rewarded]);
    }

    static TimeToFirstAdCriterion? FirstAd(AdTypeMediationConfig config) =>
        config.TimeToFirstAd == TimeSpan.Zero ? null : new(config.TimeToFirstAd.TotalMilliseconds);
}
