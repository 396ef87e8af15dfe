namespace Engine;

/// <summary>Marks a function that builds a scene's root objects. Two scenes can be loaded by number.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class SceneAttribute(string name, int index = -1) : Attribute
{
    public string Name { get; } = name;
    public int Index { get; } = index;
}

/// <summary>Roots that came together and go together.</summary>
public sealed class Scene(string name, int order)
{
    public string Name { get; } = name;
    public IReadOnlyList<SceneObject> Roots => OwnRoots;

    internal int Order { get; } = order;
    internal List<SceneObject> OwnRoots { get; } = [];

    public override string ToString() => Name;
}
