namespace Engine;

/// <summary>A folder of content that comes and goes as one. Its assets are known everywhere as "bundle/asset".</summary>
public sealed class Bundle
{
    bool isUnloaded;

    Bundle(string name, string? folder, BundleIndex index) => (Name, Folder, Index) = (name, folder, index);

    public string Name { get; }
    /// <summary>Where it was downloaded to; null for one of the game's own.</summary>
    public string? Folder { get; }
    internal BundleIndex Index { get; }

    /// <summary>The names of what it holds, in its own order.</summary>
    public IReadOnlyList<string> Assets => Index.Assets;

    /// <summary>Null when there is none; that has been reported. A folder is given for one that was downloaded.</summary>
    public static Bundle? Load(string name, string? folder = null) => World.Current.Loaded.Hold(name, folder) is { } index ? new(name, folder, index) : null;

    /// <summary>The same, its assets already read when it comes.</summary>
    public static Promise<Bundle?> LoadAsync(string name, string? folder = null) => Background.Run(() =>
    {
        var bundle = Load(name, folder);
        bundle?.LoadAll<Asset>();
        return bundle;
    });

    /// <summary>The bundles that one needs, theirs included, each once.</summary>
    public static IReadOnlyList<string> DependenciesOf(string name)
    {
        List<string> all = [];
        void Add(string bundle)
        {
            foreach (var needed in World.Current.Loaded.Open(bundle)?.Dependencies ?? [])
                if (needed != name && !all.Contains(needed)) { all.Add(needed); Add(needed); }
        }
        Add(name);
        return all;
    }

    public T? Load<T>(string asset) where T : class =>
        !Index.Assets.Contains(asset) ? null : Resources.Load<T>(typeof(Asset).IsAssignableFrom(typeof(T)) ? $"{Name}/{asset}" : asset);

    public T[] LoadAll<T>() where T : class => [.. Assets.Select(Load<T>).OfType<T>()];

    /// <summary>It stays for others who have loaded it. Who still holds one of its assets keeps that; whoever loads it again gets a new one.</summary>
    public void Unload()
    {
        if (!isUnloaded) World.Current.Loaded.Release(Name);
        isUnloaded = true;
    }
}

/// <summary>What bundle.json says.</summary>
sealed class BundleIndex : Asset
{
    /// <summary>All files of the folder by name, unless the order matters.</summary>
    public string[] Assets { get; set; } = [];
    public string[] Dependencies { get; init; } = [];
}
