using System.Numerics;

namespace Engine;

/// <summary>Turns a solid into a mesh. It may take a while, so it's done on other threads.</summary>
sealed partial class MeshBuilder
{
    // How much farther from the true form the coarse mesh may be.
    const float Coarser = 4;

    sealed record Piece(LitNet Lit, int[] CoarseRows, int[] CoarseColumns)
    {
        public Net Net => Lit.Net;
        public int First { get; set; }
        public bool[,] Seen { get; set; } = new bool[0, 0];
    }

    readonly List<Piece> pieces = [];
    readonly List<int> triangles = [];

    /// <param name="texel">Metres of surface for each texel of light.</param>
    /// <param name="fine">How many metres the mesh may differ from the solid.</param>
    public static Mesh Build(Solid solid, float texel, float fine) => new MeshBuilder().Make(solid, texel, fine);

    Mesh Make(Solid solid, float texel, float fine)
    {
        foreach (var band in Thinning.Bands(solid.Nets)) Thin(band, texel, fine);
        var bounds = Around(pieces);
        var casters = Casters(Casts.Shadow);
        int sunCasters = casters.Count;
        casters.AddRange(Casters(Casts.SkyShadow));
        Look(bounds, [.. casters]);
        pieces.RemoveAll(p => !p.Seen.Cast<bool>().Contains(true));
        var (width, height) = Pack();
        return new()
        {
            Bounds = bounds,
            Points = Points(width, height),
            Fine = Connect(coarse: false),
            Coarse = Connect(coarse: true),
            Triangles = [.. triangles],
            Casters = [.. casters],
            SunCasters = sunCasters,
            Lit = [.. pieces.Select(p => p.Lit)],
            LightWidth = width,
            LightHeight = height,
        };
    }

    void Thin(List<Net> band, float texel, float fine)
    {
        var rows = Thinning.Rows(band, fine);
        var thin = band.ConvertAll(net => Thinning.Thin(net, rows, Thinning.Columns(net, fine)));
        var coarse = Thinning.Rows(thin, fine * Coarser);
        foreach (var net in thin)
            pieces.Add(new(new(net, Steps(net, true, texel), Steps(net, false, texel)), coarse, Thinning.Columns(net, fine * Coarser)));
    }

    /// <summary>The distances of rows or columns in whole texels, added up.</summary>
    static int[] Steps(Net net, bool rows, float texel)
    {
        int count = rows ? net.Rows : net.Columns, across = rows ? net.Columns : net.Rows;
        var steps = new int[count];
        for (int i = 1; i < count; i++)
        {
            float longest = 0;
            for (int k = 0; k < across; k++) longest = MathF.Max(longest, Vector3.Distance(At(i, k), At(i - 1, k)));
            steps[i] = steps[i - 1] + Math.Max(1, (int)MathF.Round(longest / texel));
        }
        return steps;

        Vector3 At(int i, int k) => (rows ? net.At[i, k] : net.At[k, i]).Place;
    }

    static Bounds Around(List<Piece> pieces)
    {
        Vector3 low = new(float.MaxValue), high = new(float.MinValue);
        foreach (var piece in pieces)
            foreach (var p in piece.Net.At) (low, high) = (Vector3.Min(low, p.Place), Vector3.Max(high, p.Place));
        return pieces.Count == 0 ? default : Bounds.Between(low, high);
    }
}
