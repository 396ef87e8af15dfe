/*
 * Turns one text of the AppLovin kit into a name and, for a reward, an amount and a currency. The
 * constructor does all the reading, and the wrappers then switch on Name. Names are found anywhere
 * in the text, by exact case, so a new name must not be part of another's text unless their order
 * settles it.
 */
namespace ZKQuorl.Ads.Networks;

/// <summary>What the kit's texts contain.</summary>
public static class ApplovinEventNames
{
    public const string
        REWARDED_VIDEO_LOADED = "LOADEDREWARD", REWARDED_FAIL_LOADED = "LOADREWARDEDFAILED", REWARDED_DISPLAYED = "DISPLAYEDREWARDED",
        REWARDED = "REWARDAPPROVEDINFO", REWARDED_REJECTED = "REWARDREJECTED", REWARDED_TIMEOUT = "REWARDTIMEOUT",
        REWARDED_CLOSED_BY_USER = "USERCLOSEDEARLY", REWARDED_VIDEO_CLOSED = "HIDDENREWARDED",
        CLICKED = "CLICKED", VIDEO_BEGAN = "VIDEOBEGAN", VIDEO_STOPPED = "VIDEOSTOPPED",
        INTERSTITIAL_VIDEO_LOADED = "LOADEDINTER", INTERSTITIAL_FAIL_LOADED = "LOADINTERFAILED", INTERSTITIAL_DISPLAYED = "DISPLAYEDINTER",
        INTERSTITIAL_VIDEO_CLOSED = "HIDDENINTER";
}

/// <summary>One report, read from its text. A reward brings what it's worth.</summary>
public sealed class ApplovinEvents
{
    const char DELIMITER = '|';

    // The first one that the text contains counts.
    static readonly string[] names =
    [
        ApplovinEventNames.REWARDED_VIDEO_LOADED, ApplovinEventNames.REWARDED_VIDEO_CLOSED, ApplovinEventNames.REWARDED_FAIL_LOADED, ApplovinEventNames.CLICKED,
        ApplovinEventNames.REWARDED_REJECTED, ApplovinEventNames.REWARDED_CLOSED_BY_USER, ApplovinEventNames.REWARDED_TIMEOUT,
        ApplovinEventNames.REWARDED_DISPLAYED,
        ApplovinEventNames.VIDEO_BEGAN, ApplovinEventNames.VIDEO_STOPPED, ApplovinEventNames.INTERSTITIAL_DISPLAYED,
        ApplovinEventNames.INTERSTITIAL_FAIL_LOADED,
        ApplovinEventNames.INTERSTITIAL_VIDEO_CLOSED, ApplovinEventNames.INTERSTITIAL_VIDEO_LOADED,
    ];

    public ApplovinEvents(string text)
    {
        // Tested before the other names, since this text alone is split into fields.
        // "REWARDAPPROVEDINFO|10|Coins" gives Amount 10 and CurrencyName "Coins"; a missing field
        // is read as an empty text.
        if (!text.Contains(ApplovinEventNames.REWARDED))
        {
            Name = names.FirstOrDefault(text.Contains);
            return;
        }
        Name = ApplovinEventNames.REWARDED;
        var parts = text.Split(DELIMITER);
        (string amount, CurrencyName) = (parts.ElementAtOrDefault(1) ?? "", parts.ElementAtOrDefault(2) ?? "");
        // A bad or missing amount is logged and Amount stays 0, but Name is set already, so the
        // reward still counts.
        if (double.TryParse(amount, out double value)) Amount = value;
        else this.LogError("Amount returned by AppLovin is not a double.\nAmount={0}", amount);
    }

    /// <summary>
    /// Null when the text contains no known name; the wrappers' switches then do nothing.
    /// </summary>
    public string? Name { get; }
    public double Amount { get; }
    public string CurrencyName { get; } = "";
}
