/*
 * Builds the houses seen on the map, each from a template method that picks colours and passes
 * them through Build. Build puts up the body and roof, then the chimney and front, and last either
 * a tower or two windows in the right wall. All of them write to one Solid, whose Gloss and Glow
 * last from one shape to the next. Lit decides the panes' colour and glow and whether the chimney
 * smokes.
 */
namespace Lunvik.House.Outdoors;

/// <summary>The houses of the map as they look from outside. Their colours tell them apart.</summary>
sealed partial class VillageHouse
{
    const uint Trim = 0xFFFDF6, Stone = 0xF4EAF4, Brass = 0xFFC84A;

    readonly Solid s;

    public required uint Wall { get; init; }
    public required uint Roof { get; init; }
    /// <summary>Some tiles of the roof.</summary>
    public required uint Dark { get; init; }
    public required uint Door { get; init; }

    /// <summary>Somebody lives there.</summary>
    public bool Lit { get; init; } = true;

    uint Pane => Lit ? 0xFFE08Au : 0xB9A8D8u;

    VillageHouse(Solid solid) => s = solid;

    [Template("Houses/Outside/RoseCottage")]
    static SceneObject RoseCottage() => Furniture.Piece.Of(static s => new VillageHouse(s) { Wall = 0xFFF3DE, Roof = 0xFF7F6A, Dark = 0xE8606A, Door = 0x8A6CF0 }.Build(tower: false));

    [Template("Houses/Outside/MintTower")]
    static SceneObject MintTower() => Furniture.Piece.Of(static s => new VillageHouse(s) { Wall = 0xFFF3DE, Roof = 0x58C4C0, Dark = 0x38A0A4, Door = 0xFF8F6A }.Build(tower: true));

    [Template("Houses/Outside/HoneyLodge")]
    static SceneObject HoneyLodge() => Furniture.Piece.Of(static s => new VillageHouse(s) { Wall = 0xFFF3DE, Roof = 0xFFB84A, Dark = 0xF09A30, Door = 0x58C4C0 }.Build(tower: false));

    [Template("Houses/Outside/LockedCottage")]
    static SceneObject LockedCottage() => Furniture.Piece.Of(static s => Locked(s).Build(tower: false));

    [Template("Houses/Outside/LockedTower")]
    static SceneObject LockedTower() => Furniture.Piece.Of(static s => Locked(s).Build(tower: true));

    static VillageHouse Locked(Solid s) => new(s) { Wall = 0xF6EEFF, Roof = 0xC8B4F0, Dark = 0xB49CE6, Door = 0xA48CDC, Lit = false };

    void Build(bool tower)
    {
        s.Gloss = .05f;
        s.Box(0, .1f, 0, 3.3f, .24f, 2.9f, .06f, 0xE8DCEB);
        s.Box(0, 1.2f, 0, 3, 2.1f, 2.6f, .08f, Wall);
        s.Gable(0, 2.2f, 1.3f, 3, 1.5f, Wall);
        s.Gable(0, 2.2f, -1.3f, 3, 1.5f, Wall);
        // The gables rise 1.5 over half a width of 1.5, hence 45 degrees. Side mirrors both the
        // shift and the angle, and Tiles gets it to know which end of its flat slab is the lower
        // one.
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) s.Turned(side * .86f, 2.98f, 0, 0, 0, -side * 45, () => Tiles(side));
        s.Box(0, 3.83f, 0, .3f, .16f, 3.24f, .07f, Trim);
        Chimney();
        // Front is modelled at z = 0 and moved to 1.3, half the body's depth of 2.6.
        s.Turned(0, 0, 1.3f, 0, 0, 0, Front);
        if (tower) s.Turned(1.5f, 0, -.7f, 0, 0, 0, Tower);
        else s.Turned(1.5f, 0, 0, 0, 90, 0, () =>
        {
            Window(-.62f, 1.35f, .56f, .68f);
            Window(.62f, 1.35f, .56f, .68f);
        });
    }

    /// <summary>One half of the roof, lying flat.</summary>
    void Tiles(int side)
    {
        s.Box(0, -.02f, 0, 2.56f, .1f, 3.1f, .04f, Dark);
        s.Box(0, .05f, 1.56f, 2.6f, .22f, .12f, .05f, Trim);
        s.Box(0, .05f, -1.56f, 2.6f, .22f, .12f, .05f, Trim);
        for (int row = 0; row < 7; row++)
            for (int i = 0; i < 8 + row % 2; i++)
            {
                // Tiles are .36 long at a pitch of .38. Odd rows have one more and start half a
                // pitch earlier, so their joints are staggered; clamping to 1.5 cuts their first
                // tile to -1.5 up to -1.34.
                float z = -1.33f + (i - row % 2 * .5f) * .38f, from = MathF.Max(-1.5f, z - .18f), to = MathF.Min(1.5f, z + .18f);
                // Row 0 lies at the eaves and row 6 near the ridge. Rows overlap by .08, and odd
                // ones lie .012 higher so that their faces don't coincide. The dark tiles run
                // diagonally: 0 and 4 in row 0, 1 and 5 in row 1.
                s.Box(side * (1.06f - row * .36f), .07f + .012f * (row % 2), (from + to) / 2, .44f, .1f, to - from, .05f, (i * 5 + row * 3) % 4 == 0 ? Dark : Roof);
            }
    }

    void Chimney()
    {
        s.Box(.95f, 3.35f, -.55f, .5f, 1.3f, .5f, .04f, 0xE89A7A);
        s.Box(.95f, 4.02f, -.55f, .62f, .14f, .62f, .05f, Trim);
        if (!Lit) return;
        (s.Gloss, s.Glow) = (0, .35f);
        foreach (var (x, y, size) in new[] { (.98f, 4.3f, .13f), (1.1f, 4.54f, .19f), (1.3f, 4.86f, .26f) }) s.Ball(x, y, -.55f, size, size, size, 0xFFFFFF);
        // Without this the front and the tower, built next, would glow like the smoke.
        s.Glow = 0;
    }

    void Tower()
    {
        s.Gloss = .05f;
        s.Lathe(0, 0, 0, Wall, (.92f, 0), (.88f, 3.2f));
        s.Lathe(0, 3.12f, 0, Trim, (.9f, 0), (1, .06f), (1, .16f), (.9f, .2f));
        // Each ring is .36 high but starts only .3 above the last, so they overlap. The sixth ends
        // at 3.24 + 1.5 + .36 = 5.1, where the brass ball sits.
        for (int row = 0; row < 6; row++)
            s.Lathe(0, 3.24f + row * .3f, 0, row % 2 == 0 ? Roof : Dark, (1.1f - row * .18f, 0), (1.12f - row * .18f, .05f), (.9f - row * .175f, .36f));
        s.Gloss = .5f;
        s.Ball(0, 5.1f, 0, .12f, .12f, .12f, Brass);
        s.Turned(.62f, 0, .62f, 0, 45, 0, () => Window(0, 2.2f, .44f, .6f));
    }
}
