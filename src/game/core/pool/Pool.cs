/*
 * Hands out and takes back reused objects, and finds the right pool for each call. Scene copies
 * have one pool for each template, kept in SceneObjectPools and made at the first request; plain
 * objects have one for their class, reached through Instance of PoolObject. On the way back a
 * scene copy finds its pool through the SceneObjectPoolReference it got when it was made, while a
 * plain object is matched by the type argument alone.
 */
using System.Numerics;

namespace Lunvik.PoolSystem;

/// <summary>Copies of templates, and plain objects, that are used again. What it gives is a copy's component, or the copy itself.</summary>
public static class Pool
{
    static readonly PerWorld<Dictionary<Template, PoolSceneObject>> sceneObjectPools = new(static () => []);

    public static Dictionary<Template, PoolSceneObject> SceneObjectPools => sceneObjectPools.Value;

    public static PoolSceneObject? CreateOrGetPool(Template? template)
    {
        if (template is null) return Missing<PoolSceneObject>("CreateOrGetPool", "SceneObject");
        if (!SceneObjectPools.TryGetValue(template, out var pool)) SceneObjectPools[template] = pool = new(template);
        return pool;
    }

    /// <summary>
    /// The constructor of a pool makes it the Instance of its class, so the next call finds what
    /// this one made.
    /// </summary>
    public static PoolObject<T> CreateOrGetPool<T>() where T : class => PoolObject<T>.Instance ?? new();

    public static T? Instantiate<T>(Template? template, SceneObject? parent = null) where T : class =>
        template is null ? Missing<T>("Instantiate", "Prefab") : As<T>(CreateOrGetPool(template)!.Create(parent));

    public static T? Instantiate<T>(Template? template, Vector3 position, Quaternion rotation, SceneObject? parent = null) where T : class =>
        template is null ? Missing<T>("Instantiate", "Prefab") : As<T>(CreateOrGetPool(template)!.Create(position, rotation, parent));

    /// <summary>Gives a copy, or the one that a component belongs to, back to its pool. What came from none ends.</summary>
    public static void Destroy<T>(T? instance) where T : class
    {
        if (instance is null) Missing<T>("Destroy", "Instance");
        else if (PoolOf(instance, out var copy) is { } pool) pool.Recycle(copy);
        else copy?.Destroy();
    }

    public static T Construct<T>() where T : class => CreateOrGetPool<T>().CreateAs();
    /// <summary>
    /// T is the type at the call, not that of the object. Giving something back as its base class
    /// looks in another pool, which doesn't know it and only logs a warning.
    /// </summary>
    public static void Dispose<T>(T instance) where T : class => CreateOrGetPool<T>().Recycle(instance);

    public static void ClearPool<T>(T? instance) where T : class
    {
        if (instance is null) Missing<T>("ClearPool", "Instance");
        else if (instance is SceneObject or Component) PoolOf(instance, out _)?.Clear();
        else CreateOrGetPool<T>().Clear();
    }

    public static void ClearAll() => PoolObject.ClearAllPools();

    static PoolSceneObject? PoolOf(object instance, out SceneObject? copy)
    {
        copy = instance as SceneObject ?? (instance as Component)?.Object;
        // The template is the key, so a copy whose template has no pool yet gets one here. Without
        // the reference there is no pool, and Destroy uses copy to end the object.
        return copy?.Get<SceneObjectPoolReference>() is { } reference ? CreateOrGetPool(reference.Template) : null;
    }

    static T? As<T>(SceneObject copy) where T : class => copy as T ?? copy.Get<T>();

    static T? Missing<T>(string operation, string what) where T : class
    {
        ZKDebug.LogError($"[Pool:{operation}()] -> {what} cant be null.", nameof(Pool));
        return null;
    }
}
