using Match3Base;
using Tools.Player;

namespace Tools.Tests.Player;

public sealed class AttemptTests
{
    readonly World world = new();

    /// <summary>Two goals of ten, and treasures that count for no factor.</summary>
    static AutomaticPlayerOutput Attempt(int moves, double first = 10, double second = 10, bool won = false, bool late = false, int shuffles = 0) => new()
    {
        moves = moves, won = won, WonWithMoreMoves = late, shuffles = shuffles, specialPiecesCreated = 3,
        goals = [new() { GoalName = "pear", Goal = 10, Collected = first }, new() { GoalName = "lemon", Goal = 10, Collected = second }, new() { GoalName = "GoalHidden", Goal = 5 }],
    };

    [Fact]
    public void A_summary_says_how_often_and_how_a_stage_was_won_or_lost()
    {
        AutomaticPlayerOutput[] attempts = [Attempt(11, won: true), Attempt(12, won: true), Attempt(20, 9), Attempt(20, 7), Attempt(15, shuffles: 2), Attempt(24, late: true), Attempt(26, late: true)];
        Assert.Equal("""
            <b>Win: </b>2/7 (28.57 %)
            <b>Win Avg. Moves: </b>12
            <b>Win Min. Moves: </b>11
            <b>Avg. Special Pieces: </b>3
            <b>Avg. Shuffles: </b> (0.29)
            <b>Game Over by Shuffle: </b>1/5 (20.00 %)
            <b>Avg. Goals Failed: </b>
            - pear (8.0/10.0)
            - GoalHidden (0.0/5.0)
            <b>Fuu factor:</b> 80.00%
            <b>Used +5 moves:</b> 20.00%
            <b>Used +10 moves:</b> 20.00%
            """.ReplaceLineEndings("\n"), AttemptSummary.Of(attempts, 7, 20, hadMoreMoves: true));
        Assert.EndsWith("<b>Fuu factor:</b> NaN%", AttemptSummary.Of([Attempt(11, won: true)], 1, 20, hadMoreMoves: false));
    }

    [Fact]
    public void Who_aborts_can_set_the_next_run_up()
    {
        using var workshop = new Workshop("Stage1");
        var player = Scenes.Find<AutomaticPlayerManager>()!;
        player.RunAutomaticPlayer();
        Assert.False(player.InteractablePanel.Interactable);
        player.AbortAutomaticPlayer();
        Assert.True(player.InteractablePanel.Interactable);
    }

    [Theory]
    // 17 of 20 are nearly all, 16 aren't.
    [InlineData(7, 6, .5)]
    [InlineData(7, 10, 1)]
    public void A_line_of_the_batch_counts_what_was_nearly_won(double first, double second, double factor)
    {
        var stage = Resources.Load<StageConfig>("Match3/Configs/Stages/Stage1")!;
        int moves = stage.NumberOfMoves;
        var settings = new RunSettings { StageToTest = stage, NumberOfMovesToTest = moves, NumberOfAttempts = 4, UseMoreMoves = true };
        var line = new BatchAttemptRunOutput([Attempt(9, won: true), Attempt(10, won: true), Attempt(moves, first, second), Attempt(moves + 3, late: true)], settings, "Somebody");
        Assert.Equal((.5, 9.5, 9, factor, .5, 0), (line.WinRate, line.WinAverageMoves, line.MinimumWinMoves, line.FuuFactor, line.UsedFiveMoreMovesPercentage, line.UsedTenMoreMovesPercentage));
    }
}
