namespace ZKQuorl.Flow;

/// <summary>Which screens are to be photographed, and with what on them.</summary>
public sealed class ZKMachinaScreenshotConfig : Asset
{
    public ScreenshotState[] Screenshots { get; init; } = [];

    /// <summary>Game seconds that a screen has for its motions before the picture is taken.</summary>
    public float WaitAnimationSeconds { get; init; } = 5;
}

public readonly record struct ScreenshotState(ZKMachinaStates State, Asset? StateParam = null);

/// <summary>Switches the game to its next language; false when there is none left.</summary>
public delegate bool ZKScreenshotChangeToNextLanguageStrategy();

/// <summary>Switches to the next size of the window; false when there is none left.</summary>
public delegate bool ZKScreenshotChangeToNextResolutionStrategy();

/// <summary>The folder for the next picture.</summary>
public delegate string ZKScreenshotOutputDirStrategy();
