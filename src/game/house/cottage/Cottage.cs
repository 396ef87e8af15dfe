/*
 * Assembles the cottage as one tree of SceneObjects: foundation, floors and walls, then a group
 * for each room, then the garden. The room methods hand Thing a build method that draws into a
 * Solid, and Thing wraps the Model made from it in a placed SceneObject. Most furniture shapes
 * come from Classics, while the rug, the boxes and the dust sheets are drawn here. Places are plan
 * coordinates, with x and z growing into the house from the corner of the walls; Thing and Shine
 * turn them into scene positions.
 */
using Lunvik.House.Furniture;

namespace Lunvik.House.Cottage;

/// <summary>The first house: a finished living room, a bedroom under way, and a room that still lies under dust sheets.</summary>
static class Cottage
{
    const float Room = Plan.Room;
    const uint DustSheet = 0xF6F0FF;

    static readonly Colour lampLight = new(.4f, .34f, .216f);

    [Template("Houses/Cottage")]
    static SceneObject Template() => new("Cottage")
    {
        Thing("Foundation", Floors.Ground, 0, 0, texel: .08f),
        Thing("Floors", Floors.Rooms, 0, 0, texel: .025f),
        Thing("Left wall", Walls.LeftWall, 0, 0),
        Thing("Right wall", Walls.RightWall, 0, 0),
        LivingRoom(),
        Bedroom(),
        LockedRoom(),
        Garden.Build(),
    };

    /// <summary>
    /// The rug's top lies at .035, so the table and the cat that stand on it are lifted by just
    /// that: change the three together. The Shine shares the lamp's x and z, .75 and .55, and has
    /// to move with it.
    /// </summary>
    static SceneObject LivingRoom() => new("Living room")
    {
        Thing("Sofa", static s => Classics.Sofa(s, 0xFF7F7A, 0xE8606A, 0xFFD25A, 0xFFF3DE), 2.5f, .66f),
        Thing("Lamp", Classics.Lamp, .75f, .55f),
        Thing("Plant", Classics.Plant, 3.98f, .5f, scale: .72f),
        Thing("Shelf", Classics.Shelf, .26f, 3.65f, 90),
        Thing("Armchair", static s => Classics.Armchair(s, 0x58C4C0, 0x38A0A4, 0xFFF3DE), .8f, 2.1f, 78),
        Thing("Rug", Rug, 2.75f, 2.75f),
        Thing("Table", Classics.Table, 2.65f, 2.45f, height: .035f),
        Thing("Cat", Classics.Cat, 3.1f, 3.5f, 25, 1.3f, height: .035f),
        Shine(.75f, 1.55f, .55f, 2.21f),
    };

    /// <summary>
    /// Adding Room shifts a place by one room along x: the nightstand stands at 4.5 + 3.78 = 8.28.
    /// LockedRoom does the same along z.
    /// </summary>
    static SceneObject Bedroom() => new("Bedroom")
    {
        Thing("Wardrobe", Classics.Wardrobe, Room + .92f, .4f),
        Thing("Nightstand", Classics.Nightstand, Room + 3.78f, .36f),
        Shine(Room + 3.78f, 1, .36f, 1.33f),
    };

    static SceneObject LockedRoom() => new("Locked room")
    {
        Thing("Covered sofa", CoveredSofa, .75f, Room + 1.5f, 90),
        Thing("Covered table", static s => Covered(s, 1.1f, .8f, 1), 2.9f, Room + 1.1f),
        Thing("Covered cupboard", static s => Covered(s, .8f, 1.75f, 1), .6f, Room + 3.5f),
        Thing("Ladder", Classics.Ladder, 3.5f, Room + 3.1f, 55),
        Thing("Boxes", Boxes, 2.1f, Room + 3.5f),
    };

    static void Rug(Solid s)
    {
        s.Gloss = 0;
        s.Lathe(0, 0, 0, 0xFFF1D6, (1.2f, .005f), (1.2f, .025f), (1.17f, .035f), (0, .035f));
        s.Disc(0, .037f, 0, 1.18f, "room/rug-daisy");
    }

    static void CoveredSofa(Solid s)
    {
        Covered(s, 2.1f, .62f, 1);
        s.Drape(0, 0, -.32f, 2.05f, 1.08f, .4f, DustSheet);
    }

    static void Covered(Solid s, float width, float height, float depth)
    {
        s.Gloss = 0;
        s.Drape(0, 0, 0, width, height, depth, DustSheet);
    }

    static void Boxes(Solid s)
    {
        s.Gloss = .1f;
        Box(0, 0, 0, .62f, 0xE9B47C);
        Box(.62f, 0, .12f, .48f, 0xE2A566);
        Box(.05f, .62f, -.02f, .44f, 0xF0C48C);

        void Box(float x, float y, float z, float size, uint colour)
        {
            // The box is centred .42 of its size above y and is .84 high, so y is its underside:
            // size .62 at y = 0 reaches from 0 to .52. The strip below is slightly higher and
            // deeper, so that it stands out of the faces.
            s.Box(x, y + size * .42f, z, size, size * .84f, size, .03f, colour);
            s.Box(x, y + size * .42f, z, size * .2f, size * .86f, size * 1.01f, .01f, 0xFFE6B8);
        }
    }

    /// <summary>Places count from the corner between both walls, along them.</summary>
    static SceneObject Thing(string name, Action<Solid> build, float x, float z, float turn = 0, float scale = 1, float height = 0, float texel = .04f)
    {
        // Scene z is plan z negated. That mirrors the plan, so the turn changes sign too: the
        // shelf at (.26, 3.65) turned by 90 gets position (.26, 0, -3.65) and angle -90.
        var thing = new SceneObject(name) { new MeshRenderer { Model = Model.Of(build, texel) } };
        (thing.LocalPosition, thing.LocalAngles, thing.LocalScale) = (new(x, height, -z), new(0, -turn, 0), new(scale));
        return thing;
    }

    static SceneObject Shine(float x, float y, float z, float radius)
    {
        var lamp = new SceneObject("Shine") { new LampGlow { Radius = radius, Colour = lampLight } };
        lamp.LocalPosition = new(x, y, -z);
        return lamp;
    }
}
