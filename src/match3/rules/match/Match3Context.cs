using ZKMatch3Base;

namespace Match3Base;

/// <summary>What whoever starts a level gives it to ask and tell.</summary>
public sealed record Match3Context(
    IStartGame StartGameStrategy,
    IEndGame EndGameStrategy,
    IBonus BonusStrategy,
    Func<Match3BoosterBase, bool> IsBoosterLocked,
    Action<Match3BoosterBase> OnNotEnoughBooster,
    IBoosterInventory? BoosterInventoryStrategy,
    IMatch3AnalyticsExtension? Match3AnalyticsExtension,
    IEventManager ExternalEventManager,
    IMatch3BagOfWords? Match3BagOfWords);

/// <summary>With nothing set, a level plays on its own.</summary>
public sealed class Match3ContextBuilder
{
    public IStartGame StartGame { get; set; } = new Match3DefaultStart();
    public IEndGame EndGame { get; set; } = new Match3DefaultEndGame();
    public IBonus BonusGame { get; set; } = new Match3DefaultBonus();
    public Func<Match3BoosterBase, bool> IsBoosterLocked { get; set; } = _ => false;

    /// <summary>The player wants a booster and has none.</summary>
    public Action<Match3BoosterBase> OnNotEnoughBooster { get; set; } = booster => Log.Warning($"Default not enough booster: {booster.Name}");

    public IBoosterInventory? BoosterInventoryStrategy { get; set; }
    public IMatch3AnalyticsExtension? Match3AnalyticsExtension { get; set; }

    /// <summary>The game's own event bus.</summary>
    public IEventManager ExternalEventManager { get; set; } = new ZKEventManager();

    public IMatch3BagOfWords? Match3BagOfWords { get; set; }

    public Match3Context Build() => new(StartGame, EndGame, BonusGame, IsBoosterLocked, OnNotEnoughBooster, BoosterInventoryStrategy, Match3AnalyticsExtension, ExternalEventManager, Match3BagOfWords);
}

/// <summary>Something the game carries through the level. The rules never look at it.</summary>
public interface IMatch3BagOfWords;

public interface IStartGame
{
    void RunBeforeMatch3Initialize(IStageConfig stage);
    void RunAfterMatch3Initialize(IStageConfig stage);

    /// <summary>Calls back when nothing stands before the board any more.</summary>
    void RunAfterStartGameBannerExit(Action callback);
}

public interface IEndGame
{
    void RunAfterMatch3GameOver(GameOverType gameOverType);
    void RunAfterMatch3GameWin();

    /// <summary>Comes before the other two.</summary>
    void RunAfterMatch3EndGame(Match3Context context, IMatch3Statistics statistics);
}

/// <summary>What the moves that are left are worth.</summary>
public interface IBonus
{
    int GetBonusMultiplier();
    int GetStageClearReward();

    /// <summary>What a hard level pays on top.</summary>
    int GetHardLevelReward() => 0;

    void IncreaseBonusValue(int delta);
    int GetCurrentBonusValue();

    /// <summary>The level is won, however the game goes on or ends. May come twice.</summary>
    void OnGoalsReached() { }

    void OnStartBonus();

    void OnAfterBonus(IMatch3Statistics statistics);
    bool ShouldAllowSkipBonus();
}

/// <summary>Keeps the books of the boosters that a level uses.</summary>
public interface IBoosterInventory
{
    void OnNotEnoughBooster(Match3BoosterBase booster);
    int GetBoosterPrice(Match3BoosterBase booster);
    void UpdateBoosterAmount();
    void UsePreGameBooster(ZKCreditType credit);
    void UseInGameBooster(ZKCreditType credit);

    /// <summary>A pack of them was bought.</summary>
    void PurchaseGameBooster(Match3BoosterBase booster);

    List<string> GetBoosterTypes();
    List<double> GetPurchasedBoosters();
    List<double> GetUsedBoosters();
    void ResetInGameBoosterUsageAndPurchaseData();

    List<string> GetPreGameBoosterTypes();
    List<double> GetPurchasedPreGameBooster();
    List<double> GetUsedPreGameBooster();
    void ResetPreGameBoosterPurchasedData();
    void ResetPreGameBoosterUsageData();
}

/// <summary>Why a match ended without a win.</summary>
public enum GameOverType { None, OutOfMoves, BubbleScape, GiveUp, TooManyShuffles }
