using System.Numerics;

namespace Match3Base;

/// <summary>The ground of the cells, and what is built into some of them.</summary>
static class Tiles
{
    static readonly Clip highlight = new Clip("Highlight").Value<SpriteRenderer, float>("Light", static (r, a) => r.Alpha = a, (0, 0), (.08f, .9f), (.4f, 0));
    static readonly Clip swallow = new Clip("Activate").Scale("Picture", (0, 1), (.12f, 1.06f), (.4f, 1));
    static readonly string[] pairs = ["portal", "portal-coral", "portal-gold"];
    static readonly Clip whirl = pairs.Aggregate(new Clip("Idle").Ease(Ease.Linear), static (clip, pair) => clip.Turn($"Picture/{pair}/swirl", (0, 0f), (3, -180f), (6, -360f))).Idle();

    // They light up one after another, and then the gate waits.
    static readonly Clip beckon = Enumerable.Range(1, 3).Aggregate(new Clip("Idle"), static (clip, arrow) => clip
        .Value<SpriteRenderer, float>($"Picture/arrow-{arrow}", static (r, a) => r.Alpha = a, (arrow * .13f, .45f), (arrow * .13f + .13f, 1), (arrow * .13f + .4f, .45f))
        .Move($"Picture/arrow-{arrow}", (arrow * .13f, default), (arrow * .13f + .13f, new(0, -.03f, 0)), (arrow * .13f + .4f, default))).For(4.8f).Idle();

    [Template("Tiles/Light")]
    static SceneObject Light() => Ground("board/tile-a");

    [Template("Tiles/Dark")]
    static SceneObject Dark() => Ground("board/tile-b");

    static SceneObject Ground(string drawing) => new("Ground")
    {
        Picture(drawing, BoardOrder.Ground),
        new SceneObject("Light") { new SpriteRenderer { Sprite = Sprite.At("effects/chosen"), Size = Vector2.One, Order = BoardOrder.Ground + 1, Alpha = 0 } },
        new StateMachine(new MachineState("Idle").On("Highlight", "Highlight"), new MachineState("Highlight") { Clip = highlight }.On("Highlight", "Highlight").Then("Idle")),
    };

    /// <summary>The golden gate swallows what comes to rest in it.</summary>
    [Template("Tiles/Gate")]
    static SceneObject Gate() => new("Gate")
    {
        Layers("Picture", "board/vanish", "..arrow-1", "arrow-1", "arrow-2", "arrow-3", "gloss"),
        new VisualTileBehaviour(),
        new StateMachine(new MachineState("Idle") { Clip = beckon }.On("Activate", "Activate"), new MachineState("Activate") { Clip = swallow }.Then("Idle")),
    };

    // The ends of a portal lie on the edges that the fruit crosses.
    [Template("Tiles/PortalIn")]
    static SceneObject PortalIn() => Portal(-.5f);

    [Template("Tiles/PortalOut")]
    static SceneObject PortalOut() => Portal(.5f);

    static SceneObject Portal(float edge)
    {
        SceneObject[] colours = [.. pairs.Select(static pair => Layers(pair, "board/" + pair, "ring", "swirl", "gloss"))];
        var picture = new SceneObject("Picture");
        foreach (var colour in colours) picture.Add(colour);
        picture.LocalScale = new(.94f, .43f, 1);
        return new("Portal") { picture.Placed(0, edge), new VisualTileBehaviour { pairs = colours }, new StateMachine(new MachineState("Idle") { Clip = whirl }) };
    }

    /// <summary>An awning hangs over the edge at which fruit comes in.</summary>
    [Template("Tiles/Awning")]
    static SceneObject Awning() => new("Awning")
    {
        new SceneObject("Picture") { new SpriteRenderer { Sprite = Sprite.At("board/awning"), Size = new(1, .377f), SortingLayer = BoardOrder.Pieces, Order = BoardOrder.Awning } }.Placed(0, .594f),
        Knob("Left", -.5f), Knob("Right", .5f),
    };

    /// <summary>Below the awning, where they can be seen over any fruit.</summary>
    [Template("Tiles/Thorns")]
    static SceneObject Thorns() => new("Thorns")
    {
        new SceneObject("Picture") { new SpriteRenderer { Sprite = Sprite.At("board/thorns"), Size = new(1, .5f), SortingLayer = BoardOrder.Pieces, Order = BoardOrder.Awning - 1 } }.Placed(0, .3f),
    };

    /// <summary>A knob ends the rod where no other awning goes on.</summary>
    static SceneObject Knob(string name, float x)
    {
        var knob = new SceneObject(name) { new SpriteRenderer { Sprite = Sprite.At("board/knob"), Size = new(.21f), SortingLayer = BoardOrder.Pieces, Order = BoardOrder.Awning + 1 } };
        knob.Active = false;
        return knob.Placed(x, .745f);
    }

    /// <summary>What lies at the edge where fruit comes in or out is drawn for fruit that falls down.</summary>
    public static SceneObject Turned(this SceneObject tile, Direction falls)
    {
        tile.LocalAngles = new(0, 0, falls switch { Direction.Right => 90, Direction.Up => 180, Direction.Left => 270, _ => 0 });
        return tile;
    }

    /// <summary>Some layers of a drawing, each named as it is there.</summary>
    static SceneObject Layers(string name, string drawing, params ReadOnlySpan<string> layers)
    {
        var picture = new SceneObject(name);
        foreach (string layer in layers)
            picture.Add(new SceneObject(layer) { Picture($"{drawing}#{layer}", BoardOrder.Special) }.Placed(0, 0, picture.Children.Count * -.01f));
        return picture;
    }

    static SpriteRenderer Picture(string drawing, int order) => new() { Sprite = Sprite.At(drawing), Size = new(1), Order = order };
}
