using static Match3Base.Match3Constants;

namespace Match3Base;

/// <summary>New pieces come from behind the board's edge: what is still outside of it isn't seen.</summary>
sealed class BoardEntrance : Component
{
    // A piece that lands or leans strays a little from its cell.
    const float Slack = .08f;

    public required Match3BoardView Board { get; init; }
    public required BoardOutline Outline { get; init; }

    protected override void OnCreated()
    {
        var shape = Outline.DrawShape("board shape");
        Object.Add(new SpriteMask { Sprite = shape, Size = BoardOutline.Size, SortingLayer = BoardOrder.Pieces, Back = BoardOrder.Entering, Front = BoardOrder.Entering });
    }

    protected override void OnLateUpdate()
    {
        var middle = Board.Object.Position;
        foreach (var tile in Board.visualBoardGrid)
            if (tile.layers[MATCHABLE_LAYER] is { } piece)
            {
                var at = piece.Object.Position - middle;
                piece.IsEntering = !Holds(at.X + (BOARD_WIDTH - 1) / 2f, (BOARD_HEIGHT - 1) / 2f - at.Y);
            }
    }

    /// <summary>All cells that a piece there touches belong to the board.</summary>
    bool Holds(float x, float y)
    {
        int left = (int)MathF.Floor(x + Slack), right = (int)MathF.Ceiling(x - Slack), top = (int)MathF.Floor(y + Slack), bottom = (int)MathF.Ceiling(y - Slack);
        return Outline.IsBoard(new(left, top)) && Outline.IsBoard(new(right, top)) && Outline.IsBoard(new(left, bottom)) && Outline.IsBoard(new(right, bottom));
    }
}
