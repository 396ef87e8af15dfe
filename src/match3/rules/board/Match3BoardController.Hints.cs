/*
 * Finds moves to suggest and keeps them in matchHints, which SetMatchable empties whenever a piece
 * is written. The searches run only while that list is empty, and CopyHints then fills the
 * caller's list. GetMatchHints asks the checker grid first and falls back on special pieces, while
 * the AI variant starts with the special pieces. Which special search runs depends on
 * IsColourless.
 */
using static Match3Base.Match3Constants;

namespace Match3Base;

public sealed partial class Match3BoardController
{
    /// <summary>Valid until a piece changes.</summary>
    readonly List<MatchHint> matchHints = [];

    /// <summary>
    /// Hands out the cache itself without searching, so it is empty after a change until one of the
    /// other methods has filled it.
    /// </summary>
    public List<MatchHint> GetMatchHints() => matchHints;

    public void GetMatchHints(List<MatchHint> hints)
    {
        if (matchHints.Count == 0) checkerGrid.FindBestHintOnBoard(matchHints);
        if (matchHints.Count > 0) LogHintTypeStatistics(matchHints[0]);
        else FindSpecialHints();
        CopyHints(hints);
    }

    public void GetMatchHintsForAIPlayer(List<MatchHint> hints, int numberOfHints, bool fullSearch)
    {
        // The cache may hold only the few hints of an earlier short search, so a full search
        // starts afresh.
        if (fullSearch) matchHints.Clear();
        if (matchHints.Count == 0)
        {
            FindSpecialHints();
            // A full search asks the checker grid whatever the special pieces gave; a short one
            // asks it only when they gave nothing.
            if (fullSearch) checkerGrid.FindAllMatchHints(matchHints);
            else if (matchHints.Count == 0) checkerGrid.FindMatchHints(matchHints, numberOfHints);
        }
        CopyHints(hints);
    }

    void CopyHints(List<MatchHint> hints)
    {
        // A caller may pass the list it got from GetMatchHints(). Clearing that one would wipe the
        // cache before it is copied.
        if (hints == matchHints) return;
        hints.Clear();
        hints.AddRange(matchHints);
    }

    public void LogHintTypeStatistics(MatchHint hint)
    {
        if (hint.RelevanceLevel == HintsRelevance.MATCH_3) match3Statistics.AddToMinorHintSuggestionCounter();
    }

    void FindSpecialHints()
    {
        if (specialPieces.Count == 0) return;
        if (IsColourless) GetSpecialInteractionHints(matchHints);
        else GetBestSpecialSwapHint(matchHints);
    }

    public bool IsThereAFreePowerUpOnBoard()
    {
        if (!IsColourless) return false;
        foreach (var cell in specialPieces)
            if (!HasPieceAbove(cell)) return true;
        return false;
    }

    /// <summary>Every neighbour a special piece may be swapped with, and the tap that sets it off.</summary>
    public void GetSpecialInteractionHints(List<MatchHint> hints)
    {
        foreach (var cell in specialPieces)
        {
            if (HasPieceAbove(cell)) continue;
            foreach (var direction in DirectionUtils.OrthogonalDirections)
            {
                var other = cell + direction;
                if (BoardUtils.IsOutOfBounds(other) || CannotBeHint(other)) continue;
                // Center means the piece itself, which gives a tap instead of a swipe. Two
                // swappable special pieces side by side are listed twice, once from each side.
                if (direction != Direction.Center) hints.Add(new([cell, other], HintType.SWIPE, cell, direction, HintsRelevance.MATCH_3));
                else if (GetPieceAtPosition(cell, MATCHABLE_LAYER)!.DoubleTappable) hints.Add(new([cell], HintType.DOUBLE_TAP));
            }
        }
    }

    public bool CannotBeHint(GridPosition cell) =>
        GetPieceEntryById(GetPieceIdAtPosition(cell, MATCHABLE_LAYER)) is not { Swappable: true } kind
        || kind is { PieceType: not PieceTypeEnum.Special, Matchable: false } || HasPieceAbove(cell);

    /// <summary>The strongest pair of specials side by side. A lone one has no partner: it would be a move nobody can make.</summary>
    public void GetBestSpecialSwapHint(List<MatchHint> hints)
    {
        // Only a higher score replaces the best pair, so the first of equals stays: with sums 3, 5
        // and 5 the second pair is kept. A pair with sum 0 is not suggested.
        int best = 0;
        foreach (var cell in specialPieces)
        {
            if (HasPieceAbove(cell)) continue;
            var special = GetPieceAtPosition(cell, MATCHABLE_LAYER)!;
            foreach (var direction in DirectionUtils.OrthogonalDirectionsNoCenter)
            {
                var other = cell + direction;
                if (BoardUtils.IsOutOfBounds(other) || HasPieceAbove(other) || GetPieceAtPosition(other, MATCHABLE_LAYER) is not { } partner) continue;
                // An ordinary partner is accepted only when the piece in cell is the rainbow. The
                // test isn't mirrored, so such a pair is found on the rainbow's own turn.
                if (partner.PieceType != PieceTypeEnum.Special && !(special.Id == Rainbow && partner is { Swappable: true, Destructible: true })) continue;
                int score = (int)special.DestroyMethod + (int)partner.DestroyMethod;
                if (score <= best) continue;
                best = score;
                // Leaves one hint at most, but also drops whatever the caller's list held before.
                hints.Clear();
                hints.Add(new([cell, other], HintType.SWIPE, cell, direction, HintsRelevance.MATCH_3));
            }
        }
    }
}
