using System.Collections;

namespace ZKQuorl;

/// <summary>Tries out bundles in two sizes: the one for this screen is loaded, then its scene.</summary>
public sealed class VariantLoader : Component
{
    protected override void OnStarted() => Run(Load());

    IEnumerator Load()
    {
        var size = Screen.Height is 900 or 1080 or 1200 ? "hd" : "sd";
        var sprites = BundleResources.LoadBundleAsync("sprites." + size);
        yield return sprites;
        if (sprites.Bundle is null) Log.Warning($"load {size} failed");
        var scenes = BundleResources.LoadBundleAsync("scenes");
        yield return scenes;
        if (scenes.Bundle is null) Log.Warning("load scene failed");
        else Scenes.Load("Demo");
    }
}
