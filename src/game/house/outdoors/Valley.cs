using System.Numerics;

namespace Lunvik.House.Outdoors;

/// <summary>The land of the map, in pieces that join side by side: meadows and trees, and the way that leads from house to house.</summary>
static partial class Valley
{
    /// <summary>A piece as it is seen, in units of the map.</summary>
    public const float Width = 480, Height = 1080;

    /// <summary>A piece shows two pairs of lawn stripes, so that the next one goes on where it ends.</summary>
    public const float UnitsInMetre = 84.8528f;

    const float Tilt = 41, Slope = .65606f, Away = 30, HouseSize = .9f, Horizon = 215, WayAt = 762;

    static readonly string[] houses = ["RoseCottage", "MintTower", "HoneyLodge", "LockedCottage", "LockedTower", "TimberFrame"];

    [Templates]
    static IEnumerable<Template> All() =>
    [
        new("Landscapes/Valley/Orchard", static () => Piece("Orchard", 3, static s => { })),
        new("Landscapes/Valley/Brook", static () => Piece("Brook", 4, Brook)),
        .. houses.SelectMany(static (house, i) => new[] { Place(house, i % 3, isLit: false), Place(house, i % 3, isLit: true) }),
    ];

    /// <summary>The piece on which that house stands; with a ring of light round the one that is under way.</summary>
    public static Template? Around(Template? house, bool isLit = false) => house is null ? null : Template.At(NameOf(house.Name, isLit));

    static string NameOf(string house, bool isLit) => $"Landscapes/Valley/{house}{(isLit ? "Lit" : "")}";

    static Template Place(string name, int scenery, bool isLit) => new(NameOf(name, isLit), () =>
    {
        var at = OnGround(Width / 2, 572 + scenery * 12);
        var house = Template.At("Houses/Outside/" + name)!.Copy().Named("House");
        (house.LocalPosition, house.LocalScale) = (new(at.X, 0, -at.Y), new(HouseSize));
        return Piece(name, scenery, s =>
        {
            if (isLit) Ring(s, at);
            new Ribbon(at + new Vector2(-.56f, 1.9f), at + new Vector2(-.36f, 2.7f), at + new Vector2(.5f, 3.5f)).Lay(s, .62f, .03f, 0xFFF0C8);
        }).With(house);
    });

    static SceneObject Piece(string name, int scenery, Action<Solid> more)
    {
        var eye = new SceneObject("Eye") { new Camera() };
        eye.LocalAngles = new(Tilt, -45, 0);
        eye.LocalPosition = -eye.Forward * Away;
        return new(name)
        {
            eye,
            Setting("Land", s =>
            {
                (s.Casts, s.Gloss) = (Casts.Nothing, 0);
                Lawn(s);
                Way(s);
                more(s);
            }, .12f),
            Setting("Trees", s => Trees(s, scenery), .1f),
        };
    }

    static SceneObject Setting(string name, Action<Solid> build, float texel) => new(name) { new MeshRenderer { Model = Model.Of(build, texel, .006f), IsSetting = true } };

    /// <summary>The spot under a place of the piece's picture.</summary>
    static Vector2 OnGround(float x, float y)
    {
        float right = (x - Width / 2) / 60, down = (y - Height / 2) / 60 / Slope;
        return new((right + down) / 2, (down - right) / 2);
    }
}
