namespace Engine;

/// <summary>The dark that a screen leaves behind for a moment. When another one follows, its dark comes as this one goes, and what lies behind doesn't flash.</summary>
public sealed class Dusk : Component
{
    const float Seconds = .34f, TakenSeconds = .18f;

    /// <summary>Stays right below the screen's canvas, as dark as the screen has it.</summary>
    public static void Leave(SceneObject screen, CanvasGroup dark)
    {
        if (screen.GetInParents<Canvas>() is not { } canvas || !screen.ActiveInTree) return;
        // Another screen on the canvas, which has a group of its own, would be bright at once. There the dark fades with the screen that leaves.
        if (screen.Parent!.Children.Any(o => o != screen && o.Active && o.Get<CanvasGroup>() is not null)) return;
        var image = dark.Get<Image>()!;
        var dusk = new SceneObject("Dusk")
        {
            new Canvas { Order = canvas.Order - 1 }, new CanvasGroup { Alpha = dark.Alpha, BlocksTouches = false }, new Dusk(),
            new SceneObject("Dark") { Rect.Filling(-2), new Image { Sprite = image.Sprite, Colour = image.Colour, TakesTouches = false } },
        }.Live();
        // What shines in it fades with the screen.
        image.Enabled = false;
        dusk.Get<Dusk>()!.Go(Seconds, Ease.InCubic);
    }

    /// <summary>The next dark, still unseen. With a square fall of this one, both together stay as dark as they were.</summary>
    public static Tween Take(CanvasGroup dark)
    {
        if (dark.Object.GetInParents<Canvas>() is { } canvas) SinkBelow(canvas);
        Scenes.Find<Dusk>()?.Go(TakenSeconds, Ease.InQuad);
        dark.Get<Image>()!.Enabled = true;
        return dark.FadeTo(1, TakenSeconds).From(0);
    }

    /// <summary>What hangs on this canvas stands before the dark and is bright.</summary>
    public static void SinkBelow(Canvas canvas)
    {
        if (Scenes.Find<Dusk>() is { } dusk) dusk.Get<Canvas>()!.Order = canvas.Order - 1;
    }

    void Go(float seconds, Ease ease)
    {
        Tween.KillOf(Object);
        Get<CanvasGroup>()!.FadeTo(0, seconds).For(Object).Ease(ease).Unscaled().OnComplete(Object.Destroy).Play();
    }
}
