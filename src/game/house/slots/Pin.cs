namespace Lunvik.House;

/// <summary>What stands over an open place.</summary>
static class Pin
{
    const float Width = 118, Height = 148, Disc = 78;

    [Template("Slots/SlotIconPrefab")]
    static SceneObject Build()
    {
        Image drop = new("icons/pin") { TakesTouches = false }, thing = new("icons/sofa") { KeepsShape = true, TakesTouches = false };
        var model = new SceneObject("Model") { Rect.Filling(), new Portrait() };
        var tap = new TapGesture();
        SceneObject message = StretchText.Build(), padlock = Kit.Picture("icons/lock", Disc * .8f).Hold(Anchor.Middle), news = Kit.Badge("", 40).Hold(Anchor.LowerRight, 8, 40);
        var sign = new SceneObject("Drop")
        {
            Rect.At(Anchor.Bottom, 0, 0, Width, Height), drop,
            // Where pins crowd, each is touched on its picture.
            new SceneObject("Head") { Rect.At(Anchor.Top, 0, 0, Width, Width), new TouchArea { IsRound = true } },
            new SceneObject("Tip") { Rect.At(Anchor.Bottom, 0, 0, Width / 3, Width / 2), new TouchArea() },
            new SceneObject("Disc") { Rect.At(Anchor.Top, 0, -Height * .39f + Disc / 2, Disc, Disc), new SceneObject("Thing") { Rect.Filling(8), thing }, model, padlock },
            news,
        };
        var motion = new PinMotion { Sign = sign };
        return new("Pin")
        {
            tap, new SceneObject("Sign") { new Rect { Size = default }, new Canvas { InWorld = true }, new Upright { High = Height + 20 }, motion, sign }, message,
            new SlotButton { PinIcon = drop, Motion = motion, CategoryIcon = thing, CategoryModel = model.Get<Portrait>()!, LockIcon = padlock, NewTag = news, stretchMessage = message.Get<StretchText>()!, releaseGesture = tap },
        };
    }
}

/// <summary>A pin drops in when it comes, and hops now and then while it waits for work to be done.</summary>
public sealed class PinMotion : Component
{
    const float Seconds = .35f, High = 60, Hop = 16, UpSeconds = .16f, DownSeconds = .4f, Rests = 4, Small = .62f;

    public required SceneObject Sign { get; init; }

    /// <summary>Nothing has to be done here.</summary>
    public bool IsQuiet
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (!IsRunning) return;
            OnDisabled();
            OnEnabled();
        }
    }

    protected override void OnEnabled()
    {
        Sign.ScaleTo(IsQuiet ? Small : 1, Seconds).From(.3f).Ease(Ease.OutBack).Play();
        var drop = Sign.Rect.SlideYTo(0, Seconds).From(High).Ease(Ease.InQuad);
        if (!IsQuiet) drop.OnComplete(Wait);
        drop.Play();
    }

    void Wait() => Sequence.Of(Sign.Rect.SlideYTo(Hop, UpSeconds), Sign.Rect.SlideYTo(0, DownSeconds).Ease(Ease.OutBounce)).Prepend(Rests).For(Sign).Forever().Play();

    protected override void OnDisabled()
    {
        Tween.KillOf(Sign);
        Tween.KillOf(Sign.Rect);
    }
}
