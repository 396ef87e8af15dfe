using System.Numerics;
using static Match3Base.Match3Constants;

namespace Match3Base;

public sealed partial class Match3BoardView
{
    // With a little air round it.
    const float EdgeWidth = .25f;

    /// <summary>New fruit comes from behind it.</summary>
    public required Template awning { get; init; }

    /// <summary>Made for this one shape of board.</summary>
    void DrawEdge()
    {
        var outline = new BoardOutline((x, y) => !match3BoardController.IsWall(x, y));
        Object.Add(new SceneObject("Edge") { new SpriteRenderer { Sprite = Sprite.Draw("board edge", outline.Draw()), Size = BoardOutline.Size, Order = BoardOrder.Edge, Parts = outline.Parts() } });
        Object.Add(new SceneObject("Entrance") { new BoardEntrance { Board = this, Outline = outline } });
        MeasureBoard();
        for (int x = 0; x < BOARD_WIDTH; x++)
            for (int y = 0; y < BOARD_HEIGHT; y++)
                if (HasAwning(x, y)) HangAwning(x, y);
    }

    void HangAwning(int x, int y)
    {
        var hung = Lay(awning, new(x, y));
        // Where fruit rises, it stands on its head under the lower edge.
        bool isTurned = match3BoardController.GetTileAtPosition(x, y).GravityDirection == Direction.Up;
        int left = isTurned ? 1 : -1;
        hung.LocalAngles = new(0, 0, isTurned ? 180 : 0);
        hung.Find("Left")!.Active = !HasAwning(x + left, y);
        hung.Find("Right")!.Active = !HasAwning(x - left, y);
    }

    bool HasAwning(int x, int y) => BoardUtils.IsInsideBounds(x, y) && match3BoardController.GetTileAtPosition(x, y) is { IsSpawner: true, GravityDirection: Direction.Down or Direction.Up };

    void MeasureBoard()
    {
        Vector3 low = new(float.MaxValue), high = new(float.MinValue);
        for (int x = 0; x < BOARD_WIDTH; x++)
            for (int y = 0; y < BOARD_HEIGHT; y++)
            {
                if (match3BoardController.IsWall(x, y)) continue;
                var cell = new Vector3(x + .5f - BOARD_WIDTH / 2f, BOARD_HEIGHT / 2f - y - .5f, 0);
                (low, high) = (Vector3.Min(low, cell - new Vector3(.5f)), Vector3.Max(high, cell + new Vector3(.5f)));
            }
        if (low.X < high.X) boardBounds = Bounds.Between(low, high).Grown(EdgeWidth);
    }
}
