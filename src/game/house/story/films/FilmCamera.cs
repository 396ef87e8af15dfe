using System.Numerics;

namespace Lunvik.House;

/// <summary>How the film looks at the house.</summary>
/// <param name="At">To the right of its middle, and away from it, as seen.</param>
/// <param name="Size">Half the height of the picture, as a part of what shows the whole house.</param>
readonly record struct Shot(Vector2 At, float Tilt, float Size)
{
    public static Shot Between(Shot a, Shot b, float part) =>
        new(Vector2.Lerp(a.At, b.At, part), float.Lerp(a.Tilt, b.Tilt, part), float.Lerp(a.Size, b.Size, part));
}

/// <summary>The eye of the film. It covers what the house's own camera sees.</summary>
sealed class FilmCamera : Component
{
    const float Away = 30, AboveFloor = 1.15f, Radians = MathF.PI / 180;

    HouseView? house;

    public void Show(Shot shot)
    {
        house ??= Scenes.Find<HouseView>();
        // From the side from which the player looked: the walls there are down.
        float yaw = PivotCamera.GetCameraCurrentRotation();
        Object.LocalAngles = new(shot.Tilt, yaw, 0);
        var (sin, cos) = MathF.SinCos(yaw * Radians);
        var middle = new Vector3(shot.At.X * cos + shot.At.Y * sin, AboveFloor, shot.At.Y * cos - shot.At.X * sin);
        Object.LocalPosition = middle - Object.Forward * Away;
        var eye = Get<Camera>()!;
        // As wide as in the reference, also where the window is higher.
        eye.HalfHeight = (house?.HalfHeight ?? 5) * shot.Size * MathF.Max(1, 16 / 9f / eye.Aspect);
    }
}
