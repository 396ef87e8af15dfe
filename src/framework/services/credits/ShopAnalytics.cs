/*
 * Turns store purchases and credit movements into named events for IAnalytics. Each method passes
 * its arguments on unchanged under fixed keys and keeps nothing between calls. CreditManager calls
 * LogVirtualTransaction once per changed credit, and the shared transaction id ties the parts of
 * one exchange together.
 */
namespace ZKQuorl.Services;

/// <summary>Reports what moves in the player's purse and at the store.</summary>
public interface IShopAnalytics
{
    void LogIapPurchase(string productId, string currencyCode, string iapId, string price, bool restore, bool valid, string validateError);
    void LogIapRequest(string productId, string currencyCode, string iapId, string price);
    void LogNoCurrency(string transactionId, string transactionCredit, double creditCurrent, double creditDelta, string transactionSource);
    /// <summary>
    /// CreditManager gives the balance before the change and a signed delta: spending 4 of 10 is
    /// sent as 10 and -4.
    /// </summary>
    void LogVirtualTransaction(string transactionId, string transactionCredit, double creditCurrent, double creditDelta, string transactionSource);
}

public sealed class ShopAnalytics(IAnalytics analytics) : IShopAnalytics
{
    /// <summary>
    /// Takes the place of the constructor parameter in the methods, so a null shows at construction
    /// and not at the first event.
    /// </summary>
    readonly IAnalytics analytics = analytics ?? throw new ArgumentNullException(nameof(analytics));

    public void LogIapPurchase(string productId, string currencyCode, string iapId, string price, bool restore, bool valid, string validateError) =>
        analytics.SendEvent("zk_iap_purchase",
        [
            new("product_id", productId), new("tcurrency_code", currencyCode), new("tiap_id", iapId), new("tprice", price),
            new("tpurchase_restore", restore), new("tpurchase_valid", valid), new("tpurchase_validate_error", validateError),
        ]);

    /// <summary>
    /// Uses the same four leading keys as zk_iap_purchase, so a request can be compared with its
    /// outcome.
    /// </summary>
    public void LogIapRequest(string productId, string currencyCode, string iapId, string price) =>
        analytics.SendEvent("zk_iap_request",
            [new("product_id", productId), new("tcurrency_code", currencyCode), new("tiap_id", iapId), new("tprice", price)]);

    /// <summary>
    /// The fail_ prefix keeps these fields apart from those of zk_virtual_transaction, which
    /// describe balances that did change.
    /// </summary>
    public void LogNoCurrency(string transactionId, string transactionCredit, double creditCurrent, double creditDelta, string transactionSource) =>
        analytics.SendEvent("zk_no_currency",
        [
            new("fail_transaction_id", transactionId), new("fail_transaction_credit", transactionCredit),
            new("fail_credit_current", creditCurrent), new("fail_credit_delta", creditDelta), new("fail_transaction_source", transactionSource),
        ]);

    public void LogVirtualTransaction(string transactionId, string transactionCredit, double creditCurrent, double creditDelta, string transactionSource) =>
        analytics.SendEvent("zk_virtual_transaction",
        [
            new("transaction_id", transactionId), new("transaction_credit", transactionCredit),
            new("credit_current", creditCurrent), new("credit_delta", creditDelta), new("transaction_source", transactionSource),
        ]);
}
