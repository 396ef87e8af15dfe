using ZKMatch3Base;
using ZKQuorl.Flow;

namespace Match3Base;

/// <summary>For a screen that speaks of one booster.</summary>
public sealed class ScreenBoosterParams : Asset
{
    public required Match3BoosterBase booster { get; init; }
}

/// <summary>Shows a packet of seeds that can be had from now on.</summary>
public sealed class NewBoosterPopup : TweenPopupBase
{
    const float DropSeconds = .3f, Height = 420;

    public required SpriteWithHolder Seeds { get; init; }
    public required LocalisedText Says { get; init; }

    protected override void OnStarted()
    {
        if (ScreenParams is not ScreenBoosterParams { booster: { } booster }) return;
        Seeds.SpriteImage.Sprite = booster.Icon;
        Says.Term = booster.DescriptionLocaleKey;
        var packet = Seeds.SpriteImage.Object;
        Sequence.Of(
            packet.Rect.SlideYTo(0, DropSeconds).From(Height).Ease(Ease.InQuad),
            packet.ScaleTo(new System.Numerics.Vector3(1.14f, .84f, 1), .08f),
            packet.ScaleTo(1, .24f).Ease(Ease.OutBack)).Unscaled().Play();
    }

    [Template("Screens/BoosterTutorial")]
    static SceneObject Build()
    {
        var popup = OfferStage.Popup("new_seeds_title", Kit.Picture("boosters/seeds-bombs", 236).Named("Picture").Hold(Anchor.Middle), null, Kit.Button("ok").Named("Ok"));
        var stage = popup.Below("Stage");
        foreach (var (x, y, size) in new[] { (-200f, 40f, 60f), (216f, 60f, 72f), (170f, -100f, 48f), (-236f, -76f, 40f), (286f, -46f, 40f) })
            stage.Add(Kit.Picture("particles/glint", size).Named("Spark").Hold(Anchor.Middle, x, y));
        return popup.With(p => new NewBoosterPopup { Seeds = stage.Get<SpriteWithHolder>()!, Says = p.LocalisedText("Says") })
            .Leading("Ok", ZKMachinaTriggers.BackKey);
    }
}
