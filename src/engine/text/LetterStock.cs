using System.Numerics;

namespace Engine;

/// <summary>A letter painted at one size in pixels, with an edge round it or without.</summary>
sealed class LetterPicture(string letter, Weight weight, float size, float edge)
{
    Task<PaintedLetter>? painting;
    Cut? cut;
    Vector2 offset;

    /// <summary>Other threads paint; it's there some frames later, or at once where pictures must be whole.</summary>
    public bool IsReady(World world)
    {
        var atlas = world.Picture.Atlas;
        if (cut is not null && atlas.See(cut)) return true;
        cut = null;
        painting ??= Begin(world.Painter);
        if (!painting.IsCompleted && !atlas.Waits) return false;
        var painted = painting.GetAwaiter().GetResult();
        painting = null;
        (cut, offset) = (atlas.Add(painted.Pixels), painted.Offset);
        return true;
    }

    Task<PaintedLetter> Begin(IPainter painter) => Task.Run(() => painter.Paint(letter, weight, size, edge));

    public Patch Patch => cut!.Patch;

    /// <summary>Its pixels, with the letter's place on the baseline at 0, 0.</summary>
    public Area Area => new(offset.X, offset.Y, cut!.Patch.Width, cut.Patch.Height);
}

/// <summary>All letters that have been painted, for all texts together.</summary>
sealed class LetterStock
{
    readonly record struct Key(string Letter, Weight Weight, float Size, float Edge);

    readonly Dictionary<Key, LetterPicture> known = [];

    public LetterPicture Get(string letter, Weight weight, float size, float edge)
    {
        var key = new Key(letter, weight, size, edge);
        return known.TryGetValue(key, out var found) ? found : known[key] = new(letter, weight, size, edge);
    }
}
