namespace ZKQuorl;

/// <summary>Restyles the component beside it whenever the skins change.</summary>
public abstract class SkinnableBase<T> : Component where T : class
{
    public string skinnableId { get; set; } = "";

    /// <summary>What is restyled; nothing when the object has no such component.</summary>
    protected T? SkinnableComponent { get; private set; }

    public virtual void ApplySkins() { }

    public void ChangeSkinId(string newId)
    {
        skinnableId = newId;
        ApplySkins();
    }

    protected override void OnCreated()
    {
        SkinnableComponent = Find();
        if (SkinnableComponent is null) ZKDebug.LogError("{0}: component not found on {1}".FormatInvariant(typeof(T).FullName, Object.Name));
        ApplySkins();
        SkinManager.OnActiveSkinGroupsChanged += ApplySkins;
    }

    private protected virtual T? Find() => Object.Get<T>();

    protected override void OnDestroyed() => SkinManager.OnActiveSkinGroupsChanged -= ApplySkins;
}
