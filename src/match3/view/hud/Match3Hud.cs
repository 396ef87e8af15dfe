using System.Numerics;

namespace Match3Base;

/// <summary>Lays out what surrounds the board, as the window's shape asks for.</summary>
sealed partial class Match3Hud : Component
{
    // From this width for each height on, the panel stands beside the board.
    const float Broad = 1.45f;

    // Windows that are broader cut the sky and the fence off the tall garden.
    const float Slender = .8f;

    public required Match3BoardView Board { get; init; }
    public required SceneObject Panel { get; init; }
    public required SceneObject Tools { get; init; }
    public required SceneObject Corner { get; init; }

    /// <summary>Takes the place of the corner while coins are counted.</summary>
    public required SceneObject Skip { get; init; }

    Insets beside;

    protected override void OnEnabled()
    {
        ZKApp.ScreenSizeChangedEvent += Fit;
        Fit();
    }

    protected override void OnDisabled() => ZKApp.ScreenSizeChangedEvent -= Fit;

    void Fit()
    {
        float width = Math.Max(1, Screen.Width), height = Math.Max(1, Screen.Height), shape = width / height;
        bool isBroad = shape >= Broad, isUpright = shape < 1;
        // Narrow windows are drawn for a height or a width of 1080.
        float size = isBroad ? 1 : (isUpright ? width : height) / 1080 / Board.HudCanvas.Scale;
        var panel = Panel.Get<SidePanel>()!;
        if (isBroad) panel.Stand();
        else panel.LieDown();
        var free = isBroad ? new Insets(410, 46, 212, 26) : isUpright ? new Insets(8, 236, 8, 264) : new Insets(0, 236, 186, 8);
        beside = new(free.Left * size, free.Top * size, free.Right * size, free.Bottom * size);

        Panel.Rect.Size = isBroad ? SidePanel.Upright : SidePanel.Lying;
        // Beside it there has to be room for the corner.
        float less = isBroad || isUpright ? 1 : MathF.Min(1, shape - .23f);
        Place(Panel, isBroad ? Anchor.Left : Anchor.Top, isBroad || isUpright ? 0 : -100 / less, 0, size * less);
        Tools.Get<ToolRow>()!.Arrange(upright: !isUpright);
        Place(Tools, isUpright ? Anchor.Bottom : Anchor.Right, isUpright ? -100 : -40, isUpright ? 64 : isBroad ? -234 : -200, size);
        foreach (var part in (ReadOnlySpan<SceneObject>)[Corner, Skip])
            Place(part, isUpright ? Anchor.LowerRight : Anchor.UpperRight, isUpright ? -50 : -34, isUpright ? 90 : -30, size);
        if (Board.BackgroundImageCanvas?.Object.GetInChildren<Image>() is { } garden)
        {
            garden.Sprite = Sprite.At(shape < Slender ? "scenes/garden-tall" : "scenes/garden");
            garden.UseOwnSize();
        }
        Gather();
    }

    static void Place(SceneObject part, Vector2 anchor, float x, float y, float size)
    {
        part.Hold(anchor, x * size, y * size);
        part.LocalScale = new(size);
    }
}
