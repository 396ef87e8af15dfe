using static Match3Base.Match3Constants;

namespace Match3Base;

public sealed partial class Match3DestroyController
{
    readonly List<DestroyModifier> scheduledModifiers = [];
    bool isUnderARemoveEqualDestruction;

    /// <summary>Describes what lies on a layer of a cell. It changes nothing yet.</summary>
    public DestroyedPiece GetPieceToDestroy(int x, int y, int layer, int delay, DestroyedPiece? trigger)
    {
        int id = board.GetPieceIdAtPosition(x, y, layer);
        var config = knownPieces.GetValueOrDefault(id);
        var piece = new DestroyedPiece(new(x, y, id, false), layer, (int)(config?.MatchableId ?? PiecesConfigEnum.EMPTY_TILE), delay)
        {
            DestroyMethod = config?.DestroyMethod ?? DestroyMethod.Default,
            MatchDestroy = config?.MatchDestroy,
            TriggerPiece = trigger,
        };
        if (trigger is null) return piece;
        if (trigger.Piece.id != Rainbow) piece.Delay += GetPieceDistance(piece.Piece, trigger.Piece);
        piece.RemoveEqualDelay = trigger.RemoveEqualDelay;
        return piece;
    }

    static int DelayOf(DestroyedPiece piece) => piece.RemoveEqualDelay > 0 ? piece.RemoveEqualDelay : piece.Delay;
    static int LongestDelayOf(DestroyedPiece piece) => Math.Max(piece.Delay, piece.RemoveEqualDelay);

    void AddPieceToDestroy(DestroyEntry entry, DestroyedPiece piece)
    {
        if (!CanDestroy(piece.Piece.id)) return;
        if (piece is { MatchableId: Rainbow, TriggerType: not DestroyTriggerType.Default }) return;
        if (!AddNonDestructiblePieceToDestroy(entry, piece)) return;
        if (piece.PieceConfig!.HasState) pieceStateHandler.UpdateState(piece.Piece);
    }

    bool AddNonDestructiblePieceToDestroy(DestroyEntry entry, DestroyedPiece piece)
    {
        if (piece.Piece.id == -1 || !destroyedPieces.Add(piece)) return false;
        entry.piecesToDestroy.Add(piece);
        return true;
    }

    /// <summary>Unless several hits are allowed, a cell takes one in a step: an obstacle loses one level, a chain saves its piece.</summary>
    bool TryAddMultiLevelPiece(Piece piece) => canHitTwice || hitCells.Add(piece.ToGridPosition());

    void DefaultDestroy(DestroyedPiece piece, DestroyEntry entry)
    {
        var (x, y) = (piece.Piece.x, piece.Piece.y);
        int delay = DelayOf(piece);
        if (HasPieceAbove(x, y))
        {
            // A chain that another action has broken no longer saves the piece, unless a new one is to appear here.
            var chain = GetPieceToDestroy(x, y, CHAIN_LAYER, delay, null);
            if (!IsCenterCollapse(piece.Piece, entry) && IsPieceBeingDestroyed(chain) && !entry.piecesToDestroy.Contains(chain)) AddPieceToDestroy(entry, piece);
            else DestroyLayerAbove(x, y, entry, delay);
            return;
        }
        if (HasPieceBelow(x, y)) DestroyLayerBelow(x, y, entry, delay);
        if (!CanDestroy(piece.Piece.id) || IsPieceBeingDestroyed(piece)) return;

        AddPieceToDestroy(entry, piece);
        var config = piece.PieceConfig!;
        if (config.ReplacePieceOnPreIdle) doubleHits.RemoveFromTrack(piece.Piece);
        SetPieceToReplace(piece, entry);
        if (!config.ModifyOnDestroy) return;
        var modifier = new DestroyModifier(piece, entry);
        if (isUnderARemoveEqualDestruction) scheduledModifiers.Add(modifier);
        else ModifyDestroy(modifier);
    }

    void ModifyDestroy(DestroyModifier modifier)
    {
        if (isOnBonus) return;
        foreach (var strategy in modifier.DestroyedPiece.PieceConfig!.DestroyStrategies)
        {
            strategy.Init(board, this);
            strategy.ModifyDestroy(modifier);
        }
        modifier.DestroyEntry.piecesToInstantiate.AddRange(modifier.AdditionalPiecesToReplace);
    }

    void DestroyLayerAbove(int x, int y, DestroyEntry entry, int delay)
    {
        var chain = GetPieceToDestroy(x, y, CHAIN_LAYER, delay, null);
        chain.DestroyMethod = DestroyMethod.Default;
        AddPieceToDestroy(entry, chain);
    }

    void DestroyLayerBelow(int x, int y, DestroyEntry entry, int delay)
    {
        if (ProtectsGrass(board.GetPieceIdAtPosition(x, y, MATCHABLE_LAYER)) || !HasPieceBelow(x, y)) return;
        var grass = GetPieceToDestroy(x, y, GRASS_LAYER, delay, null);
        AddPieceToDestroy(entry, grass);
        if (SetPieceToReplace(grass, entry) == -1) DestroyTreasurePosition(x, y, grass, entry);
    }

    bool ProtectsGrass(int pieceId) => pieceId != -1
        && knownPieces[pieceId] is var kind
        && (!kind.Destructible || !kind.Swappable || kind.PieceType == PieceTypeEnum.Obstacle)
        && kind.DestroyMethod != DestroyMethod.Rainbow;

    /// <summary>Pieces of several levels lose one: the next takes their place.</summary>
    int SetPieceToReplace(DestroyedPiece piece, DestroyEntry entry)
    {
        int next = (int)piece.PieceConfig!.ReplaceOnDestroy;
        if (next != -1) AddPieceToInstantiate(entry, new(piece.Piece.x, piece.Piece.y, next, true));
        return next;
    }

    void AddPieceToInstantiate(DestroyEntry entry, Piece piece)
    {
        if (!tilesToInstantiate.Add(piece)) return;
        entry.piecesToInstantiate.Add(piece);
        if (knownPieces[piece.id].ReplacePieceOnPreIdle) doubleHits.AddPieceToTrack(piece);
        CountCreated((PiecesConfigEnum)piece.id);
    }

    void CountCreated(PiecesConfigEnum kind)
    {
        switch (kind)
        {
            case PiecesConfigEnum.PIECE_REMOVE_EQUAL: statistics.AddCreatedRemoveEqualPieceCounter(); break;
            case PiecesConfigEnum.PIECE_CROSS_SMALL: statistics.AddCreatedCrossPieceCounter(); break;
            case PiecesConfigEnum.PIECE_AREA_2: statistics.AddCreatedAreaPieceCounter(); break;
            case PiecesConfigEnum.PIECE_COLUMN: statistics.AddCreatedColumnPieceCounter(); break;
            case PiecesConfigEnum.PIECE_ROW: statistics.AddCreatedRowPieceCounter(); break;
        }
    }

    /// <summary>The last grass on a treasure is gone: everything else that lies on it goes, too.</summary>
    void DestroyTreasurePosition(int x, int y, DestroyedPiece grass, DestroyEntry entry)
    {
        int treasure = board.Treasures.RemoveTreasurePosition(x, y);
        if (treasure == -1 || !board.Treasures.CheckTreasureDiscovery(treasure)) return;
        foreach (var cell in board.Treasures.GetTreasurePositions(treasure))
        {
            var piece = GetPieceToDestroy(cell.x, cell.y, MATCHABLE_LAYER, grass.Delay + 1, null);
            if (piece.PieceConfig?.PieceType is not (PieceTypeEnum.Basic or PieceTypeEnum.Obstacle)) continue;
            piece.TriggerType = DestroyTriggerType.GoalHidden;
            if (cell != new GridPosition(x, y) && !entry.piecesToDestroy.Contains(piece)) StartDestroyMethod(piece, entry);
        }
        entry.discoveredTreasures.Add(treasure);
        board.Treasures.RemoveTreasure(treasure);
    }
}
