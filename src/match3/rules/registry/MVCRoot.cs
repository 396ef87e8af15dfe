namespace Match3Base;

/// <summary>Where the controllers of a match find each other, by the type each registered.</summary>
public sealed partial class MVCRoot : Component
{
    static readonly Dictionary<Type, object?> controllerMap = [];

    public static MVCRoot? instance { get; private set; }

    public void RegisterController<T>(T controller) where T : class => controllerMap[typeof(T)] = controller;

    public T? GetController<T>() where T : class => (T?)controllerMap.GetValueOrDefault(typeof(T));

    public void Clear() => controllerMap.Clear();
}
