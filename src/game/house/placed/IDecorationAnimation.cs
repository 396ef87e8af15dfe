/*
 * Gives decorations their motion on arrival, either by tweens or by triggers of a state machine.
 * Both kinds start the motion themselves and return null, so there is no routine for the caller to
 * run.
 */
using System.Collections;
using System.Numerics;

namespace Lunvik.House;

/// <summary>How a thing moves when it comes to its place.</summary>
public interface IDecorationAnimation
{
    IEnumerator? PlaceAnimation();
    IEnumerator? PreviewAnimation();
}

/// <summary>It drops in, is squashed and wobbles.</summary>
public sealed class TweenDecorationAnim : Component, IDecorationAnimation
{
    /// <summary>
    /// The dust in HouseEffects takes this as its delay, so a change here moves both.
    /// </summary>
    internal const float FallSeconds = .22f;
    const float defaultTime = .8f, Fall = .5f;
    const int defaultDeformations = 4;

    static readonly Vector3 defaultVerticalPunch = new(.02f, -.4f, .02f), defaultHorizontalPunch = new(-.2f, .02f, .02f);

    Tween? tween;
    bool stands;

    public bool IsHorizontal { get; init; }

    public IEnumerator? PlaceAnimation()
    {
        // Ending the former motion first keeps two punches from working on the scale at once.
        tween?.Kill(complete: true);
        Tween motion = Object.PunchScale(IsHorizontal ? defaultHorizontalPunch : defaultVerticalPunch, defaultTime, defaultDeformations);
        // Only the first call drops it: .22 s of fall, then .8 s of punch. Later calls just punch,
        // even during the fall, since stands is set at once.
        if (stands) SetBouncing(true);
        else motion = Sequence.Of(Drop(), motion);
        stands = true;
        tween = motion.OnComplete(() => SetBouncing(false)).Play();
        return null;
    }

    /// <summary>Its shadow waits for it on the floor.</summary>
    Tween Drop()
    {
        SetBouncing(true);
        // The present height is where it lands, so it must be in its place before the first call:
        // at 0 it starts from .5.
        return Object.LocalMoveYTo(Object.LocalPosition.Y, FallSeconds).From(Object.LocalPosition.Y + Fall).Ease(Ease.InQuad);
    }

    void SetBouncing(bool isBouncing)
    {
        foreach (var part in Object.AllInChildren<MeshRenderer>(inactive: true)) part.IsBouncing = isBouncing;
    }

    public IEnumerator? PreviewAnimation() => PlaceAnimation();

    protected override void OnDestroyed() => tween?.Kill(complete: true);
}

/// <summary>It moves as its machine says.</summary>
public sealed class AnimatorDecorationAnim : Component, IDecorationAnimation
{
    public required StateMachine animator { get; init; }

    public IEnumerator? PlaceAnimation()
    {
        animator.Set("Place");
        return null;
    }

    public IEnumerator? PreviewAnimation()
    {
        animator.Set("Preview");
        return null;
    }
}
