/*
 * Finds by reflection the first method on the object's components that fits the name and the
 * argument, runs it, and warns when there is none.
 */
using System.Reflection;

namespace Engine;

/// <summary>A method that a clip calls by its name on whichever component of the object has it.</summary>
sealed record ClipCall(float Time, string Method, object? Argument)
{
    const BindingFlags Any = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    public void Run(SceneObject o)
    {
        object?[] arguments = Argument is null ? [] : [Argument];
        foreach (var component in o.Components.ToArray())
            if (Find(component.GetType(), arguments) is { } method)
            {
                // Without this flag Guard.Call would get a TargetInvocationException around what
                // the method threw.
                Guard.Call(() => method.Invoke(component, BindingFlags.DoNotWrapExceptions, null, arguments, null), component);
                return;
            }
        Log.Warning($"A clip calls {Method}, which no component has", o);
    }

    MethodInfo? Find(Type? type, object?[] arguments)
    {
        // Private methods of base classes don't show in a derived type, so each class is asked for
        // its own, the most derived first.
        for (; type is not null && type != typeof(Component); type = type.BaseType)
            foreach (var method in type.GetMethods(Any | BindingFlags.DeclaredOnly))
                if (method.Name == Method && Takes(method.GetParameters(), arguments)) return method;
        return null;
    }

    /// <summary>
    /// Nothing is converted: an argument of 2 doesn't fit a float parameter, 2f does.
    /// </summary>
    static bool Takes(ParameterInfo[] wanted, object?[] given) =>
        wanted.Length == given.Length && (given.Length == 0 || wanted[0].ParameterType.IsInstanceOfType(given[0]));
}
