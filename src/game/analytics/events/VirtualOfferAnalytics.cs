namespace Lunvik.Analytics;

/// <summary>Reports offers made for a watched video, for credits or for money; each call tells the part it knows.</summary>
public interface IVirtualOfferAnalytics
{
    void LogVirtualOfferFull(string location, bool rwdAdOffer, bool rwdAdAccepted, bool virtualOffer, string transactionSource, string transactionCredit,
        bool virtualAccepted, float creditDelta, bool iapOffer, string productId, bool iapAccepted, string tprice, int endsIn);
    void LogVirtualOffer(bool virtualOffer, float creditDelta, string transactionSource, string transactionCredit, bool virtualAccepted);
    void LogVirtualOfferAds(string location, bool rwdAdOffer, bool rwdAdAccepted);
    void LogVirtualOfferIAP(bool iapOffer, string productId, bool iapAccepted, string tprice, int endsIn);
    void LogVirtualOfferRewardedAd(string location, bool rwdAdOffer, bool rwdAdAccepted, bool virtualOffer, float creditDelta,
        string transactionSource, string transactionCredit, bool virtualAccepted);
    void LogVirtualTimedOffer(string location, bool virtualOffer, bool iapOffer, string productId, string tPrice, int endsIn);
}

sealed class VirtualOfferAnalytics(IAnalytics analytics, IGameAnalyticsParameterHub hub)
    : AbstractFeatureAnalytics(analytics, hub, EVENT_TRIGGER), IVirtualOfferAnalytics
{
    public const string EVENT_TRIGGER = "virtual_offer";
    public const string LOCATION = "location", RWD_AD_OFFER = "rwd_ad_offer", RWD_AD_ACCEPTED = "rwd_ad_accepted";
    public const string VIRTUAL_OFFER = "virtual_offer", VIRTUAL_ACCEPTED = "virtual_accepted";
    public const string CREDIT_DELTA = "credit_delta", TRANSACTION_SOURCE = "transaction_source", TRANSACTION_CREDIT = "transaction_credit";
    public const string IAP_OFFER = "iap_offer", PRODUCT_ID = "product_id", IAP_ACCEPTED = "iap_accepted", PRICE = "tprice", ENDS_IN = "ends_in";

    public void LogVirtualOfferFull(string location, bool rwdAdOffer, bool rwdAdAccepted, bool virtualOffer, string transactionSource, string transactionCredit,
        bool virtualAccepted, float creditDelta, bool iapOffer, string productId, bool iapAccepted, string tprice, int endsIn) =>
        LogEvent([
            .. Video(location, rwdAdOffer, rwdAdAccepted),
            .. Credits(virtualOffer, creditDelta, transactionSource, transactionCredit, virtualAccepted),
            .. Purchase(iapOffer, productId, iapAccepted, tprice, endsIn)]);

    public void LogVirtualOffer(bool virtualOffer, float creditDelta, string transactionSource, string transactionCredit, bool virtualAccepted) =>
        LogEvent([.. Credits(virtualOffer, creditDelta, transactionSource, transactionCredit, virtualAccepted)]);

    public void LogVirtualOfferAds(string location, bool rwdAdOffer, bool rwdAdAccepted) => LogEvent([.. Video(location, rwdAdOffer, rwdAdAccepted)]);

    public void LogVirtualOfferIAP(bool iapOffer, string productId, bool iapAccepted, string tprice, int endsIn) =>
        LogEvent([.. Purchase(iapOffer, productId, iapAccepted, tprice, endsIn)]);

    public void LogVirtualOfferRewardedAd(string location, bool rwdAdOffer, bool rwdAdAccepted, bool virtualOffer, float creditDelta,
        string transactionSource, string transactionCredit, bool virtualAccepted) =>
        LogEvent([
            .. Video(location, rwdAdOffer, rwdAdAccepted),
            .. Credits(virtualOffer, creditDelta, transactionSource, transactionCredit, virtualAccepted)]);

    public void LogVirtualTimedOffer(string location, bool virtualOffer, bool iapOffer, string productId, string tPrice, int endsIn) => LogEvent(
        new(LOCATION, location), new(VIRTUAL_OFFER, virtualOffer), new(IAP_OFFER, iapOffer),
        new(PRODUCT_ID, productId), new(PRICE, tPrice), new(ENDS_IN, endsIn));

    static AnalyticsParameter[] Video(string location, bool offered, bool accepted) =>
        [new(LOCATION, location), new(RWD_AD_OFFER, offered), new(RWD_AD_ACCEPTED, accepted)];

    static AnalyticsParameter[] Credits(bool offered, float delta, string source, string credit, bool accepted) =>
        [new(VIRTUAL_OFFER, offered), new(CREDIT_DELTA, delta), new(TRANSACTION_SOURCE, source), new(TRANSACTION_CREDIT, credit), new(VIRTUAL_ACCEPTED, accepted)];

    static AnalyticsParameter[] Purchase(bool offered, string productId, bool accepted, string price, int endsIn) =>
        [new(IAP_OFFER, offered), new(PRODUCT_ID, productId), new(IAP_ACCEPTED, accepted), new(PRICE, price), new(ENDS_IN, endsIn)];
}
