using System.Collections;
using System.Diagnostics;

namespace Match3Base;

/// <summary>Plays a stage many times, each time with a new player and a new copy of the stage.</summary>
public sealed class AutomaticPlayerRunner : Component
{
    const int ATTEMPT_FAIL_LIMIT = 2, FrameShare = 10;

    /// <summary>What came of the attempts of this run, or of the last one.</summary>
    public List<AutomaticPlayerOutput> Outputs { get; private set; } = [];

    /// <summary>Tells after each attempt how many are done, and -1 when the run had to be given up.</summary>
    public void RunAutomaticPlayer(RunSettings settings, Action<int>? progress) =>
        Run(Watch(RunAllAttempts(settings, progress), error =>
        {
            if (error is null) return;
            progress?.Invoke(-1);
            Log.Error("The automatic player gave up", this, error);
        }));

    public void StopAutomaticPlayer() => StopRoutines();

    /// <summary>A failed attempt is played again. The second failure ends the run.</summary>
    public IEnumerator RunAllAttempts(RunSettings settings, Action<int>? progress)
    {
        Outputs = new(settings.NumberOfAttempts);
        for (int failures = 0; Outputs.Count < settings.NumberOfAttempts;)
        {
            Exception? error = null;
            yield return RunAttempt(settings, e => error = e);
            if (error is null) progress?.Invoke(Outputs.Count);
            else if (++failures >= Math.Min(ATTEMPT_FAIL_LIMIT, settings.NumberOfAttempts))
                throw new InvalidOperationException("Reached max failed attempts in AI player test!", error);
            yield return null;
        }
    }

    /// <summary>One attempt. Whatever goes wrong in it reaches <paramref name="done"/>.</summary>
    public IEnumerator RunAttempt(RunSettings settings, Action<Exception?> done) => Watch(Attempt(settings), error =>
    {
        if (error is not null) Log.Error("An attempt of the automatic player failed", this, error);
        done(error);
    });

    IEnumerator Attempt(RunSettings settings)
    {
        var player = new AIMatch3Controller(Prepare(settings), settings);
        long begun = Stopwatch.GetTimestamp();
        while (player.PlayMove())
        {
            // As many moves as a frame has room for: a thousand attempts would otherwise take hours.
            if (Stopwatch.GetElapsedTime(begun).TotalMilliseconds < FrameShare) continue;
            yield return null;
            begun = Stopwatch.GetTimestamp();
        }

        var output = player.Output!;
        if (settings is { UseMoreMoves: true, StageToTest.NumberOfMoves: >= 0 and var own } && output.moves > own + output.MovesFromBoard)
        {
            output.WonWithMoreMoves = output.won;
            output.won = false;
        }
        Outputs.Add(output);
    }

    static StageConfig Prepare(RunSettings settings)
    {
        var stage = settings.StageToTest.Copy();
        stage.NumberOfMoves = settings.NumberOfMovesToTest;
        stage.DynamicBalancing = settings.Balancing;
        return stage;
    }

    /// <summary>Runs the steps and then tells how they ended: with an error, or with none.</summary>
    public static IEnumerator Watch(IEnumerator steps, Action<Exception?> ended)
    {
        Exception? error = null;
        while (Advance()) yield return steps.Current;
        ended(error);

        bool Advance()
        {
            try { return steps.MoveNext(); }
            catch (Exception e)
            {
                error = e;
                return false;
            }
        }
    }
}
