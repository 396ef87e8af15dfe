/*
 * Prints the tables and paths of FloydWarshall and compares them with expected ones. Paths come
 * from Path and so need a finished Run, while the tables can be printed at any time. Both
 * comparisons collect one line of text for each difference and leave the verdict to Report.
 */
using System.Text;

namespace ZKQuorl;

public static partial class FloydWarshall
{
    public static void DebugDistances() => Engine.Log.Info("Graph Distances:\n" + GetMatrixDebugString(distances));
    public static void DebugNextNodes() => Engine.Log.Info("Graph Next Nodes:\n" + GetMatrixDebugString(nextNodes));
    public static void DebugPath(int fromNode, int toNode) => Engine.Log.Info(GetPathDebugString(fromNode, toNode));

    /// <summary>
    /// Nodes 0, 1, 2 give "BEGIN PATH -&gt;0 -&gt;1 -&gt;2 -&gt; END PATH". A null path counts as
    /// empty and gives "BEGIN PATH -&gt; END PATH".
    /// </summary>
    public static string GetPathDebugString(int fromNode, int toNode) =>
        "BEGIN PATH ->" + string.Concat((Path(fromNode, toNode) ?? []).Select(node => $"{node} ->")) + " END PATH";

    public static string GetMatrixDebugString(float[,] matrix) => Print(matrix, float.IsInfinity);
    /// <summary>
    /// An int has no infinity, so int.MaxValue is printed as "inf"; None in the table of next nodes
    /// shows as -1.
    /// </summary>
    public static string GetMatrixDebugString(int[,] matrix) => Print(matrix, static node => node == int.MaxValue);

    /// <summary>
    /// One text line for each first index, so a row holds everything that starts at one node.
    /// </summary>
    static string Print<T>(T[,] matrix, Func<T, bool> isInfinite)
    {
        var text = new StringBuilder();
        for (int i = 0; i < matrix.GetLength(0); i++)
        {
            for (int j = 0; j < matrix.GetLength(1); j++)
                text.Append(isInfinite(matrix[i, j]) ? "inf" : matrix[i, j]!.ToString()).Append(' ');
            text.Append('\n');
        }
        return text.ToString();
    }

    /// <summary>
    /// Without a calculated path, null and an empty test path both match. Otherwise testPath must
    /// have at least as many nodes as the calculated one, since it is read at the same places.
    /// </summary>
    public static bool ComparePaths(int fromNode, int toNode, IReadOnlyList<int>? testPath, bool debug = false)
    {
        if (Path(fromNode, toNode) is not { } path) return testPath is null or [];
        var differences = new StringBuilder();
        for (int i = 0; i < path.Count; i++)
            if (path[i] != testPath![i])
                differences.Append($"Calculated Path [{i}] == {path[i]} != {testPath[i]} == Test Path [{i}]\n");
        return Report(differences, debug);
    }

    /// <summary>
    /// The size is taken from matrixA, and matrixB must cover it. Floats are compared exactly,
    /// without tolerance; two infinities of the same sign are equal.
    /// </summary>
    public static bool CompareMatrices<T>(T[,] matrixA, T[,] matrixB, bool debug = false)
    {
        var differences = new StringBuilder();
        for (int i = 0; i < matrixA.GetLength(0); i++)
            for (int j = 0; j < matrixA.GetLength(1); j++)
                if (!EqualityComparer<T>.Default.Equals(matrixA[i, j], matrixB[i, j]))
                    differences.Append($"( A[{i}][{j}] = {matrixA[i, j]} ) != ( B[{i}][{j}] = {matrixB[i, j]} )\n");
        return Report(differences, debug);
    }

    /// <summary>
    /// Empty text means that nothing differed. With debug on, it is logged even then.
    /// </summary>
    static bool Report(StringBuilder differences, bool debug)
    {
        if (debug) Engine.Log.Info(differences.ToString());
        return differences.Length == 0;
    }
}
