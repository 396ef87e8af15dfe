using Lunvik.Economy;

namespace Lunvik.Levels;

/// <summary>What a level pays.</summary>
public sealed class Match3Config : Asset
{
    /// <summary>The level, counted from 0, from which the player may skip the bonus.</summary>
    public int MinimumStageToAllowSkipBonus;

    public int StageClearReward;

    /// <summary>For each special piece that goes off in the bonus.</summary>
    public int BonusReward;

    /// <summary>Set before each level.</summary>
    public int HardLevelBonusReward;

    public void ApplyRemoteConfig(IEconomyRemoteConfig remoteConfig)
    {
        var remote = remoteConfig.GetEconomyRemoteEntry();
        StageClearReward = EconomyRemoteEntry.Choose(remote?.Match3WinSCReward, StageClearReward);
        BonusReward = EconomyRemoteEntry.Choose(remote?.EndgameSCPerSpecialPiece, BonusReward);
    }
}
