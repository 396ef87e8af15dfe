using System.Numerics;

namespace Lunvik.House;

/// <summary>A house in the scene: what the camera has to know of it.</summary>
public sealed class HouseView : Component
{
    (float Yaw, float Aspect) seenFrom;
    Framing seen;

    /// <summary>Of its walls, from the floor to the top, in the scene.</summary>
    public required Vector3[] Corners { get; init; }

    /// <summary>So far from its middle the camera may go.</summary>
    public float ViewSafeRadius => Corners.Max(static c => c.Length());

    /// <summary>How the camera stands when the house is opened, in degrees.</summary>
    public float InitialRotation { get; init; }
    public SceneObject? Door { get; init; }

    /// <summary>How all of it is seen from this side, in a window of this shape.</summary>
    public Framing Seen(float yaw, float aspect)
    {
        if (seenFrom != (yaw, aspect)) (seenFrom, seen) = ((yaw, aspect), Framing.Of(Corners, yaw, aspect));
        return seen;
    }
}
