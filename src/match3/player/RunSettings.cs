using ZKMatch3Base;

namespace Match3Base;

/// <summary>How the automatic player is to play a stage.</summary>
public sealed record RunSettings
{
    public required StageConfig StageToTest { get; init; }
    public required int NumberOfMovesToTest { get; init; }

    /// <summary>What the player cares for; none for a bit of everything.</summary>
    public AutomaticPlayerProfile? PlayerProfile { get; init; }

    /// <summary>What the player takes along into each attempt.</summary>
    public IReadOnlyList<Match3StageBoosters> PreGameBoosters { get; init; } = [];

    public int NumberOfAttempts { get; init; }

    /// <summary>Twice in a match, five more moves when none is left.</summary>
    public bool UseMoreMoves { get; init; }

    public DynamicBalancingConfig Balancing { get; init; } = new();

    /// <summary>Below 1 any move will do; at the highest it is always the best one.</summary>
    public float Intelligence { get; init; }
    public float MaxIntelligence { get; init; } = 20;

    /// <summary>It tries its moves with the very fruit that will fall. Nobody else knows that.</summary>
    public bool KnowsWhatFalls { get; init; } = true;

    /// <summary>How far single moves are cleverer or duller than that, as those of people are.</summary>
    public float Wavering { get; init; }
}

/// <summary>How one attempt went.</summary>
public sealed class AutomaticPlayerOutput
{
    public int moves;

    /// <summary>So many of them came from pieces of the board, as tea does.</summary>
    public int MovesFromBoard;

    /// <summary>One for each goal of the stage. Drinks count the way they have gone.</summary>
    public List<GoalStatus> goals = [];

    public int specialPiecesCreated;
    public int shuffles;

    /// <summary>Within the stage's own moves.</summary>
    public bool won;

    public bool WonWithMoreMoves;

    /// <summary>Why it was lost; None when it was won.</summary>
    public GameOverType Loss;

    /// <summary>How many drinks got out; none when the stage has no such goal.</summary>
    public GoalStatus? GoalDroppingStatus;
}
