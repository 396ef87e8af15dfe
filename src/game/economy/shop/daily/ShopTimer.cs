namespace Lunvik.Shop;

/// <summary>Counts down to the next offers.</summary>
public interface IShopTimer
{
    Action? OnTimerEnded { get; set; }
    /// <param name="timerDuration">In seconds.</param>
    void Init(float timerDuration);
    float GetRemainingTimeInSeconds();
    /// <summary>Tells the seconds that are left, each second.</summary>
    void CreateTimersUpdateLoop(Action<int>? updateTimerState);
    void KillTimer();
}

public sealed class ShopTimer(ITimerSystem timerSystem) : IShopTimer
{
    const string SHOP_DAILY_OFFERS_CLOCK_ID = "DailyOffersClock";

    double durationInSeconds;
    ZKStopWatch? dailyOffersTimer;

    public Action? OnTimerEnded { get; set; }

    public void Init(float timerDuration)
    {
        durationInSeconds = timerDuration;
        var today = Time.UtcNow.Date;
        timerSystem.CreateRealWorldClock(SHOP_DAILY_OFFERS_CLOCK_ID, today, today.AddSeconds(durationInSeconds));
    }

    /// <summary>In its last half second a period counts as over.</summary>
    public float GetRemainingTimeInSeconds()
    {
        double left = Math.Round(timerSystem.GetRealWorldClock(SHOP_DAILY_OFFERS_CLOCK_ID)!.RemainingCycleTimeInSeconds);
        return (float)(left > 0 ? left : durationInSeconds);
    }

    public void CreateTimersUpdateLoop(Action<int>? updateTimerState)
    {
        // By the clock: the machine may have slept meanwhile.
        var end = Time.UtcNow.AddSeconds(GetRemainingTimeInSeconds());
        dailyOffersTimer = ZKTimer.RunWithDelay(1, () =>
        {
            int left = (int)Math.Round((end - Time.UtcNow).TotalSeconds);
            if (left <= 0) OnTimerEnded?.Invoke();
            updateTimerState?.Invoke(left);
        }, -1);
    }

    public void KillTimer()
    {
        dailyOffersTimer?.Kill();
        dailyOffersTimer = null;
    }
}
