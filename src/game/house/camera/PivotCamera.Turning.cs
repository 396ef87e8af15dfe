using System.Numerics;

namespace Lunvik.House;

public sealed partial class PivotCamera
{
    const float OrbitSeconds = 1;

    float turnsTo;

    /// <summary>How it stands, or will stand when it has turned.</summary>
    public static float Facing => IsRotating() ? Eye.turnsTo : GetCameraCurrentRotation();

    public static bool IsRotating() => current.Value is { rotating: true };

    /// <summary>Turns the view; in the catalogue round the chosen place. Nothing while it still turns.</summary>
    public static void Rotate(float signedAngle, float duration, bool forceCatalogOffset = false) => Eye.Turn(signedAngle, MathF.Max(duration, 0), forceCatalogOffset);

    public static void SnapToRotation(float signedAngle, float duration, bool forceCatalogOffset = false)
    {
        float by = signedAngle - GetCameraCurrentRotation();
        if (MathF.Abs(by) > 10) Rotate(by, duration, forceCatalogOffset);
    }

    void Turn(float by, float seconds, bool forceCatalogOffset)
    {
        if (rotating) return;
        // On the way back from a place, the player means the side to which that leads.
        float left = cameraInput.StopTurningBack();
        if (seconds > 0) by += left;
        (rotating, turnsTo) = (true, Pivot.LocalAngles.Y + by % 360);
        var turn = forceCatalogOffset || ZKMachina.Instance.GetCurrentState() == ZKMachinaStates.CATALOG ? CatalogRotation(by, seconds) : HouseRotation(by, seconds);
        if (turn is null) rotating = false;
        else turn.OnComplete(() => rotating = false).Play();
        turned?.Invoke();
    }

    Tween? HouseRotation(float by, float seconds)
    {
        if (seconds > 0) return Pivot.TurnBy(new(0, by % 360, 0), seconds);
        Pivot.LocalAngles += new Vector3(0, by, 0);
        return null;
    }

    /// <summary>The pivot goes round the place, as far from it as it is.</summary>
    Tween? CatalogRotation(float by, float seconds)
    {
        var (centre, yaw) = (newPosition, Pivot.LocalAngles.Y);
        float radius = Vector2.Distance(new(centre.X, centre.Z), new(Pivot.Position.X, Pivot.Position.Z));
        if (seconds > 0) return Tween.Value(yaw, yaw + by, OrbitSeconds, Orbit).For(Pivot);
        Orbit(yaw + by);
        return null;

        void Orbit(float angle)
        {
            var (sin, cos) = MathF.SinCos(angle * Radians);
            Pivot.Position = new(centre.X - sin * radius, Pivot.Position.Y, centre.Z - cos * radius);
            Pivot.LocalAngles = new(0, angle, 0);
        }
    }
}
