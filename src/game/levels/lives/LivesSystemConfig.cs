namespace Lunvik.Levels;

public sealed class LivesSystemConfig : Asset
{
    public int MaxLives = 5;
    public long RefillTimeInSeconds = 1800;
    public long MinimumSecondsToSendNotification = 1800;
    /// <summary>For all lives, in premium currency.</summary>
    public int RefillPrice = 120;
}
