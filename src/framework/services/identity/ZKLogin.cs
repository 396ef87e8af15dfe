namespace ZKQuorl.Services;

public delegate void IZKLoginResult(bool success, string message, Providers provider);

/// <summary>Logs the player in and out. Whatever comes of it, the callback hears it once, and then the event.</summary>
public interface IZKLogin
{
    /// <summary>As they are known on the network of friends; null without a login there.</summary>
    ZKLoginUser? LoggedUser { get; }
    event IZKLoginResult? OnLogin;
    event IZKLoginResult? OnLogout;
    void Login(IZKLoginResult? callback = null, Providers provider = Providers.Facebook);
    void Logout(IZKLoginResult? callback = null, Providers provider = Providers.Facebook);
    bool IsLoggedIntoSocial();
}

/// <summary>Logs the player in as the provider wants it, and tells cloud saves whose they are.</summary>
public sealed class ZKLogin(IAuthProvider authProvider, ISocialNetwork socialNetwork, ICloudSaveServices cloudSaveServices, ISocialAnalytics socialAnalytics) : IZKLogin, IZKAppComponent
{
    const string UNSUPPORTED_LOGIN = "The identity provider is not supported", UNSUPPORTED_LOGOUT = "Error on logout, the identity provider is not supported.";

    readonly IAuthProvider authProvider = authProvider ?? throw new ArgumentNullException(nameof(authProvider));
    readonly ISocialNetwork socialNetwork = socialNetwork ?? throw new ArgumentNullException(nameof(socialNetwork));
    readonly ICloudSaveServices cloudSaveServices = cloudSaveServices ?? throw new ArgumentNullException(nameof(cloudSaveServices));
    readonly ISocialAnalytics socialAnalytics = socialAnalytics ?? throw new ArgumentNullException(nameof(socialAnalytics));
    bool isRefreshingLoginStatus;

    public ZKLoginUser? LoggedUser { get; private set; }

    public event IZKLoginResult? OnLogin;
    public event IZKLoginResult? OnLogout;

    public bool IsLoggedIntoSocial() => socialNetwork.IsLoggedIn();

    /// <summary>The player may still be logged in from last time.</summary>
    public void Initialize()
    {
        this.Try(static () =>
        {
            if (OutsideServices.AppEvents is { IsInitialized: true } events) events.ActivateApp();
            else OutsideServices.AppEvents?.Initialize(OutsideServices.AppEvents.ActivateApp);
        });
        if (IsLoggedIntoSocial()) socialNetwork.FetchUserData("me", user =>
        {
            if (user is null || OutsideServices.Social?.Token is not { } token) return;
            LoggedUser = new(user.Id, user.PictureUrl, user.Name, token.Text, token.UserId);
            this.Log("LoggedUser: {0}", LoggedUser);
        });
        SetCloudSaveUser();
    }

    public void NotifyAppResume() => RefreshLoginStatus();
    public void NotifyGotFocus() => RefreshLoginStatus();

    void SetCloudSaveUser() => cloudSaveServices.SetUserId(authProvider.GetGameUserId());

    public void Login(IZKLoginResult? callback = null, Providers provider = Providers.Facebook)
    {
        if (provider == Providers.Firebase) authProvider.LoginWithInstallation().Then(
            () => FinishLogin(callback, provider), error => Finish(OnLogin, callback, false, error.Message, provider));
        else if (provider == Providers.Facebook) LoginWithFacebook(callback);
        else
        {
            this.LogError(UNSUPPORTED_LOGIN);
            callback?.Invoke(false, UNSUPPORTED_LOGIN, Providers.Facebook);
        }
    }

    void LoginWithFacebook(IZKLoginResult? callback) => socialNetwork.Login((success, user, message) =>
    {
        if (!success || user is null)
        {
            Finish(OnLogin, callback, false, message, Providers.Facebook);
            return;
        }
        LoggedUser = user;
        authProvider.LoginWithFacebook(user.AccessTokenString, user.UserId).Then(() =>
        {
            this.Log("Finished syncing with cloud save");
            SubmitCrossAppLoginAnalytics();
            FinishLogin(callback, Providers.Facebook);
        }, error => LogoutFromIdentityProvider((_, _) => Finish(OnLogin, callback, false, error.Message, Providers.Facebook)));
    });

    void SubmitCrossAppLoginAnalytics()
    {
        if (LoggedUser is null) this.LogError("Cant send analytics for a null logged user");
        else socialNetwork.GetFriends(friends =>
        {
            socialAnalytics.LogFacebookLogin(FacebookLoginAction.LogIn, LoggedUser, friends);
            this.Log("Logged user: {0}", LoggedUser);
        });
    }

    public void Logout(IZKLoginResult? callback = null, Providers provider = Providers.Facebook)
    {
        if (provider == Providers.Firebase)
        {
            authProvider.LogoutGameUser();
            Finish(OnLogout, callback, true, "Logged out successfully", provider);
        }
        else if (provider != Providers.Facebook) Finish(OnLogout, callback, false, UNSUPPORTED_LOGOUT, provider);
        else if (!IsLoggedIntoSocial()) Finish(OnLogout, callback, false, "Cannot logout from Facebook because it is not logged in", provider);
        else LogoutFromIdentityProvider((success, message) => Finish(OnLogout, callback, success, message, provider));
    }

    /// <summary>Who leaves the network goes on as somebody new.</summary>
    void LogoutFromIdentityProvider(SocialLogoutCallback callback)
    {
        this.Log("Logging out of Facebook.");
        socialNetwork.Logout((success, message) =>
        {
            if (success)
            {
                LoggedUser = null;
                authProvider.LogoutCrossUser();
                authProvider.LogoutGameUser();
                authProvider.LoginWithInstallation().Then(SetCloudSaveUser, static _ => { });
                SetCloudSaveUser();
            }
            callback(success, message);
        });
    }

    void RefreshLoginStatus()
    {
        if (isRefreshingLoginStatus || !IsLoggedIntoSocial()) return;
        isRefreshingLoginStatus = true;
        socialNetwork.FetchAppConnectionStatus((stillConnected, _) =>
        {
            if (!stillConnected) Logout();
            isRefreshingLoginStatus = false;
        });
    }

    void FinishLogin(IZKLoginResult? callback, Providers provider) => Finish(OnLogin, callback, true, "Login finished successfully. Provider: " + provider, provider);

    void Finish(IZKLoginResult? happened, IZKLoginResult? callback, bool success, string message, Providers provider)
    {
        if (message != "")
        {
            if (success) this.Log(message);
            else this.LogError(message);
        }
        SetCloudSaveUser();
        callback?.Invoke(success, message, provider);
        happened?.Invoke(success, message, provider);
    }
}
