using Match3.Tests;
using ZKMatch3Base;
using static Match3Base.Match3Constants;

namespace Content.Tests;

public sealed class StageTests
{
    const int Lucks = 20;

    readonly World world = new();

    public StageTests() => TestStage.Catalogue();

    public static TheoryData<string> Stages => [.. new World().Content.Files("resources", "Match3/Configs/Stages", ".json")];

    [Theory]
    [MemberData(nameof(Stages))]
    public void AStageHasAFirstMoveAndAnEnd(string path)
    {
        var stage = Resources.Load<StageConfig>(path)!;
        Assert.Equal($"Stage{stage.Id}", stage.Name);
        List<MatchHint> moves = [];
        new PlayedMatch(stage).Board.GetMatchHintsForAIPlayer(moves, 3, false);
        Assert.NotEmpty(moves);

        Random.Seed(1);
        var runner = new AutomaticPlayerRunner();
        AtOnce.Run(runner.RunAllAttempts(new() { StageToTest = stage, NumberOfMovesToTest = stage.NumberOfMoves, Balancing = stage.DynamicBalancing, NumberOfAttempts = 1 }, null));
        Assert.Single(runner.Outputs);
    }

    /// <summary>A banner before the level says what it asks for.</summary>
    [Theory]
    [MemberData(nameof(Stages))]
    public void EveryGoalHasItsName(string path) => Assert.All(Resources.Load<StageConfig>(path)!.GetCollectGoals(), goal =>
    {
        string term = ZKLocalizationUtils.GetLocaleKey(PieceConfig.Match3Pieces.knownPieces[goal.PieceId].Name, goal.Amount);
        Assert.True(Localisation.Find(term) is not null, $"there is no text \"{term}\"");
    });

    /// <summary>A cell that no fruit can fall into would stay a hole for the whole level.</summary>
    [Theory]
    [MemberData(nameof(Stages))]
    public void FruitFallsIntoEveryCell(string path)
    {
        var stage = Resources.Load<StageConfig>(path)!.Copy();
        foreach (var tile in stage.GridTiles)
            if (tile.PiecesId[MATCHABLE_LAYER] != (int)PiecesConfigEnum.WALL) tile.PiecesId = [-1, -1, -1, -1];
        stage.CollectGoals.Clear();
        stage.RebuildTiles();
        var board = stage.Board();
        foreach (var tile in board.GetTiles())
            if (board.IsPieceTile(tile.X, tile.Y)) board.SetPiece(tile.X, tile.Y, MATCHABLE_LAYER, -1);
        var spawners = new SpawnerManager();
        spawners.Init(board);
        new GravityController(board, null, spawners, new Match3Statistics(stage, 1)).RunGravity();
        Assert.DoesNotContain('.', board.Picture(BOARD_WIDTH, BOARD_HEIGHT));
    }

    /// <summary>Every other touch is refused while a step is shown: its move has to be there, whatever falls.</summary>
    [Theory]
    [MemberData(nameof(Stages))]
    public void TheStepsOfATutorialCanBeFollowed(string path)
    {
        var stage = Resources.Load<StageConfig>(path)!;
        var info = (StageInfo)stage.GetStageInfo();
        Assert.Equal(info.SpotlightUnlockedPieces.Count, info.SpotlightTags.Count);
        Assert.Equal(info.SpotlightTags.Count, info.SpotlightTextPositions.Count);
        Assert.All(info.SpotlightTags, text => Assert.NotNull(Localisation.Find(text)));
        for (int luck = 0; luck < (info.HasSpotlight() ? Lucks : 0); luck++)
        {
            var match = new PlayedMatch(stage);
            Random.Seed(luck);
            for (int step = 0; info.HasSpotlightInfo(step); step++)
            {
                var hand = info.SpotlightUnlockedPieces[step];
                if (step == 0 && stage.HasSpotlightBoosterInfo)
                {
                    UseTool(match, stage, hand);
                    continue;
                }
                int moves = match.Statistics.GetMovesUsed();
                Follow(match, hand, step);
                Assert.True(match.Statistics.GetMovesUsed() == moves + 1, $"step {step} with luck {luck} of\n{match.Board.Picture(BOARD_WIDTH, BOARD_HEIGHT)}");
            }
            match.Leave();
        }
    }

    static void UseTool(PlayedMatch match, StageConfig stage, TileEntry hand)
    {
        Assert.NotNull(Localisation.Find(((StageInfo)stage.GetStageInfo()).BoosterSpotlightTag!));
        var tool = Match3BoosterData.GetBooster(stage.SpotlightBoosterType);
        double owned = match.Credits[tool.Credit];
        match.Use(tool, hand.X, hand.Y);
        Assert.Equal(owned - 1, match.Credits[tool.Credit]);
        Assert.InRange(stage.Id, tool.UnlockLevel, int.MaxValue);
    }

    /// <summary>The hand moves its piece to the one neighbour that is lit, or taps it.</summary>
    static void Follow(PlayedMatch match, TileEntry hand, int step)
    {
        Direction? way = hand.SpotlightTilemapValues[step] switch { 1 => Direction.Up, 2 => Direction.Left, 4 => Direction.Down, 8 => Direction.Right, 0 => null, _ => throw new InvalidOperationException($"step {step} leaves open where to move") };
        if (way is { } direction) match.Swap(hand.X, hand.Y, direction);
        else match.DoubleTap(hand.X, hand.Y);
    }
}
