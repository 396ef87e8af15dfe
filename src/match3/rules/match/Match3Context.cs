using ZKMatch3Base;

namespace Match3Base;

/// <summary>What whoever starts a level gives it to ask and tell. With nothing set, a level plays on its own.</summary>
public sealed class Match3Context
{
    public IStartGame StartGameStrategy { get; init; } = new Match3DefaultStart();
    public IEndGame EndGameStrategy { get; init; } = new Match3DefaultEndGame();
    public IBonus BonusStrategy { get; init; } = new Match3DefaultBonus();

    public Func<Match3BoosterBase, bool> IsBoosterLocked { get; init; } = _ => false;

    /// <summary>The player wants a booster and has none.</summary>
    public Action<Match3BoosterBase> OnNotEnoughBooster { get; init; } = booster => Log.Warning($"Default not enough booster: {booster.Name}");

    public IBoosterInventory? BoosterInventoryStrategy { get; init; }

    /// <summary>What a hard level pays on top.</summary>
    public int HardReward { get; init; }

    /// <summary>The game's own event bus.</summary>
    public IEventManager ExternalEventManager { get; init; } = new ZKEventManager();

    public IMatch3AnalyticsExtension? Match3AnalyticsExtension { get; init; }

    /// <summary>Something the game carries through the level. The rules never look at it.</summary>
    public object? Match3BagOfWords { get; init; }
}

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
    void IncreaseBonusValue(int delta);
    int GetCurrentBonusValue();

    /// <summary>May come twice.</summary>
    void OnStartBonus();

    void OnAfterBonus(IMatch3Statistics statistics);
    bool ShouldAllowSkipBonus();
}

/// <summary>Keeps the books of the boosters that a level uses.</summary>
public interface IBoosterInventory
{
    void UpdateBoosterAmount();
    void UsePreGameBooster(ZKCreditType credit);
    void UseInGameBooster(ZKCreditType credit);

    /// <summary>A pack of them was bought.</summary>
    void PurchaseGameBooster(Match3BoosterBase booster);
}

/// <summary>Why a match ended without a win.</summary>
public enum GameOverType { None, OutOfMoves, BubbleScape, GiveUp, TooManyShuffles }
