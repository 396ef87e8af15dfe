using ZKQuorl.Services;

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
}
