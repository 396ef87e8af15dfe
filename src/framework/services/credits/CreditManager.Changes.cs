/*
 * Reads and changes the balances in playerCredits. Adding, subtracting and exchanging go through
 * Check, which throws before any balance moves, and then Apply, which writes, schedules the save
 * and tells analytics and listeners. SetCredits takes its own way, because it replaces a balance
 * instead of moving it.
 */
namespace ZKQuorl.Services;

public sealed partial class CreditManager
{
    public double GetCreditValue(string creditName) =>
        playerCredits.TryGetValue(creditName, out double value) ? value : throw new KeyNotFoundException($"there is no credit \"{creditName}\"");

    /// <summary>
    /// A balance equal to the amount is enough: 5 of 5 can be paid and leaves 0. An empty list is
    /// always affordable, an unknown name throws.
    /// </summary>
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
        Apply(credits, placement);
    }

    public void SubtractCredits(IReadOnlyDictionary<string, double> credits, string placement)
    {
        Check(credits);
        if (!PlayerHasCredits(credits)) throw new InvalidOperationException("negative result");
        Apply(Minus(credits), placement);
    }

    /// <summary>
    /// Takes zero and also a name without a balance, whose old value counts as 0. Going from 3 to
    /// 10 is logged as 3 and a change of 7.
    /// </summary>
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
        // The price must be covered by what the player has before receiving anything.
        if (!PlayerHasCredits(toSpend))
        {
            this.Log("Not enough credit to perform transaction. ");
            return false;
        }
        Check(toReceive);
        Check(toSpend);
        // Receiving comes first, so a credit on both sides doesn't dip in between: with 5 owned, 3
        // received and 5 spent it goes 5, 8, 3 and is logged as two changes.
        Apply(toReceive.Concat(Minus(toSpend)), source);
        return true;
    }

    static Dictionary<string, double> One(string name, double value) => new() { [name] = value };
    static IEnumerable<KeyValuePair<string, double>> Minus(IReadOnlyDictionary<string, double> credits) => credits.Select(c => KeyValuePair.Create(c.Key, -c.Value));

    /// <summary>All is looked at before anything changes: half a transaction would cost the player or the shop.</summary>
    void Check(IReadOnlyDictionary<string, double> credits)
    {
        foreach (var (name, value) in credits)
        {
            ZKDebug.Assert(playerCredits.ContainsKey(name), $"[ZKCreditManager] : invalid credit being added ({name})");
            // Written as a negation so that NaN is refused along with zero and negative amounts; a
            // plain value <= 0 would let it through.
            if (!(value > 0)) throw new ArgumentOutOfRangeException(nameof(value));
            // Called only for its exception. An unknown second name would otherwise make Apply
            // throw after the first balance had changed.
            GetCreditValue(name);
        }
    }

    /// <summary>Everything has changed before anybody hears of it: who fails to listen can't leave half a transaction.</summary>
    void Apply(IEnumerable<KeyValuePair<string, double>> changes, string reason)
    {
        List<(string Name, double Old, double Change)> changed = [];
        foreach (var (name, change) in changes)
        {
            changed.Add((name, playerCredits[name], change));
            playerCredits[name] += change;
        }
        // Scheduled before the listeners run, so one that throws can't keep the new balances from
        // being saved.
        PersistSoon();
        string transaction = ZKAnalytics.GenerateUniqueString();
        foreach (var (name, old, change) in changed)
        {
            shopAnalytics.LogVirtualTransaction(transaction, name, old, change, reason);
            CreditChangedEvent?.Invoke(name);
        }
    }
}
