namespace Lunvik.Economy;

/// <summary>Asks the player now and then to rate the game, until there is an answer for this version.</summary>
public interface IRatingController
{
    /// <summary>True when the question will come with that state.</summary>
    bool ShowRatingPopup(ZKMachinaStates state);
    void ShowRatingPopupByProgression(int match3Level);
    void GoToRating();
    void DismissRating();
    void NeverRate();
}

/// <summary>The levels after which the question comes.</summary>
public sealed class RatingConfig : Asset
{
    public List<int> Match3ProgressionRatingTriggers { get; init; } = [];
}

public sealed class RatingController(IPlayerSystem player, IZKMachina flow) : IRatingController
{
    readonly RatingConfig ratingConfig = Resources.Load<RatingConfig>("Rating/RatingConfig") ?? new();

    public bool ShowRatingPopup(ZKMachinaStates state)
    {
        if (!ZKApp.Rating.HasPage) return false;
        var version = BuildConfig.Get().BuildVersion;
        if (player.RatedVersion() != version) Remember(hasRated: false, isFirstTime: true);
        player.SetRatedVersion(version);
        if (player.HasRated()) return false;
        flow.ScheduleTrigger(state, ZKMachinaTriggers.Rating, new RatingParams { IsFirstTime = player.IsFirstTimeRating() });
        return true;
    }

    // The house is where a level leads back to.
    public void ShowRatingPopupByProgression(int match3Level)
    {
        if (ratingConfig.Match3ProgressionRatingTriggers.Contains(match3Level)) ShowRatingPopup(ZKMachinaStates.HOUSE);
    }

    public void GoToRating() => Answer(ZKApp.Rating.RateButton, hasRated: true);
    public void DismissRating() => Answer(ZKApp.Rating.LaterButton, hasRated: false);
    public void NeverRate() => Answer(ZKApp.Rating.NeverButton, hasRated: true);

    void Answer(Action report, bool hasRated)
    {
        Remember(hasRated, isFirstTime: false);
        report();
        flow.DispatchTrigger(ZKMachinaTriggers.BackKey);
    }

    void Remember(bool hasRated, bool isFirstTime)
    {
        player.SetHasRated(hasRated);
        player.SetFirstTimeRating(isFirstTime);
    }
}
