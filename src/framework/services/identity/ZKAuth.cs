namespace ZKQuorl.Services;

public enum Providers
{
    Facebook = 0,
    /// <summary>The installation itself: nobody has to say who they are.</summary>
    Firebase = 1,
}

/// <summary>Takes the answer to a question for a token.</summary>
public delegate void IZKAuthResult(ZKAuthResult result);

/// <summary>A token, or why there is none.</summary>
public sealed class ZKAuthResult(bool success, string message, string token, string userId, Providers providerId)
{
    public bool Success { get; set; } = success;
    public string Token { get; set; } = token;
    public string Message { get; set; } = message;
    public string UserId { get; set; } = userId;
    public Providers ProviderId { get; set; } = providerId;

    /// <summary>Logs may show it: the token isn't in it.</summary>
    public override string ToString() => $"[{nameof(ZKAuthResult)}: success={Success}, message={Message}, token=***, userId={UserId}]";
}

/// <summary>Knows the player again: as a user of this game and, after a login with Facebook, as a person across the maker's games.</summary>
public interface IAuthProvider
{
    event EventHandler? LoggedIntoGameAuth;
    event EventHandler? LoggedOffFromGameAuth;
    void LogoutGameUser();
    void LogoutCrossUser();
    /// <summary>Fails when somebody is signed in already, as from the second start on.</summary>
    Promise LoginWithInstallation();
    bool IsAnonymous();
    Promise LoginWithFacebook(string facebookToken, string facebookUserId);
    /// <summary>Empty when nobody is signed in.</summary>
    string GetGameUserId();
    string? GetServerUserId();
    void GetGameIdToken(IZKAuthResult callback, Providers providerId);
    void GetCrossAppIdToken(IZKAuthResult? callback, Providers providerId);
}

static class ZKAuthConsts
{
    public const string AUTH_SERVICE = "/auth/v3/users", ACTION_LOGIN_FACEBOOK = "/actions/facebook/login", ACTION_LOGIN_GAME = "/actions/game-login";
}

public static class ZKAuthFactory
{
    public static ZKAuth Create() => new();
}

/// <summary>Keeps the game's user apart from the person whom the maker's back end knows.</summary>
public sealed partial class ZKAuth : IAuthProvider, IZKAppComponent
{
    const string SERVER_APP_NAME = "authServer",
        SIGN_IN_IN_ANONYMOUSLY_IS_FAULTED = "Anonymous sign in ecountered an error.\n{0}",
        USER_AREADY_LOGGED_IN = "User is Already logged in.",
        NO_USER_IS_LOGGED_IN = "There is no user logged here.",
        NO_SERVICE = "There is no identity service.",
        TOKEN_FAILED = "[{0} User Token] Get User token failed. Error: {1}";

    // A sign-in that takes longer never ends, and downloads wait for it.
    static readonly TimeSpan longestWait = TimeSpan.FromSeconds(30);

    bool useDevAuthServer;
    IIdentity? gameAuth, serverAuth;

    public event EventHandler? LoggedIntoGameAuth;
    public event EventHandler? LoggedOffFromGameAuth;

    public void Initialize()
    {
        useDevAuthServer = BuildConfig.Get().DebugBuild;
        var project = useDevAuthServer ? "AuthDevelopment" : "Auth";
        gameAuth = Find(static all => all.Game);
        serverAuth = Find(all => all.Open(SERVER_APP_NAME, Settings.Get(project + "Application"), Settings.Get(project + "Key")));
    }

    /// <summary>A service that can't even tell who is signed in counts as none.</summary>
    IIdentity? Find(Func<IIdentities, IIdentity> find) => this.Ask(() =>
    {
        var identity = OutsideServices.Identities is { } all ? find(all) : null;
        _ = identity?.User;
        return identity;
    });

    public bool IsAnonymous() => gameAuth?.User is { IsAnonymous: true };
    public string GetGameUserId() => gameAuth?.User?.Id ?? "";
    public string? GetServerUserId() => serverAuth?.User?.Id;

    public Promise LoginWithInstallation()
    {
        var login = new Promise();
        if (gameAuth is null) OnLoginError(login, NO_SERVICE);
        else if (gameAuth.User is not null) OnLoginError(login, SIGN_IN_IN_ANONYMOUSLY_IS_FAULTED, USER_AREADY_LOGGED_IN);
        else Asking.Await(SignIn, longestWait)
            // The first token is fetched now, so that the first request needn't wait for it.
            .Then(user => GetUserToken(user, Providers.Firebase))
            .Then(_ => FinishLogin(login), error =>
            {
                this.LogError(error.Message);
                login.Reject(error);
            });
        return login;

        async Task<IIdentity> SignIn()
        {
            await gameAuth.SignInAnonymously();
            return gameAuth;
        }
    }

    void FinishLogin(Promise login) => MainThread.Run(() =>
    {
        login.Resolve();
        LoggedIntoGameAuth?.Invoke(this, EventArgs.Empty);
    });

    void OnLoginError(Promise login, string text, params object?[] parameters)
    {
        var message = parameters is [] ? text : text.FormatInvariant(parameters);
        this.LogError(message);
        login.Reject(message);
    }

    public void LogoutGameUser()
    {
        if (gameAuth?.User is null) this.LogError("There is no game user logged.");
        else gameAuth.SignOut();
        LoggedOffFromGameAuth?.Invoke(this, EventArgs.Empty);
    }

    public void LogoutCrossUser()
    {
        if (serverAuth?.User is null) this.LogError("There is no server user logged.");
        else serverAuth.SignOut();
    }

    public void GetGameIdToken(IZKAuthResult callback, Providers providerId) => GetUserToken(gameAuth, providerId).Then(r => callback(r));

    public void GetCrossAppIdToken(IZKAuthResult? callback, Providers providerId)
    {
        if (callback is not null) GetUserToken(serverAuth, providerId).Then(r => callback(r));
    }

    /// <summary>Never rejected: a failure is a result, too.</summary>
    Promise<ZKAuthResult> GetUserToken(IIdentity? auth, Providers providerId)
    {
        if (auth?.User is not { } user) return Promise<ZKAuthResult>.Resolved(FailToken(NO_USER_IS_LOGGED_IN, providerId));
        var result = new Promise<ZKAuthResult>();
        Asking.Await(auth.GetToken, longestWait).Then(
            token => result.Resolve(new(true, "", token, user.Id, providerId)),
            error => result.Resolve(FailToken(TOKEN_FAILED.FormatInvariant(nameof(ZKAuth), error), providerId)));
        return result;
    }

    ZKAuthResult FailToken(string message, Providers providerId)
    {
        this.LogError(message);
        return new(false, message, "", "", providerId);
    }
}
