/*
 * Draws what surrounds the cells of a board: its edge, its entrance and an awning at each spawner.
 * DrawEdge takes the shape from the controller's walls, adds the scene objects and has
 * MeasureBoard store the bounds. PopulateBoard runs it before the camera is fitted.
 */
using System.Numerics;
using static Match3Base.Match3Constants;

namespace Match3Base;

public sealed partial class Match3BoardView
{
    // With a little air round it.
    const float EdgeWidth = .25f;

    /// <summary>New fruit comes from behind it.</summary>
    public required Template awning { get; init; }

    /// <summary>Each shape of board has an edge of its own.</summary>
    void DrawEdge()
    {
        var outline = new BoardOutline((x, y) => !match3BoardController.IsWall(x, y));
        Object.Add(new SceneObject("Edge") { new SpriteRenderer { Sprite = Sprite.Draw("board edge", outline.Draw()), Size = BoardOutline.Size, Order = BoardOrder.Edge, Parts = outline.Parts() } });
        Object.Add(new SceneObject("Entrance") { new BoardEntrance { Board = this, Outline = outline } });
        MeasureBoard();
        foreach (var tile in match3BoardController.GetTiles())
            if (tile.IsSpawner) HangAwning(new(tile.X, tile.Y), tile.GravityDirection);
    }

    /// <summary>On the side where the fruit comes in.</summary>
    void HangAwning(GridPosition cell, Direction falls)
    {
        var (hung, left) = (Lay(awning, cell).Turned(falls), DirectionUtils.RotateNeg90(falls));
        // An end is hidden where the neighbour has the same awning, so a row looks like one: of
        // three side by side, the middle one shows no ends.
        hung.Find("Left")!.Active = !HasAwning(cell + left, falls);
        hung.Find("Right")!.Active = !HasAwning(cell + DirectionUtils.GetOpositeDirection(left), falls);
    }

    /// <summary>
    /// The bounds are checked first, as a spawner in an outer column asks about a cell off the
    /// board.
    /// </summary>
    bool HasAwning(GridPosition cell, Direction falls) =>
        BoardUtils.IsInsideBounds(cell) && match3BoardController.GetTileAtPosition(cell.x, cell.y) is { IsSpawner: true } tile && tile.GravityDirection == falls;

    void MeasureBoard()
    {
        // Starts inside out, so that the first open cell sets both corners. With nothing but
        // walls, low stays above high and boardBounds is left as it was.
        Vector3 low = new(float.MaxValue), high = new(float.MinValue);
        for (int x = 0; x < BOARD_WIDTH; x++)
            for (int y = 0; y < BOARD_HEIGHT; y++)
            {
                if (match3BoardController.IsWall(x, y)) continue;
                // Measured from the middle of the board, y upwards: on a board 9 wide, x = 0 has
                // its centre at -4 and its border at -4.5.
                var cell = new Vector3(x + .5f - BOARD_WIDTH / 2f, BOARD_HEIGHT / 2f - y - .5f, 0);
                (low, high) = (Vector3.Min(low, cell - new Vector3(.5f)), Vector3.Max(high, cell + new Vector3(.5f)));
            }
        if (low.X < high.X) boardBounds = Bounds.Between(low, high).Grown(EdgeWidth);
    }
}
