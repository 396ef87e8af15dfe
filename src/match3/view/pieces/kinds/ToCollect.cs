using System.Numerics;
using static Match3Base.Forms;
using static Match3Base.PieceClips;
using static Match3Base.PieceFX;

namespace Match3Base;

/// <summary>What can be gathered, and who gives it. What comes out of a piece flies to the goals as their sign.</summary>
static class ToCollect
{
    static readonly Vector3 one = Vector3.One;

    [Templates]
    static IEnumerable<Template> All() => new IEnumerable<PieceLook>[] { Hives(), Hay("needle", new("glint", 4)), Hay("hay", "straw"), Window(), Dandelions(), Drinks() }
        .SelectMany(static kinds => kinds).Select(static look => look.Template);

    /// <summary>A storey slides out under the roof; bees dance.</summary>
    static IEnumerable<PieceLook> Hives()
    {
        PiecePicture whole = Free("blockers/hive-1"), lower = Free("blockers/hive-2"), open = Free("blockers/hive-3");
        return
        [
            Stand("hive_3", "honey", "crate", [whole.Layer("..bee-1"), whole.Layer("bee-1")], Dances(Rests(), "bee-1", 1)),
            Stand("hive_2", new("honey", 4), "crate", [lower.Layer("..roof"), lower.Layer("roof"), lower.Layer("honey", .5f, .48f), lower.Layer("door"), lower.Layer("bee-1"), whole.Layer("storey").Hidden("lost")],
                Dances(Rests(), "bee-1", 1),
                Hit().Rock(2).Toss("lost", -.8f, .1f, 40).Move(Part("roof"), (0, new(0, .2f, 0)), (.1f, new(0, .42f, 0)), (.24f, default)).Turn(Part("roof"), (0, 0f), (.1f, 9f), (.24f, 0f))
                    .Scale(Part("honey"), (.12f, new(1, 0, 1)), (.5f, one))),
            Stand("honey", new("honey", 4), "crate",
                [open.Layer("..honey"), open.Layer("honey", .5f, .31f), open.Layer("bee-1"), open.Layer("bee-2"), lower.Layer("storey").Hidden("lost"), lower.Layer("roof").Hidden("roof")],
                Dances(Dances(Rests(), "bee-1", 1), "bee-2", -1),
                Hit().Rock(2).Toss("lost", .8f, .1f, -40).Toss("roof", -.5f, .5f, 120).Scale(Part("honey"), (.12f, new(1, 0, 1)), (.5f, one))),
        ];

        // A figure of eight.
        static Clip Dances(Clip clip, string bee, int side) => clip.Move(Part(bee), [.. Enumerable.Range(0, 17).Select(i =>
            (i * .15f, new Vector3(MathF.Sin(i * MathF.Tau / 16) * .07f * side, MathF.Sin(i * MathF.Tau / 8) * .04f, 0)))]);
    }

    /// <summary>The top bale bounces off. Under the last lies the needle, or a mouse lives there.</summary>
    static IEnumerable<PieceLook> Hay(string name, Bits found)
    {
        PiecePicture high = Free("blockers/hay-1"), middle = Free("blockers/hay-2");
        var last = Gone().Scale(Part("last"), (0, one), (.06f, new(1.12f, .8f, 1)), (.16f, new(.3f, 0, 1)));
        return
        [
            Stand(name + "_3", "straw", "grass", [high]),
            Stand(name + "_2", "straw", "grass", [middle, high.Layer("top").Hidden("bale")], Hit().Rock(2).Toss("bale", .7f, .25f, -100)),
            Stand(name == "hay" ? "hay_1" : name, found, "grass", [Free("blockers/hay-3") with { Name = "last", Pivot = new(.5f, .05f) }, middle.Layer("middle").Hidden("bale")],
                Hit().Rock(2).Toss("bale", -.7f, .3f, 100), name == "hay" ? last.Call(.05f, "Release", "Effects/Mouse") : last),
        ];
    }

    /// <summary>Whoever hits the shutters has until they close again to get the pie.</summary>
    static IEnumerable<PieceLook> Window()
    {
        PiecePicture shut = Wide("shutter-1"), open = Wide("shutter-2");
        return
        [
            Block("shutter", new("flour", 5), "crate", [shut.Layer("frame"), shut.Layer("left", .14f), shut.Layer("right", .86f), shut.Layer("latch..")],
                Shuts(Shuts(Hit(), "left"), "right")),
            Block("pie", new("splinter", 4), "crate", [open.Layer("..steam"), open.Layer("steam", .5f, .5f), open.Layer("left", .17f), open.Layer("right", .83f), open.Layer("sill"), open.Layer("pie", .5f, .13f)],
                Trembles(Trembles(Rests().Steam(), "left"), "right"),
                Swings(Swings(Hit(), "left"), "right").Scale(Part("pie"), (0, .8f), (.16f, 1.1f), (.26f, 1)),
                Gone().Scale("Body", (0, 1), (.07f, 1.08f), (.2f, 0)).Show(Part("pie"), (0, false))),
        ];

        static Clip Shuts(Clip clip, string shutter) => clip.Scale(Part(shutter), (0, new(.3f, 1, 1)), (.1f, one), (.15f, new(.9f, 1, 1)), (.2f, one));
        static Clip Trembles(Clip clip, string shutter) => clip.Scale(Part(shutter), (0, one), (.1f, new(1.12f, 1, 1)), (.2f, one), (.3f, new(1.08f, 1, 1)), (.4f, one));
        // A shut one lies on the other side of its hinges.
        static Clip Swings(Clip clip, string shutter) => clip.Scale(Part(shutter), (0, new(-2.3f, 1, 1)), (.12f, new(1.5f, 1, 1)), (.18f, new(.5f, 1, 1)), (.26f, one));
    }

    /// <summary>Loses a third of its puffs with each hit; the wind takes the last.</summary>
    static IEnumerable<PieceLook> Dandelions()
    {
        PiecePicture full = Free("blockers/dandelion-1"), less = Free("blockers/dandelion-2"), last = Free("blockers/dandelion-3"), seed = Free("goals/fluff");
        return
        [
            Stand("dandelion_3", "fluff", "grass", [full.Layer("stem..", .5f, .05f)], Sways()),
            Stand("dandelion_2", new("fluff", 4), "grass", [less.Layer("stem..", .5f, .05f)], Sways(), Bends()),
            Stand("dandelion_1", new("fluff", 4), "grass", [last.Layer("stem", .5f, .05f), last.Layer("clock", .5f, .05f)], Bends("stem", "clock"),
                Gone().Scale(Part("clock"), (0, 1), (.08f, 1.2f), (.14f, 0)).Turn(Part("stem"), (0, 0f), (.1f, -16f), (.3f, 10f)).Scale(Part("stem"), (.14f, one), (.34f, new(1.2f, 0, 1)))),
            Live("fluff", new("fluff", 4), "", [seed with { Name = "seed", Pivot = new(.5f, .9f) }],
                Rests().Turn(Part("seed"), (0, -3f), (1.1f, 3f), (2.2f, -3f)),
                Comes().Scale("Body", (0, .7f), (.12f, 1)).Turn(Part("seed"), (0, 10f), (.2f, -10f), (.4f, 8f), (.6f, -3f)),
                Gone().Move("Body", (0, default), (.26f, new(.1f, .45f, 0))).Turn(Part("seed"), (0, 0f), (.1f, 10f), (.26f, -10f)).Scale("Body", (.12f, 1), (.26f, 0))),
        ];

        static Clip Sways() => Rests().Turn(Part("stem.."), (0, -1.5f), (1.4f, 1.5f), (2.8f, -1.5f));
        static Clip Bends(params string[] parts)
        {
            var bends = Hit();
            foreach (string part in parts is [] ? ["stem.."] : parts) bends.Turn(Part(part), (0, 0f), (.09f, -12f), (.26f, 7f), (.42f, -3f), (.54f, 0f));
            return bends;
        }
    }

    static IEnumerable<PieceLook> Drinks()
    {
        var tea = Free("special/tea");
        // At the gate it stands a moment, then sinks through.
        static Clip Sinks(string name) => new Clip(name)
            .Scale("Body", (0, one), (.06f, new(1.06f, .95f, 1)), (.14f, one), (.2f, one), (.36f, new(.5f, .2f, 1))).Move("Body", (.2f, default), (.36f, new(0, -.36f, 0))).Call(.34f, "Burst");
        return
        [
            Stand("lemonade", "drop", "", [Free("goals/lemonade") with { Name = "jar", Pivot = new(.5f, .05f) }], Sinks(MATCH_TRIGGER), Sinks(VANISH_TRIGGER),
                new Clip(GRAVITY_START_TRIGGER).Turn(Part("jar"), (0, 0f), (.12f, 6f)),
                new Clip(GRAVITY_BOUNCE_TRIGGER).Scale("Body", (0, one), (.04f, new(1.06f, .94f, 1)), (.16f, one)).Turn(Part("jar"), (0, 6f), (.12f, -6f), (.26f, 4f), (.4f, -2f), (.5f, 0f))) with
            {
                Effects = static () => Breaking(new("drop", 5, "#ff8fae"), "", frees: .34f),
            },
            Stand("tea", new("drop", 4, "#c8642a"), "", [tea.Layer("steam"), tea.Layer("cup..")],
                Rests().Steam(),
                Gone(bursts: .12f).Show(Part("steam"), (0, false)).Turn("Body", (0, 0f), (.14f, 20f)).Scale("Body", (0, 1), (.12f, 1.1f), (.22f, 0))),
            Live("bubble", new("suds", 5), "", [Free("blockers/bubble")]),
        ];
    }
}
