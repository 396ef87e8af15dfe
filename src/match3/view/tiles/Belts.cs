using static Match3Base.Direction;

namespace Match3Base;

/// <summary>A cell of a belt, drawn for every way in which it can join its neighbours.</summary>
static class Belts
{
    const float Step = .3f, Back = .001f;

    // The drawings run to the right, and from the left out below: all others are turned from there, or mirrored for the other way round.
    // After one step each arrow lies where the next one was, and all of them can go back unseen.
    static readonly Clip runs = new Clip("Activate").Ease(Ease.OutQuad).Move("belt", (0, new(-.5f, -.5f, 0)), (Step, new(0, -.5f, 0)), (Step + Back, new(-.5f, -.5f, 0)));
    static readonly Clip turns = new Clip("Activate").Ease(Ease.OutQuad).Turn("belt", (0, 0f), (Step, -45f), (Step + Back, 0f));

    [Template("Tiles/Belt")]
    static SceneObject Belt()
    {
        TiledPiecePropertiesComponent[] variants =
        [
            Straight(".../X.X/...", 0, Right, Left), Straight(".X./.../.X.", -90, Down, Up),
            Turn(".../X../.X.", 0, Down, Left), Turn(".X./X../...", -90, Left, Up), Turn(".X./..X/...", 180, Up, Right), Turn(".../..X/.X.", 90, Right, Down),
        ];
        var belt = new SceneObject("Belt") { new VisualTileBehaviour { tiledTileObjects = variants } };
        foreach (var variant in variants) belt.Add(variant.Object);
        return belt;
    }

    static TiledPiecePropertiesComponent Straight(string joined, float angle, Direction onward, Direction back) =>
        Variant(joined, Way(onward, "board/conveyor", runs, angle, false), Way(back, "board/conveyor", runs, angle + 180, false));

    static TiledPiecePropertiesComponent Turn(string joined, float angle, Direction onward, Direction back) =>
        Variant(joined, Way(onward, "board/conveyor-turn", turns, angle, false), Way(back, "board/conveyor-turn", turns, angle - 90, true));

    static TiledPiecePropertiesComponent Variant(string joined, SceneObject onward, SceneObject back)
    {
        var variant = new SceneObject("Variant") { onward, back };
        variant.Active = false;
        return variant.Add(new TiledPiecePropertiesComponent { TileNeighbourPositions = MultiBoolArray.Parse(joined) });
    }

    static SceneObject Way(Direction direction, string drawing, Clip step, float angle, bool mirrored)
    {
        var way = new SceneObject("Way")
        {
            Layer(drawing + "#..belt", 0), Layer(drawing + "#belt", 1), Layer(drawing + "#rails..", 2),
            new DirectionIndicator { direction = direction },
            new StateMachine(new MachineState("Idle").On("Activate", "Activate"), new MachineState("Activate") { Clip = step }.On("Activate", "Activate").Then("Idle")),
        };
        (way.LocalAngles, way.LocalScale) = (new(0, 0, angle), new(mirrored ? -1 : 1, 1, 1));
        return way;
    }

    /// <summary>Placed by its lower left corner, round which a turn runs. All arrows lie over all grounds: they pass from cell to cell.</summary>
    static SceneObject Layer(string layer, int height) => new SceneObject(layer.Split('#')[1])
    {
        new SpriteRenderer { Sprite = Sprite.At(layer), Size = new(1), Pivot = default, Order = BoardOrder.Special + height },
    }.Placed(-.5f, -.5f);
}
