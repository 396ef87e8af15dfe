/*
 * Holds how far a kind of decoration reaches from its middle and draws that as an outline. Draw
 * splits the rectangle into four sides, Side cuts each into bars, and Line lays every bar on the
 * floor or against the wall.
 */
namespace Lunvik.House.Plans;

/// <summary>What the largest thing of a kind needs, in metres from its middle.</summary>
public sealed record Footprint(float Left, float Right, float Back, float Front)
{
    /// <summary>Nothing for what covers a whole floor or wall.</summary>
    public static Footprint? Of(string kind) => kind switch
    {
        "sofa" => new(1.3f, 1.29f, .58f, .53f),
        "armchair" => new(.66f, .78f, .62f, .72f),
        "lowtable" => new(.91f, .91f, .71f, .78f),
        "floorlamp" => new(.5f, .59f, .46f, .46f),
        "bookcase" => new(.92f, .92f, .28f, .27f),
        "rug" => new(1.35f, 1.35f, 1.26f, 1.26f),
        "bed" => new(1.07f, 1.07f, 1.1f, 1.24f),
        "wardrobe" => new(.72f, .76f, .48f, .39f),
        "plant" => new(.52f, .52f, .49f, .57f),
        "treasure" => new(.92f, .92f, .65f, .65f),
        "stove" => new(1.01f, 1.01f, .48f, .43f),
        "diningtable" => new(1.25f, 1.25f, 1.19f, 1.16f),
        "cupboard" => new(.59f, .7f, .47f, .5f),
        "basin" => new(.59f, .59f, .43f, .43f),
        "bathtub" => new(1.03f, 1, .57f, .57f),
        // On the wall, from its lower edge up.
        "picture" => new(.45f, .44f, .04f, 1.05f),
        _ => null,
    };

    /// <summary>
    /// When it hangs, Back and Front count as down and up: a picture reaches from .04 below its
    /// place to 1.05 above. The solid keeps the shadow, gloss and glow set here after the call.
    /// </summary>
    public void Draw(Solid s, bool hangs, bool dashed, uint colour)
    {
        const float Wide = .055f, Thick = .015f, Dash = .26f, Rim = .045f;
        const uint Shade = 0xA48BE0;
        (s.Casts, s.Gloss, s.Glow) = (Casts.Nothing, 0, .55f);
        Side(-Left, -Back, Right, -Back);
        Side(-Left, Front, Right, Front);
        Side(-Left, -Back, -Left, Front);
        Side(Right, -Back, Right, Front);

        void Side(float fromX, float fromZ, float toX, float toZ)
        {
            // Sides run along one axis, so one difference is 0 and the sum is the length.
            float length = MathF.Abs(toX - fromX) + MathF.Abs(toZ - fromZ), part = dashed ? .62f : 1;
            // A rug's front of 2.7 gives (int)(2.7 / .26) = 10 dashes, each .62 of its .27 share,
            // about .167. Short sides still get two.
            int count = dashed ? Math.Max(2, (int)(length / Dash)) : 1;
            for (int i = 0; i < count; i++)
            {
                // Each bar sits in the middle of its share. An unbroken one is longer by Wide,
                // half at each end, which fills the corners.
                float x = float.Lerp(fromX, toX, (i + .5f) / count), z = float.Lerp(fromZ, toZ, (i + .5f) / count), along = length / count * part + (dashed ? 0 : Wide);
                float wide = fromX == toX ? Wide : along, deep = fromX == toX ? along : Wide;
                Line(x, z, .015f, wide, deep, colour);
                // On a pale floor white alone would be lost.
                if (dashed) Line(x, z, .005f, wide + Rim, deep + Rim, Shade);
            }
        }

        void Line(float x, float z, float high, float wide, float deep, uint colour)
        {
            // On a wall, z becomes the height and high the distance from the wall, so the same
            // outline stands upright.
            if (hangs) s.Box(x, z, high + .005f, wide, deep, Thick, .006f, colour);
            else s.Box(x, high, z, wide, Thick, deep, .006f, colour);
        }
    }
}
