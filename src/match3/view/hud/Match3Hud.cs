using System.Numerics;

namespace Match3Base;

/// <summary>Lays out what surrounds the board, as the window's shape asks for.</summary>
sealed partial class Match3Hud : Component
{
    // Windows that are broader cut the sky and the fence off the tall garden.
    const float Slender = .8f;

    public required Match3BoardView Board { get; init; }
    public required SceneObject Panel { get; init; }
    public required SceneObject Tools { get; init; }
    public required SceneObject Corner { get; init; }

    /// <summary>Takes the place of the corner while coins are counted.</summary>
    public required SceneObject Skip { get; init; }

    /// <summary>Where everything stands in windows of one shape, at a height or width of 1080.</summary>
    /// <param name="Beside">What is taken from the board's room.</param>
    sealed record Places(Insets Beside, Place Panel, Place Tools, Place Corner);

    readonly record struct Place(Vector2 Anchor, float X, float Y);

    static readonly Places
        broad = new(new(410, 46, 212, 26), new(Anchor.Left, 0, 0), new(Anchor.Right, -40, -234), new(Anchor.UpperRight, -34, -30)),
        square = new(new(8, 236, 204, 8), new(Anchor.Top, -100, 0), new(Anchor.Right, -40, -200), new(Anchor.UpperRight, -34, -30)),
        upright = new(new(8, 236, 8, 264), new(Anchor.Top, 0, 0), new(Anchor.Bottom, -100, 64), new(Anchor.LowerRight, -50, 90));

    Insets beside;

    /// <summary>There is room for the panel beside the board.</summary>
    public static bool IsBroad => Screen.Width >= 1.45f * Screen.Height;

    protected override void OnEnabled()
    {
        ZKApp.ScreenSizeChangedEvent += Fit;
        Fit();
    }

    protected override void OnDisabled() => ZKApp.ScreenSizeChangedEvent -= Fit;

    void Fit()
    {
        float width = Math.Max(1, Screen.Width), height = Math.Max(1, Screen.Height), shape = width / height;
        var places = IsBroad ? broad : shape < 1 ? upright : square;
        // The canvas is scaled for broad windows.
        float size = places == broad ? 1 : MathF.Min(width, height) / 1080 / Board.HudCanvas.Scale;
        var free = places.Beside;
        beside = new(free.Left * size, free.Top * size, free.Right * size, free.Bottom * size);
        FitPanel(places, shape, size);
        Tools.Get<ToolRow>()!.Arrange(upright: places != upright);
        Put(Tools, places.Tools, size);
        Put(Corner, places.Corner, size);
        // Longer than the two buttons that were there, it would cover a broad board's corner.
        Put(Skip, places.Corner, size * .88f);
        if (Board.BackgroundImageCanvas?.Object.GetInChildren<Image>() is { } garden)
        {
            garden.Sprite = Sprite.At(shape < Slender ? "scenes/garden-tall" : "scenes/garden");
            garden.UseOwnSize();
        }
        Gather();
    }

    void FitPanel(Places places, float shape, float size)
    {
        var panel = Panel.Get<SidePanel>()!;
        if (places == broad) panel.Stand();
        else panel.LieDown();
        Panel.Rect.Size = places == broad ? SidePanel.Upright : SidePanel.Lying;
        Put(Panel, places.Panel, size);
        // Beside it there has to be room for the corner.
        if (places == square) Panel.LocalScale *= MathF.Min(1, shape - .23f);
    }

    static void Put(SceneObject part, Place place, float size)
    {
        part.Hold(place.Anchor, place.X * size, place.Y * size);
        part.LocalScale = new(size);
    }
}
