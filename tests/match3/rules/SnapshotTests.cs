using System.Text;
using Match3Base.Model;

namespace Match3.Tests;

public sealed class SnapshotTests
{
    readonly World world = new();

    public static TheoryData<string> Stages => [.. new World().Content.Files("resources", "Match3/Configs/Stages", ".json")];

    /// <summary>Whatever is tried and taken back leaves no trace: the next moves are the same as if it had never been.</summary>
    [Theory]
    [MemberData(nameof(Stages))]
    public void TriedMovesLeaveNoTrace(string path)
    {
        var stage = Resources.Load<StageConfig>(path)!.Copy();
        stage.NumberOfMoves = 1000;
        Random.Seed(3);
        var match = new TestMatch(stage);
        for (int round = 0; round < 4; round++)
        {
            Random.Seed(round);
            for (int i = 0; i < 3; i++) match.PlayAny();

            var before = Describe(match);
            var state = new Match3GameState(match.Board, match.Goals, match.Statistics, match.Gravity);
            string? first = null;
            for (int attempt = 0; attempt < 3; attempt++)
            {
                Random.Seed(70 + round);
                for (int i = 0; i < 4; i++) match.PlayAny();
                var after = Describe(match);
                Assert.Equal(first ??= after, after);
                Assert.NotEqual(before, after);
                state.RestoreGameState();
                Assert.Equal(before, Describe(match));
            }
        }
    }

    static string Describe(TestMatch match)
    {
        var text = new StringBuilder();
        foreach (var tile in match.Board.GetTiles())
            text.AppendLine($"{tile.X},{tile.Y}: {string.Join(' ', tile.Layers.Take(3))} {tile.HasDefaultPiece} {tile.GravityDirection} {match.Board.GetMatchChecker().GetCellValue(tile.X, tile.Y)} {match.Board.GetMatchChecker().isObstacle(tile.X, tile.Y)}");
        text.AppendLine("specials " + string.Join(' ', match.Board.GetSpecialPiecesInBoard()));
        text.AppendLine("bubbles " + string.Join(' ', match.Board.GetPreIdlePiecesInBoard()));
        text.AppendLine("growing " + string.Join(' ', match.Board.Capture().Tracking.GrowingPieces));
        text.AppendLine("double hits " + string.Join(' ', match.Board.GetDoubleHitPieceTracker().GetTrackedPieces()));
        text.AppendLine("counted " + string.Join(' ', match.Board.Counts.Capture().Limited.Select(c => $"{c.Key}:{c.Value.ActualCount}")));
        text.AppendLine("colours " + string.Join(' ', match.Board.Counts.Capture().Colours));
        text.AppendLine("buried " + string.Join(' ', match.Board.Treasures.GetTreasuresMap()) + string.Join('/', match.Board.Treasures.GetTreasures().Select(t => t.Count)));
        text.AppendLine("goals " + string.Join(' ', match.Statistics.PieceCollectGoals.Values.Select(g => $"{g.ID}:{g.Collected}/{g.Goal}")) + $" {match.Statistics.TreasureGoalState.Collected}");
        text.AppendLine($"progress {match.Statistics.MultiLevelStatisticsHelper.CalculateCurrentProgression()} {match.Statistics.GoalDroppingProgress.GetSumInitialMinDistanceToVanisher()}");
        text.AppendLine("lanterns " + string.Join(' ', match.Board.GetPieceStateHandler().GetPieceStates().Select(s => $"{s.Key}>{s.Value.NextStatePiece}:{string.Concat(s.Value.Positions)}")));
        return text.ToString();
    }
}
