namespace Engine;

/// <summary>The scenes of the current world.</summary>
public static class Scenes
{
    static SceneSet Set => World.Current.Scenes;

    public static Scene Active => Set.Active;

    /// <summary>Raised after a scene's creation hooks, before its start.</summary>
    public static event Action<Scene>? Loaded { add => Set.Loaded += value; remove => Set.Loaded -= value; }

    /// <summary>Replaces all scenes at the end of a frame.</summary>
    public static SceneLoad Load(string name) => Set.Begin(name, SceneStep.Replace);
    public static SceneLoad Load(int index) => Set.Begin(index);
    public static SceneLoad LoadAdditive(string name) => Set.Begin(name, SceneStep.Add);
    public static SceneLoad Unload(string name) => Set.Begin(name, SceneStep.Unload);

    /// <summary>All roots: of the loaded scenes in their order, then what is kept.</summary>
    public static IEnumerable<SceneObject> Roots => Set.All.Append(Set.Kept).SelectMany(s => s.Roots);

    public static bool Exists(string name) => Set.Exists(name);
    public static bool IsLoaded(string name) => Set.All.Exists(s => s.Name == name);

    /// <summary>Names a scene that is built from content rather than by a marked function.</summary>
    public static void Add(string name, Func<IEnumerable<SceneObject>> build) => Set.Known[name] = build;

    /// <summary>The first component of a class or interface in all scenes and among what is kept.</summary>
    public static T? Find<T>(bool inactive = false) where T : class => World.Current.Life.Register.First<T>(inactive);
    public static List<T> All<T>(bool inactive = false) where T : class => World.Current.Life.Register.All<T>(inactive);
}
