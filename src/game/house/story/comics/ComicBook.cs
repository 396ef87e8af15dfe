namespace Lunvik.House;

/// <summary>A comic as it lies before the reader.</summary>
static class ComicBook
{
    const float Width = 1920, Height = 1080, Margin = 80, Edge = 24, Gap = 40, TurnSeconds = .6f;

    // In an upright window words are larger, and lie half below their picture.
    const float Upright = 1.5f * Height, Larger = 1.7f, OnPicture = 170, Below = 190 * Larger - OnPicture;

    // How far each layer of a picture may go.
    static readonly (string Name, float Way)[] layers = [("far", 20), ("middle", 45), ("near", 80)];

    public static SceneObject Build(IReadOnlyList<ComicPicture> pictures)
    {
        var pages = pictures.Select(Page).ToArray();
        var line = new Timeline
        {
            IsUnscaled = true,
            Tracks =
            [
                new ClipTimelineTrack([.. pages.Select((_, i) => new WaitForTouchClip { Start = (i + 1) * TurnSeconds })]),
                // With the first step of the way to the next page.
                new ClipTimelineTrack([.. pages.Skip(1).Select((_, i) => EventTrackClip.Swish((i + 1) * TurnSeconds + .01))]),
            ],
            // The last page waits, too.
            Duration = (pages.Length + .1) * TurnSeconds,
        };
        var book = new SceneObject("Pages") { new Rect(), new Mask(), new Pages { Line = line, All = pages } }.With(pages);
        var skip = SkipButton.Build();
        return new("Comic")
        {
            new Canvas { Order = ZKMachinaConstants.LAYER_ORDER[ZKMachinaLayer.Popup] }, new CanvasGroup(),
            new SceneObject("Table") { Rect.Filling(-2), new FullScreenTouchArea(), new Image { Colour = Paint.Violet, TakesTouches = false } },
            book, new SceneObject("Edges") { Rect.Filling(), new ZKSafeArea { LeastWidth = 1200 }, skip },
            line,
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
        var next = Kit.Next(88).Hold(Anchor.Right, -26);
        next.Get<Button>()!.Clicked += static () => GameServices.GetService<IEventManager>()!.DispatchEvent<FullScreenTouchEvent>();
        var caption = Kit.Panel(0, 0, words, next).With(_ => new Caption());
        var paper = caption.Get<Image>()!;
        (paper.Edges, paper.TakesTouches) = (.6f, false);
        page.With(new SceneObject("Window") { Rect.Filling(), new Mask(), view }, caption).Add(new Drift { View = view, Parts = [.. parts.Zip(layers, (p, l) => (p.Rect, l.Way))], Side = number % 2 == 0 ? 1 : -1, ComesNearer = picture.ComesNearer });
        page.Active = false;
        return page;
    }

    /// <summary>Lies on the picture, or half below it.</summary>
    sealed class Caption : Component
    {
        protected override void OnLateUpdate()
        {
            bool isBelow = Object.Rect.Canvas!.Size.Y > Upright;
            Object.Sized(isBelow ? 1040 : 1660, isBelow ? 190 : 138).Hold(isBelow ? Anchor.Top : Anchor.Bottom, 0, isBelow ? OnPicture - Height : Edge);
            Object.LocalScale = new(isBelow ? Larger : 1);
        }
    }

    /// <summary>The eye goes on to the next page, which lies to the right. Where two have room, it lies below, and the last one stays in sight.</summary>
    sealed class Pages : Component
    {
        const float Row = Height + Below + Gap;

        public required Timeline Line { get; init; }
        public required SceneObject[] All { get; init; }

        /// <summary>Half way between two pages it ends in .5.</summary>
        float Read
        {
            get
            {
                float turns = MathF.Max(0, (float)Line.Time / TurnSeconds - 1), whole = MathF.Floor(turns);
                return MathF.Min(whole + Ease.InOutCubic.At(turns - whole), All.Length - 1);
            }
        }

        protected override void OnLateUpdate()
        {
            float room = Object.Rect.Canvas!.Size.Y, read = Read, second = MathF.Min(read, 1), up = room > Upright ? Below / 2 : 0;
            bool hasTwo = room > 2 * Row;
            Object.Sized(Width, hasTwo ? (1 + second) * Row : room);
            foreach (var (i, page) in All.Index())
            {
                // The next one is painted before it comes.
                page.Active = i < read + 1.1f && i > read - (hasTwo ? 2 : 1);
                page.Below("Next").Active = i > read - .5f;
                page.Rect.AnchoredPosition = hasTwo ? new(0, (read - second / 2 - i) * Row + up) : new((i - read) * (Width + Gap), up);
            }
        }
    }
}
