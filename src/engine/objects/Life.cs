/*
 * Takes components from creation through enabling, start and updates to disabling. A new tree
 * enters by Awaken; later changes of activity or parent go through Refresh, which sorts components
 * into those to disable and those to enable. Switch turns one on or off, and a component that
 * hasn't started waits in starting until Start hands it to the update passes. Hooks may call back
 * in here, so state is set before a hook runs and checked again afterwards.
 */
namespace Engine;

/// <summary>Calls the hooks of all objects in the right order: creation of a whole tree before its first enabling, disabling before destruction.</summary>
sealed partial class Life
{
    readonly Running updating = new(), lateUpdating = new();
    readonly List<Component> listening = [], starting = [];
    readonly Stack<List<Component>> spare = new();

    public Register Register { get; } = new();

    public static void Call(Component component, Action<Component> hook) => Guard.Call(hook, component, component);

    /// <summary>Brings a finished tree to life that has just been hung up.</summary>
    public void Awaken(SceneObject tree) => Awaken([tree]);

    public void Awaken(ReadOnlySpan<SceneObject> trees)
    {
        // The whole tree is alive and registered before its first hook runs, so a hook can find
        // components anywhere in it. ShouldBeActive needs Alive as well.
        foreach (var tree in trees) MarkAlive(tree);
        Refresh(trees);
    }

    void MarkAlive(SceneObject o)
    {
        o.Alive = true;
        foreach (var component in o.OwnComponents) Register.Add(component);
        foreach (var child in o.Children) MarkAlive(child);
    }

    public void Awaken(Component component)
    {
        Register.Add(component);
        if (!component.Object.ActiveInTree) return;
        Create(component);
        if (component.Enabled) Switch(component, true);
    }

    /// <summary>Lets hooks follow a change of activity or parent.</summary>
    public void Refresh(SceneObject tree) => Refresh([tree]);

    void Refresh(ReadOnlySpan<SceneObject> trees)
    {
        var (enabling, disabling) = (Borrow(), Borrow());
        foreach (var tree in trees) Sort(tree, enabling, disabling);
        foreach (var component in disabling) Disable(component);
        foreach (var component in enabling)
            if (component.Object.ActiveInTree) Create(component);
        foreach (var component in enabling)
            if (component is { Created: true, Enabled: true } && component.Object.ActiveInTree) Switch(component, true);
        Return(enabling);
        Return(disabling);
    }

    static void Sort(SceneObject o, List<Component> enabling, List<Component> disabling)
    {
        bool should = o.ShouldBeActive;
        if (should == o.ActiveInTree) return;
        // Set before the children are visited, as their ShouldBeActive reads the parent's
        // ActiveInTree.
        o.ActiveInTree = should;
        (should ? enabling : disabling).AddRange(o.OwnComponents);
        foreach (var child in o.Children) Sort(child, enabling, disabling);
    }

    void Create(Component component)
    {
        if (component.Created || component.Gone) return;
        component.Created = true;
        if (component.Hooks.App) listening.Add(component);
        Call(component, static c => c.OnCreated());
    }

    /// <summary>
    /// Stops routines even if the component wasn't running. Setting Enabled goes straight to Switch
    /// and leaves them going.
    /// </summary>
    void Disable(Component component)
    {
        Switch(component, false);
        component.StopRoutines();
    }

    public void Switch(Component component, bool on)
    {
        if (component.Running == on || component.Gone) return;
        component.Running = on;
        if (on) Call(component, static c => c.OnEnabled());
        else Call(component, static c => c.OnDisabled());
        // The hook may have switched it back. If OnEnabled sets Enabled to false, the inner call
        // has settled everything and this one must not add the component to starting.
        if (component.Running != on) return;
        if (!component.Started) { if (on) starting.Add(component); }
        else Schedule(component, on);
    }

    void Schedule(Component component, bool on)
    {
        if (component.Hooks.Update) updating.Set(component, on);
        if (component.Hooks.LateUpdate) lateUpdating.Set(component, on);
    }

    /// <summary>Those that join while it runs start in the same pass.</summary>
    public void Start()
    {
        for (int i = 0; i < starting.Count; i++)
        {
            var component = starting[i];
            // One switched off and on again before this pass is listed twice, and Started lets it
            // through once. One that is off is dropped here; Switch lists it again when it comes
            // back on.
            if (component.Started || !component.Running) continue;
            component.Started = true;
            // Scheduled before the hook, so that an OnStarted that disables the component takes it
            // out again.
            Schedule(component, true);
            Call(component, static c => c.OnStarted());
        }
        starting.Clear();
    }

    public void Update() => updating.Call(static c => c.OnUpdate());
    public void LateUpdate() => lateUpdating.Call(static c => c.OnLateUpdate());

    /// <summary>
    /// Works on a copy, since hooks can create or remove listeners. Disabled components are told
    /// too.
    /// </summary>
    public void Tell(Action<Component> hook)
    {
        var told = Borrow();
        told.AddRange(listening);
        foreach (var component in told)
            if (!component.Gone) Call(component, hook);
        Return(told);
    }

    /// <summary>
    /// Lists are lent, not kept in one field, because a hook can start another Refresh while the
    /// first still loops over its own.
    /// </summary>
    List<Component> Borrow() => spare.TryPop(out var list) ? list : [];

    void Return(List<Component> list)
    {
        list.Clear();
        spare.Push(list);
    }
}
