/*
 * Gives out one shared object for each path, read on first request and remembered, failures
 * included. Assets are kept by path alone, other kinds by type and path. Bundles are counted by
 * Hold and Release, and when the last holder lets go, Close forgets the bundle's assets, so that
 * the next load reads them again. The lock may be entered again by the thread that has it, which
 * reading needs: an asset that names another comes back to Get.
 */
namespace Engine;

/// <summary>What has been loaded already.</summary>
sealed class ResourceCache
{
    // One loads at a time: assets point to each other, and nobody may get one that is half read.
    readonly Lock entry = new();
    /// <summary>
    /// Null marks a path that was tried and gave nothing.
    /// </summary>
    readonly Dictionary<string, Asset?> assets = [];
    readonly Dictionary<(Type, string), object?> others = [];
    /// <summary>
    /// Only bundles with a folder of their own; the others are looked for under "bundles" in the
    /// content.
    /// </summary>
    readonly Dictionary<string, ContentFolder> bundles = [];
    /// <summary>
    /// How many Hold calls are still open for each bundle; an entry is never 0.
    /// </summary>
    readonly Dictionary<string, int> holders = [];

    public object? Get(Type type, string path)
    {
        lock (entry)
        {
            if (typeof(Asset).IsAssignableFrom(type)) return Get(path);
            // A null is remembered too, so a missing thing is looked for once.
            if (!others.TryGetValue((type, path), out var thing)) others[(type, path)] = thing = Kinds.Load(type, path);
            return thing;
        }
    }

    Asset? Get(string path)
    {
        if (assets.TryGetValue(path, out var known)) return known;
        return FileOf(path) is { } file ? Read(path, file, typeof(Asset)) : assets[path] = null;
    }

    Asset? Read(string path, string file, Type type)
    {
        new AssetReader(path).Read(File.ReadAllBytes(file), type, asset => assets[path] = asset);
        // What can't be read is reported once.
        return assets.TryGetValue(path, out var read) ? read : assets[path] = null;
    }

    /// <summary>Among the resources or, by its first name, in a bundle.</summary>
    string? FileOf(string path)
    {
        var content = World.Current.Content;
        if (content.File("resources", path + ".json") is { } file) return file;
        // Only the first slash divides: "a/b/c" is the asset "b/c" in bundle "a".
        return path.Split('/', 2) is [var bundle, var asset] && bundles.TryGetValue(bundle, out var folder)
            ? folder.File("", asset + ".json")
            : content.File("bundles", path + ".json");
    }

    public BundleIndex? Hold(string bundle, string? folder)
    {
        lock (entry)
        {
            // Who has it goes on with what there was; another folder counts from the next time.
            if (folder is not null && !holders.ContainsKey(bundle))
            {
                // Drops what was read or found missing under this name before, or the new folder's
                // files would stay hidden behind it.
                Close(bundle);
                bundles[bundle] = new(folder);
            }
            if (Open(bundle) is not { } index) return null;
            // Counted only once the index has been read, so a failed Hold needs no Release.
            holders[bundle] = holders.GetValueOrDefault(bundle) + 1;
            return index;
        }
    }

    public void Release(string bundle)
    {
        lock (entry)
        {
            // Needs an earlier Hold. After two of them, the first Release only brings the count
            // from 2 to 1.
            if (--holders[bundle] > 0) return;
            holders.Remove(bundle);
            Close(bundle);
        }
    }

    public BundleIndex? Open(string bundle)
    {
        lock (entry)
        {
            var path = bundle + "/bundle";
            // A remembered null doesn't match, so a bundle that failed is tried again.
            if (assets.GetValueOrDefault(path) is BundleIndex known) return known;
            if (FileOf(path) is not { } file) { Log.Error($"There is no bundle \"{bundle}\""); return null; }
            if (Read(path, file, typeof(BundleIndex)) is not BundleIndex index) return null;
            // An index that lists nothing stands for every JSON file in its folder but itself.
            if (index.Assets.Length == 0) index.Assets = [.. new ContentFolder(Path.GetDirectoryName(file)!).Files("", "", ".json").Where(a => a != "bundle")];
            return index;
        }
    }

    void Close(string bundle)
    {
        bundles.Remove(bundle);
        // The slash keeps bundle "ab" when "a" is closed.
        foreach (var path in assets.Keys.Where(p => p.StartsWith(bundle + "/")).ToArray()) assets.Remove(path);
    }
}
