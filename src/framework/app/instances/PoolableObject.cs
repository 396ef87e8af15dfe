using System.Numerics;

namespace ZKQuorl;

/// <summary>What a pool knows about one of its objects: which template it is a copy of, and how it stood when it was made.</summary>
public class PoolableObject : Component
{
    Vector3 defaultPosition, defaultScale;
    Quaternion defaultRotation;

    public bool activeInstance { get; internal set; } = true;
    internal Template? Template { get; set; }

    public event Action? OnRecycle, OnStore;

    protected override void OnCreated() =>
        (defaultPosition, defaultRotation, defaultScale) = (Object.LocalPosition, Object.LocalRotation, Object.LocalScale);

    public virtual void Recycle() => Recycle(null, true);

    /// <summary>Where it is to stand when it's used next; where its template stands unless somebody says so.</summary>
    internal (Vector3 Position, Quaternion Rotation)? Place { get; set; }

    public virtual void Recycle(SceneObject? parent, bool worldPositionStays)
    {
        SetParent(parent, worldPositionStays);
        (Object.LocalPosition, Object.LocalRotation) = Place ?? (defaultPosition, defaultRotation);
        (Object.LocalScale, Place) = (defaultScale, null);
        // This comes last: particles start now, and must start from their place.
        Object.Active = true;
    }

    public virtual void Store()
    {
        SetParent(null, true);
        Object.KeepAcrossLoads();
        Object.Active = false;
    }

    public void SetParent(SceneObject? parent, bool worldPositionStays) => Object.SetParent(parent, worldPositionStays);

    internal void RaiseRecycled() => OnRecycle?.Invoke();
    internal void RaiseStored() => OnStore?.Invoke();
}
