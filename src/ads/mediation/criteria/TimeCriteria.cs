/*
 * Holds back ads that would come too soon, either after the last ad or after the start of the
 * session. Both criteria compare times from the mediator's history with a limit in milliseconds
 * and keep no clock of their own.
 */
namespace ZKQuorl.Ads.Mediation;

/// <summary>Leaves the player in peace for a while after an ad.</summary>
public sealed class CutOffCriterion(IReadOnlyDictionary<AdLocation, int> cutOffInMilliseconds, AdType[] adTypes) : IShowAdCriterion
{
    /// <summary>
    /// Without a type there would be no last ad to find, and the criterion would let everything
    /// pass.
    /// </summary>
    readonly AdType[] adTypes = adTypes.Length > 0 ? adTypes : throw new ArgumentException("No adTypes provided.");

    public ShowCriterionType Type => ShowCriterionType.CutOffInSeconds;

    /// <summary>
    /// Min skips types without an ad in this session, so it finds the latest ad; with none at all
    /// the answer is yes. With a cut-off of 60000, an interstitial 90 seconds ago and a rewarded ad
    /// 20 seconds ago, 20000 counts and the answer is no.
    /// </summary>
    public bool CanShowAd(AdLocation gameLocation, AdLocation actualLocation, IReadOnlyMediatorInfoState mediatorInfoState) =>
        !cutOffInMilliseconds.TryGetValue(actualLocation, out int cutOff)
        || adTypes.Min(type => mediatorInfoState.GetTimeSinceLastAdInSession(type)) is not { } last
        || last.TotalMilliseconds > cutOff;
}

/// <summary>Leaves the player in peace when a session begins.</summary>
public sealed class TimeToFirstAdCriterion(double millisecondsToFirstAd) : IShowAdCriterion
{
    public ShowCriterionType Type => ShowCriterionType.TimeToFirstAd;

    /// <summary>
    /// The limit itself is still too early: with 30000, an ad may come after more than 30 seconds.
    /// </summary>
    public bool CanShowAd(AdLocation gameLocation, AdLocation actualLocation, IReadOnlyMediatorInfoState mediatorInfoState) =>
        mediatorInfoState.GetTimeSinceSessionStarted().TotalMilliseconds > millisecondsToFirstAd;
}
