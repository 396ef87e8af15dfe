using System.Collections;
using System.Numerics;
using Lunvik.HUD;

namespace Lunvik.House;

/// <summary>Two friends talk, line by line. A tap first finishes what is being written, then goes on.</summary>
public sealed class Talk : Component
{
    public const float LeaveSeconds = .2f, PaperWidth = 1800;
    const float ComeSeconds = .34f, TurnSeconds = .22f, LettersPerSecond = 80, Listens = .93f, Below = 1100, Margin = 30;

    readonly IEventManager eventManager = GameServices.GetService<IEventManager>()!;
    int said;
    float width;
    Camera? eye;
    Target? blurred;
    Matrix4x4 seen;

    public required IReadOnlyList<DialogueLine> Lines { get; init; }

    /// <summary>The first one stands on the left.</summary>
    public required Speaker[] Speakers { get; init; }

    /// <summary>All that covers the scene.</summary>
    public required SceneObject Stage { get; init; }
    public required CanvasGroup Dark { get; init; }

    /// <summary>The house out of focus, so that the eye stays with who speaks.</summary>
    public required SceneObject Blur { get; init; }
    public required SceneObject Paper { get; init; }
    public required LocalisedText Words { get; init; }
    public required Text Letters { get; init; }
    public required Button Next { get; init; }
    public required Button Skip { get; init; }

    /// <summary>Stands in for the stage while the player is to do something.</summary>
    public SceneObject? YourTurn { get; init; }

    protected override void OnCreated()
    {
        Next.Clicked += GoOn;
        Skip.Clicked += () => eventManager.DispatchEvent(new EndDialogEvent { IsSkipped = true });
        eventManager.AddEventListener<FullScreenTouchEvent>(OnTouched);
        Say(Lines[0]);
        if (!Stage.Active) return;
        LookAway();
        Come();
        // When the paper is there.
        Letters.Written = -ComeSeconds * LettersPerSecond;
    }

    protected override void OnDestroyed()
    {
        eventManager.RemoveEventListener<FullScreenTouchEvent>(OnTouched);
        blurred?.Dispose();
    }

    /// <summary>A small photograph is enough for what is out of focus. Pins and padlocks have nothing to say here.</summary>
    void LookAway()
    {
        const int Coarse = 5;
        // In a film the house's own camera sees nothing.
        if ((eye ??= Scenes.Find<FilmCamera>()?.Get<Camera>() ?? Camera.Main) is not { } camera || Scenes.Find<HouseView>() is not { } house) return;
        seen = camera.View;
        camera.Ignored.AddRange(house.Object.AllInChildren<PadlockController>().Select(static l => l.Object));
        camera.Ignored.AddRange(house.Object.AllInChildren<SlotButton>().Select(static p => p.Object));
        blurred?.Dispose();
        blurred = camera.Shoot(Math.Max(1, camera.PixelsWide / Coarse), Math.Max(1, camera.PixelsHigh / Coarse), isGlance: true);
        camera.Ignored.Clear();
        foreach (var picture in Blur.AllInChildren<RawImage>()) picture.Picture = Patch.Of(blurred);
    }

    void Come()
    {
        var coming = Sequence.Of(Dusk.Take(Dark)).Insert(0, Blur.Get<CanvasGroup>()!.FadeTo(1, ComeSeconds).From(0)).Insert(0, Skip.Object.Rect.SlideYTo(Skip.Object.Rect.AnchoredPosition.Y, ComeSeconds).From(200));
        foreach (var part in Risen) coming.Insert(0, part.SlideYTo(part.AnchoredPosition.Y, ComeSeconds).From(part.AnchoredPosition.Y - Below).Ease(Ease.OutCubic));
        coming.For(Object).Unscaled().Play();
    }

    /// <summary>All that has come up from the lower edge.</summary>
    IEnumerable<Rect> Risen => Speakers.Select(static s => s.Place.Rect).Append(Paper.Rect);

    void OnTouched(FullScreenTouchEvent? touch) => GoOn();

    void GoOn()
    {
        // The paper is on its way out, and what comes next is up to the player.
        if (said < Lines.Count && Lines[said].IsYourTurn) return;
        if (Letters.Written < Letters.Plain.Length) Letters.Written = float.PositiveInfinity;
        else if (++said < Lines.Count) Say(Lines[said]);
        else eventManager.DispatchEvent<EndDialogEvent>();
    }

    void Say(DialogueLine line)
    {
        if (line.Shows is { HudElements: var part }) HUDController.Instance.SetHUDState(part, ZKMachina.Instance.GetStateCanvas(ZKMachinaStates.DIALOG)!, line.IsYourTurn ? part : null);
        if (line.IsYourTurn)
        {
            YourTurn!.Active = true;
            if (said == 0) Stage.Active = false;
            else GoAway().Insert(0, Dark.FadeTo(0, LeaveSeconds)).For(Object).OnComplete(() => Stage.Active = false).Unscaled().Play();
            YourTurn.ScaleTo(1, ComeSeconds).From(.6f).Ease(Ease.OutBack).Unscaled().Play();
            return;
        }
        (Words.Term, Letters.Written) = (line.Says, 0);
        foreach (var speaker in Speakers) speaker.Turn(line);
    }

    protected override void OnLateUpdate()
    {
        // The camera may still be on its way.
        if (blurred is not null && eye!.View != seen) LookAway();
        if (Paper.Parent!.Rect.Width == width) return;
        width = Paper.Parent.Rect.Width;
        Paper.Rect.Width = MathF.Min(PaperWidth, width - 2 * Margin);
        float aside = MathF.Min(525, width / 2 - 330);
        foreach (var (i, speaker) in Speakers.Index()) speaker.Place.Rect.AnchoredPosition = speaker.Place.Rect.AnchoredPosition with { X = i == 0 ? -aside : aside };
        if (YourTurn is not null) YourTurn.Parent!.LocalScale = new(MathF.Min(1, width / (YourTurn.Rect.Width + 2 * Margin)));
    }

    protected override void OnUpdate()
    {
        if (Letters.Written < Letters.Plain.Length) Letters.Written += Time.UnscaledDelta * LettersPerSecond;
    }

    Sequence GoAway()
    {
        var leaving = Sequence.Of(Blur.Get<CanvasGroup>()!.FadeTo(0, LeaveSeconds)).Insert(0, Skip.Object.Rect.SlideYTo(200, LeaveSeconds));
        foreach (var part in Risen) leaving.Insert(0, part.SlideYTo(part.AnchoredPosition.Y - Below, LeaveSeconds).Ease(Ease.InQuad));
        return leaving;
    }

    public IEnumerator Leave()
    {
        Tween.KillOf(Object, complete: true);
        var leaving = GoAway();
        if (YourTurn is not null) leaving.Insert(0, YourTurn.Rect.SlideYTo(300, LeaveSeconds).Ease(Ease.InQuad));
        // What a film says lies over the dusk, and would be bright at once. And the dark round what the player is shown next already comes.
        if (Scenes.Find<FilmCamera>() is not null || Scenes.Find<HUDSpotlightBehaviour>() is not null) leaving.Insert(0, Dark.FadeTo(0, LeaveSeconds).Ease(Ease.InQuad));
        yield return leaving.For(Object).Unscaled().Play();
        Dusk.Leave(Stage, Dark);
    }

    /// <summary>Comes forward to speak, and steps back into the shade to listen.</summary>
    public sealed record Speaker(string Who, SceneObject Place, Figure Figure, Veil Shade, SceneObject Ribbon)
    {
        static readonly Colour shade = "#2a1a5a00";

        public void Turn(DialogueLine line)
        {
            bool speaks = line.Who == Who;
            Ribbon.Active = speaks;
            if (speaks) Figure.Show(line.Face);
            Tween.KillOf(Place);
            Place.ScaleTo(speaks ? 1 : Listens, TurnSeconds).Unscaled().Play();
            Tween.To(() => Shade.Colour.A, a => Shade.Colour = shade.WithAlpha(a), speaks ? 0 : .2f, TurnSeconds, Place).Unscaled().Play();
        }
    }
}
