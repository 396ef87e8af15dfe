/*
 * Turns the figures of a shop visit into one event with three text parameters; ShopController
 * calls it on leaving the shop. The overload that takes statistics formats them and hands them to
 * the one that takes texts.
 */
using System.Globalization;
using Lunvik.Analytics;

namespace Lunvik.Shop;

public interface IShopAnalytics
{
    void LogShopCloseAnalytics(string openFrom, string sectionTime, string itemsBought);
    void LogShopCloseAnalytics(IShopStatistics shopStatistics);
}

/// <summary>Reports a visit to the shop when it ends.</summary>
public sealed class ShopAnalytics(IAnalytics analytics, IGameAnalyticsParameterHub hub)
    : AbstractFeatureAnalytics(analytics, hub, EVENT_TRIGGER), IShopAnalytics
{
    public const string EVENT_TRIGGER = "iap_shop_close", OPEN_FROM = "open_from", SECTION_TIME = "section_time", ITEMS_BOUGHT = "items_bought";

    /// <summary>
    /// Position tells which section or category a number belongs to, so reordering those enums
    /// changes what reports mean. The invariant culture keeps 12.5 from becoming "12,5".
    /// </summary>
    public void LogShopCloseAnalytics(IShopStatistics shopStatistics) => LogShopCloseAnalytics(
        shopStatistics.EntryPoint.ToString(),
        InBrackets(shopStatistics.SectionTimeValues.Select(seconds => seconds.ToString("G7", CultureInfo.InvariantCulture))),
        InBrackets(shopStatistics.ItemsBoughtTimeValues));

    public void LogShopCloseAnalytics(string openFrom, string sectionTime, string itemsBought) =>
        LogEvent(new(OPEN_FROM, openFrom), new(SECTION_TIME, sectionTime), new(ITEMS_BOUGHT, itemsBought));
}
