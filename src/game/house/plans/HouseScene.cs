using System.Numerics;

namespace Lunvik.House.Plans;

/// <summary>A house as its plan draws it, with its middle in the middle of the scene.</summary>
public static class HouseScene
{
    [Scene("House1")] static IEnumerable<SceneObject> House1() => [Build("1")];
    [Scene("House2")] static IEnumerable<SceneObject> House2() => [Build("2")];
    [Scene("House3")] static IEnumerable<SceneObject> House3() => [Build("3")];

    /// <summary>The last house's plan is kept, and so is what was built by it: mostly the same house is shown again.</summary>
    static readonly PerWorld<Bundle?> last = new(static () => null);

    public static HousePlan Plan(string id) => Resources.Load<HousePlan>($"house{id}-scene/House{id}")!;

    public static SceneObject Build(string id)
    {
        var bundle = Bundle.Load($"house{id}-scene");
        last.Value?.Unload();
        last.Value = bundle;
        var plan = Plan(id);
        var house = Grounds(plan);
        var door = house.Children.FirstOrDefault(static c => c.Name == "Door");
        house.Add(new HouseView { Corners = [.. plan.Walls.SelectMany(Ends)], InitialRotation = plan.Yaw, Door = door });
        foreach (var room in plan.Rooms) house.Add(new PlannedRoom(plan, room).Build());
        return house;

        IEnumerable<Vector3> Ends(WallPlan wall)
        {
            foreach (var (end, top) in new[] { (wall.From, wall.Left), (wall.To, wall.Right) })
                foreach (float high in new[] { 0, wall.IsOpen ? 0 : top }) yield return World(end - plan.Middle, high);
            foreach (float along in wall.Chimneys) yield return World(wall.From + wall.Way * along - plan.Middle, StandingWall.ChimneyTop);
        }
    }

    /// <summary>All but its rooms: what it stands on, and the garden.</summary>
    internal static SceneObject Grounds(HousePlan plan)
    {
        var house = new SceneObject(plan.Name)
        {
            Shown(plan, "Edge", s =>
            {
                foreach (var wall in plan.Walls) Ground.Edge(s, wall);
            }, texel: .08f, fine: .006f),
            Shown(plan, "Kerbs", s =>
            {
                foreach (var kerb in plan.Kerbs) Ground.Kerb(s, kerb, plan.Cap.Rgb());
            }, fine: .005f),
            new Garden(plan).Build(),
        };
        foreach (var thing in plan.Things) house.Add(Placed(thing));
        if (plan.Door is { } door) house.Add(Placed(door).Named("Door"));
        house.LocalPosition = World(-plan.Middle, 0);
        return house;
    }

    internal static SceneObject Placed(ThingPlan thing)
    {
        var placed = thing.What.Copy().At(thing.At, thing.Turn, thing.High);
        placed.LocalScale = new(thing.Scale);
        return placed;
    }

    /// <param name="of">The part of a plan that is built.</param>
    internal static SceneObject Shown(object of, string name, Action<Solid> build, float texel = .04f, float fine = .002f) =>
        new(name) { new MeshRenderer { Model = Model.Of(build, texel, fine, (of, name)) } };

    /// <summary>Plans count z towards who looks.</summary>
    internal static SceneObject At(this SceneObject thing, Vector2 at, float turn = 0, float high = 0)
    {
        (thing.LocalPosition, thing.LocalAngles) = (World(at, high), new(0, -turn, 0));
        return thing;
    }

    internal static Vector3 World(Vector2 at, float high) => new(at.X, high, -at.Y);
}
