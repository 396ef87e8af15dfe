/*
 * Checks each tool against results that can be worked out by hand: weighted drawing, integer
 * grids, shortest paths, hashing and number parsing. FloydWarshall is static and keeps its graph
 * and results between calls, so SetGraph and then Run must come before distances and paths are
 * read.
 */
using ZKQuorl;

namespace Framework.Tests;

/// <summary>The small tools that the rules of a level are built on.</summary>
public class RulesToolsTests
{
    [Fact]
    public void Weighted_keys_are_drawn_as_often_as_they_weigh()
    {
        _ = new World();
        // A fixed seed makes the draws repeatable, so the range below cannot fail by chance.
        Random.Seed(5);
        var weights = new WeightedRandom<string>(new Dictionary<string, int> { ["never"] = 0, ["one"] = 1, ["three"] = 3 });
        var drawn = Enumerable.Range(0, 4000).Select(_ => weights.GetItem()!).CountBy(key => key).ToDictionary();

        Assert.False(drawn.ContainsKey("never"));
        // Weights 3 and 1 let about 3000 and 1000 of the 4000 draws be expected, a ratio near 3.
        Assert.InRange(drawn["three"] / (double)drawn["one"], 2.6, 3.4);
        Assert.Equal(weights.GetItem(7), weights.GetItem(7));
        // With a total weight of zero there is nothing to draw, and the result is null.
        Assert.Null(new WeightedRandom<string>(new Dictionary<string, int> { ["a"] = 0 }).GetItem());
    }

    [Fact]
    public void Grids_keep_columns_and_rows_apart()
    {
        int[,] cells = { { 1, 2 }, { 3, 4 }, { 5, 6 } };
        var grid = new MultiIntArray(cells);
        // The initializer writes into the copy; grid[2, 1] must stay 6, or both would share their
        // cells.
        var copy = new MultiIntArray(grid) { [2, 1] = 9 };

        // The first index is the column: three inner arrays of two numbers give width 3 and height
        // 2.
        Assert.Equal((3, 2, 6, 2), (grid.Width, grid.Height, grid[2, 1], grid[0, 1]));
        Assert.Equal(9, copy[2, 1]);
    }

    sealed class Graph(params (int From, int To, float Cost)[] edges) : IGraph
    {
        public int GetNumberOfNodes() => 4;
        /// <summary>
        /// A pair that is not listed costs infinity, so node 3 cannot be reached from anywhere.
        /// </summary>
        public float GetEdgeWeight(int from, int to) =>
            from == to ? 0 : edges.Where(e => (e.From, e.To) == (from, to)).Select(e => e.Cost).DefaultIfEmpty(float.PositiveInfinity).First();
    }

    [Theory]
    [InlineData(5, new[] { 0, 1, 2 })]
    [InlineData(2, new[] { 0, 2 })]
    public void The_shortest_way_is_found_and_a_tie_keeps_the_direct_one(float direct, int[] way)
    {
        // By way of node 1 the cost is 1 + 1 = 2. That beats a direct edge of 5, but only equals
        // one of 2, and then the direct edge stays.
        FloydWarshall.SetGraph(new Graph((0, 1, 1), (1, 2, 1), (0, 2, direct)));
        // A new graph must also discard the paths of an earlier run, since the second case finds
        // the static results of the first.
        Assert.Null(FloydWarshall.Path(0, 2));
        FloydWarshall.Run();

        Assert.Equal(2, FloydWarshall.GetDistances()[0, 2]);
        Assert.Equal(way, FloydWarshall.Path(0, 2)!);
        Assert.Equal(float.PositiveInfinity, FloydWarshall.GetDistances()[0, 3]);
        Assert.Null(FloydWarshall.Path(0, 3));
        Assert.Null(FloydWarshall.Path(1, 1));
    }

    [Fact]
    public void A_stage_is_known_by_the_hash_of_its_text() =>
        Assert.Equal("ba7816bf8f01cfea414140de5dae2223b00361a396177a9cb410ff61f20015ad", HashUtils.GetSha256Hash("abc"));

    [Theory]
    [InlineData(" 12 ", 12)]
    [InlineData("1.5", -1)]
    [InlineData("300", 300)]
    [InlineData(null, -1)]
    public void Typed_numbers_fall_back(string? text, int expected)
    {
        Assert.Equal(expected, TryParseWithDefault.ToInt32(text, -1));
        // 300 fits an int but not a byte, so ToByte falls back to 7, while " 12 " is read by both
        // despite its blanks.
        Assert.Equal(expected is 12 ? 12 : 7, TryParseWithDefault.ToByte(text, 7));
    }
}
