namespace Lunvik.QA;

/// <summary>A kind of screen, after which a folder of pictures is named.</summary>
public sealed record ScreenResolution(int Height, int Width, string Alias, string Ratio)
{
    public string FullDescription() => $"{Width}x{Height} ({Ratio}) ({Alias})";
    public string Description() => $"{Width}_X_{Height}";

    /// <summary>As a folder's name, on systems that allow no colon, too.</summary>
    internal string Folder => string.Join('-', FullDescription().Split(Path.GetInvalidFileNameChars()));
}

/// <summary>Those that the tools for pictures offer.</summary>
public sealed class ScreenshotResolution : Asset
{
    public List<ScreenResolution> Resolutions { get; init; } = [];

    public static List<ScreenResolution> All => [.. Resources.Load<ScreenshotResolution>("QATools/Resolutions")!.Resolutions.OrderBy(static r => r.Ratio, StringComparer.Ordinal).Reverse()];
}
