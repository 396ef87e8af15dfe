/*
 * Pools the copies of one template on top of PoolObject, adding what a scene needs: switching on
 * and off, parents and places. Create calls CreateAs first, then sets the parent and last the
 * place, so OnCreate of the components runs before both. Recycle switches the copy off and
 * detaches it before its components hear OnRecycle.
 */
using System.Numerics;

namespace Lunvik.PoolSystem;

/// <summary>Copies of one template.</summary>
public sealed class PoolSceneObject(Template original) : PoolObject<SceneObject>
{
    public Template Original { get; } = original;

    public override SceneObject CreateAs()
    {
        // Copies that were destroyed together with their parent no longer count.
        ActiveInstances.RemoveAll(static o => !o.Exists());
        InactiveInstances.RemoveAll(static o => !o.Exists());
        // Comes after the clean-up, or it could hand out a copy that no longer exists.
        var instance = base.CreateAs();
        instance.Active = true;
        foreach (var part in Parts(instance)) part.OnCreate();
        return instance;
    }

    public SceneObject Create(SceneObject? parent)
    {
        var instance = CreateAs();
        instance.SetParent(parent);
        return instance;
    }

    /// <summary>The place is the world's.</summary>
    public SceneObject Create(Vector3 position, Quaternion rotation, SceneObject? parent = null)
    {
        var instance = Create(parent);
        (instance.Position, instance.Rotation) = (position, rotation);
        return instance;
    }

    public override void Recycle(SceneObject? instance)
    {
        if (instance.Exists())
        {
            instance.Active = false;
            // Detached, so that a waiting copy isn't destroyed along with the parent it had.
            instance.SetParent(null);
            foreach (var part in Parts(instance)) part.OnRecycle();
        }
        base.Recycle(instance);
    }

    public override void Clear()
    {
        // AllInstances is a new list, so the loop holds even if a Destroy changes the pool's own
        // lists.
        foreach (var instance in AllInstances)
            if (instance.Exists()) instance.Destroy();
        base.Clear();
    }

    protected override SceneObject NewObject()
    {
        var copy = Original.Copy();
        // The number is the count before this copy is listed, so the first gets 0. Names can
        // repeat: if one of the copies 0, 1 and 2 was destroyed, the next is 2 again.
        copy.Name = $"{Original.Name} # {ActiveInstances.Count + InactiveInstances.Count}";
        copy.Add(new SceneObjectPoolReference(Original));
        foreach (var part in Parts(copy)) part.OnConstruct();
        return copy;
    }

    /// <summary>
    /// A separate list, so that a hook may add or remove components during the loop.
    /// </summary>
    static List<IPoolable> Parts(SceneObject instance) => instance.Components.OfType<IPoolable>().ToList();
}

/// <summary>Tells to which pool a copy belongs.</summary>
public sealed class SceneObjectPoolReference(Template template) : Component
{
    public Template Template { get; } = template;
}
