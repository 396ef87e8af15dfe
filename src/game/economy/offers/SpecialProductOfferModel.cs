namespace Lunvik.SpecialProductOffer;

/// <summary>Seconds by the player's own clock. They wrap round, so only differences count.</summary>
public readonly record struct OfferTimeValues(int OfferStartTimeInSec, int OfferDurationInSec)
{
    public static int Now => unchecked((int)(Time.Now.Ticks / TimeSpan.TicksPerSecond));

    public int OfferRemainingTimeInSec => unchecked(OfferStartTimeInSec + OfferDurationInSec - Now);
    public bool OfferExpired => OfferRemainingTimeInSec <= 0;
}

/// <summary>What the player has done with each offer.</summary>
public static class SpecialProductOfferModel
{
    const int NotStarted = -1;

    public static string GetBoughtPersistenceId(string offerId) => "PRODUCT_OFFER_BOUGHT_COMPLETION_PERSISTENCE_" + offerId;
    public static string GetShownPersistenceId(string offerId) => "PRODUCT_OFFER_WAS_SHOWN_PERSISTENCE_" + offerId;
    public static string GetOfferStartTimePersistenceId(string offerId) => "PRODUCT_OFFER_START_TIME_PERSISTENCE_" + offerId;
    public static string GetOfferExpirationPersistenceId(string offerId) => "PRODUCT_OFFER_EXPIRATION_PERSISTENCE_" + offerId;
    static string PaymentId(string offerId) => "PRODUCT_OFFER_PAYMENT_PERSISTENCE_" + offerId;
    static string LastAskedId(string productId) => "PRODUCT_OFFER_LAST_ASKED_PERSISTENCE_" + productId;

    public static bool WasSpecialProductOfferBought(string offerId) => ZKPlayerPrefs.Get(GetBoughtPersistenceId(offerId), false);
    public static void SetSpecialProductOfferBought(string offerId) => ZKPlayerPrefs.Set(GetBoughtPersistenceId(offerId), true);
    public static bool WasSpecialProductOfferShown(string offerId) => ZKPlayerPrefs.Get(GetShownPersistenceId(offerId), false);
    public static void SetSpecialProductOfferShown(string offerId) => ZKPlayerPrefs.Set(GetShownPersistenceId(offerId), true);
    public static int GetSpecialProductOfferStartTime(string offerId) => ZKPlayerPrefs.Get(GetOfferStartTimePersistenceId(offerId), NotStarted);
    public static void SetSpecialProductOfferStartTime(string offerId, int seconds) => ZKPlayerPrefs.Set(GetOfferStartTimePersistenceId(offerId), seconds);
    public static bool HasSpecialProductOfferExpired(string offerId) => ZKPlayerPrefs.Get(GetOfferExpirationPersistenceId(offerId), false);
    public static void SetSpecialProductOfferExpired(string offerId) => ZKPlayerPrefs.Set(GetOfferExpirationPersistenceId(offerId), true);

    public static OfferTimeValues TimesOf(string offerId, SpecialProductOfferConfig config) => new(GetSpecialProductOfferStartTime(offerId), config.offerDurationInMinutes * 60);
    public static bool HasStarted(string offerId) => GetSpecialProductOfferStartTime(offerId) != NotStarted;
    public static bool IsOver(string offerId) => WasSpecialProductOfferBought(offerId) || HasSpecialProductOfferExpired(offerId);

    /// <summary>How often its product had been bought when the player went to pay: once more, and the rewards are owed. Of several offers for one product the last that was asked for counts.</summary>
    public static int GetPurchasesBefore(string offerId, string productId) =>
        ZKPlayerPrefs.Get(LastAskedId(productId), offerId) == offerId ? ZKPlayerPrefs.Get(PaymentId(offerId), int.MaxValue) : int.MaxValue;

    /// <summary>False when that can't be kept. Then nobody may pay: the rewards would never come.</summary>
    public static bool SetPurchasesBefore(string offerId, string productId, int count)
    {
        ZKPlayerPrefs.Set(PaymentId(offerId), count);
        ZKPlayerPrefs.Set(LastAskedId(productId), offerId);
        return GetPurchasesBefore(offerId, productId) == count;
    }
}
