/*
 * Fades its CanvasGroup in when it starts and out when the screen in front begins to hide, in
 * unscaled time; a new fade ends the running one.
 */
namespace ZKQuorl.Flow;

/// <summary>Lets the dark behind a popup come and go with it. When one popup follows another, the dark stays.</summary>
sealed class ModalMotion : Component
{
    const float Seconds = .18f;

    CanvasGroup group = null!;
    ZKMachinaScreenBase? screen;

    protected override void OnCreated()
    {
        group = Get<CanvasGroup>()!;
        var before = Scenes.All<ModalMotion>().Find(m => m != this);
        // Goes on from another dark's alpha: if that stands at .6, this one starts at .6 and not
        // at 0.
        group.Alpha = before?.group.Alpha ?? 0;
    }

    protected override void OnStarted()
    {
        // The screen must be the next sibling; without it no fade starts.
        if (Object.Parent?.Children.ElementAtOrDefault(Object.Place + 1)?.Get<ZKMachinaScreenBase>() is not { } front) return;
        screen = front;
        screen.OnBeginHide += Leave;
        Fade(1);
    }

    protected override void OnDestroyed()
    {
        if (screen is not null) screen.OnBeginHide -= Leave;
        Tween.KillOf(Object);
    }

    void Leave() => Fade(0);

    void Fade(float to)
    {
        Tween.KillOf(Object);
        Tween.To(() => group.Alpha, a => group.Alpha = a, to, Seconds, Object).Unscaled().Play();
    }
}
