/*
 * Keeps used objects in two lists so that they can be handed out again. CreateAs moves an object
 * to ActiveInstances, making one with NewObject if none waits, and Recycle moves it back to
 * InactiveInstances. A pool enters itself in AllPools when it is constructed, which is how
 * ClearAllPools reaches pools of different classes. Clear only forgets the objects, without
 * calling OnRecycle.
 */
namespace Lunvik.PoolSystem;

/// <summary>Hears what happens to it in a pool.</summary>
public interface IPoolable
{
    /// <summary>It was made.</summary>
    void OnConstruct() { }
    /// <summary>It is handed out.</summary>
    void OnCreate() { }
    /// <summary>It is given back.</summary>
    void OnRecycle() { }
}

/// <summary>Things that are used again instead of being made anew.</summary>
public abstract class PoolObject
{
    static readonly PerWorld<List<PoolObject>> allPools = new(static () => []);

    public static List<PoolObject> AllPools => allPools.Value;

    protected PoolObject() => AllPools.Add(this);

    public abstract object Create();
    public abstract void Recycle(object? instance);
    public abstract void Clear();

    public static void ClearAllPools()
    {
        // Clear must not make a new pool: its constructor would add to this list, and foreach
        // throws when the list changes under it.
        foreach (var pool in AllPools) pool.Clear();
        AllPools.Clear();
    }
}

/// <summary>Things of one class.</summary>
public class PoolObject<T> : PoolObject where T : class
{
    static readonly PerWorld<PoolObject<T>?> latest = new(static () => null);

    public static PoolObject<T>? Instance => latest.Value;

    public List<T> ActiveInstances { get; } = [];
    public List<T> InactiveInstances { get; } = [];
    public List<T> AllInstances => [.. ActiveInstances, .. InactiveInstances];

    public PoolObject() => latest.Value = this;

    public static void RecycleInstance(T instance) => Instance?.Recycle(instance);

    public override object Create() => CreateAs();
    /// <summary>
    /// An object of another class becomes null here and ends in the warning for null.
    /// </summary>
    public override void Recycle(object? instance) => Recycle(instance as T);

    public override void Clear()
    {
        ActiveInstances.Clear();
        InactiveInstances.Clear();
    }

    /// <summary>The one that has waited longest, or a new one.</summary>
    public virtual T CreateAs()
    {
        T instance;
        if (InactiveInstances.Count > 0)
        {
            // Taken from the front, while Recycle adds at the end: if A and then B came back, A
            // goes out first.
            instance = InactiveInstances[0];
            InactiveInstances.RemoveAt(0);
        }
        else
        {
            instance = NewObject();
            (instance as IPoolable)?.OnConstruct();
        }
        // Listed before OnCreate runs, so that a Recycle called from there finds it.
        ActiveInstances.Add(instance);
        (instance as IPoolable)?.OnCreate();
        return instance;
    }

    public virtual void Recycle(T? instance)
    {
        if (instance is null) this.LogWarning("[PoolObject:Recycle()] -> Instance cannot be null.");
        else if (!ActiveInstances.Remove(instance)) this.LogWarning("[PoolObject:Recycle()] -> ActiveInstance does not contains the instance.");
        else
        {
            // Reached only if Remove found the object. One that is given back twice therefore
            // doesn't wait twice, and can't go out to two users.
            InactiveInstances.Add(instance);
            (instance as IPoolable)?.OnRecycle();
        }
    }

    /// <summary>
    /// Needs a public constructor without parameters. If this throws, neither list has changed.
    /// </summary>
    protected virtual T NewObject() => Activator.CreateInstance<T>();
}
