using System.Numerics;

namespace Lunvik.House;

/// <summary>Follows where the camera looks, and tells the room there that it's looked at.</summary>
public sealed class CameraRayCast : Component
{
    List<RoomView> rooms = [];
    string[] layers = [];
    Vector3 lastPos;
    bool wasSlotSelected;

    /// <summary>How high the ground lay when it was last looked at.</summary>
    float ground;

    public Vector3 HitPoint { get; private set; }

    /// <summary>Looks at the rooms of the house that was loaded.</summary>
    public void Setup()
    {
        rooms = Scenes.All<RoomView>();
        // The last house's rooms are gone.
        RoomSwitcher.Instance.activeLayers.Clear();
        layers = [.. rooms.Select(static r => r.Object.Layer)];
        Look();
    }

    protected override void OnUpdate()
    {
        if (rooms.Count > 0 && (Object.Position != lastPos || IsSlotSelected != wasSlotSelected)) Look();
        lastPos = Object.Position;
    }

    void Look()
    {
        var sight = new Ray(Object.Position, Object.Forward);
        if (BoxCollider.Nearest(sight, out float distance, layers) is not null) HitPoint = sight.At(distance);
        else if (sight.Meet(new Vector3(0, ground, 0), Vector3.UnitY) is { } far) HitPoint = sight.At(far);
        ground = HitPoint.Y;
        UpdateFocusedRooms();
    }

    bool IsSlotSelected => rooms.Exists(static r => r.IsRoomSlotSelected);

    void UpdateFocusedRooms()
    {
        bool isSlotSelected = wasSlotSelected = IsSlotSelected;
        foreach (var room in rooms)
            if (isSlotSelected ? room.IsRoomSlotSelected : room.IsFocused()) room.ActivateRoom();
            else room.DeactivateRoom();
        if (RoomSwitcher.Instance.activeLayers.Count == 0) rooms.MinBy(room => Vector3.Distance(room.Object.Position, HitPoint))?.ActivateRoom();
    }
}
