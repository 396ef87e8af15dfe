using Match3Base;
using Tools.Editor;
using static Match3Base.PiecesConfigEnum;

namespace Tools.Tests;

public sealed class StageFileTests
{
    static StageSerializerManager Stages => Workshop.Stages;

    [Fact]
    public void WhatIsPaintedAndSavedComesBack()
    {
        using var workshop = new Workshop();
        Assert.Null(Stages.currentStage);
        workshop.Put(GOAL_FIXED_1, (0, 0));
        workshop.Put(GOAL_FIXED_2, (1, 0));
        workshop.Put(GOAL_FIXED_3, (2, 0));
        workshop.Put(GOAL_LAYER_1, (3, 3), (4, 3));
        workshop.Put(GOAL_LAYER_2, (5, 3));
        workshop.Take<TeleportBrush>();
        workshop.Pull((0, 5), (4, 8));
        workshop.TakeTreasure(0);
        workshop.Pull((7, 7));
        var goals = GoalParametersManager.instance;
        goals.SetCollectPiece((int)PIECE_A, 12);
        goals.SetCollectPiece((int)GOAL_FIXED_1, 99);
        goals.numberOfMoves.Value = "";
        goals.isHardLevel = true;
        Stages.tagsInput.Value = "booster:1;a:b:c;spotlight0:a;";
        workshop.Wait(frames: 20);
        Assert.Equal(("3", true), (goals.collectTile[(int)GOAL_LAYER_1].Value, Stages.Unsaved.Active));
        Assert.True(Stages.SaveStage());
        Assert.False(Stages.Unsaved.Active);

        string saved = File.ReadAllText(workshop.FileOf("Stage0"));
        var stage = StageJson.Read(saved);
        Assert.Equal("strawberry 12, cloth 3, honey 3", string.Join(", ", stage.CollectGoals.Select(static goal => $"{PieceConfig.Match3Pieces.knownPieces[goal.PieceId].Name} {goal.Amount}")));
        Assert.Equal((1, true, 6, 1, 1), (stage.NumberOfMoves, stage.HardLevel, stage.GridTiles.Count, stage.TeleportEntries!.Count, stage.CollectTreasures.Count));
        Assert.Equal(["booster", "spotlight0"], stage.Tags.Select(static tag => tag.Name));

        Stages.LoadStage("");
        Assert.Equal("", Stages.tagsInput.Value);
        Stages.LoadStage("Stage0");
        Stages.SaveStage();
        Assert.Equal(saved, File.ReadAllText(workshop.FileOf("Stage0")));
    }

    [Fact]
    public void WhatCannotBeSavedLeavesTheFileAlone()
    {
        using var workshop = new Workshop();
        Stages.SaveStage();
        string saved = File.ReadAllText(workshop.FileOf("Stage0"));
        workshop.Put(GOAL_FALLING, (1, 1));
        ProbabilityParametersManager.instance.parameters.Values.First().limitOnBoard.Value = "";
        Assert.False(Stages.SaveStage());
        Assert.Contains("grapes", workshop.Notes);
        ProbabilityParametersManager.instance.parameters.Values.First().limitOnBoard.Value = "0";
        workshop.Take<TeleportBrush>();
        workshop.Pull((4, 4), (5, 5));
        Assert.False(Stages.SaveStage());
        Assert.Contains("bubble and teleport", workshop.Notes);
        Assert.Equal(saved, File.ReadAllText(workshop.FileOf("Stage0")));
    }

    [Fact]
    public void WhatIsNotSavedWhenTheWindowClosesLiesBesideWhatWas()
    {
        using var workshop = new Workshop();
        Stages.SaveStage();
        string saved = File.ReadAllText(workshop.FileOf("Stage0"));
        workshop.World.Quit();
        Assert.False(File.Exists(workshop.FileOf("Stage0 unsaved 1")));
        workshop.Put(GOAL_FALLING, (4, 4));
        ProbabilityParametersManager.instance.parameters.Values.First().limitOnBoard.Value = "";
        workshop.World.Quit();
        Assert.Equal(saved, File.ReadAllText(workshop.FileOf("Stage0")));
        Stages.LoadStage("Stage0 unsaved 1");
        Assert.Equal((int)GOAL_FALLING, workshop[4, 4].objects[Match3Constants.MATCHABLE_LAYER]!.pieceConfig.Id);
    }

    [Fact]
    public void ANoteNamesTheCellThatKeepsAStageFromBeingPlayed()
    {
        using var workshop = new Workshop("Stage12");
        Assert.Equal("It can be played.", workshop.Notes);
        workshop.Put(PIECE_A, (4, 6), (5, 6), (6, 6));
        workshop.Wait(frames: 20);
        Assert.Equal("cell (4,6): these pieces match from the start", workshop.Notes);
        workshop.TakeEraser();
        workshop.Pull((5, 6));
        workshop.Take<SpotlightVisualBrush>();
        workshop.Pull((4, 6), (5, 6));
        workshop.Wait(frames: 20);
        Assert.StartsWith("step 0 of the tutorial", workshop.Notes);
        workshop.Take<SpotlightInputBrush>();
        workshop.Pull((5, 6));
        workshop.Wait(frames: 20);
        Assert.Equal("It can be played.", workshop.Notes);
        workshop.Take<PreIdleMovementBrush>();
        workshop.Pull((4, 3));
        workshop.Wait(frames: 20);
        Assert.Contains("cell (4,3)", workshop.Notes);
        Assert.True(workshop[4, 3].Wrong.Active);
    }

    [Fact]
    public void WhatGoesIntoTheGameIsReadAsItWasSaved()
    {
        var content = Directory.CreateTempSubdirectory();
        content.CreateSubdirectory("resources/Match3/Configs/Stages");
        _ = new World { Content = new(content.FullName) };
        var stage = new StageConfig
        {
            Name = "Stage61", Id = 61, HardLevel = true, NumberOfMoves = 7, Tags = [new() { Name = "winter", Value = "" }], DynamicBalancing = new() { MinimumDropProbability = 15 },
            GridTiles = [new(3, 4) { GravityDirection = Direction.Up, IsGravityChanged = true }],
            TeleportEntries = [new() { TeleportIn = new(1, 2), TeleportOut = new(3, 4) }], CollectTreasures = [new() { Center = new(1.5f, 2), Positions = [new(1, 2)] }],
        };
        StageFiles.Publish(stage);
        Assert.Equal(StageJson.Write(stage), StageJson.Write(Resources.Load<StageConfig>("Match3/Configs/Stages/Stage61")!));
        content.Delete(true);
    }

    /// <summary>The small stages for tests come first, then the designers' files, then the game's.</summary>
    [Fact]
    public void ANumberFindsItsStage()
    {
        using var workshop = new Workshop("Stage40");
        File.WriteAllText(workshop.FileOf("Stage40"), """{ "name": "Stage40", "NumberOfMoves": 99 }""");
        Assert.Equal([10, 99, Stages.currentStage!.NumberOfMoves], new[] { 3, 40 }.Select(static id => StageSerializerManager.GetStageConfig(id)!.NumberOfMoves).Append(StageFiles.Find("Stage40")!.NumberOfMoves));
        Stages.LoadStage("Stage40");
        Assert.Equal(99, Stages.currentStage!.NumberOfMoves);
        Stages.SaveStage();
        Assert.NotEqual(99, StageFiles.Find("Stage40")!.NumberOfMoves);
        Assert.All([1, 2, 3], static id => Assert.Empty(StageCheck.Problems(StageSerializerManager.GetStageConfig(id)!, PieceConfig.Match3Pieces)));
        Assert.Null(StageSerializerManager.GetStageConfig(4000));
        Assert.Equal("Stage0", StageSerializerManager.GetNewStageName(0));
        Assert.Equal("Stage61", StageSerializerManager.GetNewStageName(1));
    }

    /// <summary>A name that was remembered or lies in a file must not lead to another folder, and a broken file must not hide the others.</summary>
    [Fact]
    public void OddFilesDoNoHarm()
    {
        using var workshop = new Workshop("../Stage1");
        Assert.Null(Stages.currentStage);
        File.WriteAllText(workshop.FileOf("Broken"), "{ \"GridTiles\": 3 }");
        File.WriteAllText(workshop.FileOf("Away"), """{ "name": "../away" }""");
        Stages.LoadStage("Broken");
        Assert.Null(Stages.currentStage);
        Stages.LoadStage("Away");
        Assert.Equal("Away", Stages.currentStage!.Name);
        Assert.True(Stages.SaveStage());
        Assert.False(File.Exists(Path.Combine(workshop.World.Data, "away.json")));
        Stages.StageLoadPanel.ReloadStages();
        string[] names = [.. Stages.StageLoadPanel.stageItems.Select(static item => item.Stage.Name)];
        Assert.Equal("Stage10", names[names.IndexOf("Stage9") + 1]);
        Assert.DoesNotContain("Broken", names);
        Assert.Contains("Away", names);
    }
}
