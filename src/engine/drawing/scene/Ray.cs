using System.Numerics;

namespace Engine;

/// <summary>A line of sight. Its way is one unit long.</summary>
public readonly record struct Ray(Vector3 From, Vector3 Way)
{
    public Vector3 At(float distance) => From + Way * distance;

    /// <summary>How far away it meets a plane through a point; nothing when it leads away or beside it.</summary>
    public float? Meet(Vector3 point, Vector3 normal)
    {
        float slope = Vector3.Dot(Way, normal);
        if (MathF.Abs(slope) < 1e-6f) return null;
        float distance = Vector3.Dot(point - From, normal) / slope;
        return distance >= 0 ? distance : null;
    }

    /// <summary>How far away it enters a box; 0 from inside.</summary>
    public float? Meet(Bounds box)
    {
        float enter = 0, leave = float.PositiveInfinity;
        for (int axis = 0; axis < 3; axis++)
        {
            float from = From[axis], way = Way[axis], low = box.Low[axis], high = box.High[axis];
            if (MathF.Abs(way) < 1e-9f)
            {
                if (from < low || from > high) return null;
                continue;
            }
            float a = (low - from) / way, b = (high - from) / way;
            enter = MathF.Max(enter, MathF.Min(a, b));
            leave = MathF.Min(leave, MathF.Max(a, b));
        }
        return enter <= leave ? enter : null;
    }
}
