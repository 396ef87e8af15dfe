using System.Buffers;
using System.Numerics;

namespace Engine;

/// <summary>A model as one thing shows it, with its own picture of the light that falls on it.</summary>
sealed class ShownMesh(Model model) : IDisposable
{
    readonly Shape shape = model.Use();
    byte[]? shown;
    bool isGone;

    public Mesh Mesh { get; } = model.Mesh!;

    /// <summary>Nothing until it was lit for the first time.</summary>
    public Texture? Light { get; private set; }

    /// <summary>Counts its pictures of light.</summary>
    public int Version { get; private set; }

    /// <summary>How often its object had moved when that was last noticed.</summary>
    public int Moves { get; set; } = -1;

    /// <summary>A number for all that gave it its last light.</summary>
    public ulong LitAmong { get; set; }

    /// <summary>Brings new light into view.</summary>
    /// <param name="part">1 for all of it, less on the way there.</param>
    public void Show(byte[] light, float part)
    {
        if (isGone || light == shown) return;
        Light ??= World.Current.Graphics.Texture(Mesh.LightWidth, Mesh.LightHeight);
        Version++;
        if (part == 1 || shown is null) Write(shown = light);
        else
        {
            var mixed = ArrayPool<byte>.Shared.Rent(light.Length);
            for (int i = 0; i < light.Length; i++) mixed[i] = (byte)(shown[i] + (light[i] - shown[i]) * part + .5f);
            Write(mixed);
            ArrayPool<byte>.Shared.Return(mixed);
        }
    }

    void Write(byte[] light) => Light!.Write(0, 0, new(light, Mesh.LightWidth, Mesh.LightHeight));

    /// <summary>Adds its triangles to those that will be drawn.</summary>
    public void AddTo(List<StagePart> parts, MeshRenderer thing, in Matrix4x4 place, bool coarse)
    {
        var rooms = World.Current.Picture.Rooms;
        var tint = new Vector3(MathF.Pow(thing.Tint.R, 2.2f), MathF.Pow(thing.Tint.G, 2.2f), MathF.Pow(thing.Tint.B, 2.2f));
        foreach (var run in coarse ? Mesh.Coarse : Mesh.Fine)
            if (run.Count > 0) parts.Add(new(shape, run.First, run.Count, place, Light ?? rooms.PlainLight, thing.PatternOn(run), tint, thing.Highlight, thing.IsSetting)
            {
                Former = thing.FormerOn(run), Edge = thing.Former?.Edge ?? default,
            });
    }

    public void Dispose()
    {
        isGone = true;
        Light?.Dispose();
    }
}
