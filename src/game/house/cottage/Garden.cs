/*
 * Builds the surroundings of the cottage as five separate models: lawn, bushes, fountain, trees
 * and flowers. Build passes each drawing method to Model.Of, and Piece wraps the result and marks
 * it as setting. Pieces are not moved afterwards, so the methods draw straight in the plan
 * coordinates of the house, with the lawn at Ground, .3 below zero.
 */
using Lunvik.House.Outdoors;

namespace Lunvik.House.Cottage;

/// <summary>The garden round the cottage, in pieces: only those in view are drawn.</summary>
static class Garden
{
    const float Room = Plan.Room, Ground = -.3f;
    const uint White = 0xFFFFFF, Pink = 0xFF8FB4, Yellow = 0xFFD25A, DarkLeaf = 0x4FB04A, Leaf = 0x62BE50;

    /// <summary>
    /// Placed by hand, without the test of IsOutside. Each tree has an x or a z of -.6 or less,
    /// which keeps it behind one of the two tall walls.
    /// </summary>
    static readonly (float X, float Z, float Size, uint Colour)[] trees =
    [
        (-1.7f, 1.9f, 1, Leaf), (1.9f, -1.7f, 1.1f, 0x55B250), (-1.5f, -1.5f, 1.2f, 0x74C855), (4.4f, -1.6f, .95f, 0x74C855), (-1.6f, 4.6f, .95f, 0x55B250),
        (-4, .6f, 1.1f, 0x55B250), (.8f, -4, 1.05f, Leaf), (-4.2f, 4.4f, 1.1f, 0x74C855), (4.4f, -4.4f, 1.1f, 0x55B250), (-1.9f, 7.6f, 1.05f, Leaf),
        (7.5f, -1.9f, 1.1f, Leaf), (-4.6f, 7.7f, 1, Leaf), (8, -4.8f, 1, 0x74C855), (-.6f, 11.4f, 1.1f, 0x74C855), (11.6f, -.8f, 1.1f, Leaf),
    ];

    public static SceneObject Build() => new("Garden")
    {
        Piece("Lawn", Model.Of(Lawn, texel: .09f, fine: .001f)),
        Piece("Bushes", Model.Of(Bushes, texel: .08f, fine: .006f)),
        Piece("Fountain", Model.Of(PlacedFountain, texel: .04f, fine: .003f)),
        Piece("Trees", Model.Of(Trees, texel: .1f, fine: .008f)),
        Piece("Flowers", Model.Of(Flowers, texel: .1f, fine: .006f)),
    };

    static SceneObject Piece(string name, Model model) => new(name) { new MeshRenderer { Model = model, IsSetting = true } };

    /// <summary>
    /// The house is an L with a margin, so two overlapping rectangles are ruled out: (7, 2) lies in
    /// the bedroom and fails, while (7, 7), in the open corner by the fountain, passes.
    /// </summary>
    static bool IsOutside(float x, float z) => !(x > -.6f && z > -.6f && (x < 9.5f && z < 5.2f || x < 5.2f && z < 9.5f));

    static void PlacedFountain(Solid s)
    {
        // Place comes first, because Fountain.Build knows nothing of the garden and draws wherever
        // the Solid is set.
        s.Place(Room + 1.62f, Ground, Room + 1.62f, scale: .86f);
        Fountain.Build(s);
    }

    static void Flowers(Solid s)
    {
        s.Gloss = 0;
        Plants.Flowers(s, 420, -.26f, -10, -10, 30, IsOutside);
    }

    static void Lawn(Solid s)
    {
        (s.Casts, s.Gloss) = (Casts.Nothing, 0);
        // Each strip reaches from z = i - 1 to i, so the 40 of them cover -16 to 24 without a gap.
        for (int i = -15; i < 25; i++) s.Sheet(new(-15, Ground, i), new(39, 0, 0), new(0, 0, -1), null, 1, 1, i % 2 == 0 ? 0x7CC25Cu : 0x72B854u);
    }

    static void Bushes(Solid s)
    {
        // All the bushes share this Generator, so keep the order of the calls if they are to come
        // out the same. Trees has one of its own.
        var r = new Generator(11);
        s.Gloss = 0;
        for (int i = 0; i < 5; i++)
        {
            float along = .3f + i * .98f, size = .72f + i % 3 * .1f;
            bool even = i % 2 == 0;
            Plants.Bush(s, r, along, -.1f, 2 * Room + .62f, size, even ? DarkLeaf : Leaf, even ? White : Pink);
            Plants.Bush(s, r, 2 * Room + .62f, -.1f, along, size, even ? Leaf : DarkLeaf, even ? Yellow : White);
        }
        for (int i = 0; i < 3; i++)
        {
            float along = Room + 1.6f + i * 1.1f;
            Plants.Bush(s, r, Room + .6f, -.12f, along, .62f, Leaf, i % 2 == 0 ? Yellow : Pink);
            Plants.Bush(s, r, along, -.12f, Room + .6f, .62f, DarkLeaf, i % 2 == 0 ? White : Yellow);
        }
        for (int i = 0; i < 9; i++)
        {
            // The stones lead diagonally away from the fountain, starting at 7.7; the offset in z
            // alternates between -.15 and +.15.
            float along = Room + 3.2f + i * .62f;
            Fountain.Stone(s, along, Ground, along + (i % 2 - .5f) * .3f, .36f);
        }
    }

    static void Trees(Solid s)
    {
        var r = new Generator(12);
        s.Gloss = 0;
        foreach (var (x, z, size, colour) in trees) Plants.Tree(s, r, x, Ground, z, size, colour);
    }
}
