using System.Collections;

namespace Engine;

/// <summary>
/// A thing in the scene: a name, a place, components and children. A new one is silent while it is built;
/// it comes alive when it is hung into a living one, by <see cref="Live"/>, or as a template's copy.
/// </summary>
public sealed partial class SceneObject(string name) : IEnumerable<SceneObject>
{
    static int lastId;

    readonly List<SceneObject> children = [];
    readonly List<Component> components = [];
    Scene? scene;
    bool active = true;

    public string Name { get; set; } = name;
    /// <summary>Unique in this process.</summary>
    public int Id { get; } = Interlocked.Increment(ref lastId);
    /// <summary>What cameras and rays choose by.</summary>
    public string Layer { get; set; } = "Default";

    public SceneObject? Parent { get; private set; }
    public IReadOnlyList<SceneObject> Children => children;
    public IReadOnlyList<Component> Components => components;

    /// <summary>The scene that holds its root; none while it is built.</summary>
    public Scene? Scene => Parent is null ? scene : Parent.Scene;

    internal bool Alive { get; set; }
    internal bool Gone { get; set; }
    internal bool Leaving { get; set; }
    internal List<Component> OwnComponents => components;

    /// <summary>Its own switch. It is seen and runs while all its parents are on, too.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (active == value) return;
            active = value;
            if (Alive) World.Current.Life.Refresh(this);
        }
    }

    public bool ActiveInTree { get; internal set; }

    /// <summary>Not any more while it ends, whatever its last hooks switch on.</summary>
    internal bool ShouldBeActive => active && Alive && !Leaving && (Parent?.ActiveInTree ?? true);

    /// <summary>Where it stands among its siblings. The last is drawn over the others.</summary>
    public int Place
    {
        get => Siblings.IndexOf(this);
        set
        {
            var siblings = Siblings;
            siblings.Remove(this);
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
            Reordered();
        }
    }

    partial void Reordered();

    public void ToFront() => Place = int.MaxValue;
    public void ToBack() => Place = 0;

    List<SceneObject> Siblings => Parent?.children ?? scene?.OwnRoots ?? [];

    public void Add(SceneObject child) => child.SetParent(this);

    public void SetParent(SceneObject? parent, bool keepWorldPose = false)
    {
        // What was destroyed counts as none.
        if (parent is { Gone: true }) parent = null;
        if (parent == Parent && (parent is not null || scene is not null || !Alive)) return;
        for (var p = parent; p is not null; p = p.Parent)
            if (p == this) throw new ArgumentException($"{this} can't hang in its own child {parent}", nameof(parent));
        var (position, rotation, scale) = keepWorldPose ? (Position, Rotation, Scale) : default;
        Siblings.Remove(this);
        (Parent, scene) = (parent, null);
        if (parent is not null) parent.children.Add(this);
        else if (Alive) Enter(World.Current.Scenes.Active);
        Moved();
        Hung();
        if (keepWorldPose) SetWorldPose(position, rotation, scale);
        Settle();
    }

    partial void Hung();

    void Settle()
    {
        var life = World.Current.Life;
        if (!Alive)
        {
            if (Parent is { Alive: true }) life.Awaken(this);
            return;
        }
        life.Refresh(this);
        for (int i = 0; i < components.Count; i++)
            if (components[i].Created) Life.Call(components[i], static c => c.OnParentChanged());
    }

    /// <summary>Brings a finished tree to life as a root of the active scene.</summary>
    public SceneObject Live()
    {
        if (Alive || Parent is not null) return this;
        Enter(World.Current.Scenes.Active);
        World.Current.Life.Awaken(this);
        return this;
    }

    /// <summary>Keeps a root and all below it when another scene replaces its own.</summary>
    public void KeepAcrossLoads()
    {
        if (Parent is not null) throw new InvalidOperationException($"{this} hangs in {Parent}: only a root can be kept");
        Enter(World.Current.Scenes.Kept);
    }

    internal void Enter(Scene home)
    {
        scene?.OwnRoots.Remove(this);
        (scene = home).OwnRoots.Add(this);
    }

    internal void Leave()
    {
        Siblings.Remove(this);
        (Parent, scene) = (null, null);
    }

    /// <summary>Ends it and all below it after this frame. Until then it lives.</summary>
    public void Destroy() => World.Current.Life.Destroy(this);

    public void DestroyNow() => World.Current.Life.DestroyNow(this);

    IEnumerator<SceneObject> IEnumerable<SceneObject>.GetEnumerator() => children.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => children.GetEnumerator();

    public override string ToString() => Parent is null ? Name : $"{Parent}/{Name}";
}
