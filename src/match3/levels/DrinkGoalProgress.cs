namespace Match3Base;

/// <summary>One drink's way to the nearest exit: how long it was, and how long it still is.</summary>
public record struct DrinkProgressEntry(double InitialDistance, double CurrentDistance);

/// <summary>How far the drinks of a stage have come on their way out.</summary>
public sealed class DrinkGoalProgress(IStageConfig stage)
{
    const int Drink = (int)PiecesConfigEnum.GOAL_DROPPING;

    Dictionary<GridPosition, DrinkProgressEntry> spawnedDrinks = [];
    List<DrinkProgressEntry> collectedDrinks = [];
    bool enabled = true;

    public Match3BoardGraph? BoardGraph { get; private set; }
    public int NotSpawnedDrinks { get; private set; }
    public double NotSpawnedDrinkDistance { get; private set; }
    public IReadOnlyDictionary<GridPosition, DrinkProgressEntry> SpawnedDrinks => spawnedDrinks;
    public IReadOnlyList<DrinkProgressEntry> CollectedDrinks => collectedDrinks;

    /// <summary>Follows no drink until <see cref="Enable"/>: moves are only being tried.</summary>
    public void Disable() => enabled = false;
    public void Enable() => enabled = true;

    public void Init(int totalDrinkGoals, Match3BoardGraph boardGraph)
    {
        BoardGraph = boardGraph;
        NotSpawnedDrinks = totalDrinkGoals;
        NotSpawnedDrinkDistance = MeasureNotSpawned();
        foreach (var tile in stage.GetFullGridTiles())
            if (tile.PiecesId?.Contains(Drink) == true) Register(new(tile.X, tile.Y));
        foreach (var cell in spawnedDrinks.Keys)
        {
            double distance = ShortestWayOut(cell);
            spawnedDrinks[cell] = new(distance, distance);
        }
    }

    /// <summary>Where all drinks are now.</summary>
    public State Capture() => new(new(spawnedDrinks), [.. collectedDrinks], NotSpawnedDrinks);

    public void Restore(State state)
    {
        spawnedDrinks = new(state.Spawned);
        collectedDrinks = [.. state.Collected];
        NotSpawnedDrinks = state.NotSpawned;
    }

    public sealed record State(Dictionary<GridPosition, DrinkProgressEntry> Spawned, List<DrinkProgressEntry> Collected, int NotSpawned);

    void Register(GridPosition cell)
    {
        if (spawnedDrinks.TryAdd(cell, default)) CountSpawned();
        else Log.Error($"GoalDroppingProgress: adding new drink to the board ({cell}), but it's already there!");
    }

    void CountSpawned()
    {
        if (NotSpawnedDrinks > 0) NotSpawnedDrinks--;
        else Log.Error("GoalDroppingProgress: notSpawnedDrinks can not be lesser than zero");
    }

    /// <summary>The way a drink still to come will have, over the spawners that can bring it.</summary>
    double MeasureNotSpawned()
    {
        var spawners = stage.GetStageInfo().SpawnerPoints;
        if (spawners.Count == 0)
        {
            Log.Error($"GoalDroppingProgress - there should be at least 1 spawner point! Stage: {stage.GetName()}");
            return -1;
        }
        double chance = (stage.GetPiecesProbability()?.Find(p => p.PieceId == Drink)?.Probability ?? 0) / 100d;
        if (chance <= 0) return 0;
        double sum = 0;
        int count = 0;
        foreach (var cell in spawners)
        {
            if (stage.GetGridTile(cell.x, cell.y).IsNoDrinkSpawner) continue;
            sum += ShortestWayOut(cell) * chance;
            count++;
        }
        return count == 0 ? 0 : sum / count;
    }

    double ShortestWayOut(GridPosition cell)
    {
        double shortest = double.PositiveInfinity;
        if (BoardGraph is null) return 0;
        foreach (var exit in stage.GetStageInfo().VanishPoints)
            shortest = Math.Min(shortest, BoardGraph.GetDistanceBetweenTiles(cell.x, cell.y, exit.x, exit.y));
        return shortest;
    }

    public void UpdateDroppingPosition(GridPosition newPos, GridPosition oldPos)
    {
        if (!enabled) return;
        if (!spawnedDrinks.TryGetValue(oldPos, out var drink))
        {
            // A new piece starts outside the board, one step above its spawner.
            var below = oldPos + Direction.Down;
            var start = BoardUtils.IsInsideBounds(oldPos) ? oldPos : newPos;
            if (stage.GetStageInfo().SpawnerPoints.Contains(below)) start = below;
            double distance = ShortestWayOut(start);
            spawnedDrinks[newPos] = new(distance, distance);
            CountSpawned();
            return;
        }
        if (oldPos == newPos) return;
        // Two drinks may change places.
        if (spawnedDrinks.Remove(newPos, out var other)) spawnedDrinks[oldPos] = other;
        else spawnedDrinks.Remove(oldPos);
        spawnedDrinks[newPos] = drink;
    }

    public void CollectGoalDropping(GridPosition finalPos)
    {
        if (!enabled) return;
        if (spawnedDrinks.Remove(finalPos, out var drink)) collectedDrinks.Add(drink with { CurrentDistance = 0 });
        else Log.Error($"GoalDroppingProgress: tried to collect a drink that is not spawned!? (drink position: {finalPos})");
    }

    public double GetSumMinClosestDistanceToVanisher()
    {
        WarnIfDisabled();
        double sum = 0;
        foreach (var cell in spawnedDrinks.Keys)
        {
            double distance = ShortestWayOut(cell);
            spawnedDrinks[cell] = spawnedDrinks[cell] with { CurrentDistance = distance };
            sum += distance;
        }
        return sum + NotSpawnedDrinks * NotSpawnedDrinkDistance;
    }

    public double GetSumInitialMinDistanceToVanisher()
    {
        WarnIfDisabled();
        return spawnedDrinks.Values.Sum(d => d.InitialDistance) + collectedDrinks.Sum(d => d.InitialDistance)
            + NotSpawnedDrinks * NotSpawnedDrinkDistance;
    }

    void WarnIfDisabled()
    {
        if (!enabled) Log.Error("GoalDroppingProgress: drink updates are disabled!");
    }
}
