/*
 * Works out which cells a special piece takes when it goes off and puts the pieces there into
 * destroy entries. DestroyPiece runs the pattern's lines and then its grid, and both hand cell
 * after cell to DestroyFromTrigger. Ordinary pieces are set to be destroyed at once, while special
 * ones are gathered in the Reached list of the Effect. DestroyList sets those off last, when the
 * whole pattern has been walked.
 */
namespace Match3Base;

public sealed partial class Match3DestroyController
{
    /// <summary>Fires a special piece by its pattern. Special pieces it reaches go off in a wave of their own.</summary>
    void DestroyPiece(DestroyedPiece trigger, bool accumulate, DestroyEntry entry, bool accumulateChain)
    {
        if (!accumulate) entry = NewEntry();
        // A piece that is part of a combination, or whose TriggerPiece is a rainbow, is not
        // reported as used alone. Without a TriggerPiece the comparison is with null, so the piece
        // is reported.
        if (trigger.MatchInteraction is null && trigger.TriggerPiece?.PieceConfig?.DestroyMethod != DestroyMethod.Rainbow)
            combos?.AddSpecialsComboToCount(trigger.DestroyMethod, DestroyMethod.Default);
        if (trigger.MatchDestroy is not { } pattern) return;

        var reached = new List<DestroyedPiece>();
        var effect = new Effect(trigger, pattern, accumulate, entry, reached);
        if (pattern.EnableDirectionalDestroy)
            foreach (var direction in pattern.DestroyDirections) DestroyPiecesInDirection(effect, direction);
        if (pattern.EnableManualGrid) DestroyGrid(effect);
        DestroyList(reached, trigger, entry, accumulateChain);
    }

    /// <summary>One special piece going off.</summary>
    readonly record struct Effect(DestroyedPiece Trigger, MatchDestroy Pattern, bool Accumulate, DestroyEntry Entry, List<DestroyedPiece> Reached)
    {
        /// <summary>
        /// Delays add up along a chain: a trigger at 2 with a DestroyDelay of 1 and a ComboDelay of
        /// 3 gives 6. DestroyFromTrigger adds the travel time to each cell on top.
        /// </summary>
        public int Delay => Trigger.Delay + Pattern.DestroyDelay + (Trigger.MatchInteraction?.ComboDelay ?? 0);
    }

    void DestroyPiecesInDirection(in Effect effect, Direction direction)
    {
        int range = effect.Pattern.DestroyAdditionalRange;
        // Begins on the trigger's own cell, so the trigger goes too, and its neighbours at the
        // sides when there is a range. A range of 1 makes the line three cells wide.
        for (var cell = effect.Trigger.Piece.ToGridPosition(); BoardUtils.IsInsideBounds(cell); cell += direction)
        {
            DestroyFromTrigger(effect, cell);
            if (range <= 0) continue;
            foreach (var side in DirectionUtils.GetPerpendicularDirections(direction))
            {
                var beside = cell;
                // May step off the board near an edge; DestroyFromTrigger drops such cells.
                for (int i = 0; i < range; i++) DestroyFromTrigger(effect, beside += side);
            }
        }
    }

    void DestroyGrid(in Effect effect)
    {
        var (grid, centre) = (effect.Pattern.Grid, effect.Trigger.Piece);
        // Without lines nothing has dealt with the trigger's own cell yet, and the grid may leave
        // its centre unset.
        if (!effect.Pattern.EnableDirectionalDestroy) DefaultDestroy(effect.Trigger, effect.Entry);
        // The middle of the grid lies on the trigger: with a width of 9, column 4 has offset 0 and
        // column 0 lies four cells to the left.
        for (int i = 0; i < grid.Width; i++)
            for (int j = 0; j < grid.Height; j++)
                if (grid[i, j]) DestroyFromTrigger(effect, new(centre.x + i - grid.Width / 2, centre.y + j - grid.Height / 2));
    }

    void DestroyFromTrigger(in Effect effect, GridPosition cell)
    {
        if (BoardUtils.IsOutOfBounds(cell)) return;
        var trigger = effect.Trigger;
        var (dx, dy) = (cell.x - trigger.Piece.x, cell.y - trigger.Piece.y);
        if ((dx, dy) == (0, 0))
        {
            DefaultDestroy(trigger, effect.Entry);
            return;
        }
        // The straight distance, cut to a whole number: an offset of (1, 1) counts as 1, (2, 2) as
        // 2 and (3, 4) as 5.
        int distance = (int)Math.Sqrt(dx * dx + dy * dy);
        var piece = GetPieceToDestroy(cell.x, cell.y, trigger.Layer, effect.Delay + effect.Pattern.PropagationDelay * distance, trigger);
        if (IsPieceBeingDestroyed(piece)) return;
        // An ordinary piece joins the trigger's entry now. A special one waits, and is listed once
        // even when a line and the grid both reach it.
        if (piece.DestroyMethod == DestroyMethod.Default) SetPieceToDestroy(piece, trigger, effect.Accumulate, effect.Entry, false);
        else if (!effect.Reached.Contains(piece)) effect.Reached.Add(piece);
    }

    void DestroyList(List<DestroyedPiece> specials, DestroyedPiece trigger, DestroyEntry entry, bool accumulateChain)
    {
        if (specials.Count == 0) return;
        // The wave gets an entry of its own unless the chain accumulates; then it stays in the
        // trigger's entry, which AddDestroyEntry doesn't list twice.
        if (!accumulateChain) entry = new();
        AddDestroyEntry(entry);
        // Asked again here, because the set of destroyed pieces can have grown since this one was
        // gathered.
        foreach (var special in specials)
            if (!IsPieceBeingDestroyed(special)) SetPieceToDestroy(special, trigger, true, entry, false);
    }
}
