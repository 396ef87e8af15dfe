/*
 * Keeps the board level and the state of each booster in the player preferences, and reads and
 * inserts stage rows in the database. A new level is stored and then announced as a stage event.
 * Boosters aren't unlocked by the change of level: that happens when IsBoosterLocked is next
 * asked, which also raises the flags for introduction and tutorial that the Finish methods lower.
 * The two reward types live in memory only. The event manager must be registered in GameServices
 * before the system is built, as the constructor already sends an event.
 */
using Lunvik.Economy;
using Lunvik.Levels;
using ZKMatch3Base;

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
    /// <summary>Unlocks those boosters whose level has come.</summary>
    bool UnlockBooster(IEnumerable<Match3BoosterBase> preGameBoosters);
    Match3DAO? GetMatch3Dao(int stagePosition);
    void InsertMatch3Dao(Match3DAO row);
    void SetStageClearedRewardType(ZKCreditType credit);
    ZKCreditType GetStageClearedRewardType();
    void SetStageBonusReward(ZKCreditType credit);
    Match3BoosterEconomy GetMatch3BoosterEconomy();
    ZKCreditType GetStageBonusRewardType();
}

public sealed class Match3System : IMatch3System
{
    /// <summary>
    /// These texts are the keys of saved progress: with another text, old values are no longer
    /// found and the defaults count. A true under the last key means that the tutorial is still to
    /// be shown, whatever the word SHOWN suggests.
    /// </summary>
    const string MATCH3_LEVEL_KEY = "MATCH3_LEVEL",
        LOCKED_BOOSTER_WILDCARD = "LOCKED_BOOSTER_{0}",
        INFORM_UNLOCKED_BOOSTER = "INFORM_UNLOCKED_BOOSTER_{0}",
        SHOULD_SHOW_UNLOCKED_BOOSTER_TUTORIAL = "SHOWN_UNLOCKED_TUTORIAL_BOOSTER_{0}";

    readonly IGameDatabase database = GameDatabase.GetInstance();
    readonly IMatch3ProgressionService progressionService = GameServices.GetService<IMatch3ProgressionService>()!;
    readonly Match3BoosterEconomy match3BoosterEconomy;
    /// <summary>
    /// Not stored: after a restart both hold the enum's default until they are set again.
    /// </summary>
    ZKCreditType stageClearedRewardType, stageBonusRewardType;

    public Match3System(IEconomyRemoteConfig? economyRemoteConfig)
    {
        match3BoosterEconomy = new(economyRemoteConfig);
        // Sent once at the start, so that listeners registered by now learn the stage without
        // waiting for a change of level.
        Announce();
    }

    public int GetMatch3Level() => ZKPlayerPrefs.Get(MATCH3_LEVEL_KEY, 0);

    public void SetMatch3Level(int level)
    {
        ZKPlayerPrefs.Set(MATCH3_LEVEL_KEY, level);
        Announce();
    }

    /// <summary>
    /// The event counts from 1 and the stored level from 0: level 0 is announced as stage 1.
    /// </summary>
    void Announce() => GameServices.GetService<IEventManager>()!.DispatchEvent(new Match3StageEvent { CurrentStage = GetMatch3Level() + 1 });

    /// <summary>
    /// Levels count from 0, so with 50 stages level 49 is the last one available and 50 is not.
    /// </summary>
    public bool IsCurrentMatch3LevelAvailable() => GetMatch3Level() < progressionService.GetNumberOfStages();

    public bool IsBoosterLocked(Match3BoosterBase booster)
    {
        var key = Key(LOCKED_BOOSTER_WILDCARD, booster);
        // A booster without a stored value counts as locked. Once false is stored the level is no
        // longer looked at, so going back to a lower level doesn't lock it again.
        if (!ZKPlayerPrefs.Get(key, true)) return false;
        // UnlockLevel counts from 1: a booster with UnlockLevel 5 opens at stored level 4, which
        // is stage 5.
        if (GetMatch3Level() >= booster.UnlockLevel - 1)
        {
            UnlockBooster(booster);
            return false;
        }
        if (!ZKPlayerPrefs.HasKey(key)) LockBooster(booster);
        return true;
    }

    /// <summary>
    /// A lock set when the booster's level has already come lasts only until the next
    /// IsBoosterLocked, which unlocks it and raises both flags anew.
    /// </summary>
    public void LockBooster(Match3BoosterBase booster) => ZKPlayerPrefs.Set(Key(LOCKED_BOOSTER_WILDCARD, booster), true);

    public void UnlockBooster(Match3BoosterBase booster)
    {
        ZKPlayerPrefs.Set(Key(INFORM_UNLOCKED_BOOSTER, booster), true);
        ZKPlayerPrefs.Set(Key(SHOULD_SHOW_UNLOCKED_BOOSTER_TUTORIAL, booster), true);
        // This is written last: if the game ends before, the booster is unlocked again, and the player still hears of it.
        ZKPlayerPrefs.Set(Key(LOCKED_BOOSTER_WILDCARD, booster), false);
    }

    public bool UnlockBooster(IEnumerable<Match3BoosterBase> preGameBoosters)
    {
        // The question is asked for its side effect, and its answer is dropped. The true below
        // says nothing of how many were unlocked.
        foreach (var booster in preGameBoosters) IsBoosterLocked(booster);
        return true;
    }

    public bool ShouldIntroduceBooster(Match3BoosterBase booster) => ZKPlayerPrefs.Get(Key(INFORM_UNLOCKED_BOOSTER, booster), false);
    public void FinishPregameBoosterIntroduction(Match3BoosterBase booster) => ZKPlayerPrefs.Set(Key(INFORM_UNLOCKED_BOOSTER, booster), false);
    public bool ShouldShowTutorial(Match3BoosterBase booster) => ZKPlayerPrefs.Get(Key(SHOULD_SHOW_UNLOCKED_BOOSTER_TUTORIAL, booster), false);
    public void FinishShowTutorial(Match3BoosterBase booster) => ZKPlayerPrefs.Set(Key(SHOULD_SHOW_UNLOCKED_BOOSTER_TUTORIAL, booster), false);

    /// <summary>
    /// Boosters are told apart by Credit alone, so two with the same Credit would share their
    /// flags.
    /// </summary>
    static string Key(string wildcard, Match3BoosterBase booster) => string.Format(wildcard, booster.Credit);

    public Match3DAO? GetMatch3Dao(int stagePosition) => database.GetMatch3Table().With(nameof(Match3DAO.StagePosition), stagePosition).FirstOrDefault();
    public void InsertMatch3Dao(Match3DAO row) => database.InsertData(row);

    public Match3BoosterEconomy GetMatch3BoosterEconomy() => match3BoosterEconomy;
    public ZKCreditType GetStageClearedRewardType() => stageClearedRewardType;
    public void SetStageClearedRewardType(ZKCreditType credit) => stageClearedRewardType = credit;
    public ZKCreditType GetStageBonusRewardType() => stageBonusRewardType;
    public void SetStageBonusReward(ZKCreditType credit) => stageBonusRewardType = credit;
}
