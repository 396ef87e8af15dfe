namespace Lunvik.Core;

/// <summary>One object for the whole game, made when it is first asked for.</summary>
public abstract class POCOSingleton<T> where T : POCOSingleton<T>, new()
{
    static readonly PerWorld<T?> instance = new(static () => null);

    public static T Instance
    {
        get
        {
            if (instance.Value is { } there) return there;
            // The object is made before it is kept: if its constructor fails, the next call tries again.
            var made = new T();
            instance.Value = made;
            POCOSingletonManager.AddSingletonClearAction(Clear);
            return made;
        }
    }

    public static void Clear() => instance.Value = null;
}

/// <summary>Forgets all such objects, for a new beginning without a new process.</summary>
public static class POCOSingletonManager
{
    static readonly PerWorld<List<Action>> singletonsToClear = new(static () => []);

    public static void AddSingletonClearAction(Action action) => singletonsToClear.Value.Add(action);

    public static void ClearAll()
    {
        foreach (var clear in singletonsToClear.Value) clear();
        singletonsToClear.Value.Clear();
    }
}
