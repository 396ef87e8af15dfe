/*
 * Holds the copies of one template between two uses. GetInstance takes the one that has waited
 * longest and sets it up through Recycle; StoreInstance switches it off and queues it again. When
 * GetInstance returns null, the caller makes a copy itself and hands it in with AddInstance.
 */
using System.Numerics;

namespace ZKQuorl;

/// <summary>Copies of one template that wait to be used again. Those taken out of the store belong to whoever took them.</summary>
public sealed class ZKObjectPool(string poolName, int size)
{
    readonly Queue<PoolableObject> pool = new(size);
    /// <summary>
    /// Copies that were added straight into use and not stored since. One taken by GetInstance
    /// isn't entered, so Clear leaves it to its user.
    /// </summary>
    readonly HashSet<PoolableObject> activePool = [];

    /// <summary>How many wait; those in use don't count.</summary>
    public int Count => pool.Count;

    public PoolableObject? GetInstance(SceneObject? parent, bool worldPositionStays) => GetInstance(parent, worldPositionStays, null);

    /// <summary>With a parent the pose is a local one.</summary>
    public PoolableObject? GetInstance(Vector3 position, Quaternion rotation, SceneObject? parent) => GetInstance(parent, true, (position, rotation));

    PoolableObject? GetInstance(SceneObject? parent, bool worldPositionStays, (Vector3, Quaternion)? place)
    {
        while (pool.TryDequeue(out var instance))
        {
            // A waiting copy may have been destroyed from elsewhere; it is dropped and the next
            // one tried.
            if (!instance.Exists())
            {
                ZKDebug.LogError("Assertion Failed!");
                continue;
            }
            if (instance.activeInstance) return null;
            instance.activeInstance = true;
            // Recycle reads the place and then empties it, so it must be set before.
            instance.Place = place;
            if (parent is null) instance.Recycle();
            else instance.Recycle(parent, worldPositionStays);
            instance.RaiseRecycled();
            return instance;
        }
        return null;
    }

    public void AddInstance(PoolableObject obj, bool addAndStore)
    {
        if (addAndStore) StoreInstance(obj);
        else
        {
            obj.activeInstance = true;
            activePool.Add(obj);
        }
    }

    public void StoreInstance(PoolableObject obj)
    {
        obj.activeInstance = false;
        obj.RaiseStored();
        obj.Store();
        // A copy stored twice must not be queued twice, or two users would get the same object.
        if (!pool.Contains(obj)) pool.Enqueue(obj);
        activePool.Remove(obj);
    }

    public void Clear()
    {
        foreach (var instance in pool.Concat(activePool))
            if (instance.Exists()) instance.Object.Destroy();
        pool.Clear();
        pool.TrimExcess();
        activePool.Clear();
    }

    public override string ToString() => poolName;
}
