namespace ZKQuorl;

/// <summary>Services by the interface they are asked for.</summary>
public class ServiceLocator
{
    readonly Dictionary<Type, object?> serviceMap = [];

    public void RegisterService<T>(T? service) where T : class => serviceMap[typeof(T)] = service;

    /// <summary>Removes whatever is registered for the interface, also when that is another object.</summary>
    public void UnregisterService<T>(T? service) where T : class => serviceMap.Remove(typeof(T));

    public bool HasService<T>() where T : class => serviceMap.ContainsKey(typeof(T));
    public T? GetService<T>() where T : class => (T?)serviceMap.GetValueOrDefault(typeof(T));
    public void Clear() => serviceMap.Clear();
}

/// <summary>The services of the whole game.</summary>
public static class GameServices
{
    static readonly PerWorld<ServiceLocator> locator = new(() => new());

    public static void RegisterService<T>(T? service) where T : class => locator.Value.RegisterService(service);
    public static void UnregisterService<T>(T? service) where T : class => locator.Value.UnregisterService(service);
    public static bool HasService<T>() where T : class => locator.Value.HasService<T>();
    public static T? GetService<T>() where T : class => locator.Value.GetService<T>();
    public static void Clear() => locator.Value.Clear();
}
