namespace PricklePear;

/// <summary>How the program was asked to start.</summary>
public sealed record Options
{
    public string DataFolder { get; init; } = Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "PricklePear Cottage");

    /// <summary>Starts with this scene in place of the game.</summary>
    public string? Scene { get; init; }

    /// <summary>With a size it is drawn without any display.</summary>
    public (int Width, int Height)? Unseen { get; init; }

    /// <summary>What the stand-ins for the outside world are told, by key.</summary>
    public IReadOnlyDictionary<string, string> Settings { get; init; } = new Dictionary<string, string>();

    public static Options Read(ReadOnlySpan<string> arguments)
    {
        var options = new Options();
        for (int i = 0; i < arguments.Length; i++)
            options = arguments[i] switch
            {
                "--data" when i + 1 < arguments.Length => options with { DataFolder = Path.GetFullPath(arguments[++i]) },
                "--gallery" => options with { Scene = "Gallery" },
                var unknown => throw new ArgumentException($"unknown or incomplete: {unknown}"),
            };
        return options;
    }
}
