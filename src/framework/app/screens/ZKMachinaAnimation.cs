using System.Collections;

namespace ZKQuorl;

/// <summary>Lets a part of a screen come and go. Whoever asks runs the routine to its end.</summary>
public abstract class ZKMachinaAnimation : Component
{
    public abstract IEnumerator ShowAnimation();
    public abstract IEnumerator HideAnimation();
}

/// <summary>Comes and goes by two triggers of the state machine on its object, and ends with the hiding.</summary>
public sealed class ZKMachinaAnimatorAnimation : ZKMachinaAnimation
{
    StateMachine? currentAnimator;

    public string ShowTriggerName { get; set; } = "";
    public string HideTriggerName { get; set; } = "";

    protected override void OnCreated() => currentAnimator = Get<StateMachine>();

    public override IEnumerator ShowAnimation()
    {
        Object.Active = true;
        yield return PlaySequence(ShowTriggerName);
    }

    public override IEnumerator HideAnimation() => PlaySequence(HideTriggerName);

    public IEnumerator PlaySequence(string triggerName)
    {
        if (currentAnimator is null)
        {
            yield return null;
            yield break;
        }
        float length = currentAnimator.After(triggerName)?.Length ?? 0;
        currentAnimator.Set(triggerName);
        yield return Wait.Seconds(length);
        if (triggerName == HideTriggerName && this.Exists()) Object.Destroy();
    }
}

/// <summary>Comes and goes like a popup, any number of times.</summary>
public sealed class TweenAnimation : ZKMachinaAnimation
{
    ConfiguredMotion? motion;

    public TweenPopupConfig? config { get; set; }

    protected override void OnCreated()
    {
        motion = new(Object);
        if (config is null) this.LogWarning("Missing tween popup config for: {0}", Object.Name);
    }

    public override IEnumerator ShowAnimation()
    {
        Object.Active = true;
        yield return config is null ? null : motion?.Show(config);
    }

    public override IEnumerator HideAnimation()
    {
        yield return config is null ? null : motion?.Hide(config);
    }

    protected override void OnDestroyed() => Tween.KillOf(Object);
}
