using System.Numerics;
using static Match3Base.Forms;
using static Match3Base.PieceClips;

namespace Match3Base;

/// <summary>What stands in the way, and what lies over a fruit.</summary>
static class InTheWay
{
    static readonly Vector3 one = Vector3.One;

    [Templates]
    static IEnumerable<Template> All() => new IEnumerable<PieceLook>[]
    {
        Crates(), Pots(), Lanterns(), Brambles(), Covers(),
        Fruit.Kinds.SelectMany(static fruit => Walls(fruit.Name, "pieces/" + fruit.Name)), new[] { "bomb", "cross", "row", "column" }.SelectMany(static power => Walls(power, "special/combo-star")),
    }.SelectMany(static kinds => kinds).Select(static look => look.Template);

    /// <summary>Each hit takes an iron band; the last breaks the crate in two.</summary>
    static IEnumerable<PieceLook> Crates()
    {
        var (band, broken) = (Wide("crate-iron-3#bands").Hidden("band"), Wide("crate-2"));
        var loses = Hit().Rock(3).Toss("band", .5f, .45f, -280);
        return
        [
            Block("crate_5", "splinter", "crate", [Wide("crate-iron-1")]),
            Block("crate_4", new("splinter", 4), "crate", [Wide("crate-iron-2"), band], loses),
            Block("crate_3", new("splinter", 4), "crate", [Wide("crate-iron-3"), band], loses),
            Block("crate_2", new("splinter", 4), "crate", [Wide("crate-1"), band], loses),
            Block("crate_1", "splinter", "crate",
                [
                    broken.Layer(".."),
                    broken with { Drawing = broken.Drawing + "@0 0 64 128", X = -.245f, Name = "left", Pivot = default, IsHidden = true },
                    broken with { Drawing = broken.Drawing + "@64 0 64 128", X = .245f, Name = "right", Pivot = new(1, 0), IsHidden = true },
                ],
                Gone().Show(Part(".."), (0, false)).Show(Part("left"), (0, true)).Show(Part("right"), (0, true)).Ease(Ease.InQuad)
                    .Turn(Part("left"), (0, 4f), (.16f, 66f)).Turn(Part("right"), (0, -4f), (.16f, -66f)).Fade("left", (.1f, 1), (.2f, 0)).Fade("right", (.1f, 1), (.2f, 0))),
        ];
    }

    static IEnumerable<PieceLook> Pots()
    {
        PiecePicture pot = Free("blockers/pot"), tulip = Free("blockers/pot-tulip");
        return
        [
            Stand("pot", new("clay", 5), "stone", [pot], Gone(bursts: .13f).Turn("Body", (0, 0f), (.03f, 8f), (.07f, -8f), (.11f, 5f)).Scale("Body", (.12f, 1), (.16f, 0))),
            Stand("tulip", new("clay", 5), "stone", [tulip.Layer("..pot"), tulip.Layer("pot")],
                Gone(bursts: .13f).Turn(Part("pot"), (0, 0f), (.03f, 8f), (.07f, -8f), (.11f, 5f)).Scale(Part("pot"), (.12f, 1), (.16f, 0))
                    .Move(Part("..pot"), (0, default), (.2f, new(0, .4f, 0))).Turn(Part("..pot"), (0, 0f), (.2f, 180f)).Scale(Part("..pot"), (.1f, 1), (.2f, 0))) with
            {
                Effects = static () => Breaking(new("clay", 5), "stone", flies: "blockers/pot-tulip#..pot"),
            },
        ];
    }

    /// <summary>When all of them burn, they rise and leave together.</summary>
    static IEnumerable<PieceLook> Lanterns()
    {
        var lit = Free("blockers/lantern-2");
        return
        [
            Stand("lantern_dark", "glint", "", [Free("blockers/lantern-1")]),
            Stand("lantern_lit", new("glint", 4), "", [lit.Layer("light"), lit.Layer("ring..flame"), lit.Layer("flame", .5f, .28f), lit.Layer("bars..")],
                Rests().Scale(Part("light"), (0, 1), (.8f, 1.12f), (1.6f, 1)).Fade("light", (0, .75f), (.8f, 1), (1.6f, .75f))
                    .Scale(Part("flame"), (0, one), (.5f, new(.93f, 1.07f, 1)), (.9f, new(1.04f, .97f, 1)), (1.6f, one)),
                Hit().Rock(2).Scale(Part("flame"), (0, .3f), (.14f, 1.25f), (.28f, 1)).Scale(Part("light"), (0, 0), (.2f, 1.3f), (.4f, 1)),
                Gone(bursts: .4f).Ease(Ease.InQuad).Move("Body", (0, default), (.12f, new(0, .3f, 0)), (.7f, new(0, 3.4f, 0))).Ease(Ease.InOutSine)
                    .Turn("Body", (0, 0f), (.15f, 7f), (.35f, -7f), (.55f, 6f), (.7f, 0f)).Scale("Body", (.45f, 1), (.7f, .3f))),
        ];
    }

    static IEnumerable<PieceLook> Brambles()
    {
        // So long the fruit is seen that it lifts out.
        const float Lifted = .18f;
        PiecePicture bramble = Wide("bramble"), rose = Wide("bramble-rose");
        return
        [
            Block("bramble", "leaf", "grass", [bramble.Layer("leaves"), bramble.Layer("canes")], Grows(Comes()), Cut()) with { Effects = static () => Breaking("leaf", "grass", replaces: Lifted) },
            Block("wild_rose", "petal", "grass", [rose.Layer("leaves"), rose.Layer("canes"), rose.Layer("rose-1", .27f, .69f), rose.Layer("rose-2", .72f, .61f), rose.Layer("rose-3", .44f, .28f)],
                Opens(Opens(Opens(Grows(Comes()), "rose-1", .2f), "rose-2", .26f), "rose-3", .32f),
                Falls(Falls(Falls(Cut(), "rose-1", 0), "rose-2", .04f), "rose-3", .08f)) with { Effects = static () => Breaking("petal", "grass", replaces: Lifted) },
        ];

        static Clip Grows(Clip clip) => clip.Move(Part("canes"), (0, new(-.35f, -.3f, 0)), (.12f, default)).Scale(Part("canes"), (0, .3f), (.12f, 1))
            .Scale(Part("leaves"), (.08f, 0), (.24f, 1.1f), (.32f, 1)).Turn(Part("leaves"), (.08f, -50f), (.28f, 0f));
        static Clip Opens(Clip clip, string rose, float at) => clip.Scale(Part(rose), (at, 0), (at + .12f, 1.25f), (at + .2f, 1)).Turn(Part(rose), (at, -90f), (at + .2f, 0f));
        static Clip Falls(Clip clip, string rose, float at) => clip.Scale(Part(rose), (at, 1), (at + .06f, 1.3f), (at + .14f, 0));
        static Clip Cut() => Gone().Scale(Part("canes"), (0, 1), (.1f, 1.25f), (.2f, 0)).Turn(Part("canes"), (0, 0f), (.2f, 35f)).Scale(Part("leaves"), (0, 1), (.06f, 1.08f), (.16f, 0));
    }

    /// <summary>The fruit under them hops when they have gone.</summary>
    static IEnumerable<PieceLook> Covers()
    {
        PiecePicture chain = Wide("chain"), ice = Wide("ice");
        return
        [
            Block("chain", new("link", 4), "chain", [chain.Layer("chains"), chain.Layer("lock", .5f, .5f)],
                Gone(bursts: .05f).Scale(Part("chains"), (0, 1), (.05f, 1.12f), (.14f, 0)).Toss("lock", .1f, .12f, -50, seconds: .4f)) with { Order = BoardOrder.Cover },
            Block("ice", "ice", "ice", [ice.Layer("..")],
                Gone(bursts: .08f).Value<SpriteRenderer, Colour>(Part(".."), static (r, white) => r.Flash = white, (0, new(1, 1, 1, 0)), (.03f, Colour.White), (.08f, new(1, 1, 1, .6f)))
                    .Scale("Body", (0, 1), (.05f, 1.05f)).Show(Part(".."), (0, true), (.09f, false)).For(.12f)) with { Order = BoardOrder.Cover },
        ];
    }

    /// <summary>Its key is seen in a niche; with iron on it, it takes two hits. Any power opens those that want one, so they all show the same sign.</summary>
    static IEnumerable<PieceLook> Walls(string key, string drawing)
    {
        PiecePicture wall = Wide("wall"), iron = Wide("wall-iron"), sign = new PiecePicture(drawing, wall.Size * .54f, 0, 0) with { Name = "key" };
        var refuses = Nudged().Turn(Part("key"), (0, 0f), (.06f, 14f), (.14f, -14f), (.22f, 12f), (.3f, -8f), (.38f, 0f));
        return
        [
            Block("wall_" + key, new("stone", 5), "stone",
                [wall with { Name = "wall", Pivot = new(.5f, 0) }, sign, iron.Layer("straps").Hidden("straps"), iron.Layer("ring").Hidden("ring"), iron.Layer("studs").Hidden("studs")],
                refuses,
                Hit().Rock(2).Show(Part("straps"), (0, true), (.12f, false)).Show(Part("studs"), (0, true), (.2f, false)).Scale(Part("studs"), (0, 1), (.2f, 1.5f)).Fade("studs", (.08f, 1), (.2f, 0))
                    .Toss("ring", .9f, .2f, -200, start: .1f, seconds: .5f),
                Gone(bursts: .06f).Scale(Part("key"), (0, 1), (.1f, 1.7f), (.24f, 0)).Move(Part("key"), (0, default), (.1f, new(0, .3f, 0)))
                    .Ease(Ease.InQuad).Scale(Part("wall"), (0, one), (.06f, new(1.03f, .97f, 1)), (.24f, new(1.1f, .1f, 1))).Fade("wall", (.14f, 1), (.24f, 0))),
            Block($"wall_{key}_iron", new("glint", 4), "stone", [wall, iron, sign], refuses),
        ];
    }
}
