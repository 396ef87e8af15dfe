namespace Tools.Editor;

/// <summary>What a stage asks to collect: some of it is typed, and the rest is counted on the board.</summary>
static class PaintedGoals
{
    const int Honey = (int)PiecesConfigEnum.GOAL_FIXED_1, MostLayers = 10;

    public static List<GoalCollectPieceEntry> Of(StageConfig stage)
    {
        var goals = Typed();
        // Pieces that are goals themselves are counted before those that become one.
        foreach (int piece in stage.GridTiles.SelectMany(static tile => tile.PiecesId).OrderByDescending(IsCounted))
        {
            if (FindGoal(piece) is not { } id) continue;
            if (goals.Find(goal => goal.PieceId == id) is { } there) there.Amount++;
            else goals.Add(new() { PieceId = id, Amount = 1 });
        }
        return [.. goals.OrderBy(static goal => goal.PieceId == Honey)];
    }

    static List<GoalCollectPieceEntry> Typed()
    {
        List<GoalCollectPieceEntry> goals = [];
        foreach (var (id, field) in GoalParametersManager.instance.collectTile)
            if (!IsCounted(id) && TryParseWithDefault.ToInt32(field.Value, 0) is not 0 and var amount) goals.Add(new() { PieceId = id, Amount = amount });
        return goals;
    }

    static bool IsCounted(int pieceId) => PieceConfig.Match3Pieces.knownPieces.GetValueOrDefault(pieceId) is { GoalType: PieceGoalType.Automatic or PieceGoalType.Dynamic };

    /// <summary>A thing in several layers counts as what is left of it in the end.</summary>
    static int? FindGoal(int piece)
    {
        for (int layer = 0; layer < MostLayers && PieceConfig.Match3Pieces.knownPieces.TryGetValue(piece, out var kind); layer++)
        {
            if (IsCounted(piece)) return piece;
            piece = (int)kind.ReplaceOnDestroy;
        }
        return null;
    }
}
