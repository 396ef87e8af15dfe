using System.Numerics;

namespace Lunvik.House;

/// <summary>In the room's own space.</summary>
/// <param name="Wall">What stands on it, if anything does.</param>
public readonly record struct RoomEdge(Vector3 From, Vector3 To, float WallHeight, CastShadow? Wall);

/// <summary>A room in the scene: its floor and walls, and whether it's still locked.</summary>
public sealed partial class RoomView : Component
{
    CameraRayCast? cameraRaycast;
    BoxCollider? roomCollider;

    /// <summary>False for a room that is only looked at.</summary>
    public bool IsCustomizable { get; init; } = true;

    public required MeshRenderer FloorRenderer { get; init; }
    public List<MeshRenderer> WallsRenderers { get; init; } = [];

    /// <summary>What else is pale while the room is locked.</summary>
    public List<MeshRenderer> MiscellaneousRenderers { get; init; } = [];

    /// <summary>What is on floor and walls before they are decorated.</summary>
    public Sprite? DefaultFloorTexture { get; init; }
    public Sprite? DefaultWallTexture { get; init; }

    /// <summary>What lies about, and what is wrong with the walls, until somebody puts it right.</summary>
    public SceneObject? FloorReformProps { get; init; }
    public SceneObject? WallReformProps { get; init; }

    /// <summary>Sheets over old things, as long as the room is locked.</summary>
    public SceneObject? DustCovers { get; init; }

    /// <summary>The edges of its floor, clockwise from above, each with the height of the wall that stands on it.</summary>
    public IReadOnlyList<RoomEdge> Edges { get; init; } = [];

    /// <summary>Where bucket and broom begin.</summary>
    public SceneObject? PaintBucketTransform { get; init; }
    public SceneObject? BroomTransform { get; init; }

    /// <summary>It counts as looked at from so many metres beside it.</summary>
    public float FocusReach { get; init; } = .01f;

    /// <summary>Takes the photograph of the finished room.</summary>
    public Camera? ConclusionCamera { get; init; }

    /// <summary>One of its places is chosen.</summary>
    public bool IsRoomSlotSelected { get; set; }

    public float FloorHeight => Object.Position.Y;

    protected override void OnCreated()
    {
        Uncover(CategoryType.FloorCategory);
        Uncover(CategoryType.WallCategory);
        tapGesture = Object.Add<TapGesture>();
    }

    protected override void OnStarted()
    {
        roomCollider = Get<BoxCollider>();
        cameraRaycast = Camera.Main?.Get<CameraRayCast>();
        if (!IsCustomizable) OfferInaccessibleFeedback();
    }

    public void ActivateRoom() => RoomSwitcher.Instance.activeLayers.Add(Object.Layer);
    public void DeactivateRoom() => RoomSwitcher.Instance.activeLayers.Remove(Object.Layer);

    /// <summary>The camera looks at it.</summary>
    public bool IsFocused() => cameraRaycast is not null && roomCollider?.Bounds.Grown(FocusReach).Contains(cameraRaycast.HitPoint) == true;

    /// <summary>Its own space's points round it as it's seen now: over the walls that stand, and along the floor where they are down.</summary>
    public List<Vector3> Outline()
    {
        List<Vector3> points = [];
        foreach (var edge in Edges)
        {
            var high = Vector3.UnitY * (edge.Wall is { IsInTheWay: false } ? edge.WallHeight : 0);
            points.AddRange([edge.From + high, edge.To + high]);
        }
        return points;
    }
}
