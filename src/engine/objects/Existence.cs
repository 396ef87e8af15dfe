using System.Diagnostics.CodeAnalysis;

namespace Engine;

public static class Existence
{
    /// <summary>False for nothing and for an object or component that has been destroyed, also when it is known by an interface.</summary>
    public static bool Exists([NotNullWhen(true)] this object? thing) => thing switch
    {
        null => false,
        SceneObject o => !o.Gone,
        Component c => !c.Gone,
        _ => true,
    };
}
