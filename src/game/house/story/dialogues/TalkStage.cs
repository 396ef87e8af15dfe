namespace Lunvik.House;

/// <summary>How a talk looks: who speaks first stands on the left, the other one opposite, and the words are on paper below.</summary>
static class TalkStage
{
    const float Tall = 700, PaperHeight = 312, Edge = 24;

    // In an upright window it's as wide as this, and everything in it larger.
    const float Narrowest = 1200;

    public static SceneObject Build(IReadOnlyList<DialogueLine> lines)
    {
        var names = lines.Where(static l => !l.IsYourTurn).Select(static l => l.Who).Distinct().ToArray();
        var paper = Kit.Panel(Talk.PaperWidth, PaperHeight).Hold(Anchor.Bottom, 0, Edge);
        var words = Kit.Sentence("", 58).Aligned(Anchor.Left);
        words.Rect.Fill(90, 60, 200, 50);
        var next = Kit.Next(112).Hold(Anchor.LowerRight, -58, 42);
        paper.With(words, next);
        // A tap on the paper goes on, too.
        paper.Get<Image>()!.TakesTouches = false;
        var speakers = names.Select((who, i) => Speaker(who, isRight: i > 0, paper)).ToArray();
        var skip = Kit.Skip();
        // Two steps lead to what the player has to do as fast as this.
        skip.Active = !lines[^1].IsYourTurn;

        var edges = new SceneObject("Edges") { Rect.Filling(), new SafeArea() };
        foreach (var speaker in speakers.Reverse()) edges.Add(speaker.Place);
        var (dark, blur) = (new CanvasGroup(), Blur(isBehindDisplay: lines.Any(static l => l.Shows is not null)));
        var stage = new SceneObject("Stage")
        {
            Rect.Filling(), blur, new SceneObject("Dark") { Rect.Filling(-2), dark, new FullScreenTouchArea(), new Image("ui/dusk") { TakesTouches = false } }, edges.With(paper, skip),
        };
        var turn = lines[^1].IsYourTurn ? YourTurn(lines[^1]) : null;
        var talk = new SceneObject("Talk") { new Canvas { Order = ZKMachinaConstants.LAYER_ORDER[ZKMachinaLayer.Popup], Reference = new(Narrowest, 1080) }, stage };
        // It gets smaller towards the upper edge.
        if (turn is not null) talk.Add(new SceneObject("Edges") { new Rect { Pivot = Anchor.Top }, new SafeArea(), turn });
        return talk.With(_ => new Talk
        {
            Lines = lines, Speakers = speakers, Stage = stage, Blur = blur, Dark = dark, Paper = paper, Words = words.Get<LocalisedText>()!, Letters = words.Get<Text>()!,
            Next = next.Get<Button>()!, Skip = skip.Get<Button>()!, YourTurn = turn,
        });
    }

    /// <summary>The same small picture several times, each a little beside the others.</summary>
    /// <param name="isBehindDisplay">The counters stay in sight, since somebody speaks of them.</param>
    static SceneObject Blur(bool isBehindDisplay)
    {
        const float Aside = 7;
        const int Times = 6;
        var blur = new SceneObject("Blur") { Rect.Filling(-2 * Aside), new Canvas { HasOwnOrder = isBehindDisplay, Order = -1 }, new CanvasGroup() };
        for (int i = 0; i < Times; i++)
        {
            var (y, x) = MathF.SinCos(i * MathF.Tau / Times);
            float far = i % 2 == 0 ? Aside : Aside / 2;
            blur.Add(new SceneObject("Picture") { Rect.Filling(x * far, y * far, -x * far, -y * far), new RawImage { TakesTouches = false, Colour = Colour.White.WithAlpha(1f / (i + 1)) } });
        }
        return blur;
    }

    static Talk.Speaker Speaker(string who, bool isRight, SceneObject paper)
    {
        var figure = Kit.Somebody(who, Calm(who), Tall);
        var shade = new Veil();
        var place = new SceneObject(who) { new Rect { Size = new(Tall, Tall) }, shade, isRight ? figure.Hold(Anchor.Middle).Mirrored() : figure.Hold(Anchor.Middle) };
        place.Hold(Anchor.Bottom, 0, Edge + PaperHeight - 70);
        var ribbon = Kit.Ribbon("client_" + who, 410, 106, 54).Hold(isRight ? Anchor.UpperRight : Anchor.UpperLeft, isRight ? -90 : 90, 50);
        paper.Add(ribbon);
        return new(who, place, figure.Get<Figure>()!, shade, ribbon);
    }

    /// <summary>The face of whoever hasn't said anything yet.</summary>
    static string Calm(string who) => who == "hazel" ? "happy" : who + "-happy";

    /// <summary>Small, and at the upper edge: the house and the catalogue below it can be used.</summary>
    static SceneObject YourTurn(DialogueLine line)
    {
        var turn = Kit.Box("YourTurn", 1400, 230,
            Kit.Hero(line.Who, line.Face, 210).At(0, 0),
            Kit.Bubble(1130, 150, new(-30, 118), Kit.Sentence(line.Says, 46, 1040).Sized(1040, 130).Hold(Anchor.Middle)).At(262, 8)).Hold(Anchor.Top, 0, -30);
        turn.Active = false;
        return turn;
    }
}
