using System.Text.Json;

namespace Match3.Tests;

public sealed class StageTests
{
    readonly World world = new();

    static StageConfig Small() => new()
    {
        Name = "small", Id = 3, NumberOfMoves = 12,
        GridTiles = [new(2, 1) { IsSpawner = true, PiecesId = [-1, 5, -1, -1] }],
        CollectTreasures = [new() { Center = new(2.5f, 1), Positions = [new(2, 1)] }],
        CollectGoals = [new() { PieceId = 5, Amount = 7 }],
        Tags = [new() { Name = "booster", Value = "é" }],
    };

    [Fact]
    public void TheIdentifierNeverChanges()
    {
        var stage = Small();
        stage.GetStageInfo();
        // This text is what stored stages were named by: whoever changes it renames them all.
        Assert.StartsWith("""{"name":"small","Id":3,"GridTiles":[{"PiecesId":[-1,5,-1,-1],"IsSpawner":true,"PreIdleDirection":"Left","GravityDirection":"Down","X":2,"Y":1,""", stage.GetMinimumJson(false));
        Assert.Equal("4ae760fe", stage.GetGameLevelConfigId(false));

        stage.HardLevel = true;
        stage.DynamicBalancing.MinimumDropProbability = 20;
        Assert.Equal("4ae760fe", stage.GetGameLevelConfigId(true));
        stage.NumberOfMoves++;
        Assert.Equal("4ae760fe", stage.GetGameLevelConfigId(false));
        Assert.NotEqual("4ae760fe", stage.GetGameLevelConfigId(true));
    }

    [Fact]
    public void AnEditedStageComesBackWhole()
    {
        var stage = Small();
        stage.HardLevel = true;
        var read = StageJson.Read(StageJson.Write(stage));
        Assert.True(read.IsHardLevel());
        Assert.Equal(stage.GetMinimumJson(true), read.GetMinimumJson(true));
        Assert.Contains("\"IsVanish\":false", StageJson.Write(stage));

        // What somebody wrote by hand may lack things.
        Assert.Empty(StageJson.Read("{ \"CollectGoals\": null }").CollectGoals);
        foreach (string list in new[] { "CollectGoals", "GridTiles", "PiecesProbability" }) Assert.Throws<JsonException>(() => StageJson.Read($"{{ \"{list}\": [null] }}"));
    }

    static StageConfig Drawn(string sign, Dictionary<string, string> signs)
    {
        string[] picture = [.. Enumerable.Repeat(". . . . . # . . . . .", 9)];
        picture[4] = $". . {sign} {sign} . # . . {sign} . .";
        var stage = new StageConfig { Name = "drawn" };
        new StageDrawing { Board = picture, Signs = signs, Goals = { ["honey"] = 2 }, Fruit = ["pear", "lemon"], Steps = [new() { Text = "go", Hand = new(2, 4), Lit = [new(3, 4)] }] }.Fill(stage);
        return stage;
    }

    [Fact]
    public void ADrawingSaysAllOfAStage()
    {
        TestStage.Catalogue();
        var stage = Drawn("x", new() { ["x"] = "hive_2 lawn chain exit" });
        var tile = stage.GetGridTile(8, 4);
        Assert.Equal([9, 49, 11, -1], tile.PiecesId);
        Assert.True(tile.IsVanish);
        Assert.Equal((48, 2, 4), (stage.CollectGoals[0].PieceId, stage.CollectGoals[0].Amount, stage.PiecesProbability[0].PieceId));
        // Fruit comes in at the top of each column, and nothing at a wall.
        Assert.Equal(10, stage.GetStageInfo().SpawnerPoints.Count(cell => cell.y == 0 && cell.x != 5));
        Assert.Equal((8, "go"), (stage.GetGridTile(2, 4).SpotlightTilemapValues[0], stage.GetStageInfo().SpotlightTags[0]));
        // Opened in the editor and saved again it is still the same stage.
        Assert.Equal(stage.GetGameLevelConfigId(true), StageJson.Read(StageJson.Write(stage)).GetGameLevelConfigId(true));
    }

    [Fact]
    public void ATreasureLiesUnderItsSigns()
    {
        var buried = Drawn("g", new() { ["g"] = "lawn gnome" });
        // Two cells side by side: this gnome lies. The third cell is too small for another.
        Assert.Equal((90, 2.5f, 4f), (buried.CollectTreasures[0].Rotation, buried.CollectTreasures[0].Center.x, buried.CollectTreasures[0].Center.y));
        Assert.Single(buried.CollectTreasures);
    }

    [Fact]
    public void ADesignerSeesTheStageInOneRow()
    {
        TestStage.Catalogue();
        var stage = Small();
        stage.GridTiles.Add(new(4, 4) { PiecesId = [9, 31, 36, -1] });
        stage.GridTiles.Add(new(5, 4) { PiecesId = [-1, 16, -1, -1] });
        Assert.Equal("small,-,12,goal_hidden,persimmon,1,7," + stage.GetGameLevelConfigId(false)
            + ",-,-,-,False,-,1,0,0,0,0,0,0,0,1,0,0,0,0,0,0,0,0,1,0,0,1,1,0,0,0,False,False,0,0,0", stage.StageToCSV());
    }

    [Fact]
    public void CellsKnowTheirOpenSidesAndTheWayTheyFall()
    {
        var stage = new StageConfig { GridTiles = [new(5, 5) { PiecesId = [-1, 1, -1, -1] }] };
        foreach (int y in new[] { 4, 2, 3 }) stage.GridTiles.Add(new(4, y) { IsGravityChanged = true });
        // A ring of arrows that all point outwards: walking back along it must end.
        foreach (var (x, y, way) in new[] { (8, 7, Direction.Left), (9, 7, Direction.Up), (9, 8, Direction.Right), (8, 8, Direction.Down) })
            stage.GridTiles.Add(new(x, y) { IsGravityChanged = true, GravityDirection = way });

        var info = stage.GetStageInfo();
        Assert.Equal((12, 3, 13), (info.BoardTileMask[0, 0], info.BoardTileMask[10, 8], info.BoardTileMask[6, 5]));
        Assert.Equal([new(4, 2), new(4, 3), new(4, 4)], info.GravityDirectionalPaths[0]);
        Assert.True(info.HasChangedGravity);
    }

    [Fact]
    public void ATutorialStepPointsAtTheOnePieceThatCantBeTouched()
    {
        var stage = TestStage.Draw("?????\n?????\n?????");
        (stage.At(1, 1).isSpotlightVisual, stage.At(2, 1).isSpotlightVisual) = (3, 1);
        (stage.At(3, 1).isSpotlightVisual, stage.At(3, 1).isSpotlightInput) = (3, 3);
        stage.Tags = [new() { Name = "spotlight0", Value = "swap" }, new() { Name = "spotlight_position0", Value = "DOWN" }];
        var info = stage.GetStageInfo();
        Assert.Equal((false, true), (info.HasSpotlightInfo(0), info.HasSpotlightInfo(1)));
        Assert.Equal([SpotlightTextPosition.DOWN], info.SpotlightTextPositions);
        Assert.Equal((10, 2), (stage.GetGridTile(2, 1).SpotlightTilemapValues[0], stage.GetGridTile(2, 1).SpotlightTilemapValues[1] & 2));
        // Everybody gets the same tutorial.
        var statistics = new Match3Statistics(stage, 1);
        stage.Board(statistics: statistics);
        Assert.Equal(Match3BoardController.TUTORIAL_SEED, statistics.GetSpawnerSeed());
    }

    [Theory]
    [InlineData("cell (1,0): Invalid piece id 999")]
    [InlineData("cell (1,0): piece 9 belongs on layer 0, not 1")]
    [InlineData("cell (1,0): Invalid number of layers")]
    [InlineData("cell (1,0): the conveyor leads to no other conveyor")]
    [InlineData("pieces that come here fall for ever")]
    [InlineData("spawn table: Invalid piece id 999")]
    [InlineData("fewer than three colours")]
    [InlineData("2 x honey can't be collected, there are 1")]
    [InlineData("2 x bubble can't be collected, there are 1")]
    [InlineData("neither UP nor DOWN")]
    [InlineData("no way out for lemonade")]
    [InlineData("piece 37 never comes")]
    [InlineData("spawn table: piece 3 weighs more")]
    [InlineData("goals: piece 5 stands there twice")]
    [InlineData("there is no treasure 77")]
    public void ABadStageIsRefusedByNameAndCell(string problem)
    {
        var stage = TestStage.Draw("?????\n?????\n?????");
        var cell = stage.At(1, 0);
        if (problem.Contains("lemonade")) stage.CollectGoals = [new() { PieceId = 37, Amount = 1 }];
        else if (problem.Contains("37")) stage.PiecesProbability.Add(new() { PieceId = 37, Probability = 20, LimitOnBoard = 1 });
        else if (problem.Contains("honey")) (cell.PiecesId[1], stage.CollectGoals) = (50, [new() { PieceId = 48, Amount = 2 }]);
        else if (problem.Contains("bubble")) (cell.PiecesId[1], stage.CollectGoals) = (40, [new() { PieceId = 45, Amount = 2 }]);
        else if (problem.Contains("colours")) stage.PiecesProbability.RemoveRange(2, 3);
        else if (problem.Contains("UP")) stage.Tags = [new() { Name = "spotlight_position0", Value = "LEFT" }];
        else if (problem.Contains("weighs")) stage.PiecesProbability[0].Probability = int.MaxValue;
        else if (problem.Contains("goals: piece")) stage.CollectGoals = [new() { PieceId = 5, Amount = 2 }, new() { PieceId = 5, Amount = 2 }];
        else if (problem.Contains("treasure")) stage.CollectTreasures = [new() { TreasureConfigId = 77 }];
        else if (problem.Contains("spawn")) stage.PiecesProbability.Add(new() { PieceId = 999, Probability = 1 });
        else if (problem.Contains("999")) cell.PiecesId[1] = 999;
        else if (problem.Contains("piece 9 ")) cell.PiecesId[1] = 9;
        else if (problem.Contains("layers")) cell.PiecesId.RemoveAt(3);
        else if (problem.Contains("conveyor")) cell.IsPreIdleMoving = true;
        else stage.TeleportEntries = [new() { TeleportIn = new(1, 2), TeleportOut = new(1, 0) }];
        var refusal = Assert.Throws<InvalidDataException>(() => stage.Board());
        Assert.Contains("stage drawn", refusal.Message);
        Assert.Contains(problem, refusal.Message);
    }
}
