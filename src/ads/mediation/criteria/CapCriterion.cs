/*
 * Refuses an ad when its place has reached its number of ads within the period. The checks for
 * loading and showing share Passes, which counts the stored timestamps of one kind of ads, so they
 * follow the same rule.
 */
namespace ZKQuorl.Ads.Mediation;

/// <summary>So many ads at a place within a period, and no more. Neither are more loaded.</summary>
public sealed class CapCriterion(IReadOnlyDictionary<AdLocation, AdCapParameters> parametersByLocation, AdType adType, ITimeService timeService)
    : IShowAdCriterion, ILoadAdCriterion, IExpirableShowAdCriterion
{
    LoadCriterionType ILoadAdCriterion.Type => LoadCriterionType.Cap;
    ShowCriterionType IShowAdCriterion.Type => ShowCriterionType.Cap;
    ShowCriterionType IExpirableShowAdCriterion.Type => ShowCriterionType.Cap;

    public bool CanLoadAd(AdLocation adLocation, IReadOnlyMediatorInfoState mediatorInfoState) => Passes(adLocation, mediatorInfoState, out _);

    /// <summary>
    /// What counts is the place that serves the ad, not the one where the game asked.
    /// </summary>
    public bool CanShowAd(AdLocation gameLocation, AdLocation actualLocation, IReadOnlyMediatorInfoState mediatorInfoState) =>
        Passes(actualLocation, mediatorInfoState, out _);

    public bool CanShowAd(AdLocation gameLocation, AdLocation actualLocation, out TimeSpan? expirationTime, IReadOnlyMediatorInfoState mediatorInfoState) =>
        Passes(actualLocation, mediatorInfoState, out expirationTime);

    /// <param name="expiration">Until the oldest ad no longer counts.</param>
    bool Passes(AdLocation location, IReadOnlyMediatorInfoState history, out TimeSpan? expiration)
    {
        expiration = null;
        if (!parametersByLocation.TryGetValue(location, out var cap))
        {
            this.Log("Non configured adLocation {0} for cap criterion.", location);
            return true;
        }
        var shown = history.GetAdsTimestampsInInterval(adType, location, cap.Period);
        if (shown.Count < cap.Amount) return true;
        // Relies on the oldest time coming first. With 3 ads in 24 hours, shown at 8, 10 and 12
        // o'clock, the answer at 13 o'clock is 8 + 24 - 13 = 19 hours. With an amount of 0 and no
        // ads there is no oldest one, and the expiration stays null.
        if (shown.Count > 0) expiration = shown[0] + cap.Period - timeService.UtcNow();
        return false;
    }
}
