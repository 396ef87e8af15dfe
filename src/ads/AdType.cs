/*
 * Translates kinds of ads to the names used by configuration and reports, and back, by searching
 * one table in either direction; a value that the table lacks throws.
 */
namespace ZKQuorl.Ads;

public enum AdType { Interstitial, Rewarded, Banner, Native }

/// <summary>What the configuration and the reports call the kinds of ads.</summary>
public static class AdTypeConverter
{
    static readonly (AdType Type, string Name)[] names =
        [(AdType.Banner, "banner"), (AdType.Native, "native"), (AdType.Interstitial, "interstitial"), (AdType.Rewarded, "incentivizedInterstitial")];

    public static IEnumerable<string> GetAdTypeNames() => names.Select(static n => n.Name);

    /// <summary>
    /// A miss yields a tuple whose Name is null. Testing Name matters, because Type would then read
    /// as Interstitial, the enum's zero value.
    /// </summary>
    public static AdType StringToAdType(string adType) =>
        names.FirstOrDefault(n => n.Name == adType) is { Name: not null } found ? found.Type : throw Unknown(adType);

    public static string AdTypeToString(AdType adType) => names.FirstOrDefault(n => n.Type == adType).Name ?? throw Unknown(adType);

    static ArgumentOutOfRangeException Unknown(object adType) => new(nameof(adType), adType, "Informed ad type does not exist!");
}
