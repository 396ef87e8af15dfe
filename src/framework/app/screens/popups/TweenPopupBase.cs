using System.Collections;

namespace ZKQuorl;

/// <summary>A popup that comes and goes as its configuration says.</summary>
public class TweenPopupBase : ZKMachinaScreenBase
{
    PopupMotion? motion;

    public TweenPopupConfig? config { get; set; }

    /// <summary>Off: it moves while game time stands still.</summary>
    public bool IsTimeScaleDependent { get; set; } = true;

    /// <summary>Goes away when another popup comes over it, and comes again. Off: it stays in sight.</summary>
    public bool StackingAnimations { get; set; } = true;

    public override void Initialize()
    {
        base.Initialize();
        motion = new(Object, !IsTimeScaleDependent);
        if (config is null) this.LogWarning("Missing tween popup config for: {0}", Object.Name);
    }

    protected override IEnumerator? ShowAnimation()
    {
        Object.Active = true;
        yield return config is null ? null : motion?.Show(config);
    }

    protected override IEnumerator? HideAnimation()
    {
        yield return config is null ? null : motion?.Hide(config);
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
