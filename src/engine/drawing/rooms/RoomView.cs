using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Solid things as one camera sees them. When nothing changes any more the picture gets sharper, and then it costs nothing.</summary>
sealed class RoomView(World world) : IDisposable
{
    // Small things first: what is large lies behind them, and is then mostly skipped.
    static readonly Comparison<MeshRenderer> bySize = static (a, b) => a.Shown!.Mesh.Bounds.Extents.LengthSquared().CompareTo(b.Shown!.Mesh.Bounds.Extents.LengthSquared());

    readonly List<MeshRenderer> seen = [];
    readonly List<StagePart> parts = [];
    readonly List<StageGlow> glows = [];
    Stage? stage;
    int width, height, pictures;
    ulong last;

    public bool IsFinished => pictures >= Wanted;

    int Wanted => Shifts.Wanted(world);

    public void Draw(Brush brush, Camera camera, List<MeshRenderer> things, List<LampGlow> lamps, bool refines)
    {
        Fit(camera);
        var view = new StageView(camera.View, -camera.Object.Forward, SkyDirections.Sun, 0);
        ulong now = Look(view.View, things);
        Gather(camera, lamps, ref now);
        if (now != last)
        {
            var pace = world.Picture.Rooms.Pace;
            // Only what moved in the last frame, too, tells how long moving takes.
            if (pictures == 0) pace.Took(Time.UnscaledDelta);
            (last, pictures) = (now, 0);
            Connect(coarse: pace.Look == StageLook.Quick);
            stage!.Draw(view, CollectionsMarshal.AsSpan(parts), CollectionsMarshal.AsSpan(glows), pace.Look);
        }
        else if (refines && !IsFinished) Refine(view);
        brush.Draw(stage!.Picture);
    }

    void Fit(Camera camera)
    {
        if ((width, height) == (camera.PixelsWide, camera.PixelsHigh)) return;
        stage?.Dispose();
        (width, height, last) = (camera.PixelsWide, camera.PixelsHigh, 0);
        stage = world.Graphics.Stage(width, height);
    }

    void Refine(in StageView view)
    {
        if (pictures == 0) Connect(coarse: false);
        stage!.Refine(Shifts.Of(view, pictures, width, height, Wanted), CollectionsMarshal.AsSpan(parts), CollectionsMarshal.AsSpan(glows), 1f / ++pictures);
    }

    /// <summary>Finds what lies in the picture, and a number that differs when any of it looks different.</summary>
    ulong Look(in Matrix4x4 view, List<MeshRenderer> things)
    {
        ulong sum = 0;
        for (int i = 0; i < 4; i++)
            for (int j = 0; j < 4; j++) sum.Add((uint)view[i, j].GetHashCode());
        seen.Clear();
        foreach (var thing in things)
        {
            if (thing.Shown is not { } shown || !Touches(view, thing.Bounds)) continue;
            seen.Add(thing);
            sum.Add((ulong)thing.Object.Id << 32 | (uint)thing.Object.Moves);
            sum.Add((uint)shown.Version);
            sum.Add((ulong)thing.Tint.GetHashCode() << 32 | (uint)thing.Highlight.GetHashCode());
            if (thing.Former is { } former) sum.Add((uint)former.GetHashCode());
            foreach (var run in shown.Mesh.Fine)
                if (run.Pattern is not null) sum.Add((ulong)(thing.PatternOn(run)?.GetHashCode() ?? 0));
        }
        seen.Sort(bySize);
        return sum;
    }

    static bool Touches(in Matrix4x4 view, Bounds bounds)
    {
        var middle = Vector4.Transform(bounds.Centre, view);
        var half = bounds.Extents;
        float right = MathF.Abs(view.M11) * half.X + MathF.Abs(view.M21) * half.Y + MathF.Abs(view.M31) * half.Z;
        float up = MathF.Abs(view.M12) * half.X + MathF.Abs(view.M22) * half.Y + MathF.Abs(view.M32) * half.Z;
        float deep = MathF.Abs(view.M14) * half.X + MathF.Abs(view.M24) * half.Y + MathF.Abs(view.M34) * half.Z;
        return MathF.Abs(middle.X) < middle.W + deep + right && MathF.Abs(middle.Y) < middle.W + deep + up;
    }

    void Gather(Camera camera, List<LampGlow> lamps, ref ulong sum)
    {
        glows.Clear();
        foreach (var lamp in lamps)
        {
            glows.Add(lamp.Seen(camera, camera.View));
            sum.Add((ulong)glows[^1].GetHashCode());
        }
    }

    void Connect(bool coarse)
    {
        parts.Clear();
        foreach (var thing in seen) thing.Shown!.AddTo(parts, thing, thing.Object.Matrix, coarse);
    }

    /// <summary>Another camera covers what this one sees. Its pictures take much memory.</summary>
    public void Rest()
    {
        stage?.Dispose();
        (stage, width, height, pictures) = (null, 0, 0, Wanted);
    }

    public void Dispose() => stage?.Dispose();
}
