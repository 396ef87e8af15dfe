using Lunvik.Economy;
using Lunvik.Persistence;
using ZKQuorl;
using static ZKQuorl.Services.ZKCreditType;

namespace Lunvik.Levels;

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

    /// <summary>Nothing comes back any more.</summary>
    public void Dispose()
    {
        currentRefillStopWatch?.Stop();
        infinityLivesStopWatch?.Stop();
    }
}
