/*
 * Offers the ways of destroying pieces on the board and hands each of them to the destroyer. Each
 * method that destroys for its caller ends with UpdateMatch3BoardController on the destroyer, so
 * several calls mean several updates. UpdateVanishablePieces is the exception: it leaves that step
 * to its caller, as CheckMatchOnWholeGrid shows.
 */
using ZKMatch3Base;
using static Match3Base.Match3Constants;

namespace Match3Base;

public sealed partial class Match3BoardController
{
    /// <summary>
    /// Returns false only when nothing vanished and no entry in destroyList holds a piece; the
    /// final update is then skipped. A caller that passes null gets no access to the entry that was
    /// used.
    /// </summary>
    public bool CheckMatchOnWholeGrid(DestroyEntry? destroyEntry)
    {
        destroyEntry ??= new();
        // Kept for later, because a vanished piece counts as a change even when the grid holds no
        // match.
        bool vanished = UpdateVanishablePieces();
        var matches = new List<Match>();
        checkerGrid.FindMatches(matches, true);
        if (matches.Count > 0) destroyer.DestroyByMatches(matches, destroyEntry);
        // What special pieces of a match destroy stands in entries of their own.
        if (!vanished && !destroyer.destroyList.Exists(entry => entry.piecesToDestroy.Count > 0)) return false;
        destroyer.UpdateMatch3BoardController();
        return true;
    }

    public bool UpdateVanishablePieces() => destroyer.DestroyVanishablePieces(GetVanishingPoints());

    public void DestroyPositionWithBooster(GridPosition position, DestroyEntry destroyEntry, Match3DestroyTileBooster booster)
    {
        destroyer.DestroyPositionWithBooster(position, destroyEntry, booster);
        destroyer.UpdateMatch3BoardController();
    }

    public void DestroyByPosition(GridPosition position, DestroyEntry destroyEntry, bool shouldSkipAsGoal)
    {
        destroyer.DestroyByPosition(position, destroyEntry, MATCHABLE_LAYER, shouldSkipAsGoal);
        destroyer.UpdateMatch3BoardController();
    }

    public void DestroyPositions(List<Piece> pieces, DestroyEntry destroyEntry)
    {
        destroyer.DestroyByPiecesList(pieces, destroyEntry, MATCHABLE_LAYER);
        destroyer.UpdateMatch3BoardController();
    }

    public void DestroyPositions(List<GridPosition> positions, DestroyEntry destroyEntry, bool shouldSkipAsGoal)
    {
        destroyer.DestroyByPiecesList(positions, destroyEntry, MATCHABLE_LAYER, shouldSkipAsGoal);
        destroyer.UpdateMatch3BoardController();
    }
}
