namespace Match3Base;

/// <summary>The six fruits and their powers, and the powers without a fruit.</summary>
static class Fruit
{
    public static readonly (string Name, Colour Colour)[] Kinds =
    [
        ("strawberry", "#fb3a4a"), ("persimmon", "#ff9a1f"), ("lemon", "#ffe22e"), ("pear", "#93dc2c"), ("blueberry", "#2f93f5"), ("grapes", "#b04af0"),
    ];

    /// <summary>A power is born in a ring of light, out of the fruit that was there.</summary>
    static readonly PieceMotions mighty = PieceMotions.Soft.With(
        new Clip(PieceFX.MATCH_CREATE_SPECIAL_TRIGGER).Scale("Body", (0, .3f), (.13f, 1.2f), (.26f, 1)).Call(0, "Release", "Effects/Birth"));

    const float FruitStays = .07f;

    [Templates]
    static IEnumerable<Template> All() =>
    [
        .. Kinds.SelectMany(Family),
        Power("row", "sfx_ingame_destroy_stripes"), Power("column", "sfx_ingame_destroy_stripes"), Power("cross", "sfx_ingame_destroy_cross"), Power("bomb", "sfx_ingame_destroy_bomb"),
        Power("combo-cross", "sfx_ingame_destroy_cross"), Power("combo-cross-3", "sfx_ingame_destroy_cross"), Power("combo-star", "sfx_ingame_destroy_cross"), Power("combo-blast", "sfx_ingame_destroy_bomb"),
        Power("rainbow", ""),
    ];

    static IEnumerable<Template> Family((string Name, Colour Colour) kind)
    {
        var (fruit, colour) = kind;
        string picture = "pieces/" + fruit;
        PieceFX Juicy(float replaces) => new() { PieceFragmentTexture = Sprite.At("particles/drop"), PieceMainColor = colour, FxOnDestroy = Template.At("Effects/FruitBurst"), TimeToReplace = replaces };
        Template Mighty(string power, params PiecePicture[] pictures) => new PieceLook(fruit + power, pictures) { Shimmers = true, Motions = mighty, Effects = () => Juicy(FruitStays) }.Template;
        return
        [
            new PieceLook(fruit, picture) { Effects = () => Juicy(0) }.Template,
            Mighty("_area", "special/bomb-under", new(picture, .553f, -.015f, -.032f), "special/bomb-over"),
            Mighty("_row", picture + "+special/row-skin", "special/row-over"),
            Mighty("_column", picture + "+special/column-skin", "special/column-over"),
            Forms.Live("bubble_" + fruit, new("suds", 5), "bubble", [new(picture, .78f), Forms.Wide("bubble") with { Name = "film" }],
                PieceClips.Gone(bursts: .07f).Scale(PieceClips.Part("film"), (0, 1), (.07f, 1.16f)).Show(PieceClips.Part("film"), (0, true), (.07f, false)).Scale("Body", (.07f, 1), (.11f, 1.1f), (.2f, 0))).Template,
        ];
    }

    static Template Power(string name, string sound) => new PieceLook(name, "special/" + name)
    {
        Shimmers = true, Motions = mighty,
        Effects = () => new() { PieceFragmentTexture = Sprite.At("particles/glint"), DestroySFXTrigger = sound, TimeToReplace = FruitStays },
    }.Template;
}
