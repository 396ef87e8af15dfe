using System.Numerics;

namespace Engine;

sealed partial class MeshBuilder
{
    /// <summary>Gives each net its rectangle of light, the highest first, in rows.</summary>
    (int Width, int Height) Pack()
    {
        int area = pieces.Sum(p => p.Lit.Width * p.Lit.Height), width = pieces.Select(p => p.Lit.Width).Append(64).Max();
        while (width * width < area) width += width / 4;
        int x = 0, y = 0, shelf = 0, first = 0;
        foreach (var piece in pieces.OrderByDescending(p => p.Lit.Height))
        {
            var lit = piece.Lit;
            if (x + lit.Width > width) (x, y, shelf) = (0, y + shelf, 0);
            (lit.X, lit.Y, piece.First) = (x, y, first);
            x += lit.Width;
            shelf = Math.Max(shelf, lit.Height);
            first += piece.Net.At.Length;
        }
        return (width, Math.Max(1, y + shelf));
    }

    MeshPoint[] Points(int width, int height)
    {
        var points = new MeshPoint[pieces.Sum(p => p.Net.At.Length)];
        foreach (var piece in pieces)
        {
            var (net, lit) = (piece.Net, piece.Lit);
            for (int r = 0; r < net.Rows; r++)
                for (int c = 0; c < net.Columns; c++)
                {
                    var light = new Vector2((lit.X + lit.Right[c] + .5f) / width, (lit.Y + lit.Down[r] + .5f) / height);
                    points[piece.First + r * net.Columns + c] = MeshPoint.Of(net.At[r, c], net.Gloss, net.Glow, light);
                }
        }
        return points;
    }

    MeshRun[] Connect(bool coarse)
    {
        var runs = new List<MeshRun>();
        foreach (var same in pieces.GroupBy(p => p.Net.Pattern))
        {
            int first = triangles.Count;
            foreach (var piece in same) Connect(piece, coarse);
            runs.Add(new(same.Key, first, triangles.Count - first));
        }
        return [.. runs];
    }

    void Connect(Piece piece, bool coarse)
    {
        var net = piece.Net;
        foreach (var (r0, r1, c0, c1) in Quads(piece, coarse))
        {
            if (!AnySeen(piece.Seen, r0, r1, c0, c1)) continue;
            int[] corners = [Index(r0, c0), Index(r1, c0), Index(r1, c1), Index(r0, c1)];
            SolidPoint a = net.At[r0, c0], b = net.At[r1, c0], c = net.At[r1, c1], d = net.At[r0, c1];
            // All turn the same way, seen from outside.
            bool turnsBack = Vector3.Dot(Vector3.Cross(c.Place - a.Place, d.Place - b.Place), a.Normal + b.Normal + c.Normal + d.Normal) > 0;
            if (turnsBack) (corners[1], corners[3]) = (corners[3], corners[1]);
            // At the poles of a ball one of the two has no area.
            if (HasArea(corners[0], corners[1], corners[2])) triangles.AddRange(corners[0], corners[1], corners[2]);
            if (HasArea(corners[0], corners[2], corners[3])) triangles.AddRange(corners[0], corners[2], corners[3]);
        }

        int Index(int r, int c) => piece.First + r * net.Columns + c;
        Vector3 At(int index) => net.At[(index - piece.First) / net.Columns, (index - piece.First) % net.Columns].Place;
        bool HasArea(int i, int j, int k) => At(i) != At(j) && At(j) != At(k) && At(k) != At(i);
    }

    List<Vector3> Casters(Casts kind)
    {
        var corners = new List<Vector3>();
        foreach (var piece in pieces.Where(p => p.Net.Casts == kind))
            foreach (var (r0, r1, c0, c1) in Quads(piece, coarse: true))
            {
                var at = piece.Net.At;
                Vector3 a = at[r0, c0].Place, b = at[r1, c0].Place, c = at[r1, c1].Place, d = at[r0, c1].Place;
                if (a != b && b != c) corners.AddRange(a, b, c);
                if (c != d && d != a) corners.AddRange(a, c, d);
            }
        return corners;
    }

    static IEnumerable<(int R0, int R1, int C0, int C1)> Quads(Piece piece, bool coarse)
    {
        int[] rows = coarse ? piece.CoarseRows : [.. Enumerable.Range(0, piece.Net.Rows)];
        int[] columns = coarse ? piece.CoarseColumns : [.. Enumerable.Range(0, piece.Net.Columns)];
        for (int r = 0; r + 1 < rows.Length; r++)
            for (int c = 0; c + 1 < columns.Length; c++) yield return (rows[r], rows[r + 1], columns[c], columns[c + 1]);
    }

    static bool AnySeen(bool[,] seen, int r0, int r1, int c0, int c1)
    {
        for (int r = r0; r < r1; r++)
            for (int c = c0; c < c1; c++)
                if (seen[r, c]) return true;
        return false;
    }
}
