/*
 * Turns a TweenPopupConfig into tweens on one view. Show and Hide each make up to three of them,
 * with null for a kind that is switched off, and Together plays the rest as one sequence, which
 * the caller gets back to wait for.
 */
using System.Numerics;

namespace ZKQuorl;

/// <summary>Plays a popup's motions on its view. Each sets its start at once, before anything is drawn.</summary>
sealed class ConfiguredMotion(SceneObject view, bool unscaled = false)
{
    public Sequence Show(TweenPopupConfig c) => Together(
        c.UseAlpha ? Alpha(c.StartAlpha, 1, c.InDuration, c.AlphaDelay).Ease(c.AlphaInEase) : null,
        c.UseTranslation ? Translation(c.BeforeShowPosition, c.StablePosition, c.InDuration, c.TransitionInDelay).Ease(c.TranslationInEase) : null,
        c.UseScale ? Scale(c.StartScale, c.StableScale, c.InDuration, c.ScaleDelay).Ease(c.ScaleInEase) : null);

    /// <summary>
    /// Starts from the resting values, alpha 1, StablePosition and StableScale, and not from where
    /// the view happens to be.
    /// </summary>
    public Sequence Hide(TweenPopupConfig c) => Together(
        c.UseAlpha ? Alpha(1, c.EndAlpha, c.OutDuration, c.AlphaDelay).Ease(c.AlphaOutEase) : null,
        c.UseTranslation ? Translation(c.StablePosition, c.AfterShowPosition, c.OutDuration, c.TransitionOutDelay).Ease(c.TranslationOutEase) : null,
        c.UseScale ? Scale(c.StableScale, c.EndScale, c.OutDuration, c.ScaleDelay).Ease(c.ScaleOutEase) : null);

    Sequence Together(params ReadOnlySpan<Tween?> tweens)
    {
        var all = Sequence.Of().For(view).Unscaled(unscaled);
        // Each tween goes in at 0, so they overlap and only their own delays set them apart. With
        // none, the empty sequence is still returned, never null.
        foreach (var tween in tweens)
            if (tween is not null) all.Insert(0, tween);
        return all.Play();
    }

    Tween<float> Alpha(float from, float to, float duration, float delay)
    {
        // The first fade adds the group if the view has none, and later ones find it again.
        var group = view.Get<CanvasGroup>() ?? view.Add<CanvasGroup>();
        return Tween.To(() => group.Alpha, v => group.Alpha = v, to, duration, group).From(from).Delay(delay);
    }

    Tween<Vector2> Translation(Vector3 from, Vector3 to, float duration, float delay)
    {
        var rect = view.Rect;
        // Only X and Y of the configured positions are used.
        return Tween.To(() => rect.AnchoredPosition, v => rect.AnchoredPosition = v, new(to.X, to.Y), duration, rect).From(new(from.X, from.Y)).Delay(delay);
    }

    Tween<Vector3> Scale(float from, float to, float duration, float delay) =>
        view.ScaleTo(to, duration).From(new(from)).Delay(delay);
}
