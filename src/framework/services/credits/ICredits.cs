namespace ZKQuorl.Services;

/// <summary>What the player owns of every credit: coins, gems, boosters, lives.</summary>
public interface ICredits
{
    /// <summary>Raised with the credit's name after each single change.</summary>
    event Action<string>? CreditChangedEvent;

    /// <summary>Raised while the balances are written. What is saved then is kept with them or not at all.</summary>
    event Action? Persisting;

    void ForcePersist();
    IReadOnlyCollection<string> CreditKeys { get; }
    double GetCreditValue(string creditName);
    void AddCredits(string creditName, double value, string source);
    void AddCredits(IReadOnlyDictionary<string, double> credits, string placement);
    void SubtractCredits(string creditName, double value, string source);
    void SubtractCredits(IReadOnlyDictionary<string, double> credits, string placement);
    void SetCredits(string creditName, double value, string placement);
    /// <summary>Pays and grants in one go; false when the player can't pay.</summary>
    bool ExchangeCredits(IReadOnlyDictionary<string, double> toSpend, IReadOnlyDictionary<string, double> toReceive, string source);
    bool PlayerHasCredits(IReadOnlyDictionary<string, double> credits);
}

/// <summary>For the tools of developers.</summary>
public interface IDevCredits : ICredits
{
    void LoadDefaultConfigs();
    void LoadDefaultCreditValue(string creditName);
    void LoadAndWriteDatabaseValues();
}
