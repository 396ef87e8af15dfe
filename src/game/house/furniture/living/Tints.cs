/*
 * Names the colours shared by the forms and pieces of this namespace, as uint constants written
 * 0xRRGGBB.
 */
namespace Lunvik.House.Furniture.Living;

static class Tints
{
    /// <summary>
    /// Sun and Brass hold the same value; changing one does not change the other.
    /// </summary>
    public const uint
        Teal = 0x58C4C0, Sun = 0xFFC84A, Straw = 0xF9DC92, Pearl = 0xFFFDF6, Lilac = 0xC4B2FC, Violet = 0x9A82F0,
        Blush = 0xFFD3DE, Pink = 0xFFA6BE, Rose = 0xF5709A, Coral = 0xFF7F7A, DeepCoral = 0xE8606A, Moss = 0x94C455,
        Fern = 0x6DA646, Leaf = 0x62BE50, LightLeaf = 0xB6E87C, Bark = 0x8E5636, Ring = 0xF2C68C, Cap = 0xF4584E,
        Midnight = 0x3556C0, Night = 0x5588EE, Sky = 0xA8CCFC, Silver = 0xD5E0F4, Moonlight = 0xFFE68A, Oak = 0xE2A566,
        Walnut = 0xA8663A, Cream = 0xFFF3DE, Brass = 0xFFC84A;
}
