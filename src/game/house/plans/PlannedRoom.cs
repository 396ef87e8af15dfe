using System.Collections;
using System.Numerics;

namespace Lunvik.House.Plans;

/// <summary>A room of a plan: floor, walls and places, and how it was found.</summary>
sealed class PlannedRoom(HousePlan plan, RoomPlan room)
{
    /// <summary>A line of sight that only touches a wall doesn't end in the room behind it.</summary>
    const float Inset = .25f;

    /// <summary>From wherever one looks at the house, no wall hides a room.</summary>
    const float AllOfTheHouse = 30;

    readonly Vector2 low = room.Corners.Aggregate(Vector2.Min), high = room.Corners.Aggregate(Vector2.Max);

    Vector2 Middle => (low + high) / 2;
    string Name => room.Id[(room.Id.IndexOf('_') + 1)..];

    public SceneObject Build()
    {
        var floor = HouseScene.Shown(room, "Floor", s => Ground.Floor(s, room), texel: .025f);
        var walls = Array.FindAll(plan.Walls, w => w.Room == room.Id && !w.IsOpen).Select(w => new StandingWall(plan, w, room.Finish)).ToList();
        SceneObject things = Group("Things", room.Things.Select(HouseScene.Placed)), mess = Group("Mess", room.Mess.Select(HouseScene.Placed));
        SceneObject boards = new("Boards"), covers = Group("Covers", room.Places.Select(Cover).OfType<SceneObject>());
        mess.Add(new Instead { After = [things] });
        boards.Add(new Instead { Before = walls.ConvertAll(static w => w.Bare), After = walls.ConvertAll(static w => w.Finished) });
        covers.Active = false;
        var camera = Photographer(plan, room);
        SceneObject bucket = new SceneObject("Bucket").At(new(Middle.X, low.Y + .3f), high: 2.2f), broom = new SceneObject("Broom").At(Middle);
        var built = new SceneObject(Name) { floor, things, mess, boards, covers, camera, bucket, broom };
        foreach (var wall in walls)
        {
            built.Add(wall.Build());
            foreach (var chimney in wall.Chimneys()) built.Add(chimney);
        }
        foreach (var part in room.Places.SelectMany(p => new PlannedPlace(p, walls).Build())) built.Add(part);
        var size = high - low - new Vector2(Inset * 2);
        built.Layer = room.Id;
        built.Add(new BoxCollider { Size = new(size.X, .1f, size.Y) });
        built.Add(new RoomView
        {
            FloorRenderer = floor.Get<MeshRenderer>()!, WallsRenderers = [.. walls.SelectMany(static w => w.Papered)],
            MiscellaneousRenderers = [.. new[] { things, mess }.SelectMany(static o => o.AllInChildren<MeshRenderer>(inactive: true))],
            DefaultFloorTexture = Sprite.At("room/floor-found"), DefaultWallTexture = Sprite.At("room/wallpaper-found"),
            FloorReformProps = mess, WallReformProps = boards, DustCovers = covers,
            PaintBucketTransform = bucket, BroomTransform = broom, ConclusionCamera = camera.Get<Camera>(), FocusReach = AllOfTheHouse, Edges = [.. Edges(walls)],
        });
        // Whoever goes to a room goes to its middle.
        built.At(Middle);
        foreach (var part in built.Children) part.LocalPosition -= built.LocalPosition;
        return built;
    }

    IEnumerable<RoomEdge> Edges(List<StandingWall> walls)
    {
        for (int i = 0; i < room.Corners.Length; i++)
        {
            Vector2 from = room.Corners[i], to = room.Corners[(i + 1) % room.Corners.Length], middle = (from + to) / 2;
            var wall = walls.Find(w => w.Carries(middle));
            yield return new(HouseScene.World(from - Middle, 0), HouseScene.World(to - Middle, 0), wall?.Height ?? 0, wall?.Shadow);
        }
    }

    static SceneObject Group(string name, IEnumerable<SceneObject> children)
    {
        var group = new SceneObject(name);
        foreach (var child in children) group.Add(child);
        return group;
    }

    static SceneObject? Cover(PlacePlan place) => Covers.Over(place.Id) is { } cover ? HouseScene.Shown(place, "Cover", cover).At(place.At, place.Turn) : null;

    /// <summary>Looks at all of a room.</summary>
    public static SceneObject Photographer(HousePlan plan, RoomPlan room)
    {
        const float Lift = 1;
        Vector2 low = room.Corners.Aggregate(Vector2.Min), high = room.Corners.Aggregate(Vector2.Max);
        var eye = new SceneObject("Photographer") { new Camera { HalfHeight = (high - low).Length() * .37f + .8f, Background = "#a9e4da" } }.At((low + high) / 2, high: Lift);
        eye.LocalAngles = new(Framing.Tilt, plan.Yaw, 0);
        eye.Active = false;
        return eye;
    }
}

/// <summary>Shows one thing while its object is there, and another afterwards.</summary>
sealed class Instead : Component
{
    public List<SceneObject> Before { get; init; } = [];
    public List<SceneObject> After { get; init; } = [];

    protected override void OnEnabled() => Show(true);
    protected override void OnDisabled()
    {
        // When the whole house goes, nothing comes in place of the thing.
        if (!Object.Active) Show(false);
    }

    // Prepares what the finished room shows, so that it appears without a delay.
    protected override void OnStarted() => Run(Prepare());

    IEnumerator Prepare()
    {
        // What can be seen comes first.
        yield return Wait.Until(static () => World.Current.IsSharp);
        foreach (var thing in Seen(After)) thing.Model?.Prepare();
    }

    /// <summary>Soon before its object goes: what comes then brings its shadow along.</summary>
    public void Foresee() => Run(Light());

    IEnumerator Light()
    {
        var coming = Seen(After);
        // The photograph of the finished room may have taken them along.
        yield return Model.Built(coming.ConvertAll(static t => t.Model));
        MeshRenderer.Foresee(coming, Seen([.. Before, Object]));
    }

    static List<MeshRenderer> Seen(List<SceneObject> things) => [.. things.SelectMany(static o => o.AllInChildren<MeshRenderer>(inactive: true))];

    void Show(bool before)
    {
        foreach (var thing in Before) thing.Active = before;
        foreach (var thing in After) thing.Active = !before;
    }
}
