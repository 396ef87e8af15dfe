/*
 * Keeps living components, active or not, and answers which of them are of a given class or
 * interface. The first question about a type builds its list from all; from then on Add and Remove
 * keep it up to date. Each question puts the list in tree order before filtering by activity.
 */
namespace Engine;

/// <summary>Finds living components by type without a walk over the world: a type is listed from the first question on.</summary>
sealed class Register
{
    readonly HashSet<Component> all = [];
    readonly Dictionary<Type, List<Component>> byType = [];

    public void Add(Component component)
    {
        if (!all.Add(component)) return;
        foreach (var (type, list) in byType)
            if (type.IsInstanceOfType(component)) list.Add(component);
    }

    public void Remove(Component component)
    {
        if (!all.Remove(component)) return;
        foreach (var (type, list) in byType)
            if (type.IsInstanceOfType(component)) list.Remove(component);
    }

    /// <summary>In load order of the scenes, then depth first.</summary>
    public List<T> All<T>(bool inactive) where T : class
    {
        List<T> found = [];
        foreach (var component in Sorted(typeof(T)))
            if (inactive || component.Object.ActiveInTree) found.Add((T)(object)component);
        return found;
    }

    public T? First<T>(bool inactive) where T : class
    {
        foreach (var component in Sorted(typeof(T)))
            if (inactive || component.Object.ActiveInTree) return (T)(object)component;
        return null;
    }

    List<Component> Sorted(Type type)
    {
        if (!byType.TryGetValue(type, out var list))
            byType[type] = list = [.. all.Where(type.IsInstanceOfType)];
        // Sorted at each question, since reparenting and reordering aren't reported here.
        // Components of one object compare equal, and List.Sort doesn't promise to keep the order
        // of equals.
        if (list.Count > 1) list.Sort(static (a, b) => Order(a.Object, b.Object));
        return list;
    }

    /// <summary>
    /// Lifts the deeper object to the other's depth, then both until they share a parent, and
    /// compares there. With a at depth 1 and b at depth 3 below it, b climbs twice and meets a; the
    /// result is 1 - 3 = -2, so a comes first.
    /// </summary>
    static int Order(SceneObject a, SceneObject b)
    {
        if (a == b) return 0;
        int deepA = Depth(a), deepB = Depth(b), difference = deepA - deepB;
        for (; deepA > deepB; deepA--) a = a.Parent!;
        for (; deepB > deepA; deepB--) b = b.Parent!;
        // One lies below the other: the parent comes first.
        if (a == b) return difference;
        while (a.Parent != b.Parent) (a, b) = (a.Parent!, b.Parent!);
        return a.Parent is null && a.Scene != b.Scene ? a.Scene!.Order.CompareTo(b.Scene!.Order) : a.Place.CompareTo(b.Place);
    }

    static int Depth(SceneObject o)
    {
        int depth = 0;
        for (var p = o.Parent; p is not null; p = p.Parent) depth++;
        return depth;
    }
}
