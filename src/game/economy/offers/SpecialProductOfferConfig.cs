/*
 * Holds what each offer sells and for how long, and lays the values from remote config over the
 * built-in ones. The builder does all of it in its constructor: it copies each built-in offer,
 * applies the override of the same name, and then picks the active offers from the result. Both of
 * its dictionaries share the same config objects, so a change to an active offer shows in the full
 * list too.
 */
using Lunvik.Economy;

namespace Lunvik.SpecialProductOffer;

/// <summary>One offer. From outside only some of its values may come; the others stay.</summary>
public sealed class SpecialProductOfferConfig
{
    /// <summary>Brings no credits of its own: the game gives the rewards.</summary>
    public string? productId;
    public List<RewardPrizesRemoteConfigEntry>? rewards;
    /// <summary>Counted from the moment when it is first offered.</summary>
    public int offerDurationInMinutes;
    /// <summary>
    /// Counted back from the end: with 30 here and 7200 seconds left, the reminder is due in 7200 -
    /// 1800 = 5400 seconds.
    /// </summary>
    public int offerEndNotificationTimeInMinutes;
    public string? offerPopupTitleLocaleKey;
    public int displayedPercentageDiscount, triggerableActionPriority;
    public List<TriggerableActionCondition>? conditionList;

    /// <summary>
    /// Null and 0 mean "not given", so an override can't clear a text or set a number to 0. An
    /// empty list or text isn't null and does replace. Lists are taken by reference, so both
    /// configs then share them.
    /// </summary>
    public void OverrideWithNonDefaultValues(SpecialProductOfferConfig other)
    {
        // A discount of 30 stays 30 when 0 comes in, and becomes 50 when 50 does.
        static int Or(int value, int before) => value == 0 ? before : value;
        productId = other.productId ?? productId;
        rewards = other.rewards ?? rewards;
        offerDurationInMinutes = Or(other.offerDurationInMinutes, offerDurationInMinutes);
        offerEndNotificationTimeInMinutes = Or(other.offerEndNotificationTimeInMinutes, offerEndNotificationTimeInMinutes);
        offerPopupTitleLocaleKey = other.offerPopupTitleLocaleKey ?? offerPopupTitleLocaleKey;
        displayedPercentageDiscount = Or(other.displayedPercentageDiscount, displayedPercentageDiscount);
        triggerableActionPriority = Or(other.triggerableActionPriority, triggerableActionPriority);
        conditionList = other.conditionList ?? conditionList;
    }
}

/// <summary>An offer as built in. Its file's name is the offer's.</summary>
public sealed class SpecialProductOfferConfigObject : Asset
{
    public SpecialProductOfferConfig config = new();
}

public sealed class SpecialProductOfferRemoteConfigValues
{
    /// <summary>
    /// Keyed by the built-in offer's name. A key that no built-in offer has is passed over without
    /// a log entry.
    /// </summary>
    public Dictionary<string, SpecialProductOfferConfig>? OverrideSpecialProductOfferConfigById;
    public List<string>? ActiveSpecialProductOfferIdList;
}

public interface ISpecialProductOfferRemoteConfig
{
    List<string> GetActiveSpecialProductOfferIds();
    Dictionary<string, SpecialProductOfferConfig> GetOverridesForSpecialProductOfferConfigById();
}

public sealed class SpecialProductOfferRemoteConfig()
    : RemoteConfigBase<SpecialProductOfferRemoteConfigValues>(LunvikConstants.SPECIAL_PRODUCT_OFFER_REMOTE_CONFIG), ISpecialProductOfferRemoteConfig
{
    /// <summary>
    /// Empty when no list came; the builder then activates nothing, though it still knows all the
    /// offers.
    /// </summary>
    public List<string> GetActiveSpecialProductOfferIds() => remoteValues?.ActiveSpecialProductOfferIdList ?? [];
    public Dictionary<string, SpecialProductOfferConfig> GetOverridesForSpecialProductOfferConfigById() => remoteValues?.OverrideSpecialProductOfferConfigById ?? [];
}

/// <summary>What is built in, as changed from outside.</summary>
public interface ISpecialProductOfferConfigBuilder
{
    IReadOnlyDictionary<string, SpecialProductOfferConfig> GetActiveSpecialProductOffersConfigById();
    /// <summary>Also those that are no longer for sale: somebody may have paid for one.</summary>
    IReadOnlyDictionary<string, SpecialProductOfferConfig> GetAllSpecialProductOffersConfigById();
}

public sealed class SpecialProductOfferConfigBuilder : ISpecialProductOfferConfigBuilder
{
    const string Folder = "SpecialProductOfferConfigs";

    readonly Dictionary<string, SpecialProductOfferConfig> offerConfigsById = [], activeOfferConfigsById = [];

    public SpecialProductOfferConfigBuilder(ISpecialProductOfferRemoteConfig remoteConfig)
    {
        var overrides = remoteConfig.GetOverridesForSpecialProductOfferConfigById();
        foreach (var builtIn in Resources.LoadAll<SpecialProductOfferConfigObject>(Folder))
        {
            // The values go into a fresh object, so that the override changes this copy and not
            // the loaded asset.
            var config = offerConfigsById[builtIn.Name] = new();
            config.OverrideWithNonDefaultValues(builtIn.config);
            if (overrides.TryGetValue(builtIn.Name, out var change)) config.OverrideWithNonDefaultValues(change);
            // When the merged rewards don't convert, the built-in list comes back. The override's
            // other values stay, its product id included.
            if (RewardPrizesRemoteConfigEntry.ConvertAll(config.rewards ?? [], builtIn.Name) is null) config.rewards = builtIn.config.rewards;
        }
        // Runs after the merge, as it looks the ids up there. An unknown id is logged and the rest
        // still go on.
        foreach (string id in remoteConfig.GetActiveSpecialProductOfferIds())
        {
            if (offerConfigsById.TryGetValue(id, out var config)) activeOfferConfigsById[id] = config;
            else this.LogError("SpecialProductOfferConfigBuilder Error - Trying to activate non-existing offer config: {0}", id);
        }
    }

    public IReadOnlyDictionary<string, SpecialProductOfferConfig> GetActiveSpecialProductOffersConfigById() => activeOfferConfigsById;
    public IReadOnlyDictionary<string, SpecialProductOfferConfig> GetAllSpecialProductOffersConfigById() => offerConfigsById;
}
