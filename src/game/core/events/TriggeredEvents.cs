using static Lunvik.Core.EventTrigger;

namespace Lunvik.Core;

/// <summary>Something that a story may follow.</summary>
public class TriggeredEvent(EventTriggerType type = EventTriggerType.None) : ZKEvent
{
    public EventTriggerType Type { get; } = type;

    /// <summary>The story is told again even if the player has seen it.</summary>
    public bool IgnoreHasPlayedEvent { get; init; }

    /// <summary>Set by whoever shows its story, while the event is being sent.</summary>
    public bool IsTold { get; set; }

    /// <summary>Which room, house, slot or scene it is about.</summary>
    public virtual string? GetSupportInfo() => "";
}

/// <summary>A room is to be presented.</summary>
public sealed class UnlockRoomEvent() : TriggeredEvent(EventTriggerType.UnlockRoom)
{
    public string? RoomId { get; init; }
    public bool HasPresentation { get; init; }
    public int TotalRoomSlots { get; init; }
    public int EquippedSlotsCount { get; init; }
    public bool IsLastRoomInHouse { get; init; }

    public override string? GetSupportInfo() => RoomId;
}

/// <summary>The last decoration of a house stands, and its celebration begins.</summary>
public sealed class FinishHouseEvent() : TriggeredEvent(EventTriggerType.MasteredHouse)
{
    public string? HouseId { get; init; }

    public override string? GetSupportInfo() => HouseId;
}

public sealed class EnterHouseEvent() : TriggeredEvent(EventTriggerType.EnterNewHouse)
{
    public string? HouseId { get; init; }
    public bool IsFirstTime { get; init; }
    public string? CurrentRoomId { get; init; }
    public int CurrentRoomEquippedSlots { get; init; }
    public int CurrentRoomTotalSlots { get; init; }
    public bool IsLastRoomInHouse { get; init; }

    public override string? GetSupportInfo() => HouseId;
}

/// <summary>A slot shows itself for the first time.</summary>
public sealed class UnlockSlotEvent() : TriggeredEvent(EventTriggerType.UnlockSlot)
{
    public string? SlotId { get; init; }

    public override string? GetSupportInfo() => SlotId;
}

/// <summary>A decoration was placed, and is stored.</summary>
public sealed class DecorateSlotEvent() : TriggeredEvent(EventTriggerType.DecorateSlot)
{
    public string? SlotId { get; init; }
    public string? DecorationId { get; init; }
    public bool IsFirstTime { get; init; }

    public override string? GetSupportInfo() => SlotId;
}

/// <summary>The introduction wants to say something.</summary>
public sealed class OnboardingEvent() : TriggeredEvent(EventTriggerType.Onboarding)
{
    public string? NarrativeId { get; init; }

    public override string? GetSupportInfo() => NarrativeId;
}

/// <summary>The celebration of a finished house is over.</summary>
public sealed class PostMasteredHouseEvent() : TriggeredEvent(EventTriggerType.PostMasteredHouse)
{
    public string? HouseId { get; init; }

    public override string? GetSupportInfo() => HouseId;
}

/// <summary>The celebration of a finished room is over.</summary>
public sealed class PostMasteredRoomEvent() : TriggeredEvent(EventTriggerType.PostMasteredRoom)
{
    public string? RoomId { get; init; }

    public override string? GetSupportInfo() => RoomId;
}

public sealed class MasteredRoomEvent() : TriggeredEvent(EventTriggerType.MasteredRoom)
{
    public string? RoomId { get; init; }

    public override string? GetSupportInfo() => RoomId;
}

/// <summary>The presentation of a new room is over.</summary>
public sealed class PostUnlockRoomEvent() : TriggeredEvent(EventTriggerType.PostUnlockRoom)
{
    public string? RoomId { get; init; }

    public override string? GetSupportInfo() => RoomId;
}

/// <summary>One more slot of a room is decorated.</summary>
public sealed class MilestoneSlotEvent() : TriggeredEvent(EventTriggerType.MilestoneEquipped)
{
    public string? RoomId { get; init; }
    public int EquippedSlotsCount { get; init; }

    public override string? GetSupportInfo() => $"{RoomId}_{EquippedSlotsCount}";
}

/// <summary>A film stops for a dialogue.</summary>
public sealed class CinematicNarrativeEvent(string narrativeSceneName) : TriggeredEvent(EventTriggerType.Cinematic)
{
    public string NarrativeSceneName { get; } = narrativeSceneName;

    public override string? GetSupportInfo() => NarrativeSceneName;
}
