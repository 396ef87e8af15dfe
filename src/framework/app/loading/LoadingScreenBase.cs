namespace ZKQuorl;

/// <summary>At the root of a view that covers everything while the game loads.</summary>
public class LoadingScreenBase : Component
{
    public virtual void Show() { }
    public virtual void Hide() => ZKApp.InstanceManager.Destroy(Object);
}
