using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>Which of the hooks that many objects would pay for a class of component really has.</summary>
sealed record Hooks(bool Update, bool LateUpdate, bool App)
{
    static readonly ConcurrentDictionary<Type, Hooks> known = new();

    public static Hooks Of(Type type) => known.GetOrAdd(type, static t => new(
        Has(t, nameof(Component.OnUpdate)),
        Has(t, nameof(Component.OnLateUpdate)),
        Has(t, nameof(Component.OnAppPaused)) || Has(t, nameof(Component.OnAppFocused)) || Has(t, nameof(Component.OnAppQuitting))));

    static bool Has(Type type, string hook) =>
        type.GetMethod(hook, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)!.DeclaringType != typeof(Component);
}
