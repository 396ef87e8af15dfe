using System.Numerics;
using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>What the window shows, and which part of it another picture would change.</summary>
sealed class LastPicture
{
    const int Corners = 4;

    readonly List<Vertex> vertices = [];
    readonly List<Batch> batches = [];

    /// <summary>What was drawn for later use, and now looks different.</summary>
    readonly List<Target> redrawn = [];

    PixelArea window;
    int changes;

    public ReadOnlySpan<Vertex> Vertices => CollectionsMarshal.AsSpan(vertices);
    public ReadOnlySpan<Batch> Batches => CollectionsMarshal.AsSpan(batches);

    /// <summary>The next picture is another one, whatever it shows.</summary>
    public void Forget() => window = default;

    /// <summary>Takes the next one over and tells where the two differ.</summary>
    public PixelArea Change(ReadOnlySpan<Vertex> newVertices, ReadOnlySpan<Batch> newBatches, PixelArea newWindow)
    {
        bool isAlike = (window, changes, vertices.Count) == (newWindow, GlTexture.Changes, newVertices.Length) && newBatches.SequenceEqual(Batches);
        var changed = isAlike ? Compare(newVertices) : newWindow;
        if (changed.Width == 0) return changed;
        (window, changes) = (newWindow, GlTexture.Changes);
        vertices.Clear();
        vertices.AddRange(newVertices);
        batches.Clear();
        batches.AddRange(newBatches);
        return changed;
    }

    PixelArea Compare(ReadOnlySpan<Vertex> newVertices)
    {
        Vector2 low = new(float.MaxValue), high = new(float.MinValue);
        redrawn.Clear();
        foreach (ref readonly var batch in Batches)
        {
            bool isRedrawn = Shows(batch);
            for (int i = batch.First * Corners; i < (batch.First + batch.Count) * Corners; i += Corners)
            {
                ReadOnlySpan<Vertex> before = Vertices.Slice(i, Corners), now = newVertices.Slice(i, Corners);
                if (!isRedrawn && MemoryMarshal.AsBytes(before).SequenceEqual(MemoryMarshal.AsBytes(now))) continue;
                if (batch.Target is not null)
                {
                    redrawn.Add(batch.Target);
                    break;
                }
                Surround(before, ref low, ref high);
                Surround(now, ref low, ref high);
            }
        }
        return low.X > high.X ? default : Pixels(low, high).And(window);
    }

    /// <summary>It shows or is masked by what was drawn anew.</summary>
    bool Shows(in Batch batch)
    {
        foreach (var target in redrawn)
            if (batch.Mask == target || batch.Texture == target.Texture) return true;
        return false;
    }

    static void Surround(ReadOnlySpan<Vertex> quad, ref Vector2 low, ref Vector2 high)
    {
        foreach (ref readonly var corner in quad)
        {
            var at = new Vector2(corner.Place.X, corner.Place.Y) / corner.Place.W;
            (low, high) = (Vector2.Min(low, at), Vector2.Max(high, at));
        }
    }

    /// <summary>From -1 to 1 across the window, with all that is touched.</summary>
    PixelArea Pixels(Vector2 low, Vector2 high)
    {
        var size = new Vector2(window.Width, window.Height) / 2;
        // What lies far outside has no number.
        (low, high) = (Vector2.Clamp(low, new(-2), new(2)), Vector2.Clamp(high, new(-2), new(2)));
        Vector2 from = (low + Vector2.One) * size, to = (high + Vector2.One) * size;
        int x = (int)MathF.Floor(from.X), y = (int)MathF.Floor(from.Y);
        return new(x, y, (int)MathF.Ceiling(to.X) - x, (int)MathF.Ceiling(to.Y) - y);
    }
}
