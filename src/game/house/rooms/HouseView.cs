using System.Numerics;

namespace Lunvik.House;

/// <summary>A house in the scene: what the camera has to know of it.</summary>
public sealed class HouseView : Component
{
    readonly Framing[] quarters = new Framing[4];
    float fittedTo;

    /// <summary>Of its walls, from the floor to the top, in the scene.</summary>
    public required Vector3[] Corners { get; init; }

    /// <summary>So far from its middle the camera may go.</summary>
    public float ViewSafeRadius => Corners.Max(static c => c.Length());

    /// <summary>How the camera stands when the house is opened, in degrees.</summary>
    public float InitialRotation { get; init; }
    public SceneObject? Door { get; init; }

    /// <summary>How all of it is seen from this side, in a window of this shape. On the way from one quarter to the next it changes evenly.</summary>
    public Framing Seen(float yaw, float aspect)
    {
        if (fittedTo != aspect)
            for (int i = 0; i < quarters.Length; i++) quarters[i] = Framing.Of(Corners, InitialRotation + 90 * i, aspect);
        fittedTo = aspect;
        float turns = (yaw - InitialRotation) / 90, whole = MathF.Floor(turns), part = turns - whole;
        Framing from = quarters[(int)whole & 3], to = quarters[((int)whole + 1) & 3];
        part *= part * (3 - 2 * part);
        return new(Vector3.Lerp(from.Place, to.Place, part), float.Lerp(from.HalfHeight, to.HalfHeight, part));
    }
}
