using System.Collections;
using System.Numerics;

namespace Lunvik.House;

/// <summary>A piece of furniture, or several of a kind. It tells when all of them stand.</summary>
public sealed class PrefabDecorationView : DecorationView
{
    readonly List<SceneObject> gameObjects = [];
    readonly List<MeshRenderer> meshes = [];
    readonly Action<PrefabDecorationView> onInitCallback;
    readonly List<MeshRenderer>? replaced;
    List<IDecorationAnimation> decorationAnimations = [];
    bool isShown, isDisposed;
    int ready;

    /// <param name="transforms">Where its copies stand in the parent; none for a single one in its middle.</param>
    /// <param name="replaced">What goes when it comes, before the player's eyes: it isn't seen before its shadow is there.</param>
    public PrefabDecorationView(DecorationConfig decoration, SceneObject parent, CloneTransform[] transforms, IDecorationAnimation? animation, Action<PrefabDecorationView> onInitCallback, List<MeshRenderer>? replaced = null)
        : base(animation, decoration)
    {
        (this.onInitCallback, this.replaced, isShown) = (onInitCallback, replaced, replaced is null);
        CloneTransform[] places = transforms is [] ? [CloneTransform.DefaultTransform()] : transforms;
        foreach (var place in places) ZKApp.CoroutineManager.Run(InstantiateDecoration(parent, place, places.Length));
    }

    IEnumerator InstantiateDecoration(SceneObject parent, CloneTransform place, int count)
    {
        var prefab = Decoration.Prefab;
        if (Decoration.PrefabName is not "")
        {
            var load = BundleResources.LoadAssetAsync<Template>(Decoration.AssetBundle, Decoration.PrefabName);
            yield return load;
            prefab = load.Asset;
        }
        if (prefab is null)
        {
            this.LogError($"Could not load prefab for DecorationID={Decoration.Id}");
            yield break;
        }
        // It comes as a whole, and whoever asked may measure it.
        var models = prefab.Sample.AllInChildren<MeshRenderer>(inactive: true).ConvertAll(static m => m.Model);
        yield return Model.Built(models);
        // Its place may be gone with the house, or it was put aside while it was on its way.
        if (isDisposed || !parent.Exists()) yield break;
        var instance = ZKApp.InstanceManager.Instantiate(prefab, parent);
        (instance.LocalScale, instance.LocalPosition, instance.LocalAngles) = (Vector3.One, place.position, place.rotation);
        instance.Active = isShown;
        gameObjects.Add(instance);
        meshes.AddRange(instance.AllInChildren<MeshRenderer>(inactive: replaced is not null));
        yield return Model.Built(models);
        if (++ready < count || isDisposed) yield break;
        if (replaced is not null)
        {
            yield return MeshRenderer.Foresee(meshes, replaced);
            yield return Model.Built(models);
        }
        if (!isDisposed) Init();
    }

    void Init()
    {
        decorationAnimations = gameObjects.ConvertAll(static o => o.Get<IDecorationAnimation>() ?? o.Add(new TweenDecorationAnim()));
        onInitCallback(this);
    }

    public override void Show() => SetShown(true);
    public override void Hide() => SetShown(false);

    void SetShown(bool shown)
    {
        isShown = shown;
        foreach (var instance in gameObjects) instance.Active = shown;
    }

    public override void Dispose()
    {
        isDisposed = true;
        foreach (var instance in gameObjects.Where(static o => o.Exists()))
        {
            // At once: what takes its place would be seen, and lit, together with it.
            instance.Active = false;
            ZKApp.InstanceManager.Destroy(instance);
        }
    }

    public override void PlayPreviewAnimation() => decorationAnimations.ForEach(static a => a.PlaceAnimation());

    public override void PlayPlaceAnimation()
    {
        base.PlayPlaceAnimation();
        foreach (var instance in gameObjects) ParticleSystemController.PlayOnce(Template.At("FX/PlaceDecorationFX")!, position: instance.Position);
        PlayPreviewAnimation();
    }

    public override void AddPreviewFeedback()
    {
        ZKApp.Audio.PlaySound("sfx_customization_object_preview_bounce");
        Brighten(meshes, true);
    }

    public override void RemovePreviewFeedback() => Brighten(meshes, false);

    /// <summary>The boxes that hold its parts, for touches.</summary>
    public List<Bounds> GetRenderersBounds() => meshes.ConvertAll(static m => m.Bounds);
}
