using Lunvik.House;

namespace Lunvik.Levels;

/// <summary>What has come to its end for now: the levels, or what there is to decorate.</summary>
public sealed class ContentOverParams : Asset
{
    public bool isMatch3 { get; init; }
}

/// <summary>Everything there is has been played or furnished, and more is being built.</summary>
public sealed class ContentOverPopup : TweenPopupBase
{
    const string DECORATION_OVER_TERM = "decoration_over_text", LEVELS_OVER_TERM = "levels_over_text";

    public required LocalisedText contentOverMessage { get; init; }

    protected override void OnStarted() =>
        contentOverMessage.Term = ScreenParams is ContentOverParams { isMatch3: true } ? LEVELS_OVER_TERM : DECORATION_OVER_TERM;

    [Template("Screens/ContentOver")]
    static SceneObject Build() => Kit.Popup("content_over_title", 1020, 730,
            Keepsakes.Photograph("Photograph", 376, 330, 3, new("Site") { new Rect(), new Portrait { Of = Template.At("Landscapes/BuildingSite"), UnitsInMetre = 62 } }, 18, "#ffcf5ad0").Round(270, 350),
            Kit.Sentence(LEVELS_OVER_TERM, 56, 440).Aligned(Anchor.Left).Sized(440, 330).Named("Message").At(520, 176),
            Kit.Button("content_over_button", height: 142).Named("OK").Hold(Anchor.Bottom, 0, 46))
        .With(p => new ContentOverPopup { contentOverMessage = p.LocalisedText("Message") })
        .Leading("OK", ZKMachinaTriggers.BackKey);
}
