/*
 * Puts the looks from SkinManager onto the component that the base class found when the object was
 * created. The base class calls ApplySkins then, when the id changes and whenever the active
 * groups change, so an override must bear being run again. A missing component or skin leaves the
 * thing as it was, except that SkinnablePrefab removes the object it had made.
 */
namespace ZKQuorl;

public sealed class SkinnableImage : SkinnableBase<Image>
{
    public override void ApplySkins()
    {
        if (SkinnableComponent is not { } image || SkinManager.GetImageSkin(skinnableId) is not { } skin) return;
        image.Colour = skin.color;
        // A skin without a sprite only recolours: the present picture stays.
        if (skin.sprite is not null) image.Sprite = skin.sprite;
    }
}

public sealed class SkinnableMaterial : SkinnableBase<Image>
{
    public override void ApplySkins()
    {
        if (SkinnableComponent is { } image && SkinManager.GetMaterialSkin(skinnableId)?.material is { } ink)
            (image.Colour, image.Light, image.Flash) = (ink.Tint, ink.Light, ink.Flash);
    }
}

public sealed class SkinnableRawImage : SkinnableBase<RawImage>
{
    public override void ApplySkins()
    {
        if (SkinnableComponent is not { } image || SkinManager.GetRawImageSkin(skinnableId) is not { } skin) return;
        image.Colour = skin.color;
        if (skin.texture is not null) image.Picture = skin.texture;
    }
}

/// <summary>Shows the key itself; <see cref="SkinnableLocalizedText"/> translates it.</summary>
public sealed class SkinnableText : SkinnableBase<Text>
{
    public override void ApplySkins()
    {
        if (SkinnableComponent is not { } text || SkinManager.GetTextSkin(skinnableId) is not { } skin) return;
        text.Colour = skin.color;
        if (skin.localeKey != "") text.Value = skin.localeKey;
    }
}

public sealed class SkinnableLocalizedText : SkinnableBase<Text>
{
    public override void ApplySkins()
    {
        if (SkinnableComponent is not { } text || SkinManager.GetTextSkin(skinnableId) is not { } skin) return;
        text.Colour = skin.color;
        // The colour is set by now, so an unknown key costs only the translation. The key goes to
        // the LocalisedText beside the text, and without that component it is not used.
        if (Localisation.Find(skin.localeKey) is null) ZKDebug.LogWarning("SkinnableLocalizedText: invalid locale key! {0}".FormatInvariant(skin.localeKey));
        else if (Object.Get<LocalisedText>() is { } localised) localised.Term = skin.localeKey;
    }
}

public sealed class SkinnableLayout : SkinnableBase<Rect>
{
    public override void ApplySkins()
    {
        if (SkinnableComponent is { } rect && SkinManager.GetLayoutSkin(skinnableId) is { } skin)
            (rect.AnchoredPosition, rect.SizeDelta) = (new(skin.x, skin.y), new(skin.width, skin.height));
    }
}

public sealed class SkinnableAnimator : SkinnableBase<StateMachine>
{
    public override void ApplySkins()
    {
        if (SkinnableComponent is not { } animator || SkinManager.GetAnimatorSkin(skinnableId)?.animatorController is not { } controller) return;
        // Each thing gets its own copy, since states remember things.
        var specimen = controller.Copy();
        // The copy only carries the machine here: its states are handed over first, then it is
        // destroyed at once so that it doesn't stay in the scene.
        if (specimen.Get<StateMachine>() is { } machine) animator.States = machine.States;
        specimen.DestroyNow();
    }
}

/// <summary>Hangs a template into its object, in place of the one of the skin before.</summary>
public sealed class SkinnablePrefab : SkinnableBase<SceneObject>
{
    SceneObject? instance;

    public override void ApplySkins()
    {
        // The old object goes even when the new skin has no template; the field then becomes null,
        // and the next run has nothing to destroy.
        if (instance.Exists()) ZKApp.InstanceManager.Destroy(instance);
        instance = SkinManager.GetPrefabSkin(skinnableId)?.prefab is { } prefab ? ZKApp.InstanceManager.Instantiate(prefab, Object) : null;
    }

    /// <summary>
    /// The template hangs in the object itself, so there is no component to look for and no error
    /// about a missing one.
    /// </summary>
    private protected override SceneObject Find() => Object;
}
