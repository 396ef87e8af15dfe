namespace Match3Base.Events;

public sealed class StartSpotlightStepEvent : ZKEvent
{
    public required IMatch3SpotlightStatistics SpotlightStatistics;
}

public sealed class FinishedSpotlightStepEvent : ZKEvent
{
    public required IMatch3SpotlightStatistics SpotlightStatistics;
}

/// <summary>On the game's own bus: what a level's tutorial says, and where there is room for it.</summary>
public sealed class SpotlightUIAgentEvent : ZKEvent
{
    public required string Id;
    public SpotlightTextPosition TextPosition;
}

/// <summary>On the game's own bus: the tutorial falls silent for now.</summary>
public sealed class SpotlightHideEvent : ZKEvent;

/// <summary>On the game's own bus: only the booster of the tutorial may be taken.</summary>
public sealed class SpotlightSetupBoosters : ZKEvent;

/// <summary>On the game's own bus: the tutorial of a level is over.</summary>
public sealed class SpotlightDestroyEvent : ZKEvent;

/// <summary>What a player did in one step of a level's tutorial.</summary>
public interface IMatch3SpotlightStatistics
{
    int GetStepId();
    string GetStageId();
    bool GetUsedSuggestedBooster();
    int GetInteractionsNumber();
    void ResetInteractions();
}
