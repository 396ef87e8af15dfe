using static Match3Base.Match3Constants;
using static Match3Base.PiecesConfigEnum;

namespace Tools.Editor;

public sealed partial class StageSerializerManager
{
    /// <summary>Bubbles rise through the cells that a teleport joins, and would be lost there.</summary>
    public bool AssertStage()
    {
        if (TileEditorManager.TeleportTiles.Count == 0 || !TileEditorManager.grid.tiles.Exists(static tile => tile.HasBubble())) return true;
        const string Problem = "Cant create stage with bubble and teleport!";
        Log.Error(Problem);
        Notes.Show([new(Problem)]);
        TileEditorManager.ErrorFeedback();
        return false;
    }

    /// <summary>False when nothing was written.</summary>
    public bool SaveStage()
    {
        if (!AssertStage()) return false;
        string name = currentStage?.Name ?? GetNewStageName(0);
        if (!FileName.IsPlain(name))
        {
            Refuse($"\"{name}\" can't be the name of a file");
            return false;
        }
        var stage = StageFiles.Find(name) ?? new();
        Preferences.Set(CurrentStage, name);
        (stage.Name, stage.Id) = (name, 0);
        SerializeTags(stage);
        try
        {
            Describe(stage);
            StageIdHolder.instance.SetIdText(stage.GetGameLevelConfigId(true));
            StageFiles.Write(stage);
        }
        catch (Exception e) when (e is FormatException or IOException or UnauthorizedAccessException)
        {
            Refuse(e.Message);
            return false;
        }
        StageLoadPanel.ReloadStages();
        stage.RebuildTiles();
        currentStage = stage;
        LoadedStageNameLabel.Value = name;
        saved = Snapshot();
        CheckSoon();
        return true;
    }

    void Refuse(string why)
    {
        Log.Error($"The stage isn't saved: {why}");
        Notes.Show([new(why)]);
        TileEditorManager.ErrorFeedback();
    }

    /// <summary>All that the editor shows but its name and tags.</summary>
    void Describe(StageConfig stage)
    {
        // First what may turn out to be no number: then nothing has changed yet.
        DescribeFalls(stage);
        DescribeSettings(stage);
        DescribeGoals(stage);
        stage.GridTiles = [];
        for (int x = 0; x < BOARD_WIDTH; x++)
            for (int y = 0; y < BOARD_HEIGHT; y++)
                if (Describe(TileEditorManager.GetGridTile(x, y)) is var cell && cell.ShouldSerialize()) stage.GridTiles.Add(cell);
        CountGoals(stage);
        stage.CollectTreasures = [.. TileEditorManager.treasuresList];
        var teleports = TileEditorManager.TeleportTiles;
        stage.TeleportEntries = teleports.Count == 0 ? null :
            [.. teleports.Select(static pair => new TeleportEntry { TeleportIn = pair.Key.gridPosition.ToGridPositionF(), TeleportOut = pair.Value.gridPosition.ToGridPositionF() })];
        stage.RebuildTiles();
    }

    void DescribeSettings(StageConfig stage)
    {
        var (goals, balance) = (GoalParametersManager.instance, BalanceParametersManager.instance);
        stage.NumberOfMoves = TryParseWithDefault.ToInt32(goals.numberOfMoves.Value, 1);
        stage.SetHardLevel(goals.isHardLevel);
        stage.DynamicBalancing = new()
        {
            DelayedMovesThreshold = TryParseWithDefault.ToInt32(balance.DelayMoves.Value, 0),
            MovesThreshold = TryParseWithDefault.ToInt32(balance.MovesThrehold.Value, 0),
            MinimumDropProbability = TryParseWithDefault.ToInt32(balance.MinimumDropProbability.Value, 0),
            DoubleFruitEnabled = balance.DoubleFruitEnabled,
            MissingFruitEnabled = balance.MissingFruitEnabled,
        };
        stage.SpotlightBoosterType = spotlightBoosterEditorController.SpotlightBoosterDestroyType;
        stage.HasSpotlightBoosterInfo = spotlightBoosterEditorController.HasSpotlightBooster;
    }

    static void DescribeFalls(StageConfig stage)
    {
        List<PieceProbabilityEntry> falls = [];
        foreach (var (piece, row) in ProbabilityParametersManager.instance.parameters)
            if ((int)row.weight.Value is not 0 and var weight)
                falls.Add(new() { PieceId = piece.Id, Probability = weight, LimitOnBoard = Number(row.limitOnBoard, piece), RandomMultiplier = Number(row.randomMultiplier, piece) });
        stage.PiecesProbability = falls;
    }

    static int Number(TextField field, PieceConfigEntry piece) =>
        int.TryParse(field.Value, out int number) ? number : throw new FormatException($"{piece.Name}: \"{field.Value}\" is no number");

    static TileEntry Describe(GridTile tile) => new(tile.gridPosition.x, tile.gridPosition.y)
    {
        PiecesId = [.. tile.objects.Select(static there => there?.pieceConfig.Id ?? -1)],
        IsSpawner = tile.isSpawner,
        IsNoDrinkSpawner = tile.isNoDrinkSpawner,
        IsVanish = tile.isVanish,
        IsPreIdleSpawner = tile.isPreIdleSpawner,
        IsPreIdleVanisher = tile.isPreIdleVanish,
        IsPreIdleMoving = tile.isPreIdleMoving,
        PreIdleDirection = tile.preIdleDirection,
        IsGravityChanged = tile.isGravityChanged,
        GravityDirection = tile.gravityDirection,
        IsEmpty = tile.isEmpty,
        isSpotlightVisual = tile.isSpotlightVisual,
        isSpotlightInput = tile.isSpotlightInput,
        IsPregameBoosterPosition = tile.IsPregameBoosterPosition,
    };

    static bool IsCounted(int pieceId) => PieceConfig.Match3Pieces.knownPieces.GetValueOrDefault(pieceId) is { GoalType: PieceGoalType.Automatic or PieceGoalType.Dynamic };

    static void DescribeGoals(StageConfig stage)
    {
        stage.CollectGoals = [];
        foreach (var (id, field) in GoalParametersManager.instance.collectTile)
            if (!IsCounted(id) && TryParseWithDefault.ToInt32(field.Value, 0) is not 0 and var amount) stage.CollectGoals.Add(new() { PieceId = id, Amount = amount });
    }

    /// <summary>What lies on the board to be collected isn't typed but counted; the layers of one thing count together.</summary>
    static void CountGoals(StageConfig stage)
    {
        var goals = stage.CollectGoals;
        int layered = 0, hives = 0;
        foreach (int id in stage.GridTiles.SelectMany(static tile => tile.PiecesId))
        {
            if (IsCounted(id)) GoalOf(goals, id).Amount++;
            if (id is (int)GOAL_LAYER_1 or (int)GOAL_LAYER_2) layered++;
            if (IsHive(id)) hives++;
        }
        goals.RemoveAll(static goal => IsHive(goal.PieceId));
        if (layered > 0) GoalOf(goals, (int)GOAL_LAYER_1).Amount = layered;
        if (hives > 0) GoalOf(goals, (int)GOAL_FIXED_1).Amount = hives;
    }

    static bool IsHive(int id) => id is (int)GOAL_FIXED_1 or (int)GOAL_FIXED_2 or (int)GOAL_FIXED_3;

    static GoalCollectPieceEntry GoalOf(List<GoalCollectPieceEntry> goals, int id)
    {
        if (goals.Find(goal => goal.PieceId == id) is { } there) return there;
        var added = new GoalCollectPieceEntry { PieceId = id };
        goals.Add(added);
        return added;
    }

    /// <summary>Written as name:value; one after the other.</summary>
    public void SerializeTags(StageConfig newStage)
    {
        List<TagEntry> tags = [];
        foreach (string text in tagsInput.Value.Split(';'))
            if (text.Split(':') is [var name, var value]) tags.Add(new() { Name = name, Value = value });
            else Log.Error("Invalid tag format! " + text);
        newStage.Tags = [.. tags];
    }
}
