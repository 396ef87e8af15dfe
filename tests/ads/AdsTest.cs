using ZKQuorl;
using ZKQuorl.Ads;
using ZKQuorl.Ads.Mediation;
using ZKQuorl.Ads.Networks;
using ZKQuorl.Services;

namespace Ads.Tests;

/// <summary>A world with ads in which time passes only when a test says so. It keeps what is reported.</summary>
public abstract class AdsTest : IAnalytics, ISession, IQuorlEventProxy, IPrivacyPolicy, IDisposable
{
    sealed class Clock : TimeProvider
    {
        public DateTimeOffset Now = new(2026, 5, 4, 9, 0, 0, TimeSpan.Zero);
        public override DateTimeOffset GetUtcNow() => Now;
    }

    protected static readonly AdLocation Shop = new("Shop"), Lives = new("Lives");

    readonly Clock clock = new();
    readonly DirectoryInfo data = Directory.CreateTempSubdirectory();
    protected readonly World world;
    protected readonly List<(string Name, IReadOnlyList<AnalyticsParameter> Values)> reports = [];

    protected AdsTest() => world = new() { Data = data.FullName, Calendar = clock };

    public event EventHandler? SessionStart;
    public event Action<bool>? PauseEvent;
    public event Action? ShutdownEvent, UpdateEvent;
    public bool HasConsented => true;

    protected void StartSession() => SessionStart?.Invoke(this, EventArgs.Empty);
    protected void Pause(bool paused) => PauseEvent?.Invoke(paused);
    protected void Quit() => ShutdownEvent?.Invoke();

    protected void Pass(double seconds)
    {
        for (double left = seconds; left > 0; left -= .25)
        {
            float step = (float)Math.Min(left, .25);
            clock.Now += TimeSpan.FromSeconds(step);
            world.Frame(step);
            UpdateEvent?.Invoke();
        }
    }

    protected void Leap(TimeSpan time) => clock.Now += time;

    /// <summary>What was reported since the last time, each with the values asked for.</summary>
    protected string[] Told(params string[] keys)
    {
        string[] told = [.. reports.Select(r => string.Join(' ',
            [r.Name.Replace("zk_ads_", ""), .. keys.SelectMany(k => r.Values.Where(v => v.parameterKey == k).Select(v => v.parameterValue))]))];
        reports.Clear();
        return told;
    }

    protected static AdsConfig Config(string json) => new AdsConfigParser(new JsonValidator()).Parse(json)!;

    /// <summary>Networks that serve the shop and the lives for a reward; a cap is one of the shop.</summary>
    protected static AdsConfig ConfigOf(string networks, string shop = "", string configs = "") => Config($$"""
        { "configs": { "incentivizedInterstitial": { "loadCutOffTimer": 1 {{configs}} } },
          "networks": [{{string.Join(',', networks.Split(' ').Select((n, i) =>
              $$"""{ "name": "{{n}}", "type": ["incentivizedInterstitial", "interstitial"], "incentivizedInterstitialBackfillPriority": {{i + 1}} }"""))}}],
          "types": { "incentivizedInterstitial": { "Shop": { {{shop}} }, "Lives": {} } } }
        """);

    protected AdMediators Mediate(AdsConfig config) => new MediatorFactory(new(), new AdsAnalytics(this)).Create(this, config);

    void IAnalytics.SendEvent(string eventName, IReadOnlyList<AnalyticsParameter> eventParameters) => reports.Add((eventName, eventParameters));
    void IAnalytics.SetScreen(string screenName) { }
    void IAnalytics.SetUserProperty(string propertyName, string propertyValue) { }
    void IAnalytics.IncrementUserProperty(string propertyName, int increment) { }
    void IAnalytics.LogPurchase(string purchaseID, float currencyAmount, string currencyCode, bool isValid) { }
    void IPrivacyPolicy.SetConsent(bool accepted) { }
    void IPrivacyPolicy.OpenPrivacyPolicy() { }
    void IPrivacyPolicy.OpenTermsOfService() { }

    public void Dispose()
    {
        world.Quit();
        foreach (var database in Scenes.All<ZKDatabase>(inactive: true)) database.Dispose();
        data.Delete(true);
    }
}

/// <summary>Does what the test says.</summary>
sealed class TestNetwork(string id) : NetworkWrapper(id), IRewardedNetwork, IInterstitialNetwork
{
    readonly Dictionary<AdLocation, Promise> loading = [];
    AdLocation shown;

    public int Asked { get; private set; }
    /// <summary>Some networks don't say that an ad is used up.</summary>
    public bool IsSilent { get; init; }

    public override Promise PrepareAd(AdLocation adLocation)
    {
        Asked++;
        return loading[adLocation] = new();
    }

    public void Bring(AdLocation location)
    {
        loading[location].Resolve();
        RaiseAvailability(location, true);
    }

    public void Fail(AdLocation location) => loading[location].Reject(new IOException("no fill"));
    public void Lose(AdLocation location) => RaiseAvailability(location, false);

    public override Promise ShowAd(AdLocation adLocation)
    {
        shown = adLocation;
        if (!IsSilent) RaiseAvailability(adLocation, false);
        return showingAdPromise = new();
    }

    public void Click() => RaiseClicked();
    public void Reward() => RaiseRewarded(shown);
    public void Break(string code) => Reject(ref showingAdPromise, new AdNetworkException(code));

    public void Close()
    {
        Resolve(ref showingAdPromise);
        RaiseClosed(shown);
    }

    public override IReadOnlySet<AdLocation> GetAffectedLocations(AdLocation adLocation) => new HashSet<AdLocation> { adLocation };
}
