namespace Tools.Editor;

/// <summary>The board as it is painted: 99 cells, row by row from the upper left.</summary>
public sealed class Grid : Component
{
    public const int MAX_COLUMNS = 11, MAX_LINES = 9;
    public const float CellSize = 76;

    const float FlashSeconds = 1;
    const int MostDraws = 30;

    readonly MatchCheckerGrid rules = new(MAX_COLUMNS, MAX_LINES, PowerUpModeLoader.Load());

    public List<GridTile> tiles { get; private set; } = [];
    public Image gridImage { get; private set; } = null!;

    /// <summary>Lies over the cells: a treasure covers several.</summary>
    public required SceneObject Treasures { get; init; }

    protected override void OnCreated()
    {
        gridImage = Object.Get<Image>()!;
        if (Object.Get<AdjustScaleOnAspect>() is { } scale) scale.FixScale(Object);
        tiles = Object.AllInChildren<GridTile>();
    }

    /// <summary>An empty board, and the panels as they are for a new stage.</summary>
    public void ClearGrid()
    {
        foreach (var tile in tiles) tile.ClearTile();
        ProbabilityParametersManager.instance.ResetProbabilities();
        GoalParametersManager.instance.ResetGoals();
        TileEditorManager.instance.treasuresList.Clear();
    }

    /// <summary>Puts pieces at random wherever the designer hasn't put one. One that would match at once is drawn again.</summary>
    public void ShuffleGrid()
    {
        var luck = new WeightedRandom<PieceConfigEntry>(TileEditorManager.instance.pieceProbabilities);
        var free = tiles.FindAll(static tile => !tile.manuallyPlaced);
        foreach (var tile in free) tile.ClearLayer(Match3Constants.MATCHABLE_LAYER);
        int matches = FindMatches().Count;
        foreach (var tile in free)
            for (int draw = 0; draw < MostDraws && luck.GetItem() is { } piece; draw++)
            {
                tile.SetTile(piece);
                if (FindMatches().Count <= matches) break;
            }
    }

    /// <summary>Pieces that match as they lie there.</summary>
    public List<Match> FindMatches()
    {
        foreach (var tile in tiles)
        {
            var colour = tile.objects[Match3Constants.MATCHABLE_LAYER] is { pieceConfig: { Matchable: true } piece } ? piece.MatchableId : PiecesConfigEnum.EMPTY_TILE;
            rules.UpdateCell(tile.gridPosition.x, tile.gridPosition.y, (int)colour);
        }
        List<Match> matches = [];
        rules.FindMatches(matches, shouldReset: true);
        return matches;
    }

    /// <summary>The board turns red for a moment: something was refused.</summary>
    public void ShowErrorFeedback()
    {
        // A second refusal during the first one's flash must not make red the usual colour.
        Tween.KillOf(gridImage, complete: true);
        var usual = gridImage.Colour;
        gridImage.Colour = new(1, 0, 0, usual.A);
        gridImage.ColourTo(usual, FlashSeconds).Unscaled().Play();
    }
}
