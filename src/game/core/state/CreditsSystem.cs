using Lunvik.Analytics;
using static ZKQuorl.Services.ZKCreditType;

namespace Lunvik.Persistence;

/// <summary>What the player owns in money, lives and boosters, in whole numbers.</summary>
public interface ICreditsSystem
{
    void AddCredits(ZKCreditType creditType, double value, string source);
    /// <summary>Fails when the player has less.</summary>
    void SubtractCredits(ZKCreditType creditType, double value, string source);
    int GetCreditAmount(ZKCreditType creditType);
    /// <summary>Tells how many of each booster there are.</summary>
    void OnChangeBoosterAmount();
    /// <summary>Balances, preferences and clocks that change meanwhile are kept whole or not at all, however the game ends.</summary>
    bool SaveTogether(Action changes);
    /// <summary>Gives or sells something. If that can't be kept, the player owns what was owned before.</summary>
    bool SaveOrTakeBack(Action changes);
}

public sealed class CreditsSystem : ICreditsSystem, IDisposable
{
    static readonly ZKCreditType[] gameBoosters = [pre_double_area_2, pre_row_column, pre_area_2_remove_equal, in_remove_single, in_remove_cross];

    readonly ICredits credits;
    readonly IEventManager eventManager = GameServices.GetService<IEventManager>()!;
    readonly InstantConsumableCredit instantConsumableCredit;
    bool mayTakeBack;

    public CreditsSystem(ICredits credits)
    {
        this.credits = credits;
        credits.CreditChangedEvent += OnCreditChange;
        var hub = GameServices.GetService<IGameAnalyticsParameterHub>()!;
        hub.RegisterParameterAction(AnalyticsConstants.CURRENT_SC, () => GetCreditAmount(SC));
        hub.RegisterParameterAction(AnalyticsConstants.CURRENT_HC, () => GetCreditAmount(HC));
        instantConsumableCredit = new(credits, eventManager);
        OnCreditChange(HC);
        OnCreditChange(Lives);
    }

    public void Dispose() => credits.CreditChangedEvent -= OnCreditChange;

    public int GetCreditAmount(ZKCreditType creditType) => (int)credits.GetCreditValue(creditType.ToString());

    public void AddCredits(ZKCreditType creditType, double value, string source)
    {
        ZKDebug.Assert(value > 0, "Assertion Failed!");
        credits.AddCredits(creditType.ToString(), value, source);
        OnCreditChange(creditType);
    }

    public void SubtractCredits(ZKCreditType creditType, double value, string source)
    {
        ZKDebug.Assert(value > 0, "Assertion Failed!");
        credits.SubtractCredits(creditType.ToString(), value, source);
        OnCreditChange(creditType);
    }

    public bool SaveTogether(Action changes) => LibraryDatabase.Instance.SaveTogether(() =>
    {
        changes();
        credits.ForcePersist();
    });

    public bool SaveOrTakeBack(Action changes)
    {
        var before = credits.CreditKeys.ToDictionary(c => c, credits.GetCreditValue);
        mayTakeBack = true;
        bool isKept = SaveTogether(changes);
        mayTakeBack = false;
        if (isKept)
        {
            if (GetCreditAmount(infinity_lives) > 0) UseInstantCredits();
            return true;
        }
        foreach (var (credit, amount) in before)
            if (credits.GetCreditValue(credit) != amount) credits.SetCredits(credit, amount, "not_saved");
        return false;
    }

    /// <summary>The store may have delivered minutes of endless lives before there was anybody to count them.</summary>
    public void UseInstantCredits() => SaveTogether(() => OnCreditChange(infinity_lives));

    public void OnChangeBoosterAmount() =>
        eventManager.DispatchEvent(new BoosterAmountEvent { BoosterValues = gameBoosters.ToDictionary(b => b, GetCreditAmount) });

    void OnCreditChange(string creditName) => OnCreditChange(Enum.Parse<ZKCreditType>(creditName));

    void OnCreditChange(ZKCreditType type)
    {
        switch (type)
        {
            case HC or SC:
                eventManager.DispatchEvent(new CurrencyAmountChangeEvent { CurrentSC = GetCreditAmount(SC), CurrentHC = GetCreditAmount(HC) });
                break;
            case Lives:
                eventManager.DispatchEvent(new LivesAmountChangeEvent
                {
                    CurrentLives = GetCreditAmount(Lives),
                    CurrentInfinityLivesDuration = GetCreditAmount(infinity_lives),
                });
                break;
            // Once they have become a time without limits, minutes can't be taken back.
            case infinity_lives when !mayTakeBack && GetCreditAmount(infinity_lives) is > 0 and var minutes:
                instantConsumableCredit.AddInfinityLives(minutes);
                break;
        }
    }
}
