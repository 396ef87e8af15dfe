using System.Collections;
using ZKQuorl.Flow;

namespace Match3Base;

/// <summary>The garden closes over one screen and opens on the next. Where that takes long, something moves meanwhile.</summary>
public sealed class GardenCurtain : ZKMachinaAnimation
{
    const float CloseSeconds = .12f, OpenSeconds = .15f, Long = .8f;

    Routine? hint;

    public required LoadingHint Hint { get; init; }

    CanvasGroup Group => Get<CanvasGroup>()!;

    /// <summary>Nothing of what lies behind it can be seen.</summary>
    public bool IsShut => Group.Alpha >= 1;

    public override IEnumerator ShowAnimation()
    {
        Object.Active = true;
        yield return Group.FadeTo(1, CloseSeconds).From(0).Unscaled().Play();
        if (Hint.IsNew) hint = Run(Entertain());
    }

    IEnumerator Entertain()
    {
        yield return Wait.RealSeconds(Long);
        yield return Hint.Come();
    }

    public override IEnumerator HideAnimation()
    {
        hint?.Stop();
        var leaving = Run(Hint.Leave());
        // Only what is written wants to be read.
        if (Hint.Card is not null) yield return leaving;
        yield return Group.FadeTo(0, OpenSeconds).Unscaled().Play();
        Object.Active = false;
    }

    public static SceneObject Make() => Make(LoadingHint.Wordless());

    static SceneObject Make(SceneObject hint)
    {
        var garden = Kit.Picture(Screen.Width < Screen.Height ? "scenes/garden-tall" : "scenes/garden");
        var picture = garden.Get<Image>()!;
        picture.Sprite = picture.Sprite!.Soft;
        return new("Curtain")
        {
            // It closes over popups that are still leaving, too.
            Rect.Filling(), new Canvas { HasOwnOrder = true, Order = ZKMachinaConstants.LAYER_ORDER[ZKMachinaLayer.Transition] }, new CanvasGroup { Alpha = 0 },
            new SceneObject("Garden") { Rect.Filling(), new Cover(), garden }, hint,
            new GardenCurtain { Hint = hint.Get<LoadingHint>()! },
        };
    }

    [Template("Screens/Match3")]
    static SceneObject Build()
    {
        var curtain = Make(LoadingHint.Choose());
        return new SceneObject("Match3") { Rect.Filling(), curtain }.With(_ => new Match3LoadScreen { LoadingAnimation = curtain.Get<GardenCurtain>(), UsesDefaultModal = false });
    }
}
