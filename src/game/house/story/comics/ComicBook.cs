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
        // An upright window has room for larger words under the pictures.
        var book = Kit.Box("Pages", Width, 4 * Height, pages).Hold(Anchor.Middle);
        book.Add(new Mask());
        var skip = Kit.Skip().With(_ => new SkipButton());
        return new("Comic")
        {
            new Canvas { Order = ZKMachinaConstants.LAYER_ORDER[ZKMachinaLayer.Popup] }, new CanvasGroup(),
            new SceneObject("Table") { Rect.Filling(-2), new FullScreenTouchArea(), new Image { Colour = Paint.Violet, TakesTouches = false } },
            book, new SceneObject("Edges") { Rect.Filling(), new ZKSafeArea { LeastWidth = 1200 }, skip },
            new Timeline
            {
                IsUnscaled = true,
                Tracks =
                [
                    new ClipTimelineTrack([.. pages.Select((_, i) => new WaitForTouchClip { Start = (i + 1) * TurnSeconds })]),
                    new ClipTimelineTrack([.. pages.Select((page, i) => new PageClip(page, i > 0 ? pages[i - 1] : null) { Start = i * TurnSeconds, Length = TurnSeconds })]),
                    // With the first step of the way to the next page.
                    new ClipTimelineTrack([.. pages.Skip(1).Select((_, i) => EventTrackClip.Swish((i + 1) * TurnSeconds + .01))]),
                ],
                // The last page waits, too.
                Duration = (pages.Length + .1) * TurnSeconds,
            },
            new TouchGoesOn { Skip = skip },
        };
    }

    static SceneObject Page(ComicPicture picture, int number)
    {
        var page = Kit.Box("Page", Width, Height).Hold(Anchor.Middle);
        var parts = layers.Select(l => Kit.Picture($"{picture.Drawing}+comics/cast#{l.Name}@-{Margin} 0 {Width + 2 * Margin} {Height}").Hold(Anchor.Middle)).ToArray();
        var view = new SceneObject("View") { Rect.Filling() }.With(parts);
        var words = Kit.Sentence(picture.Says, 52);
        words.Rect.Fill(50, 16, 140, 16);
        // A touch anywhere turns the page: who doesn't know sees it here.
        var next = Kit.IconButton("icons/arrow", size: 88, look: Look.Green, part: .66f).Named("Next").Hold(Anchor.Right, -26, 0);
        next.Get<Button>()!.Clicked += static () => GameServices.GetService<IEventManager>()!.DispatchEvent<FullScreenTouchEvent>();
        var caption = Kit.Panel(0, 0, words, next).With(_ => new Caption());
        caption.Get<Image>()!.Edges = .6f;
        page.With(new SceneObject("Window") { Rect.Filling(), new Mask(), view }, caption).Add(new Drift { View = view, Parts = [.. parts.Zip(layers, (p, l) => (p.Rect, l.Way))], Side = number % 2 == 0 ? 1 : -1, ComesNearer = picture.ComesNearer });
        page.Active = false;
        return page;
    }

    /// <summary>Lies on the picture, or below it where there is room.</summary>
    sealed class Caption : Component
    {
        const float Larger = 1.7f;

        protected override void OnLateUpdate()
        {
            bool isBelow = Object.Rect.Canvas!.Size.Y > 1.5f * Height;
            Object.Sized(isBelow ? 1040 : 1660, isBelow ? 190 : 138).Hold(isBelow ? Anchor.Top : Anchor.Bottom, 0, isBelow ? -Height - 40 : Edge);
            Object.LocalScale = new(isBelow ? Larger : 1);
        }
    }

    /// <summary>The eye goes on to the next page, which lies to the right.</summary>
    sealed class PageClip(SceneObject page, SceneObject? last) : TimelineClip
    {
        /// <summary>While the last one is still read, it's painted behind that.</summary>
        protected override void OnEntered(Timeline line)
        {
            page.Active = true;
            page.ToBack();
        }

        protected override void OnMoved(Timeline line, float seconds)
        {
            if (last is null || seconds == 0) return;
            float way = Ease.InOutCubic.At(seconds / TurnSeconds) * (Width + Gap);
            (page.Rect.AnchoredPosition, last.Rect.AnchoredPosition) = (new(Width + Gap - way, 0), new(-way, 0));
        }

        protected override void OnLeft(Timeline line) => last?.Active = false;
    }
}
