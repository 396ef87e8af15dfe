namespace Lunvik.House.Plans;

/// <summary>What the largest thing of a kind needs, in metres from its middle.</summary>
sealed record Footprint(float Left, float Right, float Back, float Front)
{
    /// <summary>Nothing for what covers a whole floor or wall.</summary>
    public static Footprint? Of(string kind) => kind switch
    {
        "sofa" => new(1.3f, 1.28f, .53f, .58f),
        "armchair" => new(.66f, .78f, .71f, .62f),
        "lowtable" => new(.91f, .91f, .78f, .71f),
        "floorlamp" => new(.49f, .58f, .46f, .46f),
        "bookcase" => new(.92f, .92f, .27f, .27f),
        "rug" => new(1.34f, 1.34f, 1.26f, 1.26f),
        "bed" => new(1.06f, 1.06f, 1.24f, 1.1f),
        "wardrobe" => new(.72f, .75f, .39f, .47f),
        "plant" => new(.51f, .51f, .57f, .48f),
        "treasure" => new(.92f, .92f, .65f, .65f),
        "stove" => new(1.01f, 1, .43f, .47f),
        "diningtable" => new(1.27f, 1.27f, 1.19f, 1.19f),
        "cupboard" => new(.59f, .7f, .49f, .47f),
        "basin" => new(.59f, .59f, .42f, .42f),
        "bathtub" => new(1.02f, 1, .57f, .57f),
        // On the wall, from its lower edge up.
        "picture" => new(.44f, .43f, 0, 1.05f),
        _ => null,
    };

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
            float length = MathF.Abs(toX - fromX) + MathF.Abs(toZ - fromZ), part = dashed ? .62f : 1;
            int count = dashed ? Math.Max(2, (int)(length / Dash)) : 1;
            for (int i = 0; i < count; i++)
            {
                float x = float.Lerp(fromX, toX, (i + .5f) / count), z = float.Lerp(fromZ, toZ, (i + .5f) / count), along = length / count * part + (dashed ? 0 : Wide);
                float wide = fromX == toX ? Wide : along, deep = fromX == toX ? along : Wide;
                Line(x, z, .015f, wide, deep, colour);
                // On a pale floor white alone would be lost.
                if (dashed) Line(x, z, .005f, wide + Rim, deep + Rim, Shade);
            }
        }

        void Line(float x, float z, float high, float wide, float deep, uint colour)
        {
            if (hangs) s.Box(x, z, high + .005f, wide, deep, Thick, .006f, colour);
            else s.Box(x, high, z, wide, Thick, deep, .006f, colour);
        }
    }
}
