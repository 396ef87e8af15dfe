namespace Match3Base;

/// <summary>Where the controllers of a match find each other, by the type each registered.</summary>
public sealed class MVCRoot : Component
{
    // Each match has its own: one that a tool plays on the side must not be found by the next scene.
    readonly Dictionary<Type, object> controllers = [];

    /// <summary>The root of the match on the screen.</summary>
    public static MVCRoot? instance { get; private set; }

    /// <summary>Lets every controller of the scene register, and the turn loop and the destroy rules, which have no object.</summary>
    public void MVCInit()
    {
        instance = this;
        Setup(new Match3Controller(), new Match3DestroyController());
        Setup([.. Object.AllInChildren<IMVCController>(inactive: true)]);
    }

    public void Setup(params ReadOnlySpan<IMVCController> added)
    {
        foreach (var controller in added) controller.Setup(this);
    }

    public void RegisterController<T>(T controller) where T : class => controllers[typeof(T)] = controller;

    public T? GetController<T>() where T : class => (T?)controllers.GetValueOrDefault(typeof(T));

    protected override void OnDestroyed()
    {
        if (instance == this) instance = null;
    }
}
