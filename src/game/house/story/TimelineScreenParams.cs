namespace Lunvik.House;

/// <summary>Which film to show, and what follows.</summary>
public sealed class TimelineScreenParams : Asset
{
    public required string BundleName { get; init; }
    public required string SceneName { get; init; }
    public required ZKMachinaStates ZkMachinaState { get; init; }
    public Action? AfterTimelineCallback { get; init; }
    public Action? SkipButtonCallback { get; init; }

    /// <summary>-1 for one that isn't counted among the house's stories.</summary>
    public int NarrativeOrder { get; init; } = -1;
}
