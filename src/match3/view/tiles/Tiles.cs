using System.Numerics;

namespace Match3Base;

/// <summary>The ground of the cells, and what is built into some of them.</summary>
static class Tiles
{
    static readonly Clip highlight = new Clip("Highlight").Value<SpriteRenderer, float>("Light", static (r, a) => r.Alpha = a, (0, 0), (.08f, .9f), (.4f, 0));
    static readonly Clip swallow = new Clip("Activate").Scale("Picture", (0, 1), (.12f, 1.06f), (.4f, 1));
    static readonly Clip whirl = new Clip("Activate").Scale("Picture", (0, 1), (.1f, 1.15f), (.35f, 1));

    [Template("Tiles/Light")]
    static SceneObject Light() => Ground("board/tile-a");

    [Template("Tiles/Dark")]
    static SceneObject Dark() => Ground("board/tile-b");

    static SceneObject Ground(string drawing) => new("Ground")
    {
        Picture(drawing, 1, 1, BoardOrder.Ground),
        new SceneObject("Light") { new SpriteRenderer { Sprite = Sprite.At("effects/chosen"), Size = Vector2.One, Order = BoardOrder.Ground + 1, Alpha = 0 } },
        new StateMachine(new MachineState("Idle").On("Highlight", "Highlight"), new MachineState("Highlight") { Clip = highlight }.On("Highlight", "Highlight").Then("Idle")),
    };

    /// <summary>Swallows what comes to rest in it.</summary>
    [Template("Tiles/Gate")]
    static SceneObject Gate() => Special("Gate", swallow, new("Picture") { Picture("board/vanish", 1, 1, BoardOrder.Special) });

    // The ends of a portal lie on the edges that the fruit crosses.
    [Template("Tiles/PortalIn")]
    static SceneObject PortalIn() => Portal(-.5f);

    [Template("Tiles/PortalOut")]
    static SceneObject PortalOut() => Portal(.5f);

    static SceneObject Portal(float edge) => Special("Portal", whirl, new SceneObject("Picture") { Picture("board/portal", .94f, .43f, BoardOrder.Special) }.Placed(0, edge));

    /// <summary>Hangs over the upper edge of a column.</summary>
    [Template("Tiles/Awning")]
    static SceneObject Awning() => new("Awning")
    {
        new SceneObject("Picture") { new SpriteRenderer { Sprite = Sprite.At("board/awning"), Size = new(1, .377f), SortingLayer = BoardOrder.Pieces, Order = BoardOrder.Awning } }.Placed(0, .594f),
        Knob("Left", -.5f), Knob("Right", .5f),
    };

    /// <summary>Ends the rod, where no other awning goes on.</summary>
    static SceneObject Knob(string name, float x)
    {
        var knob = new SceneObject(name) { new SpriteRenderer { Sprite = Sprite.At("board/knob"), Size = new(.21f), SortingLayer = BoardOrder.Pieces, Order = BoardOrder.Awning + 1 } };
        knob.Active = false;
        return knob.Placed(x, .745f);
    }

    static SceneObject Special(string name, Clip activated, SceneObject picture) => new(name)
    {
        picture,
        new VisualTileBehaviour(),
        new StateMachine(new MachineState("Idle").On("Activate", "Activate"), new MachineState("Activate") { Clip = activated }.Then("Idle")),
    };

    static SpriteRenderer Picture(string drawing, float width, float height, int order) => new() { Sprite = Sprite.At(drawing), Size = new(width, height), Order = order };
}
