namespace Engine;

/// <summary>Content by its path: configuration assets, templates, drawings, sounds, texts.</summary>
public static class Resources
{
    /// <summary>The same object each time; null when there is none, or one of another type.</summary>
    public static T? Load<T>(string path) where T : class => World.Current.Loaded.Get(typeof(T), path) as T;

    /// <summary>The assets of this type in a folder and those below it, in the order of their names.</summary>
    public static T[] LoadAll<T>(string folder) where T : Asset =>
        [.. World.Current.Content.Files("resources", folder, ".json").Select(Load<T>).OfType<T>()];
}

/// <summary>What has been loaded already.</summary>
sealed class ResourceCache
{
    // One loads at a time: assets point to each other, and nobody may get one that is half read.
    readonly Lock entry = new();
    readonly Dictionary<string, Asset?> assets = [];
    readonly Dictionary<(Type, string), object?> others = [];

    public object? Get(Type type, string path)
    {
        lock (entry)
        {
            if (typeof(Asset).IsAssignableFrom(type)) return Asset(path);
            if (!others.TryGetValue((type, path), out var thing)) others[(type, path)] = thing = Kinds.Load(type, path);
            return thing;
        }
    }

    Asset? Asset(string path)
    {
        if (assets.TryGetValue(path, out var known)) return known;
        if (World.Current.Content.File("resources", path + ".json") is not { } file) return assets[path] = null;
        new AssetReader(path).Read(File.ReadAllBytes(file), asset => assets[path] = asset);
        return assets.GetValueOrDefault(path);
    }
}
