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

    /// <summary>A number for each quad: where it lies, how it looks, and what it's drawn on.</summary>
    List<ulong> prints = [], newPrints = [];

    PixelArea window;
    int changes, grounds;
    Vector2 low, high;

    public ReadOnlySpan<Vertex> Vertices => CollectionsMarshal.AsSpan(vertices);
    public ReadOnlySpan<Batch> Batches => CollectionsMarshal.AsSpan(batches);

    /// <summary>The next picture is another one, whatever it shows.</summary>
    public void Forget() => window = default;

    /// <summary>False when the target still holds what is wanted in it, as long as only a part of the window changes.</summary>
    public bool IsRedrawn(Target target) => redrawn.Contains(target);

    /// <summary>Takes the next one over and tells where the two differ.</summary>
    public PixelArea Change(ReadOnlySpan<Vertex> newVertices, ReadOnlySpan<Batch> newBatches, PixelArea newWindow)
    {
        int newGrounds = Print(newVertices, newBatches);
        var changed = (window, changes, grounds) == (newWindow, GlTexture.Changes, newGrounds) ? Compare(newVertices, newBatches) : newWindow;
        if (changed.Width == 0) return changed;
        (window, changes, grounds) = (newWindow, GlTexture.Changes, newGrounds);
        vertices.Clear();
        vertices.AddRange(newVertices);
        batches.Clear();
        batches.AddRange(newBatches);
        (prints, newPrints) = (newPrints, prints);
        return changed;
    }

    /// <summary>Also gives a number for the colours that lie under it all.</summary>
    int Print(ReadOnlySpan<Vertex> vertices, ReadOnlySpan<Batch> batches)
    {
        newPrints.Clear();
        int grounds = 0;
        foreach (ref readonly var batch in batches)
        {
            if (batch.Clear is { } colour) grounds = HashCode.Combine(grounds, batch.Target, colour);
            ulong state = (uint)(batch with { First = 0, Count = 0, Clear = null }).GetHashCode();
            for (int i = batch.First; i < batch.First + batch.Count; i++)
            {
                ulong print = state;
                foreach (ulong part in MemoryMarshal.Cast<Vertex, ulong>(vertices.Slice(i * Corners, Corners))) print.Add(part);
                newPrints.Add(print);
            }
        }
        return grounds;
    }

    PixelArea Compare(ReadOnlySpan<Vertex> newVertices, ReadOnlySpan<Batch> newBatches)
    {
        (low, high) = (new(float.MaxValue), new(float.MinValue));
        redrawn.Clear();
        // Something may have come or gone in the middle.
        int end = 0;
        while (end < Math.Min(prints.Count, newPrints.Count) && prints[^(end + 1)] == newPrints[^(end + 1)]) end++;
        SurroundOwn(Vertices, Batches, prints, newPrints, end);
        SurroundOwn(newVertices, newBatches, newPrints, prints, end);
        return low.X > high.X ? default : Pixels(low, high).And(window);
    }

    /// <summary>Finds where one of two pictures has what the other hasn't.</summary>
    /// <param name="end">So many quads are the same at the end of both.</param>
    void SurroundOwn(ReadOnlySpan<Vertex> vertices, ReadOnlySpan<Batch> batches, List<ulong> prints, List<ulong> others, int end)
    {
        foreach (ref readonly var batch in batches)
        {
            bool isRedrawn = Shows(batch);
            for (int i = batch.First; i < batch.First + batch.Count; i++)
            {
                if (!isRedrawn && (i >= prints.Count - end || i < others.Count - end && prints[i] == others[i])) continue;
                if (batch.Target is not null)
                {
                    redrawn.Add(batch.Target);
                    break;
                }
                Surround(vertices.Slice(i * Corners, Corners));
            }
        }
    }

    /// <summary>It shows or is masked by what was drawn anew.</summary>
    bool Shows(in Batch batch)
    {
        foreach (var target in redrawn)
            if (batch.Mask == target || batch.Texture == target.Texture) return true;
        return false;
    }

    void Surround(ReadOnlySpan<Vertex> quad)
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
