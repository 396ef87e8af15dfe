using static Match3Base.Direction;

namespace Match3Base;

/// <summary>Steps, turns and opposites of the ten directions.</summary>
public static class DirectionUtils
{
    static readonly int[] StepX = [-1, 1, 0, 0, 0, 0, -1, 1, -1, 1];
    static readonly int[] StepY = [0, 0, -1, 1, 0, 0, -1, -1, 1, 1];

    static readonly Direction[] Opposites = [Right, Left, Down, Up, Center, Center, DownRight, DownLeft, UpRight, UpLeft];
    static readonly Direction[] CounterClockwise = [Down, Up, Left, Right, Center, Center, DownLeft, UpLeft, DownRight, UpRight];
    static readonly Direction[] Clockwise = [Up, Down, Right, Left, Center, Center, UpRight, DownRight, UpLeft, DownLeft];

    static readonly List<Direction>?[] Perpendiculars =
    [
        [Down, Up], [Down, Up], [Left, Right], [Left, Right], null, null,
        [Down, Right], [Left, Down], [Right, Up], [Left, Up],
    ];

    public static readonly Direction[] Directions = [Up, Down, Left, Right, UpRight, UpLeft, DownLeft, DownRight, Center];
    public static readonly Direction[] OrthogonalDirections = [Up, Down, Left, Right, Center];
    public static readonly Direction[] OrthogonalDirectionsNoCenter = [Up, Down, Left, Right];

    public static int DirectionIncrementX(Direction direction) => Of(StepX, direction, nameof(direction));
    public static int DirectionIncrementY(Direction direction) => Of(StepY, direction, nameof(direction));

    public static Direction GetOpositeDirection(Direction original) => Of(Opposites, original, nameof(original));

    /// <summary>A quarter turn against the clock, as seen on the board.</summary>
    public static Direction Rotate90(Direction original) => Of(CounterClockwise, original, nameof(original));

    /// <summary>A quarter turn with the clock, as seen on the board.</summary>
    public static Direction RotateNeg90(Direction original) => Of(Clockwise, original, nameof(original));

    /// <summary>The directions across a line. Shared: read only.</summary>
    public static List<Direction> GetPerpendicularDirections(Direction original) =>
        Of(Perpendiculars, original, nameof(original)) ?? [];

    static T Of<T>(T[] table, Direction direction, string argument) =>
        (uint)direction < (uint)table.Length ? table[(int)direction] : throw new ArgumentOutOfRangeException(argument, direction, null);
}
