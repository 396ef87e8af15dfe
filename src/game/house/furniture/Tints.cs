/*
 * Names colours as 0xRRGGBB constants without alpha.
 */
namespace Lunvik.House.Furniture;

/// <summary>The colours of all furniture.</summary>
static class Tints
{
    /// <summary>
    /// Changing a value recolours whatever names it; shapes that write their colour as a plain
    /// number keep theirs, even where the two are equal now, as with Gold and 0xFFC23A.
    /// </summary>
    public const uint
        Cream = 0xFFF3DE, Pearl = 0xFFFDF6, Straw = 0xF9DC92, Moonlight = 0xFFE68A, Sun = 0xFFC84A, Gold = 0xFFC23A,
        Honey = 0xF6CE96, Wood = 0xEDB87A, Oak = 0xE2A566, Walnut = 0xA8663A, Bark = 0x9A5F3A, Trunk = 0x7A4A30,
        Blush = 0xFFCCD8, Petal = 0xFFA2BA, Rose = 0xF27094, Coral = 0xFF7F7A, DeepCoral = 0xE8606A, Ruby = 0xE0455E, Cap = 0xF4564A,
        Mauve = 0xE2D6FF, Lilac = 0xBEABFB, Violet = 0x9A82F0, Plum = 0x5A4468,
        Mist = 0xE2EDFF, Silver = 0xCFDAF0, Sky = 0x9BC4F9, Blue = 0x5288EC, Night = 0x3456BC, Teal = 0x58C4C0,
        Light = 0xB9E47B, Moss = 0x88B950, Leaf = 0x62BE50, Fern = 0x5E9246;
}
