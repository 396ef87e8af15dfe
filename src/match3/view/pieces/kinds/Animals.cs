using System.Numerics;
using static Match3Base.Forms;
using static Match3Base.PieceClips;
using static Match3Base.PieceFX;

namespace Match3Base;

/// <summary>Who lives on the board.</summary>
static class Animals
{
    static readonly Vector3 one = Vector3.One;

    [Templates]
    static IEnumerable<Template> All() => Looks().Select(static look => look.Template);

    static IEnumerable<PieceLook> Looks()
    {
        PiecePicture hen = Free("blockers/hen-1"), asleep = Free("blockers/hen-2"), mole = Free("blockers/mole-1"), snail = Free("goals/snail");
        return
        [
            Live("egg", new("feather", 2), "", [hen.Layer("..nest"), hen.Layer("nest"), hen.Layer("egg", .5f, .05f)],
                Hit().Hop().Move(Part("..nest"), (0, default), (.1f, new(0, .12f, 0)), (.25f, default)).Scale(Part("egg"), (0, 0), (.2f, 0), (.36f, 1.15f), (.44f, 1))),
            Live("hen_asleep", new("feather", 2), "", [asleep.Layer("body"), asleep.Layer("face"), hen.Layer("face").Hidden("awake"), asleep.Layer("cap", .3f, .69f), asleep.Layer("nest")],
                Rests().Scale(Part("body"), (0, one), (1.3f, new(1.02f, 1.035f, 1)), (2.6f, one)).Turn(Part("cap"), (0, 0f), (1.3f, 3f), (2.6f, 0f)),
                Comes().Scale("Body", (0, new(1.05f, .95f, 1)), (.3f, one)).Move(Part("cap"), (0, new(0, .5f, 0)), (.16f, default)).Turn(Part("cap"), (0, 30f), (.16f, -6f), (.26f, 0f)),
                Nudged().Show(Part("face"), (0, false), (.7f, true)).Show(Part("awake"), (0, true), (.7f, false)).Turn(Part("cap"), (0, 0f), (.12f, 14f), (.6f, 12f), (.75f, 0f))),
            Live("turnip", "earth", "", [mole.Layer("mole", .5f, .2f), Free("blockers/mole-2#turnip").Hidden("turnip"), mole.Layer("hill"), mole.Layer("paws")],
                Hit().Move(Part("mole"), (0, default), (.09f, new(0, -.3f, 0)), (.23f, new(0, .08f, 0)), (.32f, default)).Move(Part("paws"), (0, default), (.09f, new(0, -.12f, 0)), (.23f, new(0, .05f, 0)), (.32f, default))
                    .Toss("turnip", 0, .6f, 200, start: .12f, seconds: .45f)),
            // She stretches, then draws the shell after.
            Live("snail", new("glint", 4), "", [snail.Layer("body", .9f, .1f), snail.Layer("shell", .62f, .2f), snail.Layer("face", .9f, .1f)],
                new Clip(STEP_TRIGGER).Scale(Part("body"), (0, one), (.16f, new(1.2f, .94f, 1)), (.42f, one)).Scale(Part("face"), (0, one), (.16f, new(1.2f, .94f, 1)), (.42f, one))
                    .Move(Part("shell"), (0, default), (.2f, new(.05f, .01f, 0)), (.42f, default)).Turn(Part("shell"), (0, 0f), (.2f, -7f), (.34f, 4f), (.46f, 0f)),
                Gone(bursts: .2f).Turn(Part("face"), (0, 0f), (.06f, 6f), (.12f, -6f), (.18f, 5f)).Move("Body", (.1f, default), (.3f, new(0, .5f, 0))).Scale("Body", (0, 1), (.16f, 1.1f), (.3f, 0))),
        ];
    }

    /// <summary>Runs to the nearest edge of the board.</summary>
    [Template("Effects/Mouse")]
    static SceneObject Mouse() => new("Mouse")
    {
        new SpriteRenderer { Sprite = Sprite.At("particles/mouse"), Size = new(.42f), SortingLayer = BoardOrder.Overlay },
        new RunningMouse(),
    };
}

/// <summary>It looks to the left, and turns where the way out is shorter there.</summary>
sealed class RunningMouse : Component
{
    const float CellsInSecond = 7, Hops = 14, HopHeight = .08f;

    float ground, way, gone;

    protected override void OnEnabled()
    {
        ground = Object.Position.Y - .3f;
        gone = 0;
        way = Object.Position.X > 0 ? 1 : -1;
        Get<SpriteRenderer>()!.Mirrored = way > 0;
    }

    protected override void OnUpdate()
    {
        gone += Time.Delta;
        float x = Object.Position.X + way * CellsInSecond * Time.Delta;
        Object.Position = new(x, ground + MathF.Abs(MathF.Sin(gone * Hops)) * HopHeight, Object.Position.Z);
        if (MathF.Abs(x) > Match3Constants.BOARD_WIDTH / 2f + .5f) ZKApp.InstanceManager.Destroy(Object);
    }
}
