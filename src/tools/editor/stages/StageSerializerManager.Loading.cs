using System.Text.Json;

namespace Tools.Editor;

public sealed partial class StageSerializerManager
{
    public void LoadStage(string stageLoadName)
    {
        TileEditorManager.grid.ClearGrid();
        Preferences.Set(CurrentStage, stageLoadName);
        LoadStage(Read(stageLoadName));
    }

    /// <summary>The designer's file comes before the game's own stage of its name: the next save would write over it.</summary>
    static StageConfig? Read(string name)
    {
        if (name == "" || !FileName.IsPlain(name)) return null;
        try { return ParseStageInJsonPath(StageFiles.PathOf(name)) ?? StageFiles.Find(name); }
        catch (Exception e) when (e is JsonException or InvalidOperationException or FormatException or IOException)
        {
            Log.Error($"The stage {name} can't be read", null, e);
            return null;
        }
    }

    public void LoadStage(StageConfig? stageToLoad)
    {
        currentStage = stageToLoad;
        if (stageToLoad is null) ShowNewStage();
        else
        {
            LoadedStageNameLabel.Value = stageToLoad.Name;
            TileEditorManager.grid.ClearGrid();
            ShowSettings(stageToLoad);
            foreach (var tile in stageToLoad.GetFullGridTiles()) Show(tile);
            ShowTreasures(stageToLoad);
            foreach (var teleport in stageToLoad.TeleportEntries ?? [])
                if (IsOnBoard(teleport.TeleportIn) && IsOnBoard(teleport.TeleportOut)) TileEditorManager.SetTeleport(teleport.TeleportIn.ToGridPosition(), teleport.TeleportOut.ToGridPosition());
            StageIdHolder.instance.SetIdText(stageToLoad.GetGameLevelConfigId(false));
        }
        saved = Snapshot();
        Check();
        StageSelected?.Invoke(stageToLoad);
    }

    static bool IsOnBoard(GridPositionF cell) => BoardUtils.IsInsideBounds(cell.X, cell.Y);

    void ShowNewStage()
    {
        Log.Error("Trying to load a null Stage");
        LoadedStageNameLabel.Value = NEW_STAGE_PRISTINE_NAME;
        ProbabilityParametersManager.instance.ResetProbabilities();
        StageIdHolder.instance.SetIdText("-");
        // Tags and the taught booster lie on another page: those of the stage before would go unseen into this one.
        tagsInput.Value = "";
        spotlightBoosterEditorController.SelectBoosterType(null);
    }

    void ShowSettings(StageConfig stage)
    {
        var (falls, goals, balance) = (ProbabilityParametersManager.instance, GoalParametersManager.instance, BalanceParametersManager.instance);
        var known = TileEditorManager.tilesetConfig.knownPieces;
        foreach (var row in falls.parameters.Values) row.weight.Value = 0;
        foreach (var entry in stage.PiecesProbability)
        {
            if (!known.ContainsKey(entry.PieceId)) continue;
            falls.SetProbability(entry.PieceId, entry.Probability);
            falls.SetMultiplier(entry.PieceId, entry.RandomMultiplier);
            falls.SetLimitOnBoard(entry.PieceId, entry.LimitOnBoard);
        }
        goals.SetStageMoves(stage.NumberOfMoves);
        goals.isHardLevel = stage.IsHardLevel();
        balance.SetDelayMoves(stage.DynamicBalancing.DelayedMovesThreshold);
        balance.SetMovesThrehold(stage.DynamicBalancing.MovesThreshold);
        balance.SetMinimumDropProbability(stage.DynamicBalancing.MinimumDropProbability);
        balance.DoubleFruitEnabled = stage.DynamicBalancing.DoubleFruitEnabled;
        balance.MissingFruitEnabled = stage.DynamicBalancing.MissingFruitEnabled;
        LoadStageTags(stage);
        spotlightBoosterEditorController.Show(stage);
        foreach (var goal in stage.CollectGoals)
            if (goals.collectTile.ContainsKey(goal.PieceId)) goals.SetCollectPiece(goal.PieceId, goal.Amount);
    }

    public void LoadStageTags(StageConfig stageToLoad) => tagsInput.Value = string.Concat(stageToLoad.Tags.Select(static tag => $"{tag.Name}:{tag.Value};"));

    void Show(TileEntry entry)
    {
        var tile = TileEditorManager.GetGridTile(entry.X, entry.Y);
        if (entry is { IsSpawner: true, IsNoDrinkSpawner: true }) tile.TurnNoDrinkSpawn(true);
        else if (entry.IsSpawner) tile.TurnSpawn(true);
        tile.TurnVanish(entry.IsVanish);
        tile.TurnBubbleSpawn(entry.IsPreIdleSpawner);
        tile.TurnBubbleVanish(entry.IsPreIdleVanisher);
        tile.TurnEmpty(entry.IsEmpty);
        tile.TurnPreIdleArrow(entry.IsPreIdleMoving, entry.PreIdleDirection);
        tile.TurnGravityDirection(entry.IsGravityChanged, entry.GravityDirection);
        tile.TurnSpotlightVisual(entry.isSpotlightVisual);
        tile.TurnSpotlightInput(entry.isSpotlightInput);
        tile.TurnPregameBoosterPosition(entry.IsPregameBoosterPosition);
        foreach (int id in entry.PiecesId)
        {
            if (!TileEditorManager.tilesetConfig.knownPieces.TryGetValue(id, out var piece)) continue;
            tile.SetTile(piece);
            tile.manuallyPlaced = true;
        }
    }

    void ShowTreasures(StageConfig stage)
    {
        foreach (var treasure in stage.CollectTreasures)
        {
            if (!TileEditorManager.treasureConfig.knownTreasures.TryGetValue(treasure.TreasureConfigId, out var kind) || treasure.Positions is not [var corner, ..] || !IsOnBoard(corner)) continue;
            TileEditorManager.StartPlacingTreasure(TileEditorManager.GetGridTile(corner.X, corner.Y), kind, treasure.Dimension, treasure.Flip, treasure.Rotation);
            TileEditorManager.AddTreasureToStage();
        }
    }
}
