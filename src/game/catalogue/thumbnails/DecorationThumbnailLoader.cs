using System.Collections;
using System.Numerics;
using Lunvik.House;

namespace Lunvik.Catalogue;

/// <summary>Brings the small model of one decoration into its picture.</summary>
public sealed class DecorationThumbnailLoader
{
    SceneObject? model;

    /// <summary>Null while the model is loading, and for a decoration without one.</summary>
    public SceneObject? GetModel() => model;

    public IEnumerator InstantiateThumbnailModel(SceneObject parent, DecorationConfig decorationConfig, Vector3 scale)
    {
        var template = decorationConfig.ThumbnailPrefab;
        if (decorationConfig.ThumbnailPrefabName is not "") yield return Load(decorationConfig.ThumbnailPrefabName);
        if (template is null && decorationConfig.PrefabName is not "") yield return Load(decorationConfig.PrefabName);
        template ??= decorationConfig.Prefab;
        if (template is null)
        {
            this.LogError("Could not instantiate thumbnail model for DecorationID={0}", decorationConfig.Id);
            yield break;
        }
        model = ZKApp.InstanceManager.Instantiate(template, parent);
        // A shadow that belongs on a floor would hang in the air.
        foreach (var part in model.Children.Where(static c => c.Name.Contains("shadow", StringComparison.OrdinalIgnoreCase)).ToArray()) part.DestroyNow();
        model.LocalScale = scale;
        (decorationConfig.thumbnailConfig ?? decorationConfig.Category.ThumbnailConfig).Pose(model);

        IEnumerator Load(string name)
        {
            var load = BundleResources.LoadAssetAsync<Template>(decorationConfig.AssetBundle, name);
            yield return load;
            template = load.Asset;
        }
    }
}
