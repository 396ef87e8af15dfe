/*
 * Answers whether hard levels are active and what they pay, from values the base class reads once,
 * when the object is made.
 */
using Lunvik.Economy;

namespace Lunvik.Core;

public interface IHardLevelRemoteConfig
{
    bool IsHardLevelActive();
    int GetHardLevelScReward();
}

/// <summary>What winning a hard level brings on top.</summary>
public sealed class HardLevelRemoteConfig() : RemoteConfigBase<HardLevelRemoteConfigValues>(LunvikConstants.HARD_LEVEL_REMOTE_CONFIG), IHardLevelRemoteConfig
{
    public bool IsHardLevelActive() => remoteValues is { IsActive: true };
    /// <summary>
    /// No values give 0, -5 becomes 0, and more than Most becomes Most.
    /// </summary>
    public int GetHardLevelScReward() => Math.Clamp(remoteValues?.HardLevelScReward ?? 0, 0, EconomyRemoteEntry.Most);
}

public sealed class HardLevelRemoteConfigValues
{
    public bool IsActive;
    public int HardLevelScReward;
}
