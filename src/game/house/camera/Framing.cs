using System.Numerics;

namespace Lunvik.House;

/// <summary>Where the camera's pivot stands, and half the height it sees, so that all of a house is seen.</summary>
public readonly record struct Framing(Vector3 Place, float HalfHeight)
{
    public const float Tilt = 41, AboveFloor = 1.15f;

    /// <param name="corners">Of the house, in the scene.</param>
    /// <param name="isFilmed">It lies below a title, and not between buttons.</param>
    public static Framing Of(Vector3[] corners, float yaw, float aspect, bool isFilmed = false)
    {
        // What lies over the picture at the sides, above, below and in the corners, in units of the display.
        var (aside, above, below, inCorners) = isFilmed ? (24, 210, 24, 0) : (150, 24, 24, 500);
        var look = Quaternion.CreateFromYawPitchRoll(float.DegreesToRadians(yaw), float.DegreesToRadians(Tilt), 0);
        Vector3 right = Vector3.Transform(Vector3.UnitX, look), up = Vector3.Transform(Vector3.UnitY, look), ahead = new(-right.Z, 0, right.X);
        // The floor's edges rise as steeply in the picture: what the corners lose is cut off along them.
        float slope = Vector3.Dot(up, ahead);
        var room = new Vector2(aspect, 1) * Upright.UnitsHigh(aspect) / 2;
        Span<Side> sides =
        [
            Towards(1, 0, room.X - aside), Towards(-1, 0, room.X - aside), Towards(0, 1, room.Y - above), Towards(0, -1, room.Y - below),
            Corner(1, 1), Corner(1, -1), Corner(-1, 1), Corner(-1, -1),
        ];
        var middle = Vector2.Zero;
        for (float step = 4; step > .002f; step /= 2)
            while (GoesCloser(sides, ref middle, step)) { }
        float scale = 0;
        foreach (var side in sides) scale = MathF.Max(scale, side.Scale(middle));
        return new(right * middle.X + ahead * (middle.Y / slope), scale * room.Y);

        Side Corner(int x, int y) => Towards(x * slope, y, room.Y + slope * room.X - inCorners);

        Side Towards(float x, float y, float free)
        {
            float reach = float.MinValue;
            foreach (var corner in corners) reach = MathF.Max(reach, Vector3.Dot(corner - Vector3.UnitY * AboveFloor, right * x + up * y));
            return new(new(x, y), free, reach);
        }
    }

    /// <summary>Goes a step to where the house may be seen larger.</summary>
    static bool GoesCloser(ReadOnlySpan<Side> sides, ref Vector2 middle, float step)
    {
        var (from, least) = (middle, Tightness(sides, middle));
        foreach (var side in sides)
            if (Tightness(sides, from + side.Way * step) is var tightness && tightness < least) (middle, least) = (from + side.Way * step, tightness);
        return middle != from;
    }

    /// <summary>Where it's tightest counts nearly alone; the rest keeps the house from leaning to one side.</summary>
    static double Tightness(ReadOnlySpan<Side> sides, Vector2 middle)
    {
        double sum = 0;
        foreach (var side in sides) sum += Math.Pow(Math.Max(0, side.Scale(middle)), 16);
        return sum;
    }

    /// <param name="Free">Units of the display from its middle to the buttons there.</param>
    /// <param name="Reach">Metres that the house reaches there.</param>
    readonly record struct Side(Vector2 Way, float Free, float Reach)
    {
        /// <summary>Metres in a unit, for the house to end at the buttons.</summary>
        public float Scale(Vector2 middle) => (Reach - Vector2.Dot(Way, middle)) / Free;
    }
}
