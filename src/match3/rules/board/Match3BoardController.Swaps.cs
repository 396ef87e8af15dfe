/*
 * Decides whether two pieces may be swapped, carries the swap out and sets off what follows from
 * it. CanSwap only judges the pair; CheckMatchOnSwap then makes the swap, looks for matches and
 * special effects, and swaps back if there are none. The Piece objects change their ids along with
 * the board, so after a swap each of them describes what now lies in its own cell.
 */
using static Match3Base.Match3Constants;

namespace Match3Base;

public sealed partial class Match3BoardController
{
    bool IsColourless => powerUpModeLoader.CurrentPowerUpMode == PowerUpMode.ColorlessSpecials;

    /// <summary>
    /// Only the ids change hands and the positions stay, so a second call with the same two pieces
    /// undoes the first.
    /// </summary>
    public void SwapPieces(Piece p1, Piece p2)
    {
        (p1.id, p2.id) = (p2.id, p1.id);
        SwapPieces(p1.ToGridPosition(), p2.ToGridPosition(), MATCHABLE_LAYER);
    }

    public void SwapPieces(GridPosition a, GridPosition b, int layer)
    {
        // Both ids are read before the first write, which would otherwise overwrite one of them.
        int idA = GetPieceIdAtPosition(a, layer), idB = GetPieceIdAtPosition(b, layer);
        SetPiece(a.x, a.y, layer, idB);
        SetPiece(b.x, b.y, layer, idA);
        // The new position is passed first and the old one second: a drink that moves from a to b
        // is reported as (b, a).
        if (idA == Drink) match3Statistics.GoalDroppingProgress.UpdateDroppingPosition(b, a);
        else if (idB == Drink) match3Statistics.GoalDroppingProgress.UpdateDroppingPosition(a, b);
    }

    /// <summary>Whether the player may swap the two at all. The first rule that decides wins.</summary>
    public bool CanSwap(Piece p1, Piece p2, bool ignoreCanSwapExtension)
    {
        // This runs before the bounds check, so the extension may be asked about a target off the
        // board.
        if (!ignoreCanSwapExtension && canSwapExtension is { } more && (!more.CanSwap(p1, p2) || more.CanSelectBoosters())) return false;
        // Only the target is checked. p1 must lie on the board, or HasPieceAbove throws.
        if (BoardUtils.IsOutOfBounds(p2.x, p2.y))
        {
            Log.Error("Invalid swap between unknown tiles.");
            return false;
        }
        if (HasPieceAbove(p1.ToGridPosition()) || HasPieceAbove(p2.ToGridPosition())) return false;

        PieceConfigEntry? kind1 = Kind(p1.id), kind2 = Kind(p2.id);
        // One of the two cells may be empty, but not both.
        if (kind1 is null && kind2 is null || kind1 is { Swappable: false } || kind2 is { Swappable: false }) return false;
        if (kind1 is null && kind2!.AvoidEmptySwap || kind2 is null && kind1!.AvoidEmptySwap) return false;
        if (p1.id == Rainbow && kind2 is { AvoidRemoveEqualSwap: true } || p2.id == Rainbow && kind1 is { AvoidRemoveEqualSwap: true }) return false;
        if (kind1 is not null && kind2 is not null && p1.id == p2.id && (kind1.AvoidEqualSwap || kind2.AvoidEqualSwap)) return false;

        if (IsColourless && kind1 is { PieceType: PieceTypeEnum.Special } && kind2 is null) return true;
        // One matchable piece is enough here. Whether the swap makes a match is left to
        // CheckMatchOnSwap.
        if (!AreNotMatchable(p1, p2)) return true;
        // With no matchable piece involved, normal mode allows only swaps with a rainbow.
        // Colourless mode allows any two pieces that aren't basic, except a drink with a rainbow.
        if (!IsColourless) return p1.id == Rainbow || p2.id == Rainbow;
        return !piecesConfig.BasicPieces.Contains(p1.id) && !piecesConfig.BasicPieces.Contains(p2.id)
            && (p1.id, p2.id) is not ((Drink, Rainbow) or (Rainbow, Drink));
    }

    public bool AreNotMatchable(Piece p1, Piece p2) =>
        piecesConfig.Find(p1.id) is not { Matchable: true } && piecesConfig.Find(p2.id) is not { Matchable: true };

    /// <summary>
    /// Without an extension the call gives null, which differs from false, so only the chain
    /// decides.
    /// </summary>
    public bool CanDoubleTap(GridPosition position) =>
        canSwapExtension?.CanDoubleTap(position) != false && !HasPieceAbove(position);

    /// <summary>Whether two special pieces, or a rainbow and anything it can take, meet.</summary>
    public bool CheckSpecialSwap(Piece p1, Piece p2) =>
        Kind(p1.id) is { Destructible: true } kind1 && Kind(p2.id) is { Destructible: true } kind2
        && (kind1.DestroyMethod == DestroyMethod.Rainbow || kind2.DestroyMethod == DestroyMethod.Rainbow
            || kind1.PieceType == PieceTypeEnum.Special && kind2.PieceType == PieceTypeEnum.Special);

    /// <summary>
    /// Returns true if the swap stands. On false the ids are back in place, both on the board and
    /// in p1 and p2.
    /// </summary>
    public bool CheckMatchOnSwap(Piece p1, Piece p2, DestroyEntry destroyEntry)
    {
        SwapPieces(p1, p2);
        var matches = new List<Match>();
        checkerGrid.FindMatches(matches, p1.x, p1.y, true, true);
        checkerGrid.FindMatches(matches, p2.x, p2.y, true, true);
        if (matches.Count > 0) destroyer.DestroyByMatches(matches, destroyEntry);

        // A special pair takes effect even if a match was found too. PowerUpExplodeOnEndSwap is
        // tried only when there is no such pair, and the swap is undone only if it also does
        // nothing and no match exists.
        if (CheckSpecialSwap(p1, p2)) destroyer.DestroyByPieces(p1, p2, destroyEntry);
        else if (!PowerUpExplodeOnEndSwap(p1, p2, matches, destroyEntry) && matches.Count == 0)
        {
            SwapPieces(p1, p2);
            return false;
        }
        destroyer.UpdateMatch3BoardController();
        return true;
    }

    public bool PowerUpExplodeOnEndSwap(Piece p1, Piece p2, List<Match>? matches, DestroyEntry destroyEntry)
    {
        PieceConfigEntry? kind1 = Kind(p1.id), kind2 = Kind(p2.id);
        // Outside colourless mode a special piece goes off here only when the other cell is empty.
        // In colourless mode any partner will do unless a rainbow takes part.
        if (kind1 is not null && kind2 is not null
            && (!IsColourless || kind1.DestroyMethod == DestroyMethod.Rainbow || kind2.DestroyMethod == DestroyMethod.Rainbow)) return false;
        // If both are special, p1 is the one set off.
        var fired = kind1 is { PieceType: PieceTypeEnum.Special } ? p1 : kind2 is { PieceType: PieceTypeEnum.Special } ? p2 : null;
        if (fired is null) return false;
        destroyer.DestroyByPosition(fired.ToGridPosition(), destroyEntry, MATCHABLE_LAYER, false);
        return true;
    }

    /// <summary>
    /// Only matches through the target are searched for, not those at the origin. The answer is the
    /// count of the list, so pass it in empty.
    /// </summary>
    public bool CheckMatchOnSwapNotDestroying(GridPosition origin, GridPosition target, List<Match> matches)
    {
        // Only the colours are exchanged and put back: the board itself never notices.
        int moved = checkerGrid.GetCellValue(origin.x, origin.y), other = checkerGrid.GetCellValue(target.x, target.y);
        checkerGrid.UpdateCell(origin.x, origin.y, other);
        checkerGrid.UpdateCell(target.x, target.y, moved);
        checkerGrid.FindMatches(matches, target.x, target.y, true, true);
        checkerGrid.UpdateCell(origin.x, origin.y, moved);
        checkerGrid.UpdateCell(target.x, target.y, other);
        return matches.Count > 0;
    }
}
