using System.Numerics;

namespace Engine;

public static partial class Kit
{
    /// <summary>A screen for something earned: violet over the scene, slow rays and a pink light behind the main thing.</summary>
    public static SceneObject Feast(params ReadOnlySpan<SceneObject> children)
    {
        var rays = Shape("Rays", Shapes.Rays("#a884ff88", 16), 2800, 2800, touches: false).Hold(Anchor.Middle).With(_ => new Turning { DegreesPerSecond = 4 });
        var glow = Glow("#ff9ad8", 1480).Hold(Anchor.Middle);
        glow.Get<Image>()!.Colour = Colour.White.WithAlpha(.4f);
        return Over(Paint.Feast, rays, glow).Named("Feast").With(children);
    }

    /// <summary>Light that lies on what is behind it.</summary>
    public static SceneObject Glow(Colour colour, float size)
    {
        var glow = Shape("Glow", Shapes.Glow(colour), size, size, touches: false);
        glow.Get<Image>()!.Light = 1;
        return glow;
    }

    /// <summary>A strip of paper right across the screen. Somebody stands in it, cut off by its lower edge, and a ribbon lies on the upper one.</summary>
    public static SceneObject Banner(string title, string who, string face, params ReadOnlySpan<SceneObject> children)
    {
        const float Height = 394, Size = 560, Beyond = 80;
        var strip = new SceneObject("Banner")
        {
            new Rect { AnchorMin = Anchor.Left, AnchorMax = Anchor.Right, SizeDelta = new(2 * Beyond, Height) },
            new Image("ui/panel") { Edges = 1.1f, TakesTouches = false },
        };
        var stage = new SceneObject("Stage") { Rect.At(Anchor.LowerLeft, 96 + Beyond, 28, Size, Size), new Mask() };
        return strip.With(stage.With(Somebody(who, face, Size).Hold(Anchor.Top, 0, -60))).With(children).With(Ribbon(title, 800).Hold(Anchor.Top, 300, 70));
    }

    /// <summary>A speech bubble. Its tip points to a place counted from its upper left corner, to the right and below.</summary>
    public static SceneObject Bubble(float width, float height, Vector2 tip, params ReadOnlySpan<SceneObject> children)
    {
        const float Margin = 100;
        var bubble = Shape("Bubble", Shapes.Bubble(new(width, height), tip, Margin), width, height);
        bubble.Get<Image>()!.Beyond = Margin;
        return bubble.With(children);
    }
}
