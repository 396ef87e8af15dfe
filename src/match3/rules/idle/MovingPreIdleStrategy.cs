using static Match3Base.Match3Constants;

namespace Match3Base;

/// <summary>Conveyors carry what lies on them a step, all at the same time.</summary>
public sealed class MovingPreIdleStrategy(IMatch3BoardController board, IPreIdleHandler handler, List<IPreIdleTracker> trackers, IMatch3Statistics statistics) : IPreIdleStrategy
{
    public void ProcessPreIdlePositions(PreIdleData preIdleData)
    {
        var carried = new List<(MovingPair Way, int Id)>();
        foreach (var cell in handler.GetPreIdleTilesOnBoard())
        {
            var tile = board.GetTileAtPosition(cell.x, cell.y);
            carried.Add((new(cell, cell + tile.PreIdleDirection), tile.Layers[MATCHABLE_LAYER]));
        }
        if (carried.Count == 0) return;
        foreach (var (way, id) in carried) board.SetPiece(way.To.x, way.To.y, MATCHABLE_LAYER, id);

        List<MovingPair> ways = [.. carried.Select(c => c.Way)];
        preIdleData.MovedPiecesOnPreIdleTiles.AddRange(ways);
        foreach (var tracker in trackers) tracker.OnPreIdleMovement([.. ways]);
        TellDrinks([.. carried.Where(c => c.Id == (int)PiecesConfigEnum.GOAL_DROPPING).Select(c => c.Way)]);
    }

    /// <summary>From the front of each row of drinks, so that none moves onto a cell that still counts as taken. A full circle of them looks as before.</summary>
    void TellDrinks(List<MovingPair> drinks)
    {
        while (drinks.FindIndex(drink => !drinks.Exists(other => other.From == drink.To)) is var front and >= 0)
        {
            statistics.GoalDroppingProgress.UpdateDroppingPosition(drinks[front].To, drinks[front].From);
            drinks.RemoveAt(front);
        }
    }
}
