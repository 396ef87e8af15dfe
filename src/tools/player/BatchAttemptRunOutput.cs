namespace Tools.Player;

/// <summary>All attempts at one stage in one line.</summary>
public sealed record BatchAttemptRunOutput
{
    const string Header = "Stage Name, Stage Original Hash, Bot Profile, Bot Intelligence, Number of Attempts, Target Moves, Tested Moves, Double Fruit On, Missing Fruit On, "
        + "Moves Threshold, Tolerated Delayed Moves, Missing Fruit Minimum Probability, Use 10 More Moves, Win Rate, Avg. Win Moves Used, Win Min. Moves, Fuu Factor, Used +5, Used +10";

    readonly RunSettings settings;
    readonly string botProfile;

    /// <param name="botProfile">Its name, also when there is no such profile.</param>
    public BatchAttemptRunOutput(IReadOnlyList<AutomaticPlayerOutput> attempts, RunSettings settings, string botProfile)
    {
        (this.settings, this.botProfile) = (settings, botProfile);
        int target = settings.StageToTest.GetNumberOfMoves();
        var (won, lost) = (attempts.Where(static a => a.won).ToList(), attempts.Where(static a => !a.won).ToList());
        WinRate = (double)won.Count / settings.NumberOfAttempts;
        WinAverageMoves = WinRate > 0 ? won.Average(static a => a.moves) : 0;
        MinimumWinMoves = won.Select(static a => a.moves).DefaultIfEmpty().Min();
        if (lost.Count > 0) FuuFactor = (double)lost.Count(static a => AttemptGoals.Reached(a) / AttemptGoals.Wanted(a) >= AttemptGoals.Nearly) / lost.Count;
        if (!settings.UseMoreMoves) return;
        int helped = lost.Count(static a => a.WonWithMoreMoves), soon = lost.Count(a => a.WonWithMoreMoves && a.moves - a.MovesFromBoard - target <= 5);
        UsedFiveMoreMovesPercentage = (double)soon / lost.Count;
        UsedTenMoreMovesPercentage = (double)(helped - soon) / lost.Count;
    }

    // All but the moves are shares, from 0 to 1.
    public double WinRate { get; }
    public double WinAverageMoves { get; }
    public int MinimumWinMoves { get; }
    public double FuuFactor { get; }
    public double UsedFiveMoreMovesPercentage { get; }
    public double UsedTenMoreMovesPercentage { get; }

    public void AppendTo(string file)
    {
        var (stage, balancing) = (settings.StageToTest, settings.Balancing);
        CsvReport.Append(file, Header,
            stage.GetName(), stage.GetStageHash(), botProfile, settings.Intelligence, settings.NumberOfAttempts, stage.GetNumberOfMoves(), settings.NumberOfMovesToTest,
            balancing.DoubleFruitEnabled, balancing.MissingFruitEnabled, balancing.MovesThreshold, balancing.DelayedMovesThreshold, balancing.MinimumDropProbability, settings.UseMoreMoves,
            WinRate, WinAverageMoves, MinimumWinMoves, FuuFactor, UsedFiveMoreMovesPercentage, UsedTenMoreMovesPercentage);
    }
}
