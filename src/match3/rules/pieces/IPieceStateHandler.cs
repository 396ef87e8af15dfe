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
