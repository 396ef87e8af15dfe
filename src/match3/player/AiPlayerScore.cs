using Match3Base.Model;
using static Match3Base.Match3Constants;

namespace Match3Base;

/// <summary>What a move was worth, from what the board was like before and after it.</summary>
public sealed class AiPlayerScore
{
    readonly IMatch3BoardController board;
    readonly IMatch3Statistics statistics;

    readonly int specialPieceScore, obstHoldingScore, obstFixedScore, obstActivatedChainScore;
    readonly float goalDroppingScore, goalsScore;
    readonly double multiLevelPiecesScore;

    public AiPlayerScore(Match3GameState before, Match3GameState after, AutomaticPlayerProfile? profile, IMatch3BoardController board, IMatch3Statistics statistics)
    {
        (this.board, this.statistics) = (board, statistics);
        profile ??= AutomaticPlayerProfile.Generalist;
        IsPerfectMove = after.HasCompletedAllGoals();
        if (IsPerfectMove) return;

        goalsScore = CountCollected(before, after) * profile.Goal;
        multiLevelPiecesScore = (after.GetMultiLevelStatisticsProgression() - before.GetMultiLevelStatisticsProgression()) * (double)profile.MultiLevelPieces;
        specialPieceScore = (after.GetSpecialPiecesCreated() - before.GetSpecialPiecesCreated()) * profile.Specials;
        float nearer = GetTotalVanishingDistance(before) - GetTotalVanishingDistance(after);
        // Without a way out every distance is endless, and so says nothing.
        goalDroppingScore = float.IsFinite(nearer) ? nearer * profile.GoalDropping : 0;

        var (tilesBefore, tilesAfter) = (before.GetTiles(), after.GetTiles());
        for (int x = 0; x < BOARD_WIDTH; x++)
            for (int y = 0; y < BOARD_HEIGHT; y++)
            {
                var (b, a) = (tilesBefore[x, y], tilesAfter[x, y]);
                obstFixedScore += (TileBoxScore(b) - TileBoxScore(a)) * profile.ObstFixed;
                obstHoldingScore += (TileChainScore(b) - TileChainScore(a)) * profile.ObstHolding;
                obstActivatedChainScore += (TileActivatedChainScore(b) - TileActivatedChainScore(a)) * profile.ObstActivatedChain;
            }
    }

    /// <summary>It reaches every goal: nothing can be better.</summary>
    public bool IsPerfectMove { get; }

    public int GetSpecialPieceScore() => Math.Max(specialPieceScore, 0);
    public int GetObstacleHoldingScore() => obstHoldingScore;
    public int GetObstacleFixedScore() => obstFixedScore;
    public int GetObstacleActivatedChainScore() => obstActivatedChainScore;
    public float GetGoalDroppingScore() => goalDroppingScore;
    public float GetGoalsScore() => goalsScore;
    public double GetMultiLevelPiecesScore() => multiLevelPiecesScore;

    static int CountCollected(Match3GameState before, Match3GameState after)
    {
        int collected = after.GetTreasureGoalState().Collected;
        foreach (var (id, goal) in after.GetPieceCollectGoals())
        {
            int more = goal.Collected - before.GetPieceCollectGoals()[id].Collected;
            collected += id == (int)PiecesConfigEnum.GOAL_DROPPING ? 2 * more : more;
        }
        return collected;
    }

    /// <summary>The hits that a box still takes.</summary>
    public static int TileBoxScore(Tile tile) => PieceConfig.Match3Pieces.HitsUntilGone(tile.Layers[MATCHABLE_LAYER], PiecesConfigEnum.OBST_FIXED_5);

    public static int TileChainScore(Tile tile) => tile.Layers[CHAIN_LAYER] != -1 ? 1 : 0;

    public static int TileActivatedChainScore(Tile tile) => tile.Layers[MATCHABLE_LAYER] == (int)PiecesConfigEnum.OBST_ACTIVATED_CHAIN ? 1 : 0;

    float GetTotalVanishingDistance(Match3GameState state)
    {
        float sum = 0;
        foreach (var tile in state.GetTiles())
            if (PieceConfig.Match3Pieces.Find(tile.Layers[MATCHABLE_LAYER]) is { Vanish: true }) sum += GetShortestVanishingDistance(tile.X, tile.Y);
        return sum;
    }

    float GetShortestVanishingDistance(int x, int y)
    {
        float shortest = float.PositiveInfinity;
        foreach (var exit in board.GetVanishingPoints()) shortest = Math.Min(shortest, statistics.GetDistanceBetweenTiles(x, y, exit.x, exit.y));
        return shortest;
    }

    public int CalculateTotalScore()
    {
        if (IsPerfectMove) return int.MaxValue;
        int things = GetSpecialPieceScore() + obstFixedScore + obstHoldingScore;
        float withGoals = goalsScore + (goalDroppingScore + things);
        return (int)(multiLevelPiecesScore + withGoals + obstActivatedChainScore);
    }

    public override string ToString() =>
        $"Special Score: {GetSpecialPieceScore()} \nGoal Score: {goalsScore}\nChain Score: {obstHoldingScore}\nBox Score: {obstFixedScore}\n"
        + $"Goal Dropping Score: {goalDroppingScore}\nMulti Level Score: {multiLevelPiecesScore}\nActivated Chain Score: {obstActivatedChainScore}\n"
        + $"Total Score: {CalculateTotalScore()}\n";
}
