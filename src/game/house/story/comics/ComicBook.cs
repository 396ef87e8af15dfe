using Lunvik.Core;
using ZKQuorl.Flow;

namespace Lunvik.House;

/// <summary>A comic as it lies before the reader.</summary>
static class ComicBook
{
    const float Width = 1920, Height = 1080, Margin = 80, Edge = 24, Gap = 40, TurnSeconds = .6f;

    // How far each layer of a picture may go.
    static readonly (string Name, float Way)[] layers = [("far", 20), ("middle", 45), ("near", 80)];

    public static SceneObject Build(IReadOnlyList<ComicPicture> pictures)
    {
        var pages = pictures.Select(Page).ToArray();
        var book = Kit.Box("Pages", Width, Height, pages).Hold(Anchor.Middle);
        book.Add(new Mask());
        var skip = Kit.Button("skip", Look.Blue, 200, 108).Named("Skip").Hold(Anchor.UpperRight, -30, -28).With(_ => new SkipButton());
        return new("Comic")
        {
            new Canvas { Order = ZKMachinaConstants.LAYER_ORDER[ZKMachinaLayer.Popup] }, new CanvasGroup(),
            new SceneObject("Table") { Rect.Filling(-2), new FullScreenTouchArea(), new Image { Colour = Paint.Violet, TakesTouches = false } },
            book, new SceneObject("Edges") { Rect.Filling(), new SafeArea(), skip },
            new Timeline
            {
                IsUnscaled = true,
                Tracks =
                [
                    new ClipTimelineTrack([.. pages.Select((page, i) => new PageClip(page, i > 0 ? pages[i - 1] : null) { Start = i * TurnSeconds, Length = TurnSeconds })]),
                    new ClipTimelineTrack([.. pages.Select((_, i) => new WaitForTouchClip { Start = (i + 1) * TurnSeconds })]),
                ],
                // The last page waits, too.
                Duration = (pages.Length + .1) * TurnSeconds,
            },
            new TouchGoesOn(),
        };
    }

    static SceneObject Page(ComicPicture picture, int number)
    {
        var page = Kit.Box("Page", Width, Height).Hold(Anchor.Middle);
        var parts = layers.Select(l => Kit.Picture($"{picture.Drawing}+comics/cast#{l.Name}@-{Margin} 0 {Width + 2 * Margin} {Height}").Hold(Anchor.Middle)).ToArray();
        var view = new SceneObject("View") { Rect.Filling() }.With(parts);
        var caption = Kit.Panel(1660, 138, Kit.Sentence(picture.Says, 52, 1560).Hold(Anchor.Middle)).Hold(Anchor.Bottom, 0, Edge);
        caption.Get<Image>()!.Edges = .6f;
        page.Add(new Mask());
        page.With(view, caption).Add(new Drift { View = view, Parts = [.. parts.Zip(layers, (p, l) => (p.Rect, l.Way))], Side = number % 2 == 0 ? 1 : -1, ComesNearer = picture.ComesNearer });
        page.Active = false;
        return page;
    }

    /// <summary>The eye goes on to the next page, which lies to the right.</summary>
    sealed class PageClip(SceneObject page, SceneObject? last) : TimelineClip
    {
        protected override void OnEntered(Timeline line) => page.Active = true;

        protected override void OnMoved(Timeline line, float seconds)
        {
            if (last is null) return;
            float way = Ease.InOutCubic.At(seconds / TurnSeconds) * (Width + Gap);
            (page.Rect.AnchoredPosition, last.Rect.AnchoredPosition) = (new(Width + Gap - way, 0), new(-way, 0));
        }

        protected override void OnLeft(Timeline line) => last?.Active = false;
    }
}
