/*
 * Shared palette of 0xRRGGBB constants that the furniture builders pull in with using static.
 * Cream repeats Pale and Brass repeats Sun, so a change to one of a pair leaves its twin behind.
 */
namespace Lunvik.House.Furniture.Household;

static class Tints
{
    public const uint
        Wood = 0xEDB87A, Honey = 0xF6CE96, Teal = 0x58C4C0, Sun = 0xFFC84A, Pale = 0xFFF3DE, Pearl = 0xFFFAF4,
        Lilac = 0xB9A4FA, Violet = 0x9A82F0, Mauve = 0xE2D6FF, Petal = 0xFF9FB6, Rose = 0xF0708F, Blush = 0xFFC6D4,
        Coral = 0xFF7F7A, Ruby = 0xE0455E, Gold = 0xFFC23A, Moss = 0x7DAE4C, Fern = 0x4F7F45, Light = 0xBCE07A,
        Bark = 0x9A5F3A, Trunk = 0x7A4A30, Blue = 0x4F86EA, Sky = 0x8FBCF6, Night = 0x3458B8, Mist = 0xE2EDFF,
        Silver = 0xC9D6EC, Plum = 0x5A4468, Oak = 0xE2A566, Walnut = 0xA8663A, Cream = 0xFFF3DE, Brass = 0xFFC84A;
}
