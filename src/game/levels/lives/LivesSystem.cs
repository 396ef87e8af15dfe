using Lunvik.Economy;
using static ZKQuorl.Services.ZKCreditType;

namespace Lunvik.Levels;

/// <summary>The player's lives: lost with levels, back with time, and without end for a while.</summary>
public interface ILivesSystem
{
    /// <summary>A countdown has changed.</summary>
    event Action? OnUpdateLivesTimer;
    /// <summary>From how many to how many.</summary>
    event Action<int, int>? OnLivesChange;

    int MaxLives { get; }
    int GetCurrentLives();
    void AddLives(int numberOfLives, string source);
    void RemoveLife(string source);
    void RefillLives(string source);
    bool CanReceiveLives();
    /// <summary>In seconds.</summary>
    int GetRemainingTimeForNextLife();
    /// <summary>How much of the next life is back, from 0 to 1.</summary>
    float GetNextLifeProgress();
    /// <summary>Whoever closes the game during a level loses a life at the next start.</summary>
    void RegisterLifeToBeConsumedOnNextSession();
    void CancelLifeToBeConsumedOnNextSession();
    void RefreshTimers();
    int GetRefillPrice();
    bool AreInfinityLivesActive();
    int GetInfinityLifeRemainingTime();
    void AddInfinityLives(double seconds);
}

/// <summary>At most so many lives; one that is missing comes back after a while, whether the game runs or not.</summary>
public sealed partial class LivesSystem : ILivesSystem, IDisposable
{
    public const string REFILL_BY_HC = "RefillByHC", BOUGHT_REFILL = "BoughtRefill", MATCH3_LOSE_SOURCE = "Match3Lose";

    readonly ICreditsSystem credits;
    readonly ITimerSystem timerSystem;
    readonly IPlayerPrefs playerPrefs;
    readonly LivesSystemConfig config;
    readonly int maxLives, refillPrice;
    readonly long refillTime;

    public event Action? OnUpdateLivesTimer;
    public event Action<int, int>? OnLivesChange;

    public LivesSystem(ICreditsSystem credits, ITimerSystem timerSystem, IPlayerPrefs playerPrefs, LivesSystemConfig config, IEconomyRemoteConfig? economyRemoteConfig)
    {
        (this.credits, this.timerSystem, this.playerPrefs, this.config) = (credits, timerSystem, playerPrefs, config);
        (maxLives, refillTime) = (config.MaxLives, config.RefillTimeInSeconds);
        refillPrice = EconomyRemoteEntry.Choose(economyRemoteConfig?.GetEconomyRemoteEntry()?.LifeRefillPrice, config.RefillPrice);
        credits.SaveTogether(() => ConsumePendingLife(Refill()));
        AwaitEndOfInfinityLives();
    }

    public int MaxLives => maxLives;
    public int GetCurrentLives() => credits.GetCreditAmount(Lives);
    public bool CanReceiveLives() => GetCurrentLives() < maxLives;
    public int GetRefillPrice() => Math.Max(0, refillPrice);

    public void AddLives(int numberOfLives, string source)
    {
        credits.SaveTogether(() => Add(numberOfLives, source));
        RefreshTimers();
    }

    public void RefillLives(string source) => AddLives(maxLives - GetCurrentLives(), source);

    void Add(int numberOfLives, string source)
    {
        if (numberOfLives <= 0)
        {
            this.LogError("Can't add {0} lives!", numberOfLives);
            return;
        }
        int before = GetCurrentLives(), added = Math.Min(numberOfLives, maxLives - before);
        if (added <= 0) return;
        credits.AddCredits(Lives, added, source);
        OnLivesChange?.Invoke(before, before + added);
    }

    public void RemoveLife(string source)
    {
        if (AreInfinityLivesActive()) return;
        int before = GetCurrentLives();
        if (before == 0)
        {
            this.LogError("Not available lifes to remove!");
            return;
        }
        credits.SaveTogether(() =>
        {
            credits.SubtractCredits(Lives, 1, source);
            if (before >= maxLives) StartRefillClock(refillTime);
        });
        OnLivesChange?.Invoke(before, GetCurrentLives());
        OnUpdateLivesTimer?.Invoke();
    }

    /// <summary>Stops the clocks: no life comes back any more.</summary>
    public void Dispose()
    {
        currentRefillStopWatch?.Stop();
        infinityLivesStopWatch?.Stop();
    }
}
