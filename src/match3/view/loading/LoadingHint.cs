using System.Collections;
using System.Text;

namespace Match3Base;

/// <summary>The prickle pear rolls home along what is loaded. Before a level there is something to know about the fruit meanwhile.</summary>
public sealed class LoadingHint : Component
{
    const float Stays = 1.2f, SlideSeconds = .32f, RollSeconds = 5, Beyond = 2200, Dot = 18, Step = 46, Pear = 140, Upright = 1.6f;
    const int Dots = 13, BeforeLoaded = 12;

    // The last one is what the others become.
    static readonly (string Term, string Fruit, string[] Cells, string Becomes)[] hints =
    [
        ("learn_row", "pieces/strawberry", ["xxxx"], "special/row"),
        ("learn_cross", "pieces/pear", ["xx", "xx"], "special/cross"),
        ("learn_bomb", "pieces/blueberry", ["xxx", ".x.", ".x."], "special/bomb"),
        ("learn_rainbow", "pieces/persimmon", ["xxxxx"], "special/rainbow"),
    ];

    static readonly Sprite dot = Sprite.Draw("dot", """<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 18 18"><circle cx="9" cy="9" r="9" fill="#fff"/></svg>""");

    float came, rolled;

    public SceneObject? Card { get; init; }
    public required SceneObject[] Passed { get; init; }
    public required SceneObject Ball { get; init; }

    /// <summary>It hasn't been seen yet.</summary>
    public bool IsNew { get; private set; } = true;

    public IEnumerator Come()
    {
        IsNew = false;
        came = (float)Time.UnscaledTotal;
        Object.Active = true;
        Tween.Value(0f, BeforeLoaded, RollSeconds, Roll).For(this).Ease(Ease.OutQuart).Unscaled().Play();
        yield return SlideAll(Beyond, 0, Ease.OutBack);
    }

    /// <summary>Everything is there; but what is written wants to be read.</summary>
    public IEnumerator Leave()
    {
        if (!Object.Active) yield break;
        if (Card is not null) yield return Wait.RealSeconds(MathF.Max(0, Stays - (float)(Time.UnscaledTotal - came)));
        Tween.KillOf(this);
        yield return Tween.Value(rolled, Dots, SlideSeconds, Roll).For(this).Ease(Ease.InQuad).Unscaled().Play();
        if (Card is not null) yield return SlideAll(0, -Beyond, Ease.InQuad);
    }

    Tween SlideAll(float from, float to, Ease ease) => Object.Rect.SlideXTo(to, SlideSeconds).From(from).Ease(ease).Unscaled().Play();

    void Roll(float dots)
    {
        rolled = dots;
        Ball.Rect.AnchoredPosition = Ball.Rect.AnchoredPosition with { X = dots * Step };
        Ball.LocalAngles = new(0, 0, -dots * Step / (Pear / 2) * 180 / MathF.PI);
        for (int i = 0; i < Passed.Length; i++) Passed[i].Active = i < dots;
    }

    /// <summary>The way home alone.</summary>
    public static SceneObject Wordless() => Build(null);

    public static SceneObject Choose()
    {
        var (term, fruit, cells, becomes) = hints[Engine.Random.Looks.Range(0, hints.Length)];
        var arrow = Kit.Picture("icons/arrow", 96);
        arrow.Get<Image>()!.Colour = Paint.Heading;
        return Build(Kit.Panel(1100, 650,
            Kit.Ribbon("hint_title", 810, 140, 76).Hold(Anchor.Top, 0, 62),
            Kit.Row(44, Board(fruit, cells), arrow, Kit.Picture(becomes, 210)).Hold(Anchor.Middle, 0, 58),
            Kit.Sentence(term, 50, 960).Sized(960, 140).Hold(Anchor.Bottom, 0, 62)).Hold(Anchor.Middle, 0, 65));
    }

    static SceneObject Build(SceneObject? card)
    {
        var way = Kit.Box("Way", Dots * Step + 120, Pear).Hold(Anchor.Bottom, 0, 92);
        var passed = new SceneObject[Dots];
        for (int i = 0; i < Dots; i++)
            way.Add(Kit.Box("Dot", Dot, Dot, DotOf("#6d53a8").At(0, 0), passed[i] = DotOf("#ffffff").At(0, 0)).Hold(Anchor.Left, i * Step, -24));
        var ball = Kit.Box("Ball", Pear, Pear, Kit.Picture("logo/crest", Pear).Hold(Anchor.Middle), Kit.Picture("pieces/pear", Pear * .62f).Hold(Anchor.Middle)).Hold(Anchor.Left);
        ball.Rect.Pivot = Anchor.Middle;
        way.With(Kit.Picture("icons/house", 124).Hold(Anchor.Right, 20, 6), ball);
        var hint = new SceneObject("Hint") { Rect.Filling(), way, new LoadingHint { Card = card, Passed = passed, Ball = ball } }.Shown(false);
        if (card is not null) return hint.With(card).Roomy();
        if (Screen.Width < Screen.Height) way.LocalScale = new(Upright);
        return hint;
    }

    static SceneObject DotOf(Colour colour) => new("Colour") { new Rect { Size = new(Dot) }, new Image { Sprite = dot, Colour = colour, TakesTouches = false } };

    /// <summary>Fruit in a few cells of a board.</summary>
    static SceneObject Board(string fruit, string[] cells)
    {
        const float Line = 10;
        int across = cells[0].Length;
        float cell = Math.Min(144, 330f / cells.Length);
        var board = Kit.Box("Board", across * cell, cells.Length * cell);
        StringBuilder edge = new(), floor = new();
        for (int y = 0; y < cells.Length; y++)
            for (int x = 0; x < across; x++)
            {
                if (cells[y][x] != 'x') continue;
                string place = $"""<rect x="{x * 100}" y="{y * 100}" width="100" height="100" rx="14" """;
                edge.Append(place + """stroke="#34207c" stroke-width="18"/>""");
                floor.Append(place + $"""fill="{((x + y) % 2 == 0 ? "#f1e8ff" : "#dccff7")}"/>""");
                board.Add(Kit.Picture(fruit, cell * .84f).Round((x + .5f) * cell, (y + .5f) * cell));
            }
        var drawing = Sprite.Draw($"hint of {fruit}", $"""<svg xmlns="http://www.w3.org/2000/svg" viewBox="{-Line} {-Line} {across * 100 + 2 * Line} {cells.Length * 100 + 2 * Line}">{edge}{floor}</svg>""");
        board.Add(new Image { Sprite = drawing, Beyond = Line * cell / 100, TakesTouches = false });
        return board;
    }
}
