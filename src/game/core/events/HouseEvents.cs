using Lunvik.House;

namespace Lunvik.Core;

public sealed class PersistedUnlockHouseEvent : ZKEvent
{
    public required string HouseId { get; init; }
    public int GlobalUnlockOrder { get; init; }
}

public sealed class PersistedUnlockRoomEvent : ZKEvent
{
    public required string RoomId { get; init; }
    public int LocalUnlockOrder { get; init; }
    public int GlobalUnlockOrder { get; init; }
}

/// <summary>How far a room is, without the slots that cost premium currency.</summary>
public sealed class RoomSlotsStatusEvent : ZKEvent
{
    public int EquippedSlotsCount { get; init; }
    public int UnlockedSlotsCount { get; init; }
    public int TotalSlotsCount { get; init; }
    public bool IsLastUnlockedRoom { get; init; }
}

public sealed class RoomConclusionAnimationFinishedEvent : ZKEvent
{
    public string? RoomId { get; init; }
}

/// <summary>A new decoration has landed in its slot.</summary>
public sealed class FinishSlotFeedbackAnimationEvent : ZKEvent;

/// <summary>All that follows a new decoration is over, its rewards too.</summary>
public sealed class FinishSlotInteractionEvent : ZKEvent;

public sealed class ChangedRewardProgression : ZKEvent
{
    public int RewardGivenCount { get; init; }
    public int NextRewardRemainingSlotsCount { get; init; }
}

public sealed class OnboardingProgressEvent : ZKEvent
{
    public OnboardingIntroSteps CurrentStep { get; init; }
}

/// <summary>A room that was locked gets its colours back.</summary>
public sealed class AnimateUnlockRoomEvent : ZKEvent
{
    /// <summary>The colours come without a motion: the room has been open for long.</summary>
    public bool Imediate { get; init; }

    public required RoomView RoomView { get; init; }
}

/// <summary>The introduction leaves the house to itself: its first room may present itself.</summary>
public sealed class PresentFirstRoomEvent : ZKEvent;

/// <summary>The open dialogue ends. Listeners get null unless the player has skipped it.</summary>
public sealed class EndDialogEvent : ZKEvent
{
    public bool IsSkipped { get; init; }
}
