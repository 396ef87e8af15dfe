/*
 * Mixes the loose basic pieces and lists the cells that may be shuffled or replaced. IsReplaceable
 * holds the common rule: a basic piece without a chain, and not fixed by the stage unless the
 * caller allows it. UpdateShuffablePieces refills one shared list, which AutoShuffle uses up pair
 * by pair and then builds again.
 */
using static Match3Base.Match3Constants;

namespace Match3Base;

public sealed partial class Match3BoardController
{
    readonly List<GridPosition> shuffablePieces = new(16);

    event Action? OnShuffle;

    public void SubscribeOnShuffleAction(Action callback, bool subscribe)
    {
        if (subscribe) OnShuffle += callback;
        else OnShuffle -= callback;
    }

    /// <summary>Mixes the pieces that may move. Whether a move exists afterwards is for the caller to find out.</summary>
    public void AutoShuffle(List<ShuffleInfo> shuffleData)
    {
        UpdateShuffablePieces(false);
        shuffleData.Clear();
        // Each piece is swapped once at most. With five cells two pairs are swapped and the fifth
        // piece stays where it is.
        while (shuffablePieces.Count > 1)
        {
            // The partner always lies below last; with two cells left the pair is 0 and 1.
            int last = shuffablePieces.Count - 1, other = Random.Range(0, last - 1);
            var step = new ShuffleInfo(shuffablePieces[other], shuffablePieces[last]);
            SwapPieces(step.P1, step.P2, MATCHABLE_LAYER);
            // The higher index goes first, since removing the lower one would shift it.
            shuffablePieces.RemoveAt(last);
            shuffablePieces.RemoveAt(other);
            shuffleData.Add(step);
        }
        // Runs after the last swap but before the list is rebuilt, so callbacks find at most one
        // cell in it.
        OnShuffle?.Invoke();
        UpdateShuffablePieces(false);
    }

    public void UpdateShuffablePieces(bool discardDefaultPieces)
    {
        shuffablePieces.Clear();
        foreach (var tile in Tiles)
            if (IsReplaceable(tile, discardDefaultPieces) && Kind(tile.Layers[MATCHABLE_LAYER])!.Matchable) shuffablePieces.Add(new(tile.X, tile.Y));
    }

    /// <summary>
    /// The shared list itself: the next update or shuffle changes it under whoever keeps it.
    /// </summary>
    public List<GridPosition> GetShuffablePieces() => shuffablePieces;

    public List<GridPosition> ForceUpdateAndGetShuffablePieces()
    {
        UpdateShuffablePieces(true);
        return shuffablePieces;
    }

    /// <summary>
    /// Returns a new list, and unlike the shuffle list it also takes basic pieces that aren't
    /// matchable.
    /// </summary>
    public List<GridPosition> GetReplaceablePiecesPositions(bool discardDefaultPieces)
    {
        var positions = new List<GridPosition>();
        foreach (var tile in Tiles)
            if (IsReplaceable(tile, discardDefaultPieces)) positions.Add(new(tile.X, tile.Y));
        return positions;
    }

    public List<GridPosition> GetPregameBoosterSpawnPositions()
    {
        var positions = new List<GridPosition>();
        foreach (var tile in Tiles)
            if (tile.IsPregameBoosterPosition && IsReplaceable(tile, true)) positions.Add(new(tile.X, tile.Y));
        return positions;
    }

    // Despite its name, the argument takes pieces that the stage fixed in.
    bool IsReplaceable(Tile tile, bool discardDefaultPieces) =>
        Kind(tile.Layers[MATCHABLE_LAYER]) is { PieceType: PieceTypeEnum.Basic }
        && tile.Layers[CHAIN_LAYER] == Empty && (discardDefaultPieces || !tile.HasDefaultPiece);
}
