/*
 * Makes scene objects from templates and takes them back, through a pool where the template has
 * one. Instantiate asks the pool for a waiting copy and, when it gets none, makes a new one that
 * joins the pool; other templates are simply copied. Destroy goes the other way: TryStore returns
 * the object to its pool, and what it refuses is really destroyed. Shutdown ends kept objects,
 * pools and copies still in use, and Reset then starts the pools again.
 */
using System.Numerics;

namespace ZKQuorl;

/// <summary>Makes and ends scene objects. Those of a pooled template are used again.</summary>
public interface IInstanceManager
{
    T? InstantiateAs<T>(Template template, SceneObject? parent = null, bool worldPositionStays = false) where T : class;
    SceneObject Instantiate(Template template, SceneObject? parent = null, bool worldPositionStays = false);
    SceneObject Instantiate(Template template, Vector3 position, Quaternion rotation, SceneObject? parent = null);

    void Destroy(Component component);
    void Destroy(SceneObject obj);
    void DestroyImmediate(SceneObject obj);

    /// <summary>Keeps it when scenes change, until the application restarts.</summary>
    void KeepAcrossLoads(SceneObject obj);
    void DestroyAll();

    void PrewarmPool(Template template);
    void PrewarmPool(Template template, int numberOfInstances);
    void ClearPool(Template template);
    void ClearAllPools();
    void Reset();
}

public sealed partial class ZKInstanceManager : IInstanceManager
{
    readonly List<SceneObject> keptAcrossLoads = [];

    public static ZKInstanceManager Instance => ZKApp.InstanceManager;

    public T? InstantiateAs<T>(Template template, SceneObject? parent = null, bool worldPositionStays = false) where T : class
    {
        var component = Instantiate(template, parent, worldPositionStays).Get<T>();
        if (component is null) this.LogError("Can not get a component from the specified type");
        return component;
    }

    public SceneObject Instantiate(Template template, SceneObject? parent = null, bool worldPositionStays = false) =>
        poolIndex.TryGetValue(template, out var pool)
            ? (pool.GetInstance(parent, worldPositionStays) ?? Join(pool, template, template.Copy(parent, worldPositionStays))).Object
            : template.Copy(parent, worldPositionStays);

    public SceneObject Instantiate(Template template, Vector3 position, Quaternion rotation, SceneObject? parent = null) =>
        poolIndex.TryGetValue(template, out var pool)
            ? (pool.GetInstance(position, rotation, parent) ?? Join(pool, template, template.Copy(position, rotation, parent))).Object
            : template.Copy(position, rotation, parent);

    public void Destroy(Component component) => Destroy(component.Object);

    public void Destroy(SceneObject obj)
    {
        if (!TryStore(obj)) obj.Destroy();
    }

    /// <summary>
    /// At once only for what has no pool: a pooled object goes back to the store here as well.
    /// </summary>
    public void DestroyImmediate(SceneObject obj)
    {
        if (!TryStore(obj)) obj.DestroyNow();
    }

    public void KeepAcrossLoads(SceneObject obj)
    {
        obj.KeepAcrossLoads();
        keptAcrossLoads.Add(obj);
    }

    /// <summary>
    /// A pooled object is stored rather than ended here, and one that is gone already is skipped.
    /// </summary>
    public void DestroyAll()
    {
        // The newest first: what came later leans on what was there.
        foreach (var kept in Enumerable.Reverse(keptAcrossLoads))
            if (kept.Exists()) Destroy(kept);
        keptAcrossLoads.Clear();
    }

    public void Shutdown()
    {
        // The pools must still stand here: kept objects that are pooled go to their stores, and
        // Clear ends them there.
        DestroyAll();
        Clear();
        // Those in use belong to others, but all of those end, too.
        foreach (var left in Scenes.All<PoolableObject>(inactive: true)) left.Object.Destroy();
    }

    /// <summary>
    /// The configs stay, so Initialize loads them from the resources only if there are none.
    /// </summary>
    public void Reset()
    {
        Shutdown();
        Initialize();
    }

    bool TryStore(SceneObject obj)
    {
        // Refuses an object that has no PoolableObject, no template, or a template without a pool;
        // the caller then destroys it.
        if (obj.Get<PoolableObject>() is not { Template: { } template } poolable || !poolIndex.TryGetValue(template, out var pool)) return false;
        obj.SetParent(null, true);
        // Called on the object itself, so that it doesn't enter keptAcrossLoads, which is for what
        // callers asked to keep.
        obj.KeepAcrossLoads();
        pool.StoreInstance(poolable);
        return true;
    }
}
