/*
 * Tracks, for each stateful kind, the cells it occupies and the kind it turns into, along with how
 * many there were at the start. A hit on an activated chain moves its cell to the list of the next
 * kind. Once that list has reached the starting amount, an event asks for the whole group to be
 * destroyed. Init must run first, as it supplies the states and the event manager; cells are also
 * carried along when pieces move before idle.
 */
namespace Match3Base;

/// <summary>Follows pieces that change when hit and go together once all have changed.</summary>
public interface IPieceStateHandler
{
    void Init(Dictionary<int, List<GridPosition>> statefulPieces, Dictionary<int, PieceConfigEntry> knownPieces, IEventManager events);
    void UpdateState(Piece piece);

    /// <summary>Sends complete groups away; true when there was one.</summary>
    bool UpdateStatefulPieces();

    bool RemoveStatefulPieces(int pieceId);
    Dictionary<int, PieceState> GetPieceStates();
    Dictionary<int, int> GetStatefulPiecesInitialAmount();
    void UpdateStateHandler(Dictionary<int, PieceState> pieceStates, Dictionary<int, int> initialAmounts);
}

/// <summary>Where the pieces of one kind are, and what they turn into.</summary>
public readonly record struct PieceState(int NextStatePiece, List<GridPosition> Positions);

/// <summary>Follows pieces that change when hit and go together once all have changed, such as activated chains.</summary>
public sealed class PieceStateHandler(IMatch3BoardController match3BoardController) : IPieceStateHandler, IPreIdleTracker
{
    const int ActivatedChain = (int)PiecesConfigEnum.OBST_ACTIVATED_CHAIN;

    readonly Dictionary<int, PieceState> pieceStates = [];
    /// <summary>
    /// Counts from the start, not lowered by hits: they are the number the changed pieces must
    /// reach.
    /// </summary>
    readonly Dictionary<int, int> statefulPiecesInitialAmount = [];
    IEventManager? eventManager;

    public void Init(Dictionary<int, List<GridPosition>> statefulPieces, Dictionary<int, PieceConfigEntry> knownPieces, IEventManager events)
    {
        eventManager = events;
        foreach (var (id, positions) in statefulPieces)
        {
            // Keeps the caller's list itself, so later hits and moves change that list too. The id
            // must be among the known pieces.
            pieceStates[id] = new((int)knownPieces[id].ReplaceOnDestroy, positions);
            statefulPiecesInitialAmount[id] = positions.Count;
        }
    }

    public void UpdateState(Piece piece)
    {
        if (piece.id != ActivatedChain || !pieceStates.TryGetValue(ActivatedChain, out var state)) return;
        state.Positions.Remove(piece.ToGridPosition());
        // The next kind gets its own state at the first hit, with nothing to follow it.
        if (!pieceStates.TryGetValue(state.NextStatePiece, out var next))
            pieceStates[state.NextStatePiece] = next = new((int)PiecesConfigEnum.EMPTY_TILE, []);
        next.Positions.Add(piece.ToGridPosition());
    }

    public bool UpdateStatefulPieces()
    {
        bool sent = false;
        // What listens removes states, so they are looked through in a copy.
        foreach (var (id, state) in pieceStates.ToArray())
        {
            // Looked up in the live states, not the copy, so a group that a listener has just
            // removed isn't sent again. The test for an empty list matters where no starting
            // amount is known, as that counts as 0.
            if (!pieceStates.TryGetValue(state.NextStatePiece, out var next) || next.Positions.Count == 0) continue;
            // With three chains at the start, one or two changed cells wait here and the third
            // lets the group go.
            if (next.Positions.Count < statefulPiecesInitialAmount.GetValueOrDefault(id)) continue;
            eventManager?.DispatchEvent(new OnDestroyStatefulPiecesEvent { PositionsToDestroy = next.Positions, StatefulPieceId = state.NextStatePiece });
            sent = true;
        }
        return sent;
    }

    /// <summary>
    /// Drops the cells of this kind only; its starting amount stays.
    /// </summary>
    public bool RemoveStatefulPieces(int pieceId) => pieceStates.Remove(pieceId);

    public Dictionary<int, PieceState> GetPieceStates() => pieceStates;
    public Dictionary<int, int> GetStatefulPiecesInitialAmount() => statefulPiecesInitialAmount;

    public void UpdateStateHandler(Dictionary<int, PieceState> states, Dictionary<int, int> initialAmounts)
    {
        pieceStates.Clear();
        // Copies the lists, so that later changes here don't reach the state handed in. The
        // arguments must not be the handler's own dictionaries, which are cleared before they are
        // read.
        foreach (var (id, state) in states) pieceStates[id] = state with { Positions = [.. state.Positions] };
        statefulPiecesInitialAmount.Clear();
        foreach (var (id, amount) in initialAmounts) statefulPiecesInitialAmount[id] = amount;
    }

    public void OnPreIdleMovement(List<MovingPair> movingPaths)
    {
        foreach (var (_, positions) in pieceStates.Values)
        {
            // New cells are held back until all pairs are done. With moves (1, 0) to (2, 0) and
            // (2, 0) to (3, 0), a piece from (1, 0) added at once would be picked up again and end
            // at (3, 0).
            var moved = new List<GridPosition>();
            foreach (var (from, to) in movingPaths)
                if (match3BoardController.GetTileAtPosition(from.x, from.y).IsPreIdleMoving && positions.Remove(from)) moved.Add(to);
            positions.AddRange(moved);
        }
    }
}
