using static Match3Base.Match3Constants;

namespace Tools.Editor;

public sealed partial class StageSerializerManager
{
    // From now on a field without a number counts as 0: nobody can mend it any more.
    bool isClosing;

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
        // Never the game's own stage: that one is shared, and this may still be refused.
        var stage = new StageConfig { Name = name };
        try
        {
            Describe(stage);
            SerializeTags(stage);
            StageFiles.Write(stage);
        }
        catch (Exception e) when (e is FormatException or IOException or UnauthorizedAccessException)
        {
            Refuse(e.Message);
            return false;
        }
        Preferences.Set(CurrentStage, name);
        StageLoadPanel.ReloadStages();
        StageIdHolder.instance.SetIdText(stage.GetGameLevelConfigId(false));
        currentStage = stage;
        LoadedStageNameLabel.Value = name;
        saved = Snapshot();
        Check();
        return true;
    }

    /// <summary>Who closes the window isn't asked. What wasn't saved becomes a stage of its own: the old one may be wanted, too.</summary>
    protected override void OnAppQuitting()
    {
        if (IsSaved) return;
        isClosing = true;
        var stage = new StageConfig { Name = FirstFree(LoadedStageNameLabel.Value + " unsaved ", 1) };
        Describe(stage);
        SerializeTags(stage);
        StageFiles.Write(stage);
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
        DescribeFalls(stage);
        DescribeSettings(stage);
        stage.GridTiles = [];
        for (int x = 0; x < BOARD_WIDTH; x++)
            for (int y = 0; y < BOARD_HEIGHT; y++)
                if (Describe(TileEditorManager.GetGridTile(x, y)) is var cell && cell.ShouldSerialize()) stage.GridTiles.Add(cell);
        stage.CollectGoals = KeepOrder(PaintedGoals.Of(stage), currentStage?.CollectGoals, static goal => goal.PieceId);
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

    void DescribeFalls(StageConfig stage)
    {
        List<PieceProbabilityEntry> falls = [];
        foreach (var (piece, row) in ProbabilityParametersManager.instance.parameters)
            if ((int)row.weight.Value is not 0 and var weight)
                falls.Add(new() { PieceId = piece.Id, Probability = weight, LimitOnBoard = Number(row.limitOnBoard, piece), RandomMultiplier = Number(row.randomMultiplier, piece) });
        stage.PiecesProbability = KeepOrder(falls, currentStage?.PiecesProbability, static entry => entry.PieceId);
    }

    int Number(TextField field, PieceConfigEntry piece) =>
        int.TryParse(field.Value, out int number) || isClosing ? number : throw new FormatException($"{piece.Name}: \"{field.Value}\" is no number");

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

    /// <summary>The entries keep the order that they had in the open stage: players know it, and what falls by chance follows it. New ones stand at the end.</summary>
    static List<T> KeepOrder<T>(List<T> entries, List<T>? before, Func<T, int> piece) =>
        before is null ? entries : [.. entries.OrderBy(entry => before.FindIndex(old => piece(old) == piece(entry)) is >= 0 and var place ? place : before.Count)];

    /// <summary>Reads the tags, which are written as name:value; one after the other.</summary>
    public void SerializeTags(StageConfig newStage)
    {
        List<TagEntry> tags = [];
        foreach (string text in tagsInput.Value.Split(';'))
            if (text.Split(':') is [var name, var value]) tags.Add(new() { Name = name, Value = value });
            else Log.Error("Invalid tag format! " + text);
        newStage.Tags = [.. tags];
    }
}
