using Lunvik.Shop;
using static ZKQuorl.Services.ZKCreditType;

namespace Lunvik.Levels;

/// <summary>Keeps the popup up to date while lives come back, and sells them.</summary>
public sealed class GetMoreLivesController : IDisposable
{
    readonly GetMoreLivesView view;
    readonly ILivesSystem livesSystem;
    readonly string purchaseSuccessSFX, purchaseFailedSFX;
    readonly Countdown timer;

    public GetMoreLivesController(GetMoreLivesView view, ILivesSystem livesSystem, string purchaseSuccessSFX, string purchaseFailedSFX)
    {
        (this.view, this.livesSystem, this.purchaseSuccessSFX, this.purchaseFailedSFX) = (view, livesSystem, purchaseSuccessSFX, purchaseFailedSFX);
        timer = new(ShowTime);
        view.OnRefill += Refill;
        livesSystem.OnUpdateLivesTimer += InitializePopup;
    }

    public void Dispose()
    {
        timer.Stop();
        view.OnRefill -= Refill;
        livesSystem.OnUpdateLivesTimer -= InitializePopup;
    }

    /// <summary>Runs again whenever the lives have changed.</summary>
    public void InitializePopup()
    {
        timer.Stop();
        bool isEndless = livesSystem.AreInfinityLivesActive();
        if (isEndless || !livesSystem.CanReceiveLives())
        {
            if (isEndless) view.ShowEndlessLivesState();
            else view.ShowFullLivesState();
            view.hearts.Show(livesSystem.MaxLives, 0);
            return;
        }
        string time = Format(livesSystem.GetRemainingTimeForNextLife());
        if (livesSystem.GetCurrentLives() > 0) view.ShowTimerState(time);
        else view.ShowRefillState(time);
        timer.Start(livesSystem.GetRemainingTimeForNextLife);
    }

    void ShowTime(int seconds)
    {
        view.UpdateTime(Format(seconds));
        view.hearts.Show(livesSystem.GetCurrentLives(), livesSystem.GetNextLifeProgress());
    }

    static string Format(int seconds) => TimeFormatter.GetFormattedRemaingTimeText(seconds, TimeFormatter.TimeFormat.MS);

    void Refill()
    {
        // The lives may have filled up just before the tap.
        if (!livesSystem.CanReceiveLives()) return;
        var credits = GameStatus.Instance.CreditsSystem;
        int price = livesSystem.GetRefillPrice();
        if (credits.GetCreditAmount(HC) < price)
        {
            ZKMachina.Instance.DispatchTrigger(ZKMachinaTriggers.IAPStore, ShopScreenParams.Create(ShopEntryPoint.GetMoreLives));
            view.PlayButtonSFX(purchaseFailedSFX);
            return;
        }
        credits.SaveTogether(() =>
        {
            if (price > 0) credits.SubtractCredits(HC, price, LivesSystem.BOUGHT_REFILL);
            livesSystem.RefillLives(LivesSystem.REFILL_BY_HC);
        });
        view.PlayButtonSFX(purchaseSuccessSFX);
    }
}
