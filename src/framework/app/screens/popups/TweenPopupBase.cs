using System.Collections;

namespace ZKQuorl;

/// <summary>A popup that comes and goes as its configuration says; without one, as all popups of the kit do.</summary>
public class TweenPopupBase : ZKMachinaScreenBase
{
    ConfiguredMotion? motion;

    public TweenPopupConfig? config { get; set; }

    /// <summary>Off: what is configured moves while game time stands still.</summary>
    public bool IsTimeScaleDependent { get; set; } = true;

    /// <summary>Goes away when another popup comes over it, and comes again. Off: it stays in sight.</summary>
    public bool StackingAnimations { get; set; } = true;

    IScreenMotion? KitMotion => Get<IScreenMotion>();

    public override void Initialize()
    {
        base.Initialize();
        motion = new(Object, !IsTimeScaleDependent);
        // The kit's popups bring their own dark.
        if (KitMotion is not null) UsesDefaultModal = false;
        else if (config is null) this.LogWarning("Missing tween popup config for: {0}", Object.Name);
        // Banners have a sting of their own.
        if (KitMotion is PopupMotion) Object.Add(new DefaultSFXPopup());
    }

    protected override IEnumerator? ShowAnimation()
    {
        Object.Active = true;
        yield return config is null ? KitMotion?.Open().Play() : motion?.Show(config);
    }

    protected override IEnumerator? HideAnimation()
    {
        yield return config is null ? KitMotion?.Close().Play() : motion?.Hide(config);
        Object.Active = false;
    }

    protected override IEnumerator? FocusAnimation()
    {
        if (StackingAnimations) yield return ShowAnimation();
        yield return null;
    }

    protected override IEnumerator? LoseFocusAnimation()
    {
        if (StackingAnimations) yield return HideAnimation();
        yield return null;
    }

    protected override void OnDestroyed() => Tween.KillOf(Object);
}
