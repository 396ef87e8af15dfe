namespace ZKQuorl.Services;

public sealed partial class CreditManager
{
    public double GetCreditValue(string creditName) =>
        playerCredits.TryGetValue(creditName, out double value) ? value : throw new KeyNotFoundException($"there is no credit \"{creditName}\"");

    public bool PlayerHasCredits(IReadOnlyDictionary<string, double> credits)
    {
        if (credits is null) throw new ArgumentNullException(nameof(credits), "Credits cannot be null.");
        foreach (var (name, amount) in credits)
            if (amount > GetCreditValue(name)) return false;
        return true;
    }

    public void AddCredits(string creditName, double value, string source) => AddCredits(One(creditName, value), source);
    public void SubtractCredits(string creditName, double value, string source) => SubtractCredits(One(creditName, value), source);

    public void AddCredits(IReadOnlyDictionary<string, double> credits, string placement)
    {
        Check(credits);
        Apply(credits, 1, placement, ZKAnalytics.GenerateUniqueString());
        PersistSoon();
    }

    public void SubtractCredits(IReadOnlyDictionary<string, double> credits, string placement)
    {
        Check(credits);
        if (!PlayerHasCredits(credits)) throw new InvalidOperationException("negative result");
        Apply(credits, -1, placement, ZKAnalytics.GenerateUniqueString());
        PersistSoon();
    }

    public void SetCredits(string creditName, double value, string placement)
    {
        if (value < 0) throw new ArgumentOutOfRangeException(nameof(value));
        double old = playerCredits.GetValueOrDefault(creditName);
        playerCredits[creditName] = value;
        PersistSoon();
        shopAnalytics.LogVirtualTransaction(ZKAnalytics.GenerateUniqueString(), creditName, old, value - old, placement);
        CreditChangedEvent?.Invoke(creditName);
    }

    public bool ExchangeCredits(IReadOnlyDictionary<string, double> toSpend, IReadOnlyDictionary<string, double> toReceive, string source)
    {
        if (!PlayerHasCredits(toSpend))
        {
            this.Log("Not enough credit to perform transaction. ");
            return false;
        }
        Check(toReceive);
        Check(toSpend);
        string transaction = ZKAnalytics.GenerateUniqueString();
        Apply(toReceive, 1, source, transaction);
        Apply(toSpend, -1, source, transaction);
        PersistSoon();
        return true;
    }

    static Dictionary<string, double> One(string name, double value) => new() { [name] = value };

    /// <summary>All is looked at before anything changes: half a transaction would cost the player or the shop.</summary>
    void Check(IReadOnlyDictionary<string, double> credits)
    {
        foreach (var (name, value) in credits)
        {
            ZKDebug.Assert(playerCredits.ContainsKey(name), $"[ZKCreditManager] : invalid credit being added ({name})");
            if (!(value > 0)) throw new ArgumentOutOfRangeException(nameof(value));
            GetCreditValue(name);
        }
    }

    void Apply(IReadOnlyDictionary<string, double> credits, int sign, string reason, string transaction)
    {
        foreach (var (name, amount) in credits)
        {
            double old = playerCredits[name], change = sign * amount;
            playerCredits[name] = old + change;
            shopAnalytics.LogVirtualTransaction(transaction, name, old, change, reason);
            CreditChangedEvent?.Invoke(name);
        }
    }
}
