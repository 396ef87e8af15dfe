using ZKQuorl;
using ZKQuorl.Services;

namespace Local;

/// <summary>
/// A store without money. It remembers what was paid until the game has finished it, as real ones do.
/// The setting "store" decides how a purchase ends: it succeeds, or "cancel", "decline", "offline".
/// </summary>
public sealed class LocalStore(string folder) : IStore
{
    sealed record Book(List<StorePurchase> Open, List<string> Owned);

    const float Moment = .3f;

    static readonly Dictionary<string, float> dollars = new()
    {
        ["gems_handful"] = .99f, ["gems_pile"] = 2.99f, ["gems_pouch"] = 4.99f, ["gems_jar"] = 9.99f, ["gems_basket"] = 19.99f, ["gems_chest"] = 47.99f,
        ["bundle_picnic"] = 2.99f, ["bundle_painter"] = 6.99f, ["bundle_harvest"] = 14.99f, ["starter_basket"] = 2.99f, ["housewarming_basket"] = 4.99f,
    };

    // Gems that were spent don't come back with a new machine.
    static readonly string[] lasting = ["starter_basket", "housewarming_basket"];

    readonly string file = Path.Combine(folder, "store.json");
    Book? book;

    public event Action<StorePurchase>? Purchased;
    public event Action<string, StoreFailure>? Failed;

    Book Books => book ??= Notebook.Read<Book>(file) is { Open: not null, Owned: not null } kept ? kept : new([], []);

    public void Connect(IReadOnlyCollection<string> storeIds, Action<bool> done) => Mood.After(Moment, () =>
    {
        bool online = Settings.Get("store") != "offline";
        done(online);
        if (online) Report(Books.Open);
    });

    public StorePrice? PriceOf(string storeId)
    {
        float price = dollars.GetValueOrDefault(NameOf(storeId), 2.99f);
        return Settings.Get("store") == "offline" ? null : new($"${price:0.00}", price, "USD");
    }

    static string NameOf(string storeId) => storeId[(storeId.LastIndexOf('.') + 1)..];

    public void Buy(string storeId) => Mood.After(Moment, () =>
    {
        StoreFailure? failure = Settings.Get("store") switch
        {
            "cancel" => StoreFailure.Cancelled,
            "decline" => StoreFailure.Declined,
            "offline" => StoreFailure.NotConnected,
            _ => null,
        };
        if (failure is { } reason) Failed?.Invoke(storeId, reason);
        else Pay(new(Guid.NewGuid().ToString("N"), storeId, IsRestored: false));
    });

    void Pay(StorePurchase purchase)
    {
        Books.Open.Add(purchase);
        if (lasting.Contains(NameOf(purchase.StoreId)) && !IsSubscribed(purchase.StoreId)) Books.Owned.Add(purchase.StoreId);
        Notebook.Write(file, book);
        Purchased?.Invoke(purchase);
    }

    public void Restore(Action<bool> done) => Mood.After(Moment, () =>
    {
        if (Settings.Get("store") == "offline") { done(false); return; }
        Report(Books.Owned.Select(id => new StorePurchase("restored " + id, id, IsRestored: true)));
        done(true);
    });

    void Report(IEnumerable<StorePurchase> purchases)
    {
        foreach (var purchase in purchases.ToList()) Purchased?.Invoke(purchase);
    }

    public bool IsSubscribed(string storeId) => Books.Owned.Contains(storeId);

    public void Finish(StorePurchase purchase)
    {
        if (Books.Open.Remove(purchase)) Notebook.Write(file, book);
    }
}
