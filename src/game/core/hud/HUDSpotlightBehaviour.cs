namespace Lunvik.HUD;

/// <summary>The dark between what the player is shown and all the rest. It keeps touches from that.</summary>
public sealed class HUDSpotlightBehaviour : Component
{
    Tween? fading;
    float goal;

    CanvasGroup Group => Get<CanvasGroup>()!;

    public bool IsShown => Group.Alpha > 0;

    public void Show(Ease ease, float time)
    {
        if (!Object.Active)
        {
            Group.Alpha = 0;
            Object.Active = true;
        }
        // The dark also comes back when it was just leaving.
        if (goal < 1) Fade(1, ease, time);
    }

    public void Hide(Ease ease, float time)
    {
        if (goal > 0) Fade(0, ease, time).OnComplete(() => Object.Active = false);
    }

    Tween Fade(float to, Ease ease, float time)
    {
        fading?.Kill();
        goal = to;
        return fading = Group.FadeTo(to, time).Ease(ease).Unscaled().Play();
    }

    [Template("HUD/Dark")]
    public static SceneObject Build() => new("Dark") { Rect.Filling(-400), new CanvasGroup(), new Image { Colour = Paint.Dark }, new HUDSpotlightBehaviour() };
}
