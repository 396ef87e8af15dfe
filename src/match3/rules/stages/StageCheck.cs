using static Match3Base.Match3Constants;

namespace Match3Base;

/// <summary>Something that is wrong with a stage, and the cell where there is one.</summary>
public readonly record struct StageProblem(string Text, GridPosition? Cell = null)
{
    public override string ToString() => Cell is { } cell ? $"cell {cell}: {Text}" : Text;
}

/// <summary>What is wrong with a stage, by cell. Such a stage would stop or crash a match, so the board refuses it.</summary>
public sealed partial class StageCheck
{
    const int AnyBubble = (int)PiecesConfigEnum.GENERAL_RISING_GOAL;

    // Weights are added up and multiplied, and the result has to stay a number.
    const int HeaviestWeight = 10_000;

    readonly IStageConfig stage;
    readonly PieceConfig pieces;
    readonly List<StageProblem> problems = [];

    StageCheck(IStageConfig stage, PieceConfig pieces) => (this.stage, this.pieces) = (stage, pieces);

    public static List<StageProblem> Problems(IStageConfig stage, PieceConfig pieces)
    {
        var check = new StageCheck(stage, pieces);
        foreach (var tile in stage.GetFullGridTiles()) check.Cell(tile);
        check.SpawnTable();
        check.Tags();
        check.Goals();
        if (check.problems.Count == 0) check.Conveyors();
        if (check.problems.Count == 0) check.EndlessFalls();
        return check.problems;
    }

    public static void Refuse(IStageConfig stage, PieceConfig pieces)
    {
        if (Problems(stage, pieces) is { Count: > 0 } problems)
            throw new InvalidDataException($"Match3BoardController: stage {stage.GetName()}, {string.Join("; ", problems)}");
    }

    void Report(int x, int y, string problem) => problems.Add(new(problem, new(x, y)));

    void Cell(TileEntry tile)
    {
        if (tile.PiecesId.Count != NUMBER_OF_LAYERS)
        {
            Report(tile.X, tile.Y, "Invalid number of layers");
            return;
        }
        if (new[] { tile.IsVanish, tile.IsPreIdleMoving, IsPortal(tile) }.Count(mark => mark) > 1) Report(tile.X, tile.Y, "a way out, a belt and a portal need a cell each");
        // The treasure layer isn't consulted by any rule.
        for (int layer = 0; layer < TREASURE_LAYER; layer++)
        {
            int id = tile.PiecesId[layer];
            if (PieceConfig.IsEmpty(id)) continue;
            if (pieces.Find(id) is not { } kind) Report(tile.X, tile.Y, $"Invalid piece id {id}");
            else if (kind.Layer != layer) Report(tile.X, tile.Y, $"piece {id} belongs on layer {kind.Layer}, not {layer}");
        }
    }

    bool IsPortal(TileEntry tile) => stage.GetTeleportEntries()?.Exists(portal =>
        new GridPosition(tile.X, tile.Y) is var cell && (portal.TeleportIn.ToGridPosition() == cell || portal.TeleportOut.ToGridPosition() == cell)) == true;

    void SpawnTable()
    {
        // With fewer colours the first fill can't avoid matches, and cascades don't end.
        int colours = stage.GetPiecesProbability().Count(entry => entry.Probability > 0 && pieces.Find(entry.PieceId) is { PieceType: PieceTypeEnum.Basic });
        if (colours < 3) problems.Add(new("spawn table: fewer than three colours"));
        if (stage.GetDynamicBalancing().MinimumDropProbability is < 0 or >= 50) problems.Add(new("balancing: the minimum drop probability must be below 50"));
        var seen = new HashSet<int>();
        foreach (var entry in stage.GetPiecesProbability())
        {
            if (pieces.Find(entry.PieceId) is null) problems.Add(new($"spawn table: Invalid piece id {entry.PieceId}"));
            else if (entry is { Probability: > 0, RandomMultiplier: < 1 } && pieces.Find(entry.PieceId)!.DynamicSpawn) problems.Add(new($"spawn table: without a multiplier piece {entry.PieceId} never comes"));
            if (Math.Max(entry.Probability, entry.RandomMultiplier) > HeaviestWeight) problems.Add(new($"spawn table: piece {entry.PieceId} weighs more than {HeaviestWeight}"));
            if (!seen.Add(entry.PieceId)) problems.Add(new($"spawn table: piece {entry.PieceId} stands there twice"));
        }
    }

    /// <summary>Pieces that no spawner brings must all be on the board.</summary>
    void Goals()
    {
        var seen = new HashSet<int>();
        foreach (var goal in stage.GetCollectGoals())
        {
            if (goal.Amount > 0 && !seen.Add(goal.PieceId)) problems.Add(new($"goals: piece {goal.PieceId} stands there twice"));
            if (pieces.Find(goal.PieceId) is not { } kind) problems.Add(new($"goals: Invalid piece id {goal.PieceId}"));
            else if (kind.Vanish && !stage.GetFullGridTiles().Exists(tile => tile.IsVanish)) problems.Add(new($"goals: there is no way out for {kind.Name}"));
            else if (LiesThereFromTheStart(kind) && CountOf(goal.PieceId) is var there && there < goal.Amount)
                problems.Add(new($"goals: {goal.Amount} x {kind.Name} can't be collected, there are {there}"));
        }
        foreach (var treasure in stage.GetCollectTreasures())
            if (TreasureConfigList.Match3Treasures?.knownTreasures.ContainsKey(treasure.TreasureConfigId) == false) problems.Add(new($"there is no treasure {treasure.TreasureConfigId}"));
    }

    static bool LiesThereFromTheStart(PieceConfigEntry kind) => kind
        is { GoalType: PieceGoalType.Automatic or PieceGoalType.Dynamic }
        or { SwapOnPreIdle: true }
        or { Id: AnyBubble }
        or { ReplacePieceOnPreIdle: true, ReplaceOnDestroy: PiecesConfigEnum.EMPTY_TILE };

    int CountOf(int id) => stage.GetFullGridTiles().Sum(tile => tile.PiecesId.Count(piece =>
        pieces.HitsUntilGone(piece, (PiecesConfigEnum)id) > 0 || (id == AnyBubble && pieces.Find(piece) is { SwapOnPreIdle: true, Matchable: true })));

    void Tags()
    {
        foreach (var tag in stage.GetTags())
            if (StageInfo.IsTextPosition(tag) && !Enum.TryParse<SpotlightTextPosition>(tag.Value, out _)) problems.Add(new($"tag {tag.Name}: {tag.Value} is neither UP nor DOWN"));
    }
}
