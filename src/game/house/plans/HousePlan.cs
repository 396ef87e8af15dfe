using System.Numerics;

namespace Lunvik.House.Plans;

/// <summary>How a house is built and where its places are. Metres: x to the right and z towards who looks, as the house is first seen.</summary>
public sealed class HousePlan : Asset
{
    public required Colour Cap, Rail, Curtain;

    /// <summary>How the camera stands when the house opens: its yaw, and about half the height it sees.</summary>
    public float Yaw = -45, HalfHeight = 5;
    public Vector2 Middle;

    /// <summary>How high above the floor what it turns round lies.</summary>
    public float Lift = 1.15f;

    /// <summary>Clover grows on its walls and round them.</summary>
    public bool IsOvergrown;

    /// <summary>In the order in which they open.</summary>
    public RoomPlan[] Rooms = [];

    /// <summary>Those that stand high unless they hide a room.</summary>
    public WallPlan[] Walls = [];

    /// <summary>Those between rooms, always low.</summary>
    public KerbPlan[] Kerbs = [];

    /// <summary>What belongs to the house and not to a room: chimneys, a tree.</summary>
    public ThingPlan[] Things = [];

    /// <summary>Where it's a frame that stands by itself. Photographs of the room behind it leave it out.</summary>
    public ThingPlan? Door;
}

public enum Finish { Panels, Boards, Timber }

public sealed class RoomPlan
{
    public required string Id;
    public Finish Finish;

    /// <summary>Clockwise, and without a corner that points inwards.</summary>
    public required Vector2[] Corners;

    public PlacePlan[] Places = [];

    /// <summary>What isn't for sale, and what lies about before the room is opened.</summary>
    public ThingPlan[] Things = [], Mess = [];

    /// <summary>It lies on its edge, or inside.</summary>
    public bool Touches(Vector2 spot) => Array.Exists([new(.1f, 0), new(-.1f, 0), new(0, .1f), new Vector2(0, -.1f)], aside => Holds(spot + aside));

    public bool Holds(Vector2 spot)
    {
        for (int i = 0; i < Corners.Length; i++)
        {
            Vector2 corner = Corners[i], way = Corners[(i + 1) % Corners.Length] - corner, to = spot - corner;
            if (way.X * to.Y - way.Y * to.X < 0) return false;
        }
        return true;
    }
}

/// <summary>A place for a decoration, named as its slot.</summary>
public sealed class PlacePlan
{
    public required string Id;
    public Vector2 At;
    public float Turn, High;

    /// <summary>Only its pin stands there: the decoration covers all of a room's floor or walls.</summary>
    public bool IsSurface => Id.EndsWith("_floor") || Id.EndsWith("_wallpaper");

    /// <summary>What stands there in pictures of the finished house.</summary>
    public DecorationConfig? Choice;

    /// <summary>The yaw from which it's chosen best.</summary>
    public float View = -45;

    /// <summary>The second nail of a picture, for when its wall is down.</summary>
    public NailPlan? Or;
}

public sealed class NailPlan
{
    public Vector2 At;
    public float Turn, High;
}

public sealed class ThingPlan
{
    public required Template What;
    public Vector2 At;
    public float Turn, High, Scale = 1;
}

public sealed class WallPlan
{
    public required string Room;

    /// <summary>From left to right as seen in its room, so that all walls lead round the house.</summary>
    public Vector2 From, To;

    /// <summary>At its left and right end: a crooked house has no two alike.</summary>
    public float Left = 2.55f, Right = 2.55f;

    public bool IsGlass;

    /// <summary>Only its edge is built: a door stands there, or none.</summary>
    public bool IsOpen;

    public Opening[] Openings = [];

    /// <summary>Where chimneys stand outside it, in metres from its left end.</summary>
    public float[] Chimneys = [];

    public float Length => Vector2.Distance(From, To);
    public Vector2 Way => Vector2.Normalize(To - From);
    public float Turn => MathF.Atan2(From.Y - To.Y, To.X - From.X) * 180 / MathF.PI;
}

public enum OpeningKind { Window, Round, Tall, Shelf, Hooks }

/// <summary>So many metres from the left end of its wall.</summary>
public readonly record struct Opening(OpeningKind Kind, float At);

public sealed class KerbPlan
{
    public Vector2 From, To;

    /// <summary>The way through, in metres from its beginning.</summary>
    public Vector2 Gap;

    /// <summary>With flower boxes, towards a yard.</summary>
    public bool IsOutside;
}
