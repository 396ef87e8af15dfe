using System.Numerics;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Finds the rows and columns of a net that nobody would miss.</summary>
static class Thinning
{
    /// <summary>Round things keep seven sides at least.</summary>
    const float LeastLikeness = .6f;

    /// <summary>Puts the bands of one turned thing together: they must keep the same rows, or gaps open between them.</summary>
    public static List<List<Net>> Bands(IEnumerable<Net> nets)
    {
        var bands = new List<List<Net>>();
        foreach (var net in nets)
            if (bands is [.., var band] && Touch(band[^1], net)) band.Add(net);
            else bands.Add([net]);
        return bands;
    }

    static bool Touch(Net a, Net b) =>
        a.Rows == b.Rows && a.At[0, a.Columns - 1].Place == b.At[0, 0].Place && a.At[1, a.Columns - 1].Place == b.At[1, 0].Place;

    /// <summary>What lies within so many metres of the line between its neighbours isn't needed.</summary>
    public static int[] Rows(IReadOnlyList<Net> band, float metres)
    {
        var columns = band.SelectMany(n => Enumerable.Range(0, n.Columns).Select(c => (n, c))).ToArray();
        return Needed(band[0].Rows, columns.Length, (r, k) => columns[k].n.At[r, columns[k].c], metres);
    }

    public static int[] Columns(Net net, float metres) => Needed(net.Columns, net.Rows, (c, r) => net.At[r, c], metres);

    public static Net Thin(Net net, int[] rows, int[] columns)
    {
        var points = new SolidPoint[rows.Length, columns.Length];
        for (int r = 0; r < rows.Length; r++)
            for (int c = 0; c < columns.Length; c++) points[r, c] = net.At[rows[r], columns[c]];
        return net with { At = points };
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static int[] Needed(int count, int across, Func<int, int, SolidPoint> at, float metres)
    {
        // Rings skip 2, 4 or 8 at a time from their start, so that those that touch keep the same points.
        bool ring = Vector3.DistanceSquared(at(0, across / 2).Place, at(count - 1, across / 2).Place) < 1e-8f;
        var needed = new List<int> { 0 };
        for (int from = 0; from < count - 1;)
        {
            int to = from + 1;
            if (ring)
                for (int step = 2; from % step == 0 && from + step < count && Straight(from, from + step); step *= 2) to = from + step;
            else
                while (to + 1 < count && Straight(from, to + 1)) to++;
            needed.Add(from = to);
        }
        return [.. needed];

        [MethodImpl(MethodImplOptions.AggressiveOptimization)]
        bool Straight(int from, int to)
        {
            for (int k = 0; k < across; k++)
            {
                SolidPoint a = at(from, k), b = at(to, k);
                if (Vector3.Dot(a.Normal, b.Normal) < LeastLikeness) return false;
                var way = b.Place - a.Place;
                float length = way.LengthSquared();
                for (int i = from + 1; i < to; i++)
                {
                    var p = at(i, k);
                    float part = length > 0 ? Math.Clamp(Vector3.Dot(p.Place - a.Place, way) / length, 0, 1) : 0;
                    if (Vector3.DistanceSquared(p.Place, a.Place + way * part) > metres * metres) return false;
                    if (Vector3.DistanceSquared(p.Colour, Vector3.Lerp(a.Colour, b.Colour, part)) > 1e-4f) return false;
                }
            }
            return true;
        }
    }
}
