using static Match3Base.Direction;

namespace Match3Base;

/// <summary>A cell of a belt, drawn for every way in which it can join its neighbours.</summary>
static class Belts
{
    // The drawings run to the right, and from the left out below: all others are turned from there, or mirrored for the other way round.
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
        Variant(joined, Way(onward, "board/conveyor", angle, false), Way(back, "board/conveyor", angle + 180, false));

    static TiledPiecePropertiesComponent Turn(string joined, float angle, Direction onward, Direction back) =>
        Variant(joined, Way(onward, "board/conveyor-turn", angle, false), Way(back, "board/conveyor-turn", angle - 90, true));

    static TiledPiecePropertiesComponent Variant(string joined, SceneObject onward, SceneObject back)
    {
        var variant = new SceneObject("Variant") { onward, back };
        variant.Active = false;
        return variant.Add(new TiledPiecePropertiesComponent { TileNeighbourPositions = MultiBoolArray.Parse(joined) });
    }

    static SceneObject Way(Direction direction, string drawing, float angle, bool mirrored)
    {
        var way = new SceneObject("Way")
        {
            new SpriteRenderer { Sprite = Sprite.At(drawing), Size = new(1), Order = BoardOrder.Special, Mirrored = mirrored },
            new DirectionIndicator { direction = direction },
        };
        way.LocalAngles = new(0, 0, angle);
        return way;
    }
}
