using ZKQuorl;
using ZKQuorl.Flow;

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
            Photograph().At(64, 166).Turned(3),
            Kit.Sentence(LEVELS_OVER_TERM, 56, 440).Aligned(Anchor.Left).Sized(440, 330).Named("Message").At(520, 176),
            Kit.Button("content_over_button", height: 142).Named("OK").Hold(Anchor.Bottom, 0, 46))
        .With(p => new ContentOverPopup { contentOverMessage = p.Below("Message").Get<LocalisedText>()! })
        .Leading("OK", ZKMachinaTriggers.BackKey);

    /// <summary>Hangs there by a strip of tape.</summary>
    static SceneObject Photograph()
    {
        const float Width = 412, Height = 368, Edge = 20;
        var picture = new SceneObject("Picture") { Rect.Filling(Edge), new Portrait { Of = Template.At("Landscapes/BuildingSite"), UnitsInMetre = 62 } };
        var tape = new SceneObject("Tape") { new Rect { Size = new(146, 40) }, new Image { Colour = "#ffcf5ad0", TakesTouches = false } };
        return Kit.Card(CardLook.Plain, Width, Height, picture, tape.Hold(Anchor.Top, 0, 20).Turned(-8)).Named("Photograph");
    }
}
