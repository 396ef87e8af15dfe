/*
 * Keeps a pool for each template that the configs name, and fills it. Initialize hands each config
 * to InitPools, which notes the entry in configMap and the pool in poolIndex, where Instantiate
 * and TryStore look it up. Each copy passes through MakePoolable before it enters a pool, so that
 * it carries its template. Clear undoes all this, after which Initialize can run again.
 */
using System.Numerics;

namespace ZKQuorl;

public sealed partial class ZKInstanceManager
{
    readonly Dictionary<Template, ZKObjectPool> poolIndex = [];
    readonly Dictionary<Template, ZKInstanceManagerConfigEntry> configMap = [];

    /// <summary>Loaded from the resources unless somebody gives others before the start.</summary>
    public ZKInstanceManagerConfig[] configs { get; set; } = [];

    public void Initialize()
    {
        if (configs.Length == 0) configs = Resources.LoadAll<ZKInstanceManagerConfig>("ZKInstanceManager");
        if (configs.Length == 0) this.LogWarning("Could not find default config! Will not pool anything");
        foreach (var config in configs)
        {
            this.Log("initializing pool: " + config.Name);
            InitPools(config);
        }
    }

    public void InitPools(ZKInstanceManagerConfig config)
    {
        foreach (var entry in config.entries)
        {
            // A missing template was logged when the list was read.
            if (entry.prefab is null) continue;
            // A template that has a pool already ends this list: whatever follows it gets none.
            if (!configMap.TryAdd(entry.prefab, entry)) return;
            var pool = new ZKObjectPool(entry.prefab.Name, entry.max);
            for (int i = 0; i < entry.init; i++)
                pool.AddInstance(MakePoolable(entry.prefab, entry.prefab.Copy(Vector3.Zero, Quaternion.Identity)), true);
            poolIndex.Add(entry.prefab, pool);
        }
    }

    /// <summary>
    /// A template without an entry asks for 0 copies and still reaches the error in the other
    /// overload.
    /// </summary>
    public void PrewarmPool(Template template) =>
        PrewarmPool(template, configMap.TryGetValue(template, out var entry) ? entry.max : 0);

    /// <summary>Fills the store up to that number, whatever is in use.</summary>
    public void PrewarmPool(Template template, int numberOfInstances)
    {
        if (!poolIndex.TryGetValue(template, out var pool))
        {
            this.LogError("Can not prewarm a pool that is not defined on the config");
            return;
        }
        while (pool.Count < numberOfInstances) pool.AddInstance(MakePoolable(template, template.Copy()), true);
    }

    /// <summary>
    /// The emptied pool stays in poolIndex, so the template is still pooled and its next copies
    /// join it.
    /// </summary>
    public void ClearPool(Template template)
    {
        if (poolIndex.TryGetValue(template, out var pool)) pool.Clear();
        else this.LogError("Can not clear a pool that is not defined on the config");
    }

    public void ClearAllPools()
    {
        foreach (var template in configMap.Keys) ClearPool(template);
    }

    public void Clear()
    {
        // This walks the keys of configMap, so it must run before they are cleared, or no pool
        // would be emptied.
        ClearAllPools();
        configMap.Clear();
        poolIndex.Clear();
    }

    static PoolableObject Join(ZKObjectPool pool, Template template, SceneObject copy)
    {
        var instance = MakePoolable(template, copy);
        // The copy goes straight into use: Copy has placed it already, so neither Recycle nor
        // OnRecycle runs this time.
        pool.AddInstance(instance, false);
        return instance;
    }

    static PoolableObject MakePoolable(Template template, SceneObject copy)
    {
        var poolable = copy.Get<PoolableObject>() ?? copy.Add<PoolableObject>();
        // TryStore reads this to find the pool that the object goes back to.
        poolable.Template = template;
        return poolable;
    }
}
