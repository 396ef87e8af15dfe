using System.Numerics;

namespace Engine;

/// <summary>An eye in the scene. It looks along its object's z.</summary>
public sealed class Camera : Component
{
    /// <summary>Half the height that an orthographic camera sees, in units of the world.</summary>
    public float HalfHeight { get; set; } = 5;

    /// <summary>Height of the view in degrees; 0 for an orthographic camera.</summary>
    public float FieldOfView { get; set; }

    public static float Aspect => (float)Math.Max(1, Screen.Width) / Math.Max(1, Screen.Height);

    /// <summary>The height of the world that it sees at a distance.</summary>
    public float HeightAt(float distance) =>
        FieldOfView == 0 ? HalfHeight * 2 : 2 * distance * MathF.Tan(FieldOfView * MathF.PI / 360);
}
