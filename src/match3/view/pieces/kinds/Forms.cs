namespace Match3Base;

/// <summary>What flies about when a piece is hit: a drawing in "particles", and how many of it.</summary>
readonly record struct Bits(string Drawing, int Count = 6, string Tint = "#ffffff")
{
    public static implicit operator Bits(string drawing) => new(drawing);
}

/// <summary>What the kinds have in common that aren't fruit.</summary>
static class Forms
{
    const float Full = .98f;

    /// <summary>A drawing that fills its cell.</summary>
    public static PiecePicture Wide(string drawing) => new("blockers/" + drawing, Full, 0, 0);

    /// <summary>One that stands or lies in it, as large as a fruit.</summary>
    public static PiecePicture Free(string drawing) => new(drawing, .925f);

    /// <summary>Blocks its cell and casts no shadow.</summary>
    public static PieceLook Block(string name, Bits bits, string sound, PiecePicture[] pictures, params Clip[] clips) => Stand(name, bits, sound, pictures, clips) with { HasShadow = false };

    public static PieceLook Stand(string name, Bits bits, string sound, PiecePicture[] pictures, params Clip[] clips) =>
        new(name, pictures) { Motions = PieceMotions.Sturdy.With(clips), Effects = () => Breaking(bits, sound) };

    /// <summary>Breathes.</summary>
    public static PieceLook Live(string name, Bits bits, string sound, PiecePicture[] pictures, params Clip[] clips) =>
        new(name, pictures) { Motions = PieceMotions.Alive.With(clips), Effects = () => Breaking(bits, sound) };

    /// <param name="flies">What flies to the goals, if not the sign that is seen there.</param>
    /// <param name="replaces">So many seconds the piece is still seen whose place it takes.</param>
    /// <param name="frees">After so many its cell is free: others fall while the last of it still flies about.</param>
    public static PieceFX Breaking(Bits bits, string sound, string? flies = null, float replaces = 0, float frees = .14f) => new()
    {
        PieceFragmentTexture = Sprite.At("particles/" + bits.Drawing), PieceFragments = bits.Count, PieceMainColor = bits.Tint,
        DestroySFXTrigger = sound == "" ? "" : "sfx_ingame_destroy_" + sound,
        PieceSprite = flies is null ? null : Sprite.At(flies), TimeToReplace = replaces,
        ShouldRemoveOnStartDestroy = true, DelayToStartDestroy = frees,
    };
}
