using static Match3Base.Match3Constants;

namespace Match3Base;

/// <summary>Tells which cells are on the board.</summary>
public static class BoardUtils
{
    public static bool IsInsideBounds(int x, int y) => (uint)x < BOARD_WIDTH && (uint)y < BOARD_HEIGHT;
    public static bool IsInsideBounds(GridPosition position) => IsInsideBounds(position.x, position.y);
    public static bool IsOutOfBounds(int x, int y) => !IsInsideBounds(x, y);
    public static bool IsOutOfBounds(GridPosition position) => !IsInsideBounds(position.x, position.y);
}
