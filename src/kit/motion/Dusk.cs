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

    /// <summary>How dark it still is. From now on the one who asks sees to that.</summary>
    public static float Take()
    {
        if (Scenes.Find<Dusk>() is not { } dusk) return 0;
        float left = dusk.Group.Alpha;
        dusk.Object.DestroyNow();
        return left;
    }
}
