using System.Collections;

namespace Match3Base;

/// <summary>The garden closes over one screen and opens on the next. Where that takes long, the first time, there is something to learn meanwhile.</summary>
public sealed class GardenCurtain : ZKMachinaAnimation
{
    const float CloseSeconds = .2f, OpenSeconds = .3f, Long = .8f;

    Routine? hint;

    internal LoadingHint? Hint { get; init; }

    CanvasGroup Group => Get<CanvasGroup>()!;

    /// <summary>Nothing of what lies behind it can be seen.</summary>
    public bool IsShut => Group.Alpha >= 1;

    public override IEnumerator ShowAnimation()
    {
        Object.Active = true;
        yield return Group.FadeTo(1, CloseSeconds).From(0).Unscaled().Play();
        if (Hint is { IsNew: true }) hint = Run(Teach());
    }

    IEnumerator Teach()
    {
        yield return Wait.RealSeconds(Long);
        yield return Hint!.Come();
    }

    public override IEnumerator HideAnimation()
    {
        hint?.Stop();
        if (Hint is not null) yield return Hint.Leave();
        yield return Group.FadeTo(0, OpenSeconds).Unscaled().Play();
        Object.Active = false;
    }

    public static SceneObject Make()
    {
        var garden = Kit.Picture(Screen.Width < Screen.Height ? "scenes/garden-tall" : "scenes/garden");
        var picture = garden.Get<Image>()!;
        picture.Sprite = picture.Sprite!.Soft;
        return new("Curtain") { Rect.Filling(), new CanvasGroup { Alpha = 0 }, new SceneObject("Garden") { Rect.Filling(), new Cover(), garden } };
    }

    [Template("Screens/Match3")]
    static SceneObject Build()
    {
        var hint = LoadingHint.Choose();
        var curtain = Make().With(hint).With(_ => new GardenCurtain { Hint = hint.Get<LoadingHint>() });
        return new SceneObject("Match3") { Rect.Filling(), curtain }.With(_ => new Match3LoadScreen { LoadingAnimation = curtain.Get<GardenCurtain>(), UsesDefaultModal = false });
    }
}
