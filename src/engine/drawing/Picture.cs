using System.Numerics;

namespace Engine;

/// <summary>Puts a frame's picture together: the scene as its cameras see it, then the canvases.</summary>
sealed partial class Picture(World world)
{
    static readonly Comparison<Canvas> byOrder = static (a, b) => a.Order != b.Order ? a.Order.CompareTo(b.Order) : a.Object.Id.CompareTo(b.Object.Id);
    static readonly Comparison<Camera> camerasByOrder = static (a, b) => a.Order != b.Order ? a.Order.CompareTo(b.Order) : a.Object.Id.CompareTo(b.Object.Id);

    readonly Sorted scene = new();

    /// <summary>Those that are active.</summary>
    public List<Canvas> Canvases { get; } = [];
    public List<Camera> Cameras { get; } = [];

    public Rooms Rooms { get; } = new(world);

    /// <summary>All solid things are built and lit.</summary>
    public bool IsLit => Rooms.Light.IsLit && Rooms.Portraits.AreMade;

    /// <summary>All solid things are lit and drawn as well as they get.</summary>
    public bool IsSharp => IsLit && Rooms.Showcases.TrueForAll(static s => s.IsFinished) && Cameras.TrueForAll(static c => c.Room is null or { IsFinished: true });

    public Atlas Atlas { get; } = new(world.Graphics, world.Painter);
    Brush Brush => field ??= new(world.Graphics, Atlas);

    /// <summary>What shows where nothing is drawn.</summary>
    public Colour Background { get; set; } = "#2a1e5c";

    /// <summary>Something has been drawn since the start.</summary>
    public bool HasBegun { get; private set; }

    /// <summary>Gives canvases the window's present size, before anything in the frame asks for it.</summary>
    public void Begin()
    {
        drawn = false;
        Measure();
    }

    public void Measure()
    {
        foreach (var canvas in Canvases) canvas.Fit();
    }

    public void Draw()
    {
        Atlas.Step();
        Rooms.Light.Step();
        Cameras.Sort(camerasByOrder);
        Canvases.Sort(byOrder);
        int covering = Cameras.FindLastIndex(static c => c is { Target: null, Background: not null });
        bool isRepeated = false;
        do
        {
            Brush.Begin();
            Brush.Look(Matrix4x4.Identity, world.Platform.Width, world.Platform.Height);
            Brush.Clear(Background);
            // Nobody sees a house before all of it stands in its light.
            for (int i = 0; i < Cameras.Count; i++)
                if (i < covering && Cameras[i].Target is null) Cameras[i].Room?.Rest();
                else Draw(Cameras[i], hasRoom: Cameras[i].Room is not null || Rooms.Light.IsLit, refines: !isRepeated);
            foreach (var canvas in Canvases) canvas.DrawAbove(Brush);
        }
        while (isRepeated = Atlas.Complete());
        HasBegun |= Brush.Quads > 0;
        Brush.End();
        Finish();
    }

    /// <param name="refines">Once in a frame is enough: without a graphics card it takes as long as several frames.</param>
    void Draw(Camera camera, bool hasRoom, bool refines = true)
    {
        Brush.Look(camera.View, camera.PixelsWide, camera.PixelsHigh, camera.Target);
        if (camera.Background is { } colour) Brush.Clear(colour);
        var (eye, forward) = (camera.Object.Position, camera.Object.Forward);
        foreach (var loaded in world.Scenes.All) Gather(loaded, camera, eye, forward);
        Gather(world.Scenes.Kept, camera, eye, forward);
        if (hasRoom && scene.Meshes.Count > 0) (camera.Room ??= new(world)).Draw(Brush, camera, scene.Meshes, scene.Lamps, refines);
        scene.Draw(Brush);
        scene.Clear();
    }

    /// <summary>What a camera sees at this moment, as sharp as it gets, or at the first glance.</summary>
    public Target Shoot(Camera camera, int width, int height, bool isGlance = false)
    {
        var (target, room) = (camera.Target, camera.Room);
        var picture = world.Graphics.Target(width, height);
        (camera.Target, camera.Room) = (picture, null);
        do
        {
            Brush.Begin();
            Draw(camera, hasRoom: true);
        }
        while (Atlas.Complete() || !isGlance && camera.Room is { IsFinished: false });
        Brush.End();
        camera.Room?.Dispose();
        (camera.Target, camera.Room) = (target, room);
        return picture;
    }

    void Gather(Scene from, Camera camera, Vector3 eye, Vector3 forward)
    {
        foreach (var root in from.OwnRoots) scene.Gather(root, eye, forward, camera.Ignored);
    }
}
