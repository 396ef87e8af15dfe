namespace Match3Base;

/// <summary>What one action destroys, creates and uncovers, as the view plays it.</summary>
public sealed class DestroyEntry
{
    public readonly List<Piece> piecesToInstantiate = [];
    public readonly List<DestroyedPiece> piecesToDestroy = [];
    public readonly List<int> discoveredTreasures = [];

    public bool HasPiecesOnLists() => piecesToInstantiate.Count + piecesToDestroy.Count + discoveredTreasures.Count > 0;

    public void Clear()
    {
        piecesToInstantiate.Clear();
        piecesToDestroy.Clear();
        discoveredTreasures.Clear();
    }
}
