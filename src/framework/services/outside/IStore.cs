namespace ZKQuorl.Services;

/// <summary>One payment. The store reports it again at every start until it was finished.</summary>
public sealed record StorePurchase(string Transaction, string StoreId, bool IsRestored);

/// <param name="Text">As the player reads it.</param>
public sealed record StorePrice(string Text, float Amount, string Currency);

public enum StoreFailure { Unknown = 0, Unavailable = 1, Cancelled = 2, Declined = 3, NotConnected = 4 }

/// <summary>Sells for real money.</summary>
public interface IStore
{
    event Action<StorePurchase>? Purchased;
    event Action<string, StoreFailure>? Failed;

    /// <summary>Answers whether the store can be reached; unfinished purchases are reported right after.</summary>
    void Connect(IReadOnlyCollection<string> storeIds, Action<bool> done);
    /// <summary>Null for what isn't sold.</summary>
    StorePrice? PriceOf(string storeId);
    void Buy(string storeId);
    void Restore(Action<bool> done);
    bool IsSubscribed(string storeId);
    /// <summary>The goods are with the player for good.</summary>
    void Finish(StorePurchase purchase);
}
