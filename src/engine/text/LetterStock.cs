using System.Numerics;

namespace Engine;

/// <summary>A letter painted at one size in pixels, with an edge round it or without.</summary>
sealed class LetterPicture(string letter, Weight weight, float size, float edge)
{
    Cut? cut;
    Vector2 offset;

    /// <param name="area">Its pixels, with the letter's place on the baseline at 0, 0.</param>
    public bool TryFind(World world, out Patch patch, out Area area)
    {
        if (cut is null or { IsGone: true }) cut = world.Picture.Atlas.Order(() => Paint(world.Painter));
        bool ready = world.Picture.Atlas.TryUse(cut, out patch);
        area = new(offset.X, offset.Y, patch.Width, patch.Height);
        return ready;
    }

    Pixels Paint(IPainter painter)
    {
        (var pixels, offset) = painter.Paint(letter, weight, size, edge);
        return pixels;
    }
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
