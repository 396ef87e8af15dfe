using Match3Base.Model;

namespace Match3Base;

public sealed partial class AIMatch3Controller
{
    readonly record struct Candidate(MatchHint Hint, AiPlayerScore Score);

    /// <summary>Tries every move, takes each back, and chooses one as good as the player is clever.</summary>
    MatchHint? SmartPlayer()
    {
        float intelligence = settings.Intelligence;
        if (settings.Wavering > 0) intelligence = Math.Clamp(Random.Range(intelligence - settings.Wavering, intelligence + settings.Wavering), 1, settings.MaxIntelligence);

        // Each try sees the same new pieces.
        int seed = Random.Range(int.MinValue, int.MaxValue);
        var before = new Match3GameState(board, goals, statistics, gravity);
        board.GetMatchHintsForAIPlayer(matchHints, 100, true);
        // Between chains that search overlooks a move now and then. People are shown it.
        if (matchHints.Count == 0) board.GetMatchHints(matchHints);
        if (matchHints.Count == 0) return null;

        MatchHint[] hints = [.. matchHints];
        var candidates = new Candidate[hints.Length];
        var (moves, specials, shuffles) = (turns.MoveCounter, specialPiecesCreated, turns.ShuffleCounter);
        for (int i = 0; i < hints.Length; i++)
        {
            Random.Seed(seed);
            SimulateMove(hints[i]);
            var after = new Match3GameState(board, goals, statistics, gravity);
            candidates[i] = new(hints[i], new AiPlayerScore(before, after, settings.PlayerProfile, board, statistics));
            before.RestoreGameState();
            turns.MoveCounter = moves;
            specialPiecesCreated = specials;
            turns.ShuffleCounter = shuffles;
        }

        // Equal scores keep the order of the hints.
        var chosen = candidates.OrderBy(c => c.Score.CalculateTotalScore()).ElementAt(RankOf(intelligence, settings.MaxIntelligence, hints.Length));
        Log.Info($"Chosen move:\n{chosen.Score}");
        Random.Seed(settings.KnowsWhatFalls ? seed : ~seed);
        return chosen.Hint;
    }

    /// <summary>The place of the move to play among all, the worst first. Product first: dividing first would pick another.</summary>
    public static int RankOf(float intelligence, float maxIntelligence, int moves) =>
        (int)MathF.Ceiling(intelligence * moves / maxIntelligence) - 1;
}
