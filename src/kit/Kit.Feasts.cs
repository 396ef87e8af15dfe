using System.Numerics;

namespace Engine;

public static partial class Kit
{
    /// <summary>A screen for something earned: violet over the scene, slow rays, falling petals and a pink light behind the main thing.</summary>
    public static SceneObject Feast(params ReadOnlySpan<SceneObject> children) => Over(Paint.Feast, FeastLight()).Named("Feast").With(children).With(_ => new FeastMotion());

    /// <summary>A popup for something earned.</summary>
    public static SceneObject Feasting(this SceneObject popup)
    {
        popup.Image("Dark").Colour = Paint.Feast;
        popup.Below("Dark").Add(FeastLight());
        return popup;
    }

    static SceneObject FeastLight()
    {
        var glow = Glow("#ff9ad8", 1480).Hold(Anchor.Middle);
        glow.Get<Image>()!.Colour = Colour.White.WithAlpha(.4f);
        return Rejoicing("#a884ff88", 2800).With(glow);
    }

    /// <summary>Rays and petals over all that lies behind. The motions of screens let it come softly.</summary>
    public static SceneObject Rejoicing(Colour rays, float size) => new("Rejoicing")
    {
        Rect.Filling(), new CanvasGroup { BlocksTouches = false }, Rays(rays, size).Hold(Anchor.Middle), new SceneObject("Petals") { Rect.Filling(), new FallingPetals() },
    };

    /// <summary>Slow rays behind something that shines.</summary>
    public static SceneObject Rays(Colour colour, float size) =>
        Shape("Rays", Shapes.Rays(colour, 16), size, size, touches: false).With(_ => new Turning { DegreesPerSecond = 4 });

    /// <summary>Light that lies on what is behind it.</summary>
    public static SceneObject Glow(Colour colour, float size)
    {
        var glow = Shape("Glow", Shapes.Glow(colour), size, size, touches: false);
        glow.Get<Image>()!.Light = 1;
        return glow;
    }

    /// <summary>A strip of paper right across the screen. Hazel stands in it, cut off by its lower edge, and a ribbon with the title, if there is one, lies on the upper one.</summary>
    public static SceneObject Banner(string? title, string face, params ReadOnlySpan<SceneObject> children)
    {
        const float Height = 394, Size = 560, Beyond = 80;
        var strip = new SceneObject("Banner")
        {
            new Rect { AnchorMin = Anchor.Left, AnchorMax = Anchor.Right, SizeDelta = new(2 * Beyond, Height) },
            new Image("ui/panel") { Edges = 1.1f, TakesTouches = false },
        };
        var stage = new SceneObject("Stage") { Rect.At(Anchor.LowerLeft, 96 + Beyond, 28, Size, Size), new Mask() };
        if (title is not null) strip.Add(Ribbon(title, 800).Hold(Anchor.Top, 300, 70));
        return strip.With(stage.With(Somebody("hazel", face, Size).Hold(Anchor.Top, 0, -60))).With(children);
    }

    /// <summary>A speech bubble. Its tip points to a place counted from its upper left corner, to the right and below.</summary>
    public static SceneObject Bubble(float width, float height, Vector2 tip, params ReadOnlySpan<SceneObject> children)
    {
        const float Margin = 150;
        var bubble = Shape("Bubble", Shapes.Bubble(new(width, height), tip, Margin), width, height);
        bubble.Get<Image>()!.Beyond = Margin;
        return bubble.With(children);
    }
}
