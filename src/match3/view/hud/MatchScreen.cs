using System.Collections;

namespace Match3Base;

/// <summary>The garden closes over one screen and opens on the next.</summary>
sealed class GardenCurtain : ZKMachinaAnimation
{
    const float CloseSeconds = .2f, OpenSeconds = .3f;

    CanvasGroup Group => Get<CanvasGroup>()!;

    public override IEnumerator ShowAnimation()
    {
        Object.Active = true;
        yield return Group.FadeTo(1, CloseSeconds).From(0).Unscaled().Play();
    }

    public override IEnumerator HideAnimation()
    {
        yield return Group.FadeTo(0, OpenSeconds).Unscaled().Play();
        Object.Active = false;
    }

    [Template("Screens/Match3")]
    static SceneObject Build()
    {
        var curtain = new SceneObject("Curtain")
        {
            Rect.Filling(), new CanvasGroup { Alpha = 0 }, new GardenCurtain(),
            new SceneObject("Garden") { Rect.Filling(), new Cover(), Kit.Picture("scenes/garden") },
        };
        return new SceneObject("Match3") { Rect.Filling(), curtain }.With(_ => new Match3LoadScreen { LoadingAnimation = curtain.Get<GardenCurtain>(), UsesDefaultModal = false });
    }
}
