using Lunvik.Persistence;
using ZKQuorl;
using ZKQuorl.Services;

namespace Lunvik.HUD;

/// <summary>Shows on the text beside it how much the player has of something.</summary>
public class CurrencyDisplayPro : Component
{
    public required ZKCreditType CreditType { get; init; }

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

    void ShowCredit() => SetValue(GameStatus.Instance.CreditsSystem.GetCreditAmount(CreditType));

    public virtual void SetValue(int value) => Get<Text>()!.Value = value.ToString("N0", Localisation.Culture);

    protected virtual void Change(int value) => SetValue(value);

    void OnCreditChanged(string creditName)
    {
        if (creditName == CreditType.ToString()) Change((int)ZKApp.Credits.GetCreditValue(creditName));
    }
}

/// <summary>What is spent pops up below the number.</summary>
public sealed class CurrencyDisplay : CurrencyDisplayPro
{
    int currentCreditAmount;

    public ValueChangedFeedback? ValueChangedFeedback { get; init; }

    protected override void OnStarted()
    {
        base.OnStarted();
        if (ValueChangedFeedback is not null) ValueChangedFeedback.CreditType = CreditType.ToString();
    }

    public override void SetValue(int value) => base.SetValue(currentCreditAmount = value);

    protected override void Change(int value)
    {
        int change = value - currentCreditAmount;
        SetValue(value);
        if (change < 0) ValueChangedFeedback?.DisplayFeedback(change);
    }
}
