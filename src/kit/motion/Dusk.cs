namespace Engine;

/// <summary>The dark that a popup leaves behind for a moment. When another one follows, it takes the dark over, and the screen doesn't flicker.</summary>
sealed class Dusk : Component
{
    const float Seconds = .34f;

    CanvasGroup Group => Get<CanvasGroup>()!;

    /// <summary>Stays right below the popup's canvas, as dark as the popup has it.</summary>
    public static void Leave(SceneObject popup, CanvasGroup dark)
    {
        if (popup.GetInParents<Canvas>() is not { } canvas || !popup.ActiveInTree) return;
        var dusk = new SceneObject("Dusk")
        {
            new Canvas { Order = canvas.Order - 1 }, new CanvasGroup { Alpha = dark.Alpha, BlocksTouches = false }, new Dusk(),
            new SceneObject("Dark") { Rect.Filling(-2), new Image { Colour = dark.Get<Image>()!.Colour, TakesTouches = false } },
        }.Live();
        dark.Alpha = 0;
        dusk.Get<CanvasGroup>()!.FadeTo(0, Seconds).Ease(Ease.InCubic).Unscaled().OnComplete(dusk.Destroy).Play();
    }

    /// <summary>The next dark begins as dark as this one still is.</summary>
    public static void Take(CanvasGroup dark)
    {
        dark.Alpha = 0;
        if (Scenes.Find<Dusk>() is not { } dusk) return;
        dark.Alpha = MathF.Min(1, dusk.Group.Alpha * dusk.Object.Image("Dark").Colour.A / dark.Get<Image>()!.Colour.A);
        dusk.Object.DestroyNow();
    }
}
