using System.Numerics;

namespace Engine;

/// <summary>A mesh as one thing shows it, with its own picture of the light that falls on it.</summary>
sealed class ShownMesh(Mesh mesh, Shape shape) : IDisposable
{
    Pixels? shown;
    bool isGone;

    public Mesh Mesh => mesh;

    /// <summary>Nothing until it was lit for the first time.</summary>
    public Texture? Light { get; private set; }

    /// <summary>Counts its pictures of light.</summary>
    public int Version { get; private set; }

    /// <summary>Where it stood when its light was last worked out, and how often its object had moved by then.</summary>
    public Bounds LitAt { get; set; }
    public int LitMoves { get; set; } = -1;

    /// <summary>Brings new light into view.</summary>
    /// <param name="part">1 at once, less for a soft change.</param>
    public void Show(byte[] light, float part)
    {
        if (isGone) return;
        Light ??= World.Current.Graphics.Texture(mesh.LightWidth, mesh.LightHeight);
        shown = part == 1 || shown is null ? new(light, mesh.LightWidth, mesh.LightHeight) : Mix(shown, light, part);
        Light.Write(0, 0, shown);
        Version++;
    }

    /// <summary>Adds its triangles to those that will be drawn.</summary>
    public void AddTo(List<StagePart> parts, MeshRenderer thing, in Matrix4x4 place, bool coarse)
    {
        var rooms = World.Current.Picture.Rooms;
        var tint = new Vector3(MathF.Pow(thing.Tint.R, 2.2f), MathF.Pow(thing.Tint.G, 2.2f), MathF.Pow(thing.Tint.B, 2.2f));
        foreach (var run in coarse ? mesh.Coarse : mesh.Fine)
            if (run.Count > 0) parts.Add(new(shape, run.First, run.Count, place, Light ?? rooms.PlainLight, thing.PatternOn(run), tint, thing.Highlight, thing.IsSetting)
            {
                Former = thing.FormerOn(run), Edge = thing.Former?.Edge ?? default,
            });
    }

    static Pixels Mix(Pixels old, byte[] to, float part)
    {
        var mixed = new byte[to.Length];
        for (int i = 0; i < mixed.Length; i++) mixed[i] = (byte)(old.Rgba[i] + (to[i] - old.Rgba[i]) * part + .5f);
        return old with { Rgba = mixed };
    }

    public void Dispose()
    {
        isGone = true;
        Light?.Dispose();
    }
}
