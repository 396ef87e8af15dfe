namespace ZKQuorl;

/// <summary>A component that is there once and stays when scenes change. Of two, the later one goes with its whole object.</summary>
public abstract class ZKSingleton<T> : Component where T : ZKSingleton<T>, new()
{
    static readonly PerWorld<T?> instance = new(static () => null);

    /// <summary>Made when first asked for.</summary>
    public static T Instance
    {
        get
        {
            if (!instance.Value.Exists()) Init();
            return instance.Value!;
        }
    }

    public static void Init()
    {
        if (instance.Value.Exists()) throw new InvalidOperationException("A singleton must be initialized only once");
        instance.Value = new SceneObject(typeof(T).Name).Live().Add<T>();
    }

    protected override void OnCreated()
    {
        if (instance.Value.Exists())
        {
            Object.Destroy();
            return;
        }
        ZKApp.InstanceManager.KeepAcrossLoads(Object);
        instance.Value = (T)this;
    }
}
