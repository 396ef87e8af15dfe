using System.Collections;

namespace Tools.Editor;

// What the designer is told meanwhile: what isn't saved yet, and what keeps the stage from being played.
public sealed partial class StageSerializerManager
{
    const string BATCH_MESSAGE = "If you confirm, the batch ends here, and unsaved changes are lost.";
    const float Pause = .15f;

    // As it was loaded or saved last.
    string saved = "";

    bool IsSaved => saved == Snapshot();

    /// <summary>Shown while something would be lost.</summary>
    public required SceneObject Unsaved { get; init; }
    public required StageNotes Notes { get; init; }
    public required Player.BatchAutomaticPlayerManager Batch { get; init; }

    /// <summary>Looks the stage over after each change, as soon as the hand rests.</summary>
    IEnumerator Watch()
    {
        for (string seen = ""; ;)
        {
            string now = Input.MouseIsDown ? seen : Snapshot();
            if (now != seen) Check();
            seen = now;
            yield return Wait.RealSeconds(Pause);
        }
    }

    public void OpenSafely(string stage)
    {
        if (IsSaved) LoadStage(stage);
        else Ask(NEW_STAGE_MESSAGE, () => LoadStage(stage));
    }

    /// <summary>Who leaves the editor ends its batch.</summary>
    public void LeaveSafely(Action leave)
    {
        if (Batch.IsPlaying) Ask(BATCH_MESSAGE, leave);
        else if (IsSaved) leave();
        else Ask(NEW_STAGE_MESSAGE, leave);
    }

    void Ask(string question, Action go)
    {
        if (!ConfirmationPopup.busy) ConfirmationPopup.Show(CONFIRMATION_TITLE, question, go);
    }

    string Snapshot()
    {
        var stage = new StageConfig();
        try { Describe(stage); }
        // Such a stage can't be saved, so it never equals the saved one.
        catch (FormatException e) { return e.Message; }
        return StageJson.Write(stage) + tagsInput.Value;
    }

    /// <summary>The stage as it was loaded or saved last. When it can't be played, the notes say why.</summary>
    public StageConfig? FindPlayable()
    {
        List<StageProblem> problems = currentStage is { } stage ? StageCheck.Problems(stage, PieceConfig.Match3Pieces) : [new("Nothing is saved yet.")];
        if (problems.Count == 0) return currentStage;
        Notes.Show(problems);
        TileEditorManager.ErrorFeedback();
        return null;
    }

    /// <summary>Says where and why what is on the board couldn't be played.</summary>
    void Check()
    {
        Unsaved.Active = !IsSaved;
        var stage = new StageConfig();
        try { Describe(stage); }
        catch (FormatException e)
        {
            Notes.Show([new(e.Message)]);
            return;
        }
        GoalParametersManager.instance.ShowCounted(stage.CollectGoals);
        var problems = StageCheck.Problems(stage, TileEditorManager.tilesetConfig);
        string wanted = Preferences.Get(CurrentStage, "");
        if (currentStage is null && File.Exists(StageFiles.PathOf(wanted))) problems.Insert(0, new($"{wanted}.json can't be read. The log says why."));
        if (stage.CollectGoals.Count + stage.CollectTreasures.Count == 0) problems.Add(new("There is nothing to collect."));
        if (stage.CollectGoals.Count + Math.Min(stage.CollectTreasures.Count, 1) > 4) problems.Add(new("Beside the board there is room for four things to collect, not more."));
        if (!stage.GridTiles.Exists(static tile => tile.IsSpawner)) problems.Add(new("No pieces come in."));
        // Only a move makes pieces burst: these would stay, as if they had been forgotten.
        problems.AddRange(TileEditorManager.grid.FindMatches().Select(static match => new StageProblem("these pieces match from the start", match.positions[0])));
        problems.AddRange(FindAwaited(stage));
        problems.AddRange(FindLessons());
        problems.AddRange(FindBare(stage));
        Notes.Show(problems);
    }

    /// <summary>Bubbles and snails lie on the board from the start. None come later, whatever is marked or set.</summary>
    IEnumerable<StageProblem> FindAwaited(StageConfig stage) =>
    [
        .. TileEditorManager.grid.tiles.Where(static tile => tile.isPreIdleSpawner).Select(static tile => new StageProblem("no level brings bubbles in yet: put them on the board", tile.gridPosition)),
        .. stage.PiecesProbability.Select(entry => TileEditorManager.tilesetConfig.knownPieces[entry.PieceId]).Where(static piece => piece.SwapOnPreIdle)
            .Select(static piece => new StageProblem($"{piece.Name} never falls: put it on the board")),
    ];

    /// <summary>A treasure comes to light with the last grass over it. Without any it never does.</summary>
    static IEnumerable<StageProblem> FindBare(StageConfig stage) =>
        from treasure in stage.CollectTreasures
        where treasure.Positions.TrueForAll(cell => stage.GetGridTile(cell.X, cell.Y).PiecesId[Match3Constants.GRASS_LAYER] == (int)PiecesConfigEnum.EMPTY_TILE)
        select new StageProblem("no grass lies over this treasure, so nobody can dig it up", treasure.Positions[0].ToGridPosition());

    /// <summary>Without one piece to point at, a step of the tutorial would silently be left out.</summary>
    IEnumerable<StageProblem> FindLessons() =>
        from step in Enumerable.Range(0, TileEditorManager.MAX_SPOTLIGHT_STEPS + 1)
        let lit = TileEditorManager.grid.tiles.FindAll(tile => tile.IsLitAt(step))
        where lit.Count > 0 && lit.Count(tile => !tile.IsTargetAt(step)) != 1
        select new StageProblem($"step {step} of the tutorial: all lit cells but one must be targets. That one's piece is to be moved");
}
