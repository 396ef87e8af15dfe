/*
 * Holds what the configuration says about one product, copied once by the constructor, and the
 * purchase count, which changes. Subclasses decide through IsPurchasableImplementation whether it
 * can be bought; the store price and the player's credits are asked for at each read.
 * IncrementCounter tells listeners about a change.
 */
using System.ComponentModel;

namespace ZKQuorl.Services;

/// <summary>Something to buy: what it costs, what it brings, and how often it was bought.</summary>
public abstract class ZKProduct : INotifyPropertyChanged
{
    public sealed record ZKProductPrice(int Id, IReadOnlyDictionary<string, double> Credits);

    readonly Dictionary<int, ZKProductPrice> paymentMethods = [];

    protected ZKProduct(ZKProductConfigEntry config, int purchaseCount)
    {
        ArgumentNullException.ThrowIfNull(config);
        ArgumentOutOfRangeException.ThrowIfNegative(purchaseCount);
        Name = config.Name;
        // The index becomes the Id: two ways to pay get 0 and 1, so reordering the configuration
        // renumbers them.
        for (int i = 0; i < config.paymentMethods.Count; i++) paymentMethods[i] = new(i, ToMap(config.paymentMethods[i].credits));
        CreditsToReceive = ToMap(config.creditsToReceive);
        BonusToReceive = ToMap(config.bonusToReceive);
        IsIAP = config.isIap;
        StoreId = config.isIap ? config.storeInfo.GetStoreID() : null;
        PurchaseCount = purchaseCount;
        Hidden = config.hidden;
    }

    public event PropertyChangedEventHandler? PropertyChanged;

    public string Name { get; }
    /// <summary>
    /// Setting it directly raises no PropertyChanged; IncrementCounter does.
    /// </summary>
    public int PurchaseCount { get; internal set; }
    public bool IsIAP { get; }
    public bool Hidden { get; }
    public string? StoreId { get; }
    public IReadOnlyDictionary<string, double> CreditsToReceive { get; }
    public IReadOnlyDictionary<string, double> BonusToReceive { get; }

    public IReadOnlyCollection<ZKProductPrice> CreditPaymentMethods => paymentMethods.Values;
    public string? IAPPrice => ZKApp.IAP.GetPrice(this);
    public bool AlreadyBought => PurchaseCount > 0;

    /// <summary>The player has some of everything it brings; also true for what brings nothing.</summary>
    public bool AlreadyOwns => CreditsToReceive.Keys.All(credit => !(ZKApp.Credits.GetCreditValue(credit) <= 0));

    public bool IsPurchasable => IsPurchasableImplementation();
    protected abstract bool IsPurchasableImplementation();

    public bool PaymentExists(ZKProductPrice price) => paymentMethods.ContainsKey(price.Id);

    /// <summary>
    /// Goes by Id and gives the product's own credits, not those in the argument. An unknown Id
    /// gives an empty map, which looks like a price of nothing, so check PaymentExists first.
    /// </summary>
    public IReadOnlyDictionary<string, double> GetPaymentMethod(ZKProductPrice price) =>
        paymentMethods.TryGetValue(price.Id, out var method) ? method.Credits : new Dictionary<string, double>();

    public void IncrementCounter()
    {
        PurchaseCount++;
        // Null stands for all properties, as AlreadyBought and perhaps IsPurchasable change along
        // with the count.
        OnPropertyChanged(null);
    }

    protected void OnPropertyChanged(string? propertyName) => PropertyChanged?.Invoke(this, new(propertyName));

    /// <summary>
    /// A credit named twice in one list throws here, so the product can't be built.
    /// </summary>
    static Dictionary<string, double> ToMap(IEnumerable<ZKSerialCredit> credits) => credits.ToDictionary(c => c.Name, c => c.Value);
}
