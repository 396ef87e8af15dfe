namespace Engine;

/// <summary>How a banner comes and goes: the strip opens from its middle, somebody rises from it, the words follow; all of it leaves to the left.</summary>
public sealed class BannerMotion : Component, IScreenMotion
{
    const float OpenSeconds = .2f, RiseSeconds = .26f, PopSeconds = .24f, Apart = .06f, AwaySeconds = .22f, Beyond = 2400;

    Sequence? last;

    public Sequence Open()
    {
        last?.Kill(complete: true);
        var (strip, dark) = (Object.Below("Banner"), Object.Below("Dark").Get<CanvasGroup>()!);
        var somebody = strip.Below("Stage").Children[0];
        float stands = somebody.Rect.AnchoredPosition.Y;
        var opening = Sequence.Together(
            Dusk.Take(dark),
            strip.ScaleTo(1, OpenSeconds).From(new(1, 0, 1)).Ease(Ease.OutQuad),
            somebody.Rect.SlideYTo(stands, RiseSeconds).From(stands - somebody.Rect.Height).Delay(OpenSeconds / 2).Ease(Ease.OutBack));
        float at = OpenSeconds;
        foreach (var part in strip.Children)
        {
            if (part.Name == "Stage" || !part.Active) continue;
            opening.Insert(at, part.ScaleTo(part.LocalScale, PopSeconds).From(0).Ease(Ease.OutBack));
            at += Apart;
        }
        return last = opening.For(Object).Unscaled();
    }

    public Sequence Close()
    {
        last?.Kill(complete: true);
        var dark = Object.Below("Dark").Get<CanvasGroup>()!;
        last = Sequence.Of(Object.Below("Banner").Rect.SlideXTo(-Beyond, AwaySeconds).Ease(Ease.InQuad)).For(Object).Unscaled();
        // What shines in it goes with it. A plain dark is left to the popup that may follow.
        if (dark.Object.Children.Count > 0) last.Insert(0, dark.FadeTo(0, AwaySeconds));
        else Dusk.Leave(Object, dark);
        return last;
    }
}
