using ZKQuorl.Flow;
using static Match3Base.Surroundings;

namespace Match3Base;

/// <summary>A fixed reward for the stage and one coin for each piece of the bonus.</summary>
public class Match3DefaultBonus : IBonus
{
    protected int StageClearReward = 5;
    protected int BonusAmount;

    public virtual int GetBonusMultiplier() => 1;
    public virtual int GetStageClearReward() => StageClearReward;
    public virtual int GetHardLevelReward() => 0;
    public virtual int GetCurrentBonusValue() => BonusAmount;
    public virtual void IncreaseBonusValue(int delta) => BonusAmount += delta * GetBonusMultiplier();
    public virtual void OnGoalsReached() { }
    public virtual void OnStartBonus() => BonusAmount = StageClearReward;
    public virtual bool ShouldAllowSkipBonus() => true;

    public virtual void OnAfterBonus(IMatch3Statistics statistics)
    {
        statistics.SetStageClearedReward(StageClearReward);
        statistics.SetBonusReward(BonusAmount - StageClearReward);
        ZKApp.Audio.PlaySound("sfx_match3_stinger_match_win");
        Screens?.ScheduleTrigger(ZKMachinaStates.MATCH3, ZKMachinaTriggers.Match3PostBonus, new PostBonusParams { totalEarnings = BonusAmount, StageReward = StageClearReward });
    }
}
