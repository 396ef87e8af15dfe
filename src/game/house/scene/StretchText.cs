using System.Collections;
using System.Numerics;

namespace Lunvik.House;

/// <summary>A message of the house opens, and all others close.</summary>
public sealed class StretchTextOpenEvent : ZKEvent;

/// <summary>A few words in a bubble that stretches open, stays for a moment and shrinks away.</summary>
public sealed class StretchText : Component
{
    const float Seconds = .1f, Reads = 2;

    static readonly Colour ink = new(.3f, .3f, .3f);
    static readonly Vector2 margin = new(64, 36);

    readonly IEventManager eventManager = GameServices.GetService<IEventManager>()!;
    Sequence? currentSequence;
    bool isPlaying;

    public required Image background { get; init; }
    public required Text textMesh { get; init; }
    public required LocalisedText textLocalize { get; init; }

    protected override void OnDestroyed()
    {
        currentSequence?.Kill();
        eventManager.RemoveEventListener<StretchTextOpenEvent>(GiveWay);
    }

    /// <summary>Nothing while another message is being read.</summary>
    public void ShowMessage(string term)
    {
        if (isPlaying) return;
        eventManager.DispatchEvent(new StretchTextOpenEvent());
        eventManager.AddEventListener<StretchTextOpenEvent>(GiveWay);
        isPlaying = background.Object.Active = true;
        textLocalize.Term = term;
        textMesh.Colour = Colour.Clear;
        background.Rect.Size = default;
        Run(Open());
    }

    IEnumerator Open()
    {
        yield return Wait.EndOfFrame;
        currentSequence = Sequence.Of(Stretch(textMesh.Measure(float.PositiveInfinity) + margin), Write(ink)).Append(Reads).Append(HideMessage).Play();
    }

    void GiveWay(StretchTextOpenEvent? other) => HideMessage();

    public void HideMessage()
    {
        StopRoutines();
        currentSequence?.Kill();
        eventManager.RemoveEventListener<StretchTextOpenEvent>(GiveWay);
        currentSequence = Sequence.Of(Write(Colour.Clear), Stretch(default)).OnComplete(() => isPlaying = background.Object.Active = false).Play();
    }

    Tween Stretch(Vector2 size) => Tween.To(() => background.Rect.Size, v => background.Rect.Size = v, size, Seconds, this);
    Tween Write(Colour colour) => Tween.To(() => textMesh.Colour, v => textMesh.Colour = v, colour, Seconds, this);

    /// <summary>Hangs in the scene over the place that it speaks of, in the size that things on the screen have.</summary>
    public static SceneObject Build()
    {
        var paper = Paper();
        return new SceneObject("Message") { new Canvas { InWorld = true }, new Upright(), paper }.With(_ => On(paper));
    }

    /// <summary>On a canvas.</summary>
    public static SceneObject Flat()
    {
        var paper = Paper();
        return new SceneObject("Message") { new Rect(), paper }.With(_ => On(paper));
    }

    static SceneObject Paper()
    {
        var words = Kit.Label("", 38);
        // They come and go in grey, and are seen in the violet of all words on paper.
        words.Get<Text>()!.Flash = Paint.Heading;
        return Kit.Card(CardLook.Plain, 0, 0, words).Hold(Anchor.Middle).Shown(false);
    }

    static StretchText On(SceneObject paper) =>
        new() { background = paper.Get<Image>()!, textMesh = paper.GetInChildren<Text>(inactive: true)!, textLocalize = paper.GetInChildren<LocalisedText>(inactive: true)! };
}
