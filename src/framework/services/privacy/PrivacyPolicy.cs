namespace ZKQuorl.Services;

public enum UserConsentState { NotAnswered = 0, Declined = 1, Accepted = 2 }

/// <summary>Whether the player agreed to be followed, and the pages that explain it.</summary>
public interface IPrivacyPolicy
{
    bool HasConsented { get; }
    void SetConsent(bool accepted);
    void OpenPrivacyPolicy();
    void OpenTermsOfService();
}

/// <summary>The game's way of asking. What it shows answers through <see cref="IPrivacyPolicy.SetConsent"/>.</summary>
public interface IUserConsentSolver
{
    Promise SolveConsent();
}

/// <summary>Keeps the player's answer, and asks for one at the start when the game brings a way to.</summary>
public sealed class PrivacyPolicy(IUserConsentSolver? userConsentSolver, IZKObjectSerializer serializer, IPrivacyPolicyAnalytics analytics, IWebRequests webRequests)
    : IPrivacyPolicy, IZKAppComponent
{
    const string ConsentKey = "_ZK_PrivacyPolicyConsentState";

    readonly IZKObjectSerializer serializer = serializer ?? throw new ArgumentNullException(nameof(serializer));
    readonly IPrivacyPolicyAnalytics analytics = analytics ?? throw new ArgumentNullException(nameof(analytics));
    readonly IWebRequests webRequests = webRequests ?? throw new ArgumentNullException("webUtils");

    UserConsentState consentState;
    bool initialized;

    public bool HasConsented => consentState == UserConsentState.Accepted;
    public bool Initialized() => initialized;

    public void Initialize()
    {
        initialized = false;
        consentState = serializer.LoadAndDeserialize<UserConsentState>(ConsentKey);
        if (consentState != UserConsentState.NotAnswered || userConsentSolver is null) initialized = true;
        else userConsentSolver.SolveConsent().Catch(e => this.LogError(e.Message)).Finally(() => initialized = true);
    }

    public void SetConsent(bool accepted)
    {
        var previous = consentState;
        consentState = accepted ? UserConsentState.Accepted : UserConsentState.Declined;
        serializer.SerializeAndSave(ConsentKey, consentState);
        this.Log("Consent changed. Previous: {0} New: {1}", previous, consentState);
        analytics.LogPrivacyConsentChanged(previous, consentState);
    }

    public void OpenPrivacyPolicy()
    {
        Open(BuildConfig.Get().PrivacyPage);
        analytics.LogPrivacyPolicyOpened();
    }

    public void OpenTermsOfService()
    {
        Open(BuildConfig.Get().TermsPage);
        analytics.LogTermsOfServiceOpened();
    }

    void Open(string page) =>
        webRequests.OpenURL($"{page}?app={Uri.EscapeDataString(BuildConfig.Get().BundleId)}&locale={Uri.EscapeDataString(Device.Language)}");

    public void Shutdown() => initialized = false;
}
