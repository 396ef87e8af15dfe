using System.Collections;

namespace Match3Base;

/// <summary>The garden closes over one screen and opens on the next. The first time there is something to learn meanwhile.</summary>
sealed class GardenCurtain : ZKMachinaAnimation
{
    const float CloseSeconds = .2f, OpenSeconds = .3f;

    public required LoadingHint Hint { get; init; }

    CanvasGroup Group => Get<CanvasGroup>()!;

    public override IEnumerator ShowAnimation()
    {
        Object.Active = true;
        yield return Group.FadeTo(1, CloseSeconds).From(0).Unscaled().Play();
        if (Hint.IsNew) yield return Hint.Come();
    }

    public override IEnumerator HideAnimation()
    {
        yield return Hint.Leave();
        yield return Group.FadeTo(0, OpenSeconds).Unscaled().Play();
        Object.Active = false;
    }

    [Template("Screens/Match3")]
    static SceneObject Build()
    {
        var hint = LoadingHint.Choose();
        var garden = Kit.Picture("scenes/garden");
        garden.Get<Image>()!.Sprite = Sprite.At("scenes/garden").Soft;
        var curtain = new SceneObject("Curtain")
        {
            Rect.Filling(), new CanvasGroup { Alpha = 0 }, new GardenCurtain { Hint = hint.Get<LoadingHint>()! },
            new SceneObject("Garden") { Rect.Filling(), new Cover(), garden }, hint,
        };
        return new SceneObject("Match3") { Rect.Filling(), curtain }.With(_ => new Match3LoadScreen { LoadingAnimation = curtain.Get<GardenCurtain>(), UsesDefaultModal = false });
    }
}
