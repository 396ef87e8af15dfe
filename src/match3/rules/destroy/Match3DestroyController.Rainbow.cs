using static Match3Base.Match3Constants;

namespace Match3Base;

public sealed partial class Match3DestroyController
{
    const int DelayBetweenTakenPieces = 5;

    /// <summary>Takes every piece of one colour: that of the piece it was swapped with, or the commonest that is no goal.</summary>
    void DestroyRainbow(DestroyedPiece trigger, DestroyedPiece? other)
    {
        var entry = NewEntry();
        scheduledModifiers.Clear();
        isUnderARemoveEqualDestruction = true;
        other ??= new(new(0, 0, -1, false), MATCHABLE_LAYER, -1, 0);
        int colour = ChooseColour(trigger, other);
        bool isCombo = other.Piece.id == Rainbow;

        var (taken, withStrategies) = TakeAll(colour, trigger, other, entry);

        trigger.Delay += isCombo ? DELAY_BEFORE_RAINBOW_DESTROY_ALL_PIECES : DELAY_BEFORE_RAINBOW_DESTROY;
        trigger.TriggerType = DestroyTriggerType.Default;
        trigger.TriggerPiece = other;
        DefaultDestroy(trigger, entry);

        if (!isOnBonus)
            foreach (var piece in withStrategies)
                foreach (var strategy in piece.PieceConfig!.DestroyStrategies)
                    strategy.PreModifyOnDestroy(piece, taken, board.GetShuffablePieces(), isCombo);

        for (int i = 0; i < taken.Count; i++)
        {
            var piece = taken[i];
            piece.TriggerPiece = trigger;
            piece.RemoveEqualDelay = trigger.Delay + DELAY_BETWEEN_REMOVE_EQUAL_PIECES;
            if (isCombo) piece.TriggerType = DestroyTriggerType.Combo;
            else
            {
                piece.RemoveEqualDelay += DelayBetweenTakenPieces * i;
                CheckAndDestroyAdjacencies(piece.Piece.x, piece.Piece.y, trigger.Delay, entry, -1);
            }
            DefaultDestroy(piece, entry);
        }
        // What was turned into a special piece, or was one, goes off now.
        foreach (var piece in taken) SetPieceToDestroy(piece, trigger, true, entry, true);

        isUnderARemoveEqualDestruction = false;
        foreach (var modifier in scheduledModifiers) ModifyDestroy(modifier);
    }

    int ChooseColour(DestroyedPiece trigger, DestroyedPiece other)
    {
        int colour = other.MatchableId;
        if (colour == -1)
        {
            colour = trigger.MatchableId == Rainbow ? board.GetMostAvailableNotGoalPieceMatchableId() : trigger.MatchableId;
            Recolour();
        }
        if (powerUpModeLoader.CurrentPowerUpMode == PowerUpMode.ColorlessSpecials
            && knownPieces.GetValueOrDefault(colour) is { PieceType: not (PieceTypeEnum.Basic or PieceTypeEnum.Rainbow) })
        {
            colour = board.GetMostAvailableNotGoalPieceMatchableId();
            Recolour();
        }
        return colour;

        void Recolour()
        {
            if (other.PieceConfig?.PieceType != PieceTypeEnum.Special) other.Become(colour, colour);
        }
    }

    (List<DestroyedPiece> Taken, List<DestroyedPiece> WithStrategies) TakeAll(int colour, DestroyedPiece trigger, DestroyedPiece other, DestroyEntry entry)
    {
        List<DestroyedPiece> taken = [], withStrategies = [];
        for (int x = 0; x < BOARD_WIDTH; x++)
            for (int y = 0; y < BOARD_HEIGHT; y++)
            {
                int id = board.GetPieceIdAtPosition(x, y, MATCHABLE_LAYER);
                if (id is -1 or Rainbow)
                {
                    if (other.Piece.id == Rainbow) DestroyLayerBelow(x, y, entry, trigger.Delay);
                    continue;
                }
                var kind = knownPieces[id];
                bool isChained = HasPieceAbove(x, y);
                if (Takes(colour, other, kind))
                {
                    if (kind.PieceType == PieceTypeEnum.Basic && !isChained && other.Piece.id != Rainbow) TurnInto(other.Piece.id, x, y, id);
                }
                else if (colour != Rainbow || !isChained) continue;

                var piece = GetPieceToDestroy(x, y, trigger.Layer, trigger.Delay, trigger);
                if (!isChained && !CanDestroy(piece.Piece.id)) continue;
                taken.Add(piece);
                if (kind.ModifyOnDestroy) withStrategies.Add(piece);
            }
        return (taken, withStrategies);
    }

    static bool Takes(int colour, DestroyedPiece other, PieceConfigEntry kind) =>
        (colour != -1 && (int)kind.MatchableId == colour)
        || other.PieceConfig?.PieceType == PieceTypeEnum.Rainbow
        || (kind.Id == other.Piece.id && kind.DestroyMethod != DestroyMethod.Default);

    /// <summary>A piece becomes what the rainbow was swapped with. Lines without a colour point either way.</summary>
    void TurnInto(int kind, int x, int y, int current)
    {
        if ((PiecesConfigEnum)kind is PiecesConfigEnum.PIECE_COLUMN or PiecesConfigEnum.PIECE_ROW)
            kind = (int)(Random.Value > .5f ? PiecesConfigEnum.PIECE_ROW : PiecesConfigEnum.PIECE_COLUMN);
        if (kind != current) board.Replace(new(x, y, kind, false), MATCHABLE_LAYER);
    }
}
