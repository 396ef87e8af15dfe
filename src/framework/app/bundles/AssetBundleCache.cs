/*
 * Keeps each loaded bundle under its name, together with a count of what still holds it. Adding a
 * bundle raises the counters of all that its manifest entry lists, and removing it lowers them
 * again. A counter that falls to zero removes its bundle as well, so RemoveBundle and
 * RemoveReferenceToBundle call each other down the chain of needs.
 */
using System.Diagnostics.CodeAnalysis;

namespace ZKQuorl;

/// <summary>The loaded bundles. Each counts the loaded bundles that need it, and one more when it was asked for by name.</summary>
public sealed class AssetBundleCache(Func<string, IReadOnlyList<string>> manifest)
{
    readonly Dictionary<string, Bundle> loadedBundles = [];
    readonly Dictionary<string, int> referenceCounters = [];

    public bool TryGetBundle(string bundleName, [NotNullWhen(true)] out Bundle? bundle) => loadedBundles.TryGetValue(bundleName, out bundle);
    public bool IsBundleLoaded(string bundleName) => loadedBundles.ContainsKey(bundleName);

    public void AddBundle(string bundleName, Bundle bundle, bool isDependency)
    {
        if (!loadedBundles.TryAdd(bundleName, bundle))
        {
            Log.Error("Can not load two bundles with the same name!", bundleName);
            return;
        }
        if (!isDependency) AddReferenceToBundle(bundleName);
        // Needs are counted whether they are loaded or not: when A needs B, adding A as asked for
        // by name gives A 1 and B 1, and B itself may come later.
        foreach (var needed in manifest(bundleName)) AddReferenceToBundle(needed);
    }

    public void AddReferenceToBundle(string bundleName) =>
        referenceCounters[bundleName] = referenceCounters.GetValueOrDefault(bundleName) + 1;

    public void RemoveBundle(string bundleName, bool ignoreReferenceCount)
    {
        if (!loadedBundles.TryGetValue(bundleName, out var bundle))
        {
            Log.Warning(bundleName + " is already unloaded!");
            return;
        }
        foreach (var needed in manifest(bundleName)) RemoveReferenceToBundle(needed);
        bool counted = referenceCounters.TryGetValue(bundleName, out int count);
        if (counted) referenceCounters[bundleName] = --count;
        // A count of 2 has become 1, so the bundle stays. Coming from RemoveReferenceToBundle the
        // count was 0 already and is now -1, which unloads it just as 0 does.
        if (!ignoreReferenceCount && (!counted || count > 0)) return;
        referenceCounters.Remove(bundleName);
        loadedBundles.Remove(bundleName);
        bundle.Unload();
    }

    public void RemoveReferenceToBundle(string bundleName)
    {
        if (!referenceCounters.TryGetValue(bundleName, out int count))
        {
            Log.Error("There isn't a reference counter for " + bundleName);
            return;
        }
        referenceCounters[bundleName] = --count;
        if (count <= 0) RemoveBundle(bundleName, false);
    }
}
