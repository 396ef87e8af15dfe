using System.Numerics;

namespace Engine;

public sealed partial class Brush
{
    readonly Stack<PixelArea?> clips = new();
    readonly Stack<Batch> masks = new();

    /// <summary>Those of a frame, in their order: a mask that stays the same needn't be drawn again. Each is as large as the window, so masks side by side share one.</summary>
    readonly List<Target> maskTargets = [];
    readonly List<(Target Target, PixelArea Area)> masked = [];
    int begunMasks;

    /// <summary>Until the matching <see cref="Unclip"/>, only what lies in this upright rectangle shows, and in those before it.</summary>
    public void Clip(in Matrix4x4 place, Area area)
    {
        var m = place * View;
        Vector2 low = new(float.MaxValue), high = new(float.MinValue);
        foreach (var corner in (ReadOnlySpan<Vector2>)[new(area.X, area.Y), new(area.Right, area.Y), new(area.X, area.Top), new(area.Right, area.Top)])
        {
            var at = Vector4.Transform(new Vector4(corner, 0, 1), m);
            var pixel = (new Vector2(at.X, at.Y) / at.W + Vector2.One) / 2 * pixels;
            (low, high) = (Vector2.Min(low, pixel), Vector2.Max(high, pixel));
        }
        var (x, y) = ((int)MathF.Round(low.X), (int)MathF.Round(low.Y));
        var clip = new PixelArea(x, y, (int)MathF.Round(high.X) - x, (int)MathF.Round(high.Y) - y);
        clips.Push(state.Clip);
        state.Clip = clip.And(state.Clip ?? new(0, 0, (int)pixels.X, (int)pixels.Y));
    }

    public void Unclip() => state.Clip = clips.Pop();

    /// <summary>What is drawn from here to <see cref="Mask"/> isn't seen: it becomes the mask.</summary>
    public void BeginMask()
    {
        masks.Push(state);
        var (width, height) = ((int)pixels.X, (int)pixels.Y);
        var area = state.Clip ?? new(0, 0, width, height);
        var shared = WithRoom(area, width, height);
        state.Target = shared ?? NextMaskTarget(width, height);
        masked.Add((state.Target, area));
        if (shared is null) Clear(Colour.Clear);
    }

    Target? WithRoom(PixelArea area, int width, int height)
    {
        for (int i = 0; i < begunMasks; i++)
            if (maskTargets[i].Texture is var t && (t.Width, t.Height) == (width, height) && IsFree(maskTargets[i], area)) return maskTargets[i];
        return null;
    }

    bool IsFree(Target target, PixelArea area)
    {
        foreach (var other in masked)
            if (other.Target == target && other.Area.And(area) is { Width: > 0, Height: > 0 }) return false;
        return true;
    }

    Target NextMaskTarget(int width, int height)
    {
        int i = begunMasks++;
        if (i == maskTargets.Count) maskTargets.Add(graphics.Target(width, height));
        else if (maskTargets[i].Texture is var before && (before.Width, before.Height) != (width, height))
        {
            maskTargets[i].Dispose();
            maskTargets[i] = graphics.Target(width, height);
        }
        return maskTargets[i];
    }

    /// <summary>Until <see cref="Unmask"/>, pictures show only where the mask was painted, or only elsewhere.</summary>
    public void Mask(bool outside = false)
    {
        var before = masks.Peek();
        state.Mask = state.Target;
        state.Outside = outside;
        state.Target = before.Target;
        state.Clip = before.Clip;
    }

    public void Unmask()
    {
        var before = masks.Pop();
        (state.Mask, state.Outside) = (before.Mask, before.Outside);
    }
}
