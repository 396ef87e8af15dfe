namespace Match3Base;

/// <summary>Chooses the pieces that enter the board.</summary>
public sealed partial class SpawnerManager
{
    bool isInEasyZone;

    /// <summary>From now on the player gets the colours that help.</summary>
    public void EnterEasyZone() => isInEasyZone = true;
    public void ExitEasyZone() => isInEasyZone = false;
    public bool IsInEasyZone() => isInEasyZone;
}
