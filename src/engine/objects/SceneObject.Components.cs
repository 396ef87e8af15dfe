namespace Engine;

public sealed partial class SceneObject
{
    /// <summary>On a living object its creation runs inside this call.</summary>
    public T Add<T>(T component) where T : Component
    {
        component.Join(this);
        components.Add(component);
        Joined(component);
        if (Alive) World.Current.Life.Awaken(component);
        return component;
    }

    partial void Joined(Component component);

    public T Add<T>(Action<T>? setUp = null) where T : Component, new()
    {
        var component = new T();
        setUp?.Invoke(component);
        return Add(component);
    }

    /// <summary>Adds a component that is built from the finished tree below.</summary>
    public SceneObject With(Func<SceneObject, Component> component)
    {
        Add(component(this));
        return this;
    }

    public SceneObject Named(string name)
    {
        Name = name;
        return this;
    }

    /// <summary>The first component of that class or interface on this object.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var component in components)
            if (component is T wanted && !component.Gone) return wanted;
        return null;
    }

    /// <summary>On this object or the nearest parent that has one.</summary>
    public T? GetInParents<T>() where T : class => Get<T>() ?? Parent?.GetInParents<T>();

    /// <summary>On this object or below it, depth first. Inactive objects are passed over unless asked for.</summary>
    public T? GetInChildren<T>(bool inactive = false) where T : class
    {
        if (Get<T>() is { } own) return own;
        foreach (var child in children)
            if ((inactive || child.active) && child.GetInChildren<T>(inactive) is { } found) return found;
        return null;
    }

    public List<T> AllInChildren<T>(bool inactive = false) where T : class
    {
        List<T> found = [];
        Collect(found, inactive);
        return found;
    }

    void Collect<T>(List<T> found, bool inactive) where T : class
    {
        foreach (var component in components)
            if (component is T wanted && !component.Gone) found.Add(wanted);
        foreach (var child in children)
            if (inactive || child.active) child.Collect(found, inactive);
    }

    /// <summary>A child by name or path ("Panel/Title"), active or not.</summary>
    public SceneObject? Find(string path)
    {
        int slash = path.IndexOf('/');
        var name = slash < 0 ? path.AsSpan() : path.AsSpan(0, slash);
        foreach (var child in children)
            if (name.SequenceEqual(child.Name) && (slash < 0 ? child : child.Find(path[(slash + 1)..])) is { } found) return found;
        return null;
    }
}
