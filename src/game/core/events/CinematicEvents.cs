namespace Lunvik.Core;

public enum CinematicSpeedEnum { PAUSE, PLAY }
public enum BeforeAfterEnum { AFTER, BEFORE }

public sealed class SetCinematicEvent : ZKEvent
{
    public bool IsEnabled { get; init; }
}

public sealed class ShowEquippedDecorationsEvent : ZKEvent
{
    public bool shouldHideDecorations { get; init; }
}

public sealed class TimelineSpeedEvent : ZKEvent
{
    public CinematicSpeedEnum timelineState { get; init; }
}

/// <summary>A film's flag changes its text.</summary>
public sealed class UpdateTextEvent : ZKEvent
{
    public required string term { get; init; }
    public BeforeAfterEnum type { get; init; }
}

/// <summary>A film was skipped, and nothing of it can be seen any more. Listeners get null.</summary>
public sealed class OnCinematicExitEvent : ZKEvent;
