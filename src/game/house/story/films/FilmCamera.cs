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
    const float Away = 30;

    HouseView? house;

    public void Show(Shot shot)
    {
        house ??= Scenes.Find<HouseView>()!;
        float yaw = PivotCamera.GetCameraCurrentRotation();
        var eye = Get<Camera>()!;
        var all = Framing.Of(house.Corners, yaw, eye.Aspect, isFilmed: true);
        Object.LocalAngles = new(shot.Tilt, yaw, 0);
        var aside = Vector3.Transform(new(shot.At.X, Framing.AboveFloor, shot.At.Y), Quaternion.CreateFromYawPitchRoll(float.DegreesToRadians(yaw), 0, 0));
        Object.LocalPosition = all.Place + aside - Object.Forward * Away;
        eye.HalfHeight = all.HalfHeight * shot.Size;
    }
}
