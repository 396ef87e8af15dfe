using System.Numerics;

namespace Lunvik.House.Outdoors;

/// <summary>The land of the map: meadows, a brook with a bridge, and the way that leads from house to house.</summary>
static class Valley
{
    static readonly Vector2[] stops = [new(320, 650), new(770, 520), new(1320, 770), new(1650, 440)];

    static readonly Ribbon brook = Seen((1010, -120), (1110, 90), (1260, 260), (1150, 470), (1070, 660), (900, 850), (960, 1010), (920, 1220));
    static readonly Ribbon way = Seen(
        (-160, 900), (100, 850), (330, 814), (540, 760), (750, 710), (930, 690), (1075, 665), (1150, 820), (1320, 936), (1540, 850), (1590, 630), (1750, 570), (2080, 500));

    static readonly (float X, float Y, float Size)[] trees =
    [
        (90, 560, 1), (540, 350, 1.05f), (180, 330, 1.1f), (470, 190, 1), (40, 250, .9f), (620, 860, 1), (500, 980, 1.1f), (90, 1020, 1.1f), (1020, 350, .8f), (1400, 330, 1), (1370, 170, 1.1f),
        (1440, 520, .85f), (1840, 330, 1.1f), (1890, 760, 1), (1700, 890, 1.05f), (1480, 1010, 1.1f), (1860, 1060, 1.1f), (1130, 1040, 1), (720, 150, .9f), (1540, 190, .9f), (300, 440, .8f), (1070, 900, .75f),
    ];

    [Template("Landscapes/Valley")]
    static SceneObject Template() => new("Valley")
    {
        Setting("Land", Land, .12f),
        Setting("Trees", Trees, .1f),
        House("RoseCottage", 0), House("MintTower", 1), House("LockedCottage", 2), House("TimberFrame", 3),
    };

    static SceneObject Setting(string name, Action<Solid> build, float texel) => new(name) { new MeshRenderer { Model = Model.Of(build, texel, .006f), IsSetting = true } };

    static SceneObject House(string name, int stop)
    {
        var house = Engine.Template.At("Houses/Outside/" + name)!.Copy().Named(name);
        var at = OnGround(stops[stop]);
        (house.LocalPosition, house.LocalScale) = (new(at.X, 0, -at.Y), new(.92f));
        return house;
    }

    /// <summary>The spot under a place on the map's picture of 1920 x 1080.</summary>
    static Vector2 OnGround(Vector2 seen)
    {
        const float PixelsPerMetre = 82, Slope = .65606f;   // tilted by 41 degrees
        float right = (seen.X - 960) / PixelsPerMetre * MathF.Sqrt(2), down = (seen.Y - 540) / PixelsPerMetre * MathF.Sqrt(2) / Slope;
        return new((right + down) / 2, (down - right) / 2);
    }

    static Ribbon Seen(params (float X, float Y)[] places) => new([.. places.Select(p => OnGround(new(p.X, p.Y)))]);

    static void Land(Solid s)
    {
        (s.Casts, s.Gloss) = (Casts.Nothing, 0);
        for (int i = -24; i < 24; i++) s.Sheet(new(-24, 0, i), new(48, 0, 0), new(0, 0, -1), null, 1, 1, i % 2 == 0 ? 0x7CC25Cu : 0x72B854u);
        brook.Lay(s, 1.72f, .004f, 0xF2E6B8);
        brook.Lay(s, 1.4f, .008f, 0x4FB8E8);
        brook.Lay(s, .84f, .012f, 0x7FD4F4);
        way.Lay(s, 1.04f, .02f, 0xE2C48A);
        way.Lay(s, .84f, .026f, 0xFFF0C8);
        s.Casts = Casts.Shadow;
        Bridge(s);
        Plants.Flowers(s, 600, .03f, -16, -16, 32, (x, z) => MathF.Min(way.DistanceTo(new(x, z)), brook.DistanceTo(new(x, z))) > 1);
    }

    static void Bridge(Solid s)
    {
        Vector2 middle = OnGround(new(1072, 668)), end = OnGround(new(1130, 722));
        s.Place(middle.X, .02f, middle.Y, -MathF.Atan2(end.Y - middle.Y, end.X - middle.X) * 180 / MathF.PI);
        s.Gloss = .14f;
        for (int i = -5; i <= 5; i++) s.Box(i * .24f, .16f - .008f * i * i, 0, .22f, .08f, 1.2f, .03f, i % 2 == 0 ? 0xE2A566u : 0xD8985Au);
        foreach (float side in (ReadOnlySpan<float>)[-.6f, .6f])
        {
            for (int i = -1; i <= 1; i++) s.Box(i * 1.1f, .32f, side, .11f, .6f, .11f, .04f, 0xFFF3DE);
            s.Box(0, .56f, side, 2.4f, .09f, .09f, .04f, 0xFFF3DE);
        }
        s.Place(0, 0, 0);
        s.Gloss = 0;
    }

    static void Trees(Solid s)
    {
        var r = new Generator(3);
        s.Gloss = 0;
        foreach (var (x, y, size) in trees)
        {
            var at = OnGround(new(x, y));
            uint leaf = ((int)(x + y) % 3) switch { 0 => 0x62BE50, 1 => 0x55B250, _ => 0x74C855 };
            Plants.Tree(s, r, at.X, 0, at.Y, size, leaf, x < 700 ? 0xFF5A5Fu : x < 1350 ? 0xFFD032u : 0xFF9A3Au);
        }
        foreach (var (x, y) in new (int, int)[] { (210, 800), (500, 840), (960, 560), (1180, 640), (1350, 880), (1500, 640), (1760, 640), (260, 960), (1560, 800) })
        {
            var at = OnGround(new(x, y));
            Plants.Bush(s, r, at.X, .1f, at.Y, .8f, x % 2 == 0 ? 0x4FB04Au : 0x62BE50u, (x % 4) switch { 0 => 0xFFFFFF, 2 => 0xFF8FB4, _ => 0xFFD25A });
        }
    }
}
