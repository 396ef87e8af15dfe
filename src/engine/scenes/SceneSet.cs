/*
 * Keeps the scene changes that were asked for in a queue until Step carries them out in turn,
 * passing over those whose AllowActivation is false. End empties the old scenes, then Begin builds
 * the new roots, enters them and awakens them. What hooks queue meanwhile joins the same pass.
 * Kept is not in All, so replacing scenes leaves its roots alone.
 */
namespace Engine;

/// <summary>Lets scenes come and go between two frames, the old ones first.</summary>
sealed class SceneSet
{
    // Old scenes whose ends keep making new things would otherwise never be over.
    const int MostRounds = 100;

    readonly World world;
    readonly List<SceneLoad> waiting = [];
    int order;

    public SceneSet(World world)
    {
        this.world = world;
        All = [Active = new Scene("", order++)];
    }

    public bool IsIdle => waiting.Count == 0;

    public List<Scene> All { get; }
    public Scene Active { get; private set; }
    public Scene Kept { get; } = new("Kept", int.MaxValue);
    public Dictionary<string, Func<IEnumerable<SceneObject>>> Known { get; } = [];

    public event Action<Scene>? Loaded;

    public SceneLoad Begin(int index)
    {
        var (mark, build) = Marks.Scenes.Find(s => s.Mark.Index == index);
        return Begin(new SceneLoad(world.Clock, Cancel, mark?.Name ?? throw new ArgumentException($"there is no scene {index}"), SceneStep.Replace, build));
    }

    public SceneLoad Begin(string name, SceneStep step) =>
        Begin(new SceneLoad(world.Clock, Cancel, name, step, step == SceneStep.Unload ? null : Find(name)));

    SceneLoad Begin(SceneLoad load)
    {
        waiting.Add(load);
        return load;
    }

    /// <summary>
    /// A load that Step has taken out is past cancelling. A cancelled one counts as done from the
    /// next frame, so a routine that yields it goes on.
    /// </summary>
    void Cancel(SceneLoad load)
    {
        if (waiting.Remove(load)) load.Finish();
    }

    public bool Exists(string name) => Look(name) is not null;

    /// <summary>
    /// A scene added by name hides a marked one of the same name.
    /// </summary>
    Func<IEnumerable<SceneObject>>? Look(string name) => Known.GetValueOrDefault(name) ?? Marks.Scenes.Find(s => s.Mark.Name == name).Build;
    Func<IEnumerable<SceneObject>> Find(string name) => Look(name) ?? throw new ArgumentException($"there is no scene \"{name}\"");

    public void Step()
    {
        for (int i = 0; i < waiting.Count; i++)
        {
            var load = waiting[i];
            if (!load.AllowActivation) continue;
            // Taken out before any hook runs, or a hook could still cancel it and finish it twice.
            waiting.RemoveAt(i--);
            if (load.Step == SceneStep.Replace) End(All);
            else if (load.Step == SceneStep.Unload) End(All.FindAll(s => s.Name == load.Name));
            if (load.Build is { } build) Begin(load, build);
            load.Finish();
        }
    }

    void End(List<Scene> scenes)
    {
        for (int round = 0; round < MostRounds && scenes.Exists(s => s.Roots.Count > 0); round++)
        {
            foreach (var scene in scenes)
                foreach (var root in scene.Roots) root.Destroy();
            world.Life.CleanUp();
        }
        // The list given can be All itself, which must not change while it is walked.
        foreach (var scene in scenes.ToArray()) All.Remove(scene);
    }

    void Begin(SceneLoad load, Func<IEnumerable<SceneObject>> build)
    {
        var scene = new Scene(load.Name, order++);
        All.Add(scene);
        if (load.Step == SceneStep.Replace) Active = scene;
        SceneObject[] roots = [];
        // ToArray runs a lazy sequence while the world is still building; any later, template
        // copies in it would come alive on their own.
        Guard.Call(() => roots = world.Build(() => build().ToArray()), load.Name);
        // All roots are in the scene before the first awakens, so hooks find it whole.
        foreach (var root in roots) root.Enter(scene);
        world.Life.Awaken(roots);
        if (Loaded is { } loaded) Guard.Call(loaded, scene, scene);
        world.Life.CleanUp();
    }
}
