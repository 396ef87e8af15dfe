using Lunvik.PoolSystem;

namespace Lunvik.General.Collection;

/// <summary>Shows one thing.</summary>
public interface IListingItem<TData>
{
    void Init(TData data);
}

/// <summary>One copy of a template from the pool for each thing that is to be shown, and back with them.</summary>
public class SceneObjectListing<TItem, TData>(SceneObject parent, Template prefab) where TItem : Component, IListingItem<TData>
{
    /// <summary>The items that are shown, in their order.</summary>
    public List<TItem> Listing { get; } = [];

    /// <summary>A new list replaces the old one. Otherwise it is added.</summary>
    public bool AutoDestroyAllBeforeAdd { get; set; } = true;

    public SceneObject Parent => parent;

    /// <summary>Returns the new items.</summary>
    public List<TItem> GenerateList(IEnumerable<TData> items)
    {
        if (AutoDestroyAllBeforeAdd) DestroyAll();
        return [.. items.Select(CreateSceneObject)];
    }

    TItem CreateSceneObject(TData data)
    {
        var item = Pool.Instantiate<TItem>(TemplateFor(data, prefab), parent)!;
        Listing.Add(item);
        item.Init(data);
        return item;
    }

    protected virtual Template TemplateFor(TData data, Template prefab) => prefab;

    public void DestroyAll()
    {
        foreach (var item in Listing)
            if (item.Exists()) Pool.Destroy(item);
        Listing.Clear();
    }
}
