/*
 * Shows a row for each ad place with a button to watch an ad and a line telling what the networks
 * did. The ads service and its AdReports are started once and shared by successive pages. While a
 * page is enabled it listens to the reports and each AdPlace requests an ad; disabling it stops
 * both. AdPlace keeps its button usable only while it holds an ad, and asks again after showing
 * one.
 */
using ZKQuorl.Ads;
using ZKQuorl.Ads.Mediation;
using ZKQuorl.Ads.Networks;

namespace Lunvik.Gallery;

/// <summary>An ad for each place of the game, from the networks that the configuration names for it.</summary>
sealed class AdsPage : Component
{
    /// <summary>
    /// The whole name is the ad location and is matched against the reports; the label shows just
    /// the part before the tilde, so "Match3Lose~Gacha" reads "Match3Lose".
    /// </summary>
    static readonly string[] places = ["GetMoreLives~Live", "Match3Win", "Match3Lose~Gacha", "DailyReward~RandomItem", "ShopDailyAdOffer~RandomItem",
        "DecorationReward", "Gallery", "defaultScreen"];

    // The networks can't be started twice, and pages come and go.
    static readonly PerWorld<(IAds Ads, AdReports Reports)> running = new(Start);

    readonly List<AdPlace> rows = [];

    static (IAds, AdReports) Start()
    {
        // The same object goes to the analytics and back to the page, which is how events from the
        // ads reach the rows.
        var reports = new AdReports();
        var analytics = new AdsAnalytics(reports);
        var build = new BuildConfig { AdsConfigOrigin = AdsConfigOrigin.Local };
        IAds ads = new Ads(
            new AdsConfigProvider(new LocalFileProvider(), new AdsConfigParser(new JsonValidator()), analytics, build),
            new NetworkFactory(ZKApp.PrivacyPolicy, build, ZKApp.QuorlEventProxy), new MediatorFactory(new(), analytics), ZKApp.Session, ZKApp.QuorlEventProxy);
        return (ads, reports);
    }

    public static SceneObject Build() => Services.Show(static () =>
    {
        // Made before the panel because Row adds to its rows while the panel is built.
        var page = new AdsPage();
        return Kit.Panel(1720, 940, Kit.Column(2, [.. places.Select(page.Row)]).Hold(Anchor.Top, 0, -36), OtherAds.Build(running.Value.Ads.DevTools.Interstitial!))
            .Hold(Anchor.Middle, 0, 20).With(_ => page);
    });

    SceneObject Row(string place)
    {
        var watch = Kit.Button("Watch", Look.Green, 240, 84, letters: 44).Named("Watch");
        var story = Kit.Sentence("", 32, 860).Aligned(Anchor.Left);
        rows.Add(new(new(place), watch.Get<Button>()!, story.Get<Text>()!, running.Value.Ads.Rewarded));
        return Kit.Box(place, 1620, 91, Kit.Label(place.Split('~')[0], 44).Hold(Anchor.Left, 10), story.Hold(Anchor.Left, 480),
            watch.Hold(Anchor.Right));
    }

    protected override void OnEnabled()
    {
        // Subscribed before asking, so that reports raised during the request are shown too.
        running.Value.Reports.Told += Tell;
        foreach (var row in rows) row.Ask();
    }

    protected override void OnDisabled()
    {
        running.Value.Reports.Told -= Tell;
        foreach (var row in rows) row.Leave();
    }

    void Tell(string place, string what) => rows.Find(r => r.Location.Name == place)?.Tell(what);
}

/// <summary>Wants an ad, shows it on a click, and wants the next.</summary>
sealed class AdPlace
{
    const int Steps = 4;

    readonly Queue<string> steps = new();
    readonly Button watch;
    readonly Text story;
    readonly IRewardedAds ads;
    IRewardedAdRequest? request;
    IRewardedObject? ad;

    public AdPlace(AdLocation location, Button watch, Text story, IRewardedAds ads)
    {
        (Location, this.watch, this.story, this.ads) = (location, watch, story, ads);
        // The ad is read at the click, not when the handler is attached, so the button shows
        // whichever ad is held then.
        watch.Clicked += () => ad?.ShowAd(_ => Ask());
    }

    public AdLocation Location { get; }

    public void Ask()
    {
        // Drops the old ad first, which disables the button until Take receives the next one.
        Take(null);
        request = ads.GetRewardedAdRequest(Location, Take, Ask, () => Take(null));
    }

    public void Leave() => request?.Cancel();

    /// <summary>
    /// The ad and the button change together; setting one elsewhere would break that.
    /// </summary>
    void Take(IRewardedObject? ready) => watch.Interactable = (ad = ready) is not null;

    public void Tell(string what)
    {
        // A repeat of the latest step is skipped. Beyond four the oldest goes: after a, b, c, d, a
        // new e leaves b, c, d, e.
        if (what == steps.LastOrDefault()) return;
        steps.Enqueue(what);
        if (steps.Count > Steps) steps.Dequeue();
        story.Value = string.Join(" · ", steps);
    }
}
