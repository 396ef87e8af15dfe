using Lunvik.Economy;
using ZKMatch3Base;
using ZKQuorl.Services;

namespace Lunvik.Persistence;

/// <summary>How far the player is on the board, and which boosters are known. Levels count from 0, stage positions from 1.</summary>
public interface IMatch3System
{
    void SetMatch3Level(int level);
    int GetMatch3Level();
    bool IsCurrentMatch3LevelAvailable();
    /// <summary>A booster whose level has come is unlocked by this question.</summary>
    bool IsBoosterLocked(Match3BoosterBase booster);
    bool ShouldIntroduceBooster(Match3BoosterBase booster);
    void FinishPregameBoosterIntroduction(Match3BoosterBase booster);
    void LockBooster(Match3BoosterBase booster);
    bool ShouldShowTutorial(Match3BoosterBase booster);
    void FinishShowTutorial(Match3BoosterBase booster);
    void UnlockBooster(Match3BoosterBase booster);
    /// <summary>Only those whose level has come.</summary>
    bool UnlockBooster(IEnumerable<Match3BoosterBase> preGameBoosters);
    Match3DAO? GetMatch3Dao(int stagePosition);
    void InsertMatch3Dao(Match3DAO row);
    void SetStageClearedRewardType(ZKCreditType credit);
    ZKCreditType GetStageClearedRewardType();
    void SetStageBonusReward(ZKCreditType credit);
    Match3BoosterEconomy GetMatch3BoosterEconomy();
    ZKCreditType GetStageBonusRewardType();
}
