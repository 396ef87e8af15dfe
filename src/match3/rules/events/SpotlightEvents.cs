namespace Match3Base.Events;

public sealed class StartSpotlightStepEvent : ZKEvent
{
    public required IMatch3SpotlightStatistics SpotlightStatistics;
}

public sealed class FinishedSpotlightStepEvent : ZKEvent
{
    public required IMatch3SpotlightStatistics SpotlightStatistics;
}

/// <summary>On the game's own bus: the tutorial of a level is over.</summary>
public sealed class SpotlightDestroyEvent : ZKEvent;

/// <summary>What a player did in one step of a level's tutorial.</summary>
public interface IMatch3SpotlightStatistics
{
    int StepId { get; }
    string StageId { get; }
    bool UsedSuggestedBooster { get; }
    int NumberOfInteractions { get; }
    void ResetInteractions();
}
