using Lunvik.Economy;

namespace Lunvik.HUD;

/// <summary>Shows on the text beside it how much the player has of something.</summary>
public class CurrencyDisplayPro : Component
{
    public required ZKCreditType CreditType { get; init; }

    protected int Balance => GameStatus.Instance.CreditsSystem.GetCreditAmount(CreditType);

    protected override void OnStarted()
    {
        ZKApp.Credits.CreditChangedEvent += OnCreditChanged;
        // Each language separates thousands in its own way.
        Localisation.LanguageChanged += ShowCredit;
        ShowCredit();
    }

    protected override void OnDestroyed()
    {
        ZKApp.Credits.CreditChangedEvent -= OnCreditChanged;
        Localisation.LanguageChanged -= ShowCredit;
    }

    void ShowCredit() => SetValue(Balance);

    public virtual void SetValue(int value) => Get<Text>()!.Value = value.ToString("N0", Localisation.Culture);

    protected virtual void Change(int value) => SetValue(value);

    void OnCreditChanged(string creditName)
    {
        if (creditName == CreditType.ToString()) Change(Balance);
    }
}

/// <summary>What is spent pops up below the number. What a reward brings is counted once the player has seen it.</summary>
public sealed class CurrencyDisplay : CurrencyDisplayPro
{
    const float SlideInSeconds = .3f, CountSeconds = .6f;

    readonly IEventManager eventManager = GameServices.GetService<IEventManager>()!;
    int currentCreditAmount;
    Tween? counting;

    public ValueChangedFeedback? ValueChangedFeedback { get; init; }

    protected override void OnStarted()
    {
        base.OnStarted();
        eventManager.AddEventListener<RewardHeldBackEvent>(HoldBack);
        eventManager.AddEventListener<RewardSeenEvent>(CountUp);
    }

    protected override void OnDestroyed()
    {
        eventManager.RemoveEventListener<RewardHeldBackEvent>(HoldBack);
        eventManager.RemoveEventListener<RewardSeenEvent>(CountUp);
        base.OnDestroyed();
    }

    public override void SetValue(int value)
    {
        counting?.Kill();
        Show(value);
    }

    void Show(int value)
    {
        currentCreditAmount = value;
        base.SetValue(value);
    }

    void HoldBack(RewardHeldBackEvent? held)
    {
        int amount = held!.Reward.Rewards.OfType<CreditReward>().Where(r => r.Credit == CreditType).Sum(static r => r.Amount);
        if (amount == 0) return;
        SetValue(Balance - amount);
        counting = Tween.To(() => currentCreditAmount, Show, Balance, CountSeconds, this).Delay(SlideInSeconds).Unscaled();
    }

    void CountUp(RewardSeenEvent? seen) => counting?.Play();

    protected override void Change(int value)
    {
        int change = value - currentCreditAmount;
        SetValue(value);
        if (change < 0) ValueChangedFeedback?.DisplayFeedback(change);
    }
}
