namespace ZKQuorl.Ads.Mediation;

/// <summary>What can speak against loading an ad now.</summary>
public enum LoadCriterionType { GameCriteria, Cap }

/// <summary>What can speak against showing one.</summary>
public enum ShowCriterionType { GameCriteria, TimeToFirstAd, CutOffInSeconds, Cap }

public interface ILoadAdCriterion
{
    LoadCriterionType Type { get; }
    bool CanLoadAd(AdLocation adLocation, IReadOnlyMediatorInfoState mediatorInfoState);
}

/// <summary>The game asks for an ad at one place; another may serve it.</summary>
public interface IShowAdCriterion
{
    ShowCriterionType Type { get; }
    bool CanShowAd(AdLocation gameLocation, AdLocation actualLocation, IReadOnlyMediatorInfoState mediatorInfoState);
}

public interface IExpirableShowAdCriterion
{
    ShowCriterionType Type { get; }
    /// <param name="expirationTime">After that long the answer may be another.</param>
    bool CanShowAd(AdLocation gameLocation, AdLocation actualLocation, out TimeSpan? expirationTime, IReadOnlyMediatorInfoState mediatorInfoState);
}

/// <summary>What the game itself has to say to ads. Each of these calls itself <c>GameCriteria</c>.</summary>
public sealed class GameCriteria
{
    public ILoadAdCriterion? InterstitialLoadAdCriterion { get; set; }
    public IShowAdCriterion? InterstitialShowAdCriterion { get; set; }
    public ILoadAdCriterion? RewardedLoadAdCriterion { get; set; }
    public IExpirableShowAdCriterion? RewardedShowAdCriterion { get; set; }
}
