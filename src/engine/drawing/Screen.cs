namespace Engine;

/// <summary>The window in pixels, from its lower left corner.</summary>
public static class Screen
{
    public static int Width => World.Current.Platform.Width;
    public static int Height => World.Current.Platform.Height;

    /// <summary>What no notch covers. A setting can fake one.</summary>
    public static Area SafeArea
    {
        get
        {
            var insets = FakeInsets ?? World.Current.Platform.SafeInsets;
            return new(insets.Left, insets.Bottom, Width - insets.Left - insets.Right, Height - insets.Top - insets.Bottom);
        }
    }

    public static Insets? FakeInsets { get => World.Current.FakeInsets; set => World.Current.FakeInsets = value; }

    /// <summary>Saves this frame's finished picture as a PNG. The file is there before the next frame begins.</summary>
    public static void Save(string path) => World.Current.Picture.Save(path);
}
