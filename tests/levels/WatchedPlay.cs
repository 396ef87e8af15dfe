using Match3.Tests;
using ZKMatch3Base;
using ZKQuorl.Flow;
using ZKQuorl.Services;

namespace Levels;

/// <summary>Plays level after level on the board with all its motions. After every move the board must show what the rules say, and no level may leave anything behind.</summary>
sealed class WatchedPlay(int seed)
{
    const float Speed = 10;
    // Each new stage loads a little that stays, 2 MB in half an hour; a leak goes on growing.
    const long MostGrowth = 5 << 20;

    static readonly ZKMachinaTriggers[] ends =
        [ZKMachinaTriggers.Match3PostBonus, ZKMachinaTriggers.Match3OutOfMoves, ZKMachinaTriggers.Match3GameOverDefault, ZKMachinaTriggers.Match3GameOverBubbles];

    readonly List<string> faults = [];
    int moves, levels;

    /// <summary>How many faults there were.</summary>
    public int Play(StageConfig[] stages, int seconds)
    {
        Log.Written += Hear;
        // What the first levels load stays, so memory counts from the middle on.
        long memory = 0;
        double played = 0;
        for (; played < seconds && faults.Count == 0; levels++)
        {
            double before = played, begun = Time.Total;
            PlayOne(stages[levels % stages.Length]);
            played += Time.Total - begun;
            if (before < seconds / 2 && played >= seconds / 2) memory = Memory();
        }
        long grown = Memory();
        if (faults.Count == 0 && grown > memory + MostGrowth) faults.Add($"{grown >> 20} MB are in use, and half the time ago there were {memory >> 20}");
        Log.Written -= Hear;
        foreach (string fault in faults) Console.WriteLine(fault);
        Console.WriteLine($"{played:0} s of game time: {levels} levels, {moves} moves, {memory >> 20} MB and then {grown >> 20} MB, {faults.Count} faults");
        return faults.Count;
    }

    /// <summary>What stays when the level is gone.</summary>
    static long Memory()
    {
        foreach (var root in Scenes.Active.Roots) root.Destroy();
        World.Current.Frame(0);
        return GC.GetTotalMemory(forceFullCollection: true);
    }

    void Hear(LogLine line)
    {
        // People pull beyond the edge, too.
        if (line.Level == LogLevel.Error && line.Text != "Invalid swap between unknown tiles.") faults.Add(line.ToString());
    }

    void PlayOne(StageConfig stage)
    {
        GameServices.RegisterService<ICredits>(new TestCredits(3));
        var match = new VisibleMatch(stage, seed + levels);
        match.Turns.OnStabilize += () => moves++;
        if ((seed + levels) % 2 == 0) new HurriedPlay(match, seed + levels, Complain).Play();
        else PlayCalmly(match, stage, Complain);

        void Complain(string what) => faults.Add($"{stage.Name}, seed {seed + levels}, {match.Turns.MoveCounter} moves left:\n{what}");
    }

    void PlayCalmly(VisibleMatch match, StageConfig stage, Action<string> complain)
    {
        match.Turns.OnStabilize += () =>
        {
            if (match.Differences() is { Length: > 0 } differences) complain(differences);
        };
        if (stage.HasSpotlightBoosterInfo) UseTool(match, stage);
        Time.Scale = Speed;
        // Dull and clever players by turns.
        AIMatch3Controller.ForVisualBoard(match.Turns, (seed + levels) / 2 % 4 * 5).PlayOnVisualBoard();
        bool hasWon = false;
        match.Until(() =>
        {
            if (!hasWon && match.Screens.Triggers.Exists(t => t.Trigger == ZKMachinaTriggers.Match3AllGoalsCompleted))
            {
                hasWon = true;
                match.Screens.TriggerRegisteredStateListeners(ZKMachinaStates.ALL_GOALS_COMPLETED, StateCallback.OnExit);
            }
            return faults.Count > 0 || match.Screens.Triggers.Exists(t => ends.Contains(t.Trigger));
        }, $"{stage.Name} with seed {seed + levels} ends");
    }

    /// <summary>A lesson allows nothing else before.</summary>
    static void UseTool(VisibleMatch match, StageConfig stage)
    {
        var tool = Scenes.All<InGameBoosterButton>().First(button => button.Booster is Match3DestroyTileBooster known && known.BoosterDestructionBoosterType == stage.SpotlightBoosterType);
        var cell = ((StageInfo)stage.GetStageInfo()).SpotlightUnlockedPieces[0];
        tool.Toggle.IsOn = true;
        match.Turns.OnTapPiece(match.At(new(cell.X, cell.Y)));
        match.Frames(2).Settle();
    }
}
