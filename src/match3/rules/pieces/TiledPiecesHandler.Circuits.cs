/*
 * Numbers the conveyor circuits and tells the view how each conveyor cell joins its neighbours.
 * UpdateTiledTiles numbers first, because CircuitMask compares the numbers of adjacent cells.
 */
namespace Match3Base;

public sealed partial class TiledPiecesHandler
{
    public void UpdateTiledTiles()
    {
        NumberCircuits();
        foreach (var (position, tiled) in tiledTilesOnBoard)
        {
            if (match3BoardView?.GetTiledTile(position) is not { } view) continue;
            view.SetTiledTile(CircuitMask(position, tiled), TiledType.FourNeighbours);
            view.SetTiledTileDirection(tiled.tile.PreIdleDirection);
        }
    }

    void NumberCircuits()
    {
        // Counting goes on from the highest number in use, so cells numbered earlier keep theirs.
        int last = tiledTilesOnBoard.Count == 0 ? 0 : tiledTilesOnBoard.Values.Max(tiled => tiled.circuitId);
        foreach (var (start, first) in tiledTilesOnBoard)
        {
            if (first.circuitId != 0) continue;
            last++;
            var position = start;
            // Follows the conveyor's direction until it leaves the known cells or meets a numbered
            // one. A closed loop therefore ends where it began.
            while (tiledTilesOnBoard.TryGetValue(position, out var tiled) && tiled.circuitId == 0)
            {
                tiled.circuitId = last;
                position += tiled.tile.PreIdleDirection;
            }
        }
    }

    /// <summary>The sides on which the circuit comes in and goes on.</summary>
    internal int CircuitMask(GridPosition position, TiledTile tiled)
    {
        int sum = 0;
        foreach (var direction in orthogonals)
        {
            var beside = position + direction;
            if (!tiledTilesOnBoard.TryGetValue(beside, out var other) || other.circuitId != tiled.circuitId) continue;
            // Being in the same circuit isn't enough: one cell must lead into the other, so lanes
            // that merely run side by side stay apart.
            if (beside + other.tile.PreIdleDirection == position || position + tiled.tile.PreIdleDirection == beside) sum += Weight(direction);
        }
        return sum;
    }
}
