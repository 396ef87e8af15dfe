namespace Match3Base;

/// <summary>What each kind of step costs a falling drink.</summary>
public sealed class Match3MoveConfig : Asset
{
    public float verticalSwap = 1, horizontalSwap = 1, diagonalSlipper = 1.5f, teleportMove = 1;
}

/// <summary>The cells of a stage as a graph: how far a drink still has to go.</summary>
public sealed class Match3BoardGraph(IStageConfig stage, string configPath = Match3BoardGraph.DefaultWeights) : IGraph
{
    public const string DefaultWeights = "Configs/Match3/AutomaticPlayer/Match3MoveConfig";

    /// <summary>Instead of a path: the weights that a tester has set.</summary>
    public const string UsePlayerPrefs = "usePlayerPrefs";

    float[,]? distances;

    Weights Costs => field ??= Weights.Read(configPath);

    sealed record Weights(float Horizontal, float Vertical, float Diagonal, float Teleport)
    {
        public static Weights Read(string path)
        {
            var config = Resources.Load<Match3MoveConfig>(path);
            var read = config is null ? new(2, 1, 3, 1) : new Weights(config.horizontalSwap, config.verticalSwap, config.diagonalSlipper, config.teleportMove);
            if (path != UsePlayerPrefs) return read;
            Log.Info("Match3BoardGraph: using player prefs weights!");
            return new(
                ZKPlayerPrefs.Get("horizontalWeight", read.Horizontal), ZKPlayerPrefs.Get("verticalWeight", read.Vertical),
                ZKPlayerPrefs.Get("diagonalWeight", read.Diagonal), ZKPlayerPrefs.Get("teleportWeight", read.Teleport));
        }
    }

    public int GetNumberOfNodes() => stage.GetFullGridTiles().Count;

    /// <summary>Infinite when they can't be reached from each other.</summary>
    public float GetDistanceBetweenTiles(int xFrom, int yFrom, int xTo, int yTo) =>
        (distances ??= Measure())[stage.GetGridTileIndex(xFrom, yFrom), stage.GetGridTileIndex(xTo, yTo)];

    // Worked out when first asked for: most stages have no drinks. The table is this graph's own,
    // since the solver forgets it with the next graph.
    float[,] Measure()
    {
        FloydWarshall.SetGraph(this);
        FloydWarshall.Run(false);
        return FloydWarshall.GetDistances();
    }

    public float GetEdgeWeight(int fromNode, int toNode)
    {
        if (fromNode == toNode) return 0;
        var tiles = stage.GetFullGridTiles();
        var (from, to) = (tiles[fromNode], tiles[toNode]);
        if (from.IsWall || to.IsWall) return float.PositiveInfinity;
        return (to.X - from.X, to.Y - from.Y) switch
        {
            (1 or -1, 0) => Costs.Horizontal,
            (0, 1 or -1) => Costs.Vertical,
            (1 or -1, 1) when CanSlideInto(to.X, to.Y) => Costs.Diagonal,
            _ => LeadsTo(from, to) ? Costs.Teleport : float.PositiveInfinity,
        };
    }

    /// <summary>True when nothing ever falls straight into the cell.</summary>
    bool CanSlideInto(int x, int y)
    {
        // A way through teleports that is longer than the board leads back into itself: nothing comes from there.
        for (int steps = Match3Constants.BOARD_WIDTH * Match3Constants.BOARD_HEIGHT; steps > 0 && y >= 0; steps--)
        {
            var tile = stage.GetGridTile(x, y);
            if (tile.IsWall) return true;
            if (tile.IsSpawner) return false;
            if (EntranceOf(x, y) is { } entrance) (x, y) = (entrance.X, entrance.Y);
            else y--;
        }
        return true;
    }

    GridPositionF? EntranceOf(int x, int y) =>
        stage.GetTeleportEntries()?.Find(t => t.TeleportOut.X == x && t.TeleportOut.Y == y)?.TeleportIn;

    bool LeadsTo(TileEntry from, TileEntry to) =>
        stage.GetTeleportEntries()?.Find(t => t.TeleportIn.X == from.X && t.TeleportIn.Y == from.Y)?.TeleportOut is { } exit
        && exit.X == to.X && exit.Y == to.Y;
}
