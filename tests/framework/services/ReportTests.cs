using ZKQuorl;
using ZKQuorl.Services;

namespace Framework.Tests.Services;

/// <summary>What the services for analytics hear of the game.</summary>
public sealed class ReportTests : IDisposable, IAppEvents, IPlayerEvents, IAttribution
{
    readonly List<string> heard = [];

    public ReportTests()
    {
        _ = new World();
        (OutsideServices.AppEvents, OutsideServices.PlayerEvents, OutsideServices.Attribution) = (this, this, this);
    }

    public void Dispose() => (OutsideServices.AppEvents, OutsideServices.PlayerEvents, OutsideServices.Attribution) = (null, null, null);

    static string Join<T>(IEnumerable<KeyValuePair<string, T>> pairs) => string.Join(' ', pairs.Select(p => $"{p.Key}={p.Value}"));

    bool IAppEvents.IsInitialized => true;
    void IAppEvents.Initialize(Action done) { }
    void IAppEvents.ActivateApp() { }
    void IAppEvents.Log(string name, IReadOnlyDictionary<string, object> parameters) => heard.Add($"app {name} {Join(parameters)}");
    void IAppEvents.LogPurchase(float amount, string currency) => heard.Add($"app {amount} {currency}");
    bool IPlayerEvents.Collects { set { } }
    void IPlayerEvents.Log(string name, IReadOnlyList<KeyValuePair<string, object>> parameters) => heard.Add($"player {name} {Join(parameters)}");
    void IPlayerEvents.SetUserProperty(string name, string value) => heard.Add($"{name}={value}");
    void IPlayerEvents.SetScreen(string screen, string screenClass) { }
    void IAttribution.Start(bool debug, string key, string appId, string gcmNumber, string androidId) { }
    void IAttribution.Log(string name, IReadOnlyDictionary<string, string> parameters) => heard.Add($"source {name} {Join(parameters)}");

    [Fact]
    public void AnEventReachesEachServiceInItsOwnForm()
    {
        ZKAnalytics.Instance.SendEvent("swap", [new("good", true), new("good", false), new("piece", (string?)null)]);
        Assert.Equal(["app swap good=0 piece=null", "player swap good=1 good=0 piece=null"], heard);
    }

    [Fact]
    public void ACountedPropertyGoesOnFromTheLastStart()
    {
        ZKAnalytics.Instance.IncrementUserProperty("purchases", 1);
        ZKAnalytics.Instance.IncrementUserProperty("purchases", 2);
        Assert.Equal(["purchases=1", "purchases=3"], heard);
    }

    [Fact]
    public void AnAnswerAboutConsentIsKeptAndReported()
    {
        var policy = Policy();
        Assert.False(policy.HasConsented);
        policy.SetConsent(true);
        policy.SetConsent(false);
        policy.SetConsent(true);
        Assert.True(Policy().HasConsented);
        Assert.Equal(["new_status=1", "new_status=0 previous_status=1", "new_status=1 previous_status=0"],
            heard.Where(h => h.StartsWith("app")).Select(h => h.Replace("app zk_privacy_consent_changed ", "")));
    }

    static PrivacyPolicy Policy()
    {
        var policy = new PrivacyPolicy(null, ZKObjectSerializer.Instance, new PrivacyPolicyAnalytics(ZKAnalytics.Instance), new WebRequests());
        policy.Initialize();
        return policy;
    }
}
