using System.Globalization;
using ZKQuorl;
using ZKQuorl.Services;

namespace Local;

/// <summary>
/// A store without money. It asks before it sells, and remembers what was paid until the game has finished it, as real ones do.
/// With the setting "store" it declines each payment, "decline", or can't be reached, "offline".
/// </summary>
public sealed class LocalStore(string folder) : IStore
{
    /// <summary>What a ware is called stands in the text table, under its key here.</summary>
    sealed record Ware(float Dollars, string Picture);
    sealed record Book(List<StorePurchase> Open, List<string> Owned);

    const float Moment = .3f;

    static readonly Dictionary<string, Ware> wares = new()
    {
        ["gems_handful"] = new(.99f, "shop/gems-handful"), ["gems_pile"] = new(2.99f, "shop/gems-pile"), ["gems_pouch"] = new(4.99f, "shop/gems-pouch"),
        ["gems_jar"] = new(9.99f, "shop/gems-jar"), ["gems_basket"] = new(19.99f, "shop/gems-basket"), ["gems_chest"] = new(47.99f, "shop/gems-chest"),
        ["bundle_picnic"] = new(2.99f, "shop/bundle-picnic"), ["bundle_painter"] = new(6.99f, "shop/bundle-painter"), ["bundle_harvest"] = new(14.99f, "shop/bundle-harvest"),
        ["starter_basket"] = new(2.99f, "shop/bundle-picnic"), ["housewarming_basket"] = new(4.99f, "shop/bundle-picnic"),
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
        if (Settings.Get("store") == "offline" || !wares.TryGetValue(NameOf(storeId), out var ware)) return null;
        return new(InDollars(ware.Dollars), ware.Dollars, "USD");
    }

    /// <summary>As the player's language writes it: "$2.99", "2,99 $".</summary>
    static string InDollars(float price)
    {
        var format = (NumberFormatInfo)Localisation.Culture.NumberFormat.Clone();
        format.CurrencySymbol = "$";
        return price.ToString("C2", format);
    }

    static string NameOf(string storeId) => storeId[(storeId.LastIndexOf('.') + 1)..];

    public void Buy(string storeId) => Mood.After(Moment, () =>
    {
        if (PriceOf(storeId) is not { } price) Failed?.Invoke(storeId, StoreFailure.NotConnected);
        else StoreSheet.Ask(NameOf(storeId), wares[NameOf(storeId)].Picture, price.Text, buys => Answer(storeId, buys));
    });

    void Answer(string storeId, bool buys)
    {
        if (!buys) Failed?.Invoke(storeId, StoreFailure.Cancelled);
        else if (Settings.Get("store") == "decline") Failed?.Invoke(storeId, StoreFailure.Declined);
        else Pay(new(Guid.NewGuid().ToString("N"), storeId, IsRestored: false));
    }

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
