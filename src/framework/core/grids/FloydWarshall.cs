/*
 * Finds the cheapest ways between all pairs of nodes by the Floyd-Warshall method. SetGraph makes
 * the tables, Run fills them from the edges and improves them with one intermediate node after
 * another, and Path follows the table of next nodes. They must be called in that order: a new
 * SetGraph makes Path refuse until the next Run. The state is static, so all callers share one
 * graph.
 */
namespace ZKQuorl;

/// <summary>Nodes from 0 up and what it costs to go from one to the next: infinity where no edge leads.</summary>
public interface IGraph
{
    int GetNumberOfNodes();
    float GetEdgeWeight(int fromNode, int toNode);
}

/// <summary>The shortest ways between all nodes of one graph at a time.</summary>
public static partial class FloydWarshall
{
    /// <summary>
    /// Nodes count from 0, so -1 can't be mistaken for one.
    /// </summary>
    const int None = -1;

    static IGraph? graph;
    static float[,] distances = new float[0, 0];
    static int[,] nextNodes = new int[0, 0];
    static bool hasRun;

    public static void SetGraph(IGraph newGraph)
    {
        graph = newGraph;
        int nodes = newGraph.GetNumberOfNodes();
        distances = new float[nodes, nodes];
        nextNodes = new int[nodes, nodes];
        hasRun = false;
        for (int from = 0; from < nodes; from++)
            for (int to = 0; to < nodes; to++)
            {
                distances[from, to] = float.PositiveInfinity;
                nextNodes[from, to] = from == to || float.IsInfinity(newGraph.GetEdgeWeight(from, to)) ? None : to;
            }
    }

    public static void Run(bool debugDistances = false, bool debugNextNodes = false)
    {
        if (graph is null)
        {
            Engine.Log.Error("FloydWarshall has no graph to run on");
            return;
        }
        // Distances start again from the edges, so another Run sees changed weights; the number of
        // nodes stays as SetGraph found it.
        ReadEdges(graph);
        // Without negative cycles, after round k each distance is the cheapest that uses only
        // nodes 0 to k in between. Later rounds build on this, so k must be the outer loop.
        for (int k = 0; k < distances.GetLength(0); k++)
        {
            GoThrough(k);
            if (debugDistances) DebugDistances();
            if (debugNextNodes) DebugNextNodes();
        }
        hasRun = true;
    }

    static void ReadEdges(IGraph graph)
    {
        for (int from = 0; from < distances.GetLength(0); from++)
            for (int to = 0; to < distances.GetLength(0); to++)
            {
                float weight = graph.GetEdgeWeight(from, to);
                distances[from, to] = weight;
                if (from != to) nextNodes[from, to] = float.IsInfinity(weight) ? None : to;
            }
    }

    static void GoThrough(int k)
    {
        int nodes = distances.GetLength(0);
        for (int i = 0; i < nodes; i++)
        {
            float toThere = distances[i, k];
            // When i can't reach k, no detour over k helps this row.
            if (float.IsPositiveInfinity(toThere)) continue;
            for (int j = 0; j < nodes; j++)
            {
                float round = toThere + distances[k, j];
                // Only a cheaper detour wins; at equal cost the earlier way stays. With i to j at
                // 10, i to k at 3 and k to j at 4, round is 7 and replaces the 10.
                if (distances[i, j] <= round) continue;
                distances[i, j] = round;
                // The way to j now begins like the way to k, whose first step may be another node
                // than k.
                nextNodes[i, j] = nextNodes[i, k];
            }
        }
    }

    /// <summary>The tables themselves, not copies.</summary>
    public static float[,] GetDistances() => distances;
    /// <summary>
    /// Writing into this table changes what Path returns. SetGraph makes a new one, so a table
    /// fetched before it still describes the former graph.
    /// </summary>
    public static int[,] GetNextNodes() => nextNodes;

    /// <summary>All nodes from one to another, both included; null when no way leads there, or to itself.</summary>
    public static List<int>? Path(int fromNode, int toNode)
    {
        if (!hasRun)
        {
            Engine.Log.Error("FloydWarshall has not run yet");
            return null;
        }
        if (nextNodes[fromNode, toNode] == None) return null;
        // Each step looks up the next node from the one just reached: for 0 to 2 over 1, the entry
        // (0, 2) is 1 and (1, 2) is 2, giving 0, 1, 2.
        List<int> path = [fromNode];
        while (path[^1] != toNode) path.Add(nextNodes[path[^1], toNode]);
        return path;
    }
}
