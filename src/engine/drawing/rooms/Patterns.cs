namespace Engine;

/// <summary>Drawings that are laid over solid things again and again, as textures.</summary>
sealed class Patterns(World world)
{
    const int Size = 512;

    readonly Dictionary<Sprite, Texture?> textures = [];

    /// <summary>Nothing until it's painted.</summary>
    public Texture? Find(Sprite sprite)
    {
        if (textures.TryGetValue(sprite, out var texture)) return texture;
        Paint(sprite);
        return null;
    }

    void Paint(Sprite sprite)
    {
        textures[sprite] = null;
        float longest = MathF.Max(sprite.Size.X, sprite.Size.Y);
        int width = (int)(Size * sprite.Size.X / longest), height = (int)(Size * sprite.Size.Y / longest);
        Background.Run(() => Roots(sprite.Paint(world.Painter, width, height))).Then(pixels =>
        {
            var texture = world.Graphics.Texture(width, height, repeats: true);
            texture.Write(0, 0, pixels);
            textures[sprite] = texture;
        }, error =>
        {
            sprite.Break(error);
            Paint(sprite);
        });
    }

    // What the screen shows is about the 2.2nd root of the light; things are drawn with square roots.
    static readonly byte[] root = [.. Enumerable.Range(0, 256).Select(i => (byte)(255 * MathF.Pow(i / 255f, 1.1f) + .5f))];

    static Pixels Roots(Pixels pixels)
    {
        for (int i = 0; i < pixels.Rgba.Length; i++)
            if (i % 4 != 3) pixels.Rgba[i] = root[pixels.Rgba[i]];
        return pixels;
    }
}
