/*
 * Ends scene objects and components, either in rounds from a queue or at once. Gather marks a tree
 * as leaving and lists its parts, parents first. End then disables all listed components, calls
 * OnDestroyed, takes them out of the lists and only then detaches the objects.
 */
namespace Engine;

sealed partial class Life
{
    readonly List<SceneObject> ended = [];
    List<object> leaving = [];

    public void Destroy(object thing) => leaving.Add(thing);

    public void DestroyNow(SceneObject o)
    {
        var ending = Borrow();
        Gather(o, ending);
        End(ending);
        Return(ending);
    }

    /// <summary>What hooks destroy meanwhile goes in the next round, until nothing is left.</summary>
    public void CleanUp()
    {
        while (leaving.Count > 0)
        {
            var round = leaving;
            leaving = [];
            var ending = Borrow();
            foreach (var thing in round)
                if (thing is SceneObject o) Gather(o, ending);
                else Gather((Component)thing, ending);
            End(ending);
            Return(ending);
        }
    }

    void Gather(SceneObject o, List<Component> ending)
    {
        if (o.Gone || o.Leaving) return;
        o.Leaving = true;
        foreach (var component in o.OwnComponents) Gather(component, ending);
        foreach (var child in o.Children) Gather(child, ending);
        ended.Add(o);
    }

    static void Gather(Component component, List<Component> ending)
    {
        if (component.Leaving) return;
        component.Leaving = true;
        ending.Add(component);
    }

    void End(List<Component> ending)
    {
        // Copied and cleared before any hook runs, because a hook may call DestroyNow, which fills
        // and empties the same list.
        var objects = ended.ToArray();
        ended.Clear();
        foreach (var component in ending) Disable(component);
        // A component whose object was never active has had no OnCreated, so it gets no
        // OnDestroyed either.
        foreach (var component in ending)
            if (component.Created && !component.Gone) Call(component, static c => c.OnDestroyed());
        foreach (var component in ending) Remove(component);
        foreach (var o in objects) o.Gone = true;
        // Only the top of an ended tree is unhooked; a child whose parent is gone keeps its
        // Parent.
        foreach (var o in objects)
            if (o.Parent is not { Gone: true }) o.Leave();
    }

    void Remove(Component component)
    {
        component.Gone = true;
        component.Running = false;
        Register.Remove(component);
        listening.Remove(component);
        component.Object.OwnComponents.Remove(component);
    }
}
