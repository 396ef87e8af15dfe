/*
 * Assembles still models of a whole house or of one room from a HousePlan. House and Room both go
 * through Furnished, which lays the floor and adds things, chosen decorations and walls. The rooms
 * passed as seen decide which walls are lowered. Room then adds the edges, kerbs and photographer.
 */
using System.Numerics;

namespace Lunvik.House.Plans;

/// <summary>Pictures of finished houses and rooms, with things that go well together. Nothing in them moves: walls that would hide a room are down.</summary>
static class FinishedHouse
{
    [Template("Houses/Finished/House1")] static SceneObject House1() => House("1");
    [Template("Houses/Finished/House2")] static SceneObject House2() => House("2");
    [Template("Houses/Finished/House3")] static SceneObject House3() => House("3");

    static SceneObject House(string id)
    {
        var plan = HouseScene.Plan(id);
        var house = HouseScene.Grounds(plan);
        foreach (var room in plan.Rooms) house.Add(Furnished(plan, room, plan.Rooms));
        Furniture.CatsPlace.LeaveOne(house);
        return house;
    }

    /// <summary>One room by itself, seen by its photographer.</summary>
    public static SceneObject Room(string id)
    {
        // The plan's id is what stands before the first underscore: "1_x" gives "1". An id without
        // one throws.
        var plan = HouseScene.Plan(id[..id.IndexOf('_')]);
        var room = Array.Find(plan.Rooms, r => r.Id == id)!;
        var furnished = Furnished(plan, room, [room]);
        furnished.Add(HouseScene.Shown(room, "Edge", s =>
        {
            foreach (var wall in plan.Walls.Where(w => w.Room == id)) Ground.Edge(s, wall);
        }, texel: .08f, fine: .006f));
        furnished.Add(HouseScene.Shown(room, "Kerbs", s =>
        {
            // A kerb names no room, so its middle is tested; Touches reaches .1 m beyond the edge,
            // which lets rooms on both sides claim it.
            foreach (var kerb in plan.Kerbs.Where(k => room.Touches((k.From + k.To) / 2))) Ground.Kerb(s, kerb, plan.Cap.Rgb());
        }, fine: .005f));
        furnished.Add(PlannedRoom.Photographer(plan, room));
        Furniture.CatsPlace.LeaveOne(furnished);
        return furnished;
    }

    static SceneObject Furnished(HousePlan plan, RoomPlan room, RoomPlan[] seen)
    {
        // These serve Hides, where (sin, -cos) points away from the camera: at yaw -45 its .6 m
        // step is about (-.42, -.42). A wall is lowered if any of three spots along it, so moved,
        // falls in a seen room.
        var (sin, cos) = MathF.SinCos(plan.Yaw * MathF.PI / 180);
        var floor = HouseScene.Shown(room, "Floor", s => Ground.Floor(s, room), texel: .025f);
        floor.Get<MeshRenderer>()!.Pattern = Choice("_floor")?.Texture;
        var furnished = new SceneObject(room.Id) { floor };
        foreach (var thing in room.Things) furnished.Add(HouseScene.Placed(thing));
        // Choices without a prefab are passed over here; floor and wallpaper come in as textures.
        foreach (var place in room.Places)
            if (place.Choice?.Prefab is { } thing) furnished.Add(thing.Copy().At(place.At, place.Turn, place.High));
        foreach (var wall in plan.Walls.Where(w => w.Room == room.Id && !w.IsOpen))
            furnished.Add(new StandingWall(plan, wall, room.Finish).Still(Choice("_wallpaper")?.Texture, isDown: Hides(wall)));
        return furnished;

        DecorationConfig? Choice(string kind) => Array.Find(room.Places, p => p.Id.EndsWith(kind))?.Choice;

        // What lies behind it, as the camera looks, is a room.
        bool Hides(WallPlan wall) => new[] { .1f, .5f, .9f }.Any(along =>
            Array.Exists(seen, r => r.Holds(Vector2.Lerp(wall.From, wall.To, along) + new Vector2(sin, -cos) * .6f)));
    }
}
