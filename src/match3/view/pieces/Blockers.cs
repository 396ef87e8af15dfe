/*
 * Lists the looks of blockers, things to gather and covers as templates. The small builders below
 * differ in size, shadow, motions and drawing order, and each makes a PieceLook, whose Template is
 * named "Pieces/" plus the piece's name. Fragments and sound come from Breaking, which is run only
 * when a piece is built.
 */
namespace Match3Base;

/// <summary>What stands in the way, what can be gathered, and what lies over a fruit.</summary>
static class Blockers
{
    /// <summary>
    /// A part of the cell's side, so a thin gap remains between neighbours.
    /// </summary>
    const float Full = .98f;

    /// <summary>
    /// The number in a name counts down while that of its drawing counts up: hive_3 shows hive-1
    /// and hive_2 shows hive-2. Renaming an entry changes the key of its template, so whoever asks
    /// for it must change too.
    /// </summary>
    [Templates]
    static IEnumerable<Template> All() =>
    [
        Block("crate_5", "crate-iron-1", "splinter", "crate"), Block("crate_4", "crate-iron-2", "splinter", "crate"), Block("crate_3", "crate-iron-3", "splinter", "crate"),
        Block("crate_2", "crate-1", "splinter", "crate"), Block("crate_1", "crate-2", "splinter", "crate"),
        Block("bramble", "bramble", "leaf", "grass"), Block("wild_rose", "bramble-rose", "petal", "grass"),
        .. Fruit.Kinds.SelectMany(fruit => Walls(fruit.Name, "pieces/")), .. new[] { "bomb", "cross", "row", "column" }.SelectMany(power => Walls(power, "special/")),

        Stand("pot", "blockers/pot", "clay", "stone"), Stand("tulip", "blockers/pot-tulip", "clay", "stone"),
        Stand("lantern_dark", "blockers/lantern-1", "glint", ""), Stand("lantern_lit", "blockers/lantern-2", "glint", ""),
        Stand("hive_3", "blockers/hive-1", "honey", "crate"), Stand("hive_2", "blockers/hive-2", "honey", "crate"), Stand("honey", "blockers/hive-3", "honey", "crate"),
        .. new[] { "needle", "hay" }.SelectMany(Hay),
        Block("shutter", "shutter-1", "splinter", "crate"), Block("pie", "shutter-2", "splinter", "crate"),
        Live("egg", "blockers/hen-1", "feather"), Live("hen_asleep", "blockers/hen-2", "feather"), Live("turnip", "blockers/mole-2", "earth"),
        Stand("dandelion_3", "blockers/dandelion-1", "fluff", "grass"), Stand("dandelion_2", "blockers/dandelion-2", "fluff", "grass"), Stand("dandelion_1", "blockers/dandelion-3", "fluff", "grass"),
        Live("fluff", "goals/fluff", "fluff"), Live("snail", "goals/snail", "drop"), Live("tea", "special/tea", "drop"), Live("bubble", "blockers/bubble", "suds"),
        Stand("lemonade", "goals/lemonade", "drop", ""),

        Cover("chain", "link", "chain"), Cover("ice", "ice", "ice"),
    ];

    /// <summary>Fills its cell and stands still.</summary>
    static Template Block(string name, string drawing, string fragment, string sound) =>
        new PieceLook(name, new PiecePicture("blockers/" + drawing, Full, 0, 0)) { HasShadow = false, Motions = PieceMotions.Sturdy, Effects = () => Breaking(fragment, sound) }.Template;

    /// <summary>
    /// Smaller than a block, and with the default shadow, since the ground shows around it.
    /// </summary>
    static Template Stand(string name, string drawing, string fragment, string sound) =>
        new PieceLook(name, new PiecePicture(drawing, .925f)) { Motions = PieceMotions.Sturdy, Effects = () => Breaking(fragment, sound) }.Template;

    /// <summary>
    /// Like Stand, but with the livelier motions and no destroy sound of its own.
    /// </summary>
    static Template Live(string name, string drawing, string fragment) =>
        new PieceLook(name, new PiecePicture(drawing, .925f)) { Motions = PieceMotions.Alive, Effects = () => Breaking(fragment, "") }.Template;

    /// <summary>
    /// The name serves for the drawing as well, so "ice" needs blockers/ice. BoardOrder.Cover
    /// replaces the usual order of a piece.
    /// </summary>
    static Template Cover(string name, string fragment, string sound) =>
        new PieceLook(name, new PiecePicture("blockers/" + name, Full, 0, 0)) { HasShadow = false, Motions = PieceMotions.Sturdy, Order = BoardOrder.Cover, Effects = () => Breaking(fragment, sound) }.Template;

    /// <summary>
    /// Both kinds share the three drawings, so the needle can't be told from plain hay by its
    /// picture. The last stage differs in name: hay ends as hay_1, the needle simply as needle.
    /// </summary>
    static Template[] Hay(string name) =>
    [
        Stand(name + "_3", "blockers/hay-1", "straw", "grass"), Stand(name + "_2", "blockers/hay-2", "straw", "grass"),
        Stand(name == "hay" ? "hay_1" : name, "blockers/hay-3", "straw", "grass"),
    ];

    /// <summary>Its key is seen in a niche; with iron on it, it takes two hits.</summary>
    static Template[] Walls(string key, string folder)
    {
        // Later pictures lie nearer, so the sign must come last or the iron would cover it. The
        // sign is about .53 of a cell wide or high, whichever is longer.
        PiecePicture wall = new("blockers/wall", Full, 0, 0), iron = new("blockers/wall-iron", Full, 0, 0), sign = new(folder + key, Full * .54f, 0, 0);
        return
        [
            new PieceLook("wall_" + key, wall, sign) { HasShadow = false, Motions = PieceMotions.Sturdy, Effects = () => Breaking("stone", "stone") }.Template,
            new PieceLook($"wall_{key}_iron", wall, iron, sign) { HasShadow = false, Motions = PieceMotions.Sturdy, Effects = () => Breaking("stone", "stone") }.Template,
        ];
    }

    /// <summary>
    /// Makes a new PieceFX for each call, as every built piece needs a component of its own. "clay"
    /// and "stone" give particles/clay and sfx_ingame_destroy_stone; without a sound the trigger
    /// stays empty instead of becoming the bare prefix. The rest keeps the defaults of PieceFX,
    /// such as six white fragments.
    /// </summary>
    static PieceFX Breaking(string fragment, string sound) => new()
    {
        PieceFragmentTexture = Sprite.At("particles/" + fragment),
        DestroySFXTrigger = sound == "" ? "" : "sfx_ingame_destroy_" + sound,
    };
}
