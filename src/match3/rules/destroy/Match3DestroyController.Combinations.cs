using ZKMatch3Base;
using static Match3Base.Match3Constants;

namespace Match3Base;

public sealed partial class Match3DestroyController
{
    /// <summary>Two pieces swapped that do something together.</summary>
    public void DestroyByPieces(Piece piece1, Piece piece2, DestroyEntry entry)
    {
        var first = GetPieceToDestroy(piece1.x, piece1.y, MATCHABLE_LAYER, 0, null);
        var second = GetPieceToDestroy(piece2.x, piece2.y, MATCHABLE_LAYER, 0, null);
        combos?.AddSpecialsComboToCount(first.DestroyMethod, second.DestroyMethod);
        AddDestroyEntry(entry);

        switch (first.DestroyMethod == DestroyMethod.Rainbow, second.DestroyMethod == DestroyMethod.Rainbow)
        {
            case (true, true):
                statistics.AddToRemoveEqualCounter(2);
                second.DestroyMethod = DestroyMethod.Default;
                (second.CollapseX, second.CollapseY) = (piece1.x, piece1.y);
                DefaultDestroy(second, entry);
                DestroyRainbow(first, second);
                break;
            case (true, false):
                statistics.AddToRemoveEqualCounter(1);
                DestroyRainbow(first, second);
                break;
            case (false, true):
                statistics.AddToRemoveEqualCounter(1);
                DestroyRainbow(second, first);
                break;
            default:
                Combine(first, second, entry);
                break;
        }
    }

    void Combine(DestroyedPiece first, DestroyedPiece second, DestroyEntry entry)
    {
        first.DestroyMethod = DestroyMethod.Default;
        first.IsVanishing = true;
        DefaultDestroy(first, entry);

        if (first.MatchDestroy is not null && second.MatchDestroy is not null)
        {
            if (GetPiecesInteration(first.PieceConfig!, second.PieceConfig!) is { DestroyPiece: { } together } interaction)
            {
                board.Replace(new(second.Piece.x, second.Piece.y, together.Id, false), MATCHABLE_LAYER);
                second = GetPieceToDestroy(second.Piece.x, second.Piece.y, MATCHABLE_LAYER, 0, null);
                second.MatchInteraction = interaction;
            }
            else Log.Error($"Match3DestroyController: no combination of {first.PieceConfig!.Name} and {second.PieceConfig!.Name}");
        }
        StartDestroyMethod(second, entry);
    }

    /// <summary>What two kinds do together, whichever comes first. Of several entries the last holds.</summary>
    public MatchInteraction? GetPiecesInteration(PieceConfigEntry pieceConfig1, PieceConfigEntry pieceConfig2)
    {
        var (id1, id2) = (pieceConfig1.MatchDestroy!.DestroyId, pieceConfig2.MatchDestroy!.DestroyId);
        return interactions.Entries.FindLast(e =>
            e.MatchInteraction is { MatchDestroy1.DestroyId: var a, MatchDestroy2.DestroyId: var b }
            && ((a, b) == (id1, id2) || (a, b) == (id2, id1)))?.MatchInteraction;
    }

    /// <summary>An in-game booster used on a cell.</summary>
    public void DestroyPositionWithBooster(GridPosition position, DestroyEntry entry, Match3DestroyTileBooster booster)
    {
        var (x, y) = (position.x, position.y);
        int delay = booster.DelayInTicks;
        var kind = booster.BoosterDestructionBoosterType;
        var piece = GetPieceToDestroy(x, y, MATCHABLE_LAYER, kind == DestructionBoosterType.SIMILAR ? 0 : delay, null);

        if (HasPieceAbove(x, y)) DestroyLayerAbove(x, y, entry, delay);
        if (!CanDestroy(piece.Piece.id)) DestroyLayerBelow(x, y, entry, delay);
        // A piece without a colour has no others like it: it only goes itself.
        else if (kind == DestructionBoosterType.SIMILAR && piece.MatchableId != -1) DestroyAllLike(piece);

        if (kind == DestructionBoosterType.CROSS)
        {
            if (CanDestroy(piece.Piece.id)) StartDestroyMethod(piece, entry);
            piece.MatchDestroy = booster.boosterDestroy;
            DestroyPiece(piece, false, entry, false);
        }
        else if (piece.Piece.id != -1) StartDestroyMethod(piece, entry);
        AddDestroyEntry(entry);
    }

    /// <summary>As if a rainbow, which was never on the board, were swapped with the piece.</summary>
    void DestroyAllLike(DestroyedPiece piece)
    {
        var rainbow = GetPieceToDestroy(piece.Piece.x, piece.Piece.y, MATCHABLE_LAYER, 0, null);
        rainbow.Become(Rainbow, rainbow.MatchableId);
        DestroyRainbow(rainbow, piece);
    }
}
