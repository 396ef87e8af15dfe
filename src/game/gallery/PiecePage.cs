/*
 * Builds two sheets side by side: the fruits, plain and with their powers, and the special pieces
 * with the blockers. Picture paths are put together from the names in the arrays, so a name here
 * has to match a picture. Sheet gives both the same margins and background.
 */
namespace Lunvik.Gallery;

/// <summary>Every fruit with its powers, and what stands in its way.</summary>
static class PiecePage
{
    static readonly string[] fruits = ["strawberry", "persimmon", "lemon", "pear", "blueberry", "grapes"];
    static readonly string[] powers = ["row", "column", "bomb"];
    static readonly string[] others =
    [
        "special/row", "special/column", "special/cross", "special/bomb", "special/rainbow", "blockers/ice", "blockers/chain", "blockers/bubble", "blockers/bramble",
        "blockers/crate-1", "blockers/crate-2", "blockers/crate-iron-1", "blockers/hay-1", "blockers/hay-2", "blockers/hay-3", "blockers/hen-1", "blockers/hive-1", "blockers/lantern-2",
        "blockers/pot", "blockers/pot-tulip", "blockers/dandelion-1", "blockers/dandelion-3", "blockers/mole-1", "blockers/shutter-1", "blockers/wall", "blockers/wall-iron", "blockers/grass",
    ];

    public static SceneObject Build()
    {
        var plain = fruits.Select(f => Kit.Picture("pieces/" + f, 112));
        // Powers lead and fruits follow, so six columns give a row per power, in the same order of
        // fruits as the plain row above: 6 + 3 * 6 = 24 pictures.
        var strong = powers.SelectMany(p => fruits.Select(f => Strong(f, p, 112)));
        return Kit.Row(24,
            Sheet(6, [.. plain, .. strong]),
            Sheet(9, [.. others.Select(o => Kit.Picture(o, 96))])).Hold(Anchor.Middle, 0, 20);
    }

    static SceneObject Sheet(int columns, SceneObject[] things)
    {
        // The first thing sets the size of the cells, so there must be at least one, and the
        // others should match it.
        var grid = Kit.Grid(columns, things[0].Rect.Size, 8, things);
        grid.Get<Grid>()!.Margins = new(24, 24, 24, 24);
        // This tray is built for its sprite alone and is not added itself.
        grid.Add(new Image { Sprite = Kit.Tray(1, 1).Get<Image>()!.Sprite });
        return grid;
    }

    /// <summary>A power is painted on the fruit and stands out above it; a bomb has the fruit in its window.</summary>
    static SceneObject Strong(string fruit, string power, float size) => power == "bomb"
        ? Kit.Picture("special/bomb-under", size).With(Kit.Picture("pieces/" + fruit, size * .61f).At(size * .179f, size * .242f), Kit.Picture("special/bomb-over", size).At(0, 0))
        : Kit.Picture($"pieces/{fruit}+special/{power}-skin", size).With(Kit.Picture($"special/{power}-over", size).At(0, 0));
}
