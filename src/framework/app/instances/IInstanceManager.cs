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
