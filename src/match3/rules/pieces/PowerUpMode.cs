namespace Match3Base;

/// <summary>Whether special pieces keep the colour they were made of.</summary>
public enum PowerUpMode { ColoredSpecials, ColorlessSpecials }

public sealed class PowerUpModeConfig : Asset
{
    public PowerUpMode PowerUpMode;
}
