using System.Numerics;

namespace Lunvik.House;

/// <summary>Something new stands in the house, and the player is praised for it.</summary>
public sealed class DecorationFeedbackScreenParams : Asset
{
    public required Action FinishFeedbackAnimation { get; init; }
    public required Vector3 SlotPosition { get; init; }
}

/// <summary>The first floor or wallpaper of a room: before it comes, somebody tidies up.</summary>
public sealed class RoomRenovationScreenParams : Asset
{
    public required DecorationConfig DecorationConfig { get; init; }
    public required RoomView RoomView { get; init; }
    public required SlotController SlotController { get; init; }

    /// <summary>What goes.</summary>
    public SceneObject? GarbageProps { get; init; }
}

/// <summary>Rooms that may have been unlocked, to be opened before the player's eyes.</summary>
public sealed class RoomUnlockParams : Asset
{
    public required List<RoomController> roomControllers { get; init; }
}
