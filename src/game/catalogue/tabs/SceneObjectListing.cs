namespace Lunvik.General.Collection;

/// <summary>Shows one thing.</summary>
public interface IListingItem<TData>
{
    void Init(TData data);
}

/// <summary>One copy of a template for each thing that is to be shown, and away with them again.</summary>
public class SceneObjectListing<TItem, TData>(SceneObject parent, Template prefab) where TItem : Component, IListingItem<TData>
{
    /// <summary>Those that are there, in their order.</summary>
    public List<TItem> Listing { get; } = [];

    /// <summary>New ones take the place of the old ones.</summary>
    public bool AutoDestroyAllBeforeAdd { get; set; } = true;

    public SceneObject Parent => parent;

    /// <summary>Answers the new ones.</summary>
    public List<TItem> GenerateList(IEnumerable<TData> items)
    {
        if (AutoDestroyAllBeforeAdd) DestroyAll();
        return [.. items.Select(CreateSceneObject)];
    }

    TItem CreateSceneObject(TData data)
    {
        var item = ZKApp.InstanceManager.InstantiateAs<TItem>(TemplateFor(data, prefab), parent)!;
        Listing.Add(item);
        item.Init(data);
        return item;
    }

    protected virtual Template TemplateFor(TData data, Template prefab) => prefab;

    public void DestroyAll()
    {
        foreach (var item in Listing)
            if (item.Exists()) ZKApp.InstanceManager.Destroy(item.Object);
        Listing.Clear();
    }
}
