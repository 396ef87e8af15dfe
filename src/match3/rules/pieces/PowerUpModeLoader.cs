namespace Match3Base;

/// <summary>What depends on the power-up mode: patterns and the special pieces there are.</summary>
public sealed partial class PowerUpModeLoader(PowerUpModeConfig? config)
{
    public MatchPatternsConfig? PatternsConfig;
    public HintPatternsConfig? PreSwapPatternsConfig;

    public PowerUpMode CurrentPowerUpMode { get; } = config?.PowerUpMode ?? PowerUpMode.ColoredSpecials;
}
