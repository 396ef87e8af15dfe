using System.Text.Json;
using System.Text.Json.Nodes;

namespace ZKQuorl.Services;

/// <summary>Gives this machine a name under which messages reach it.</summary>
public interface IPushNotificationsProvider
{
    void Initialize();
    event Action<string>? TokenReceived;
    event Action<IReadOnlyDictionary<string, string>>? MessageReceived;
}

/// <summary>For machines that nobody sends messages to.</summary>
public sealed class ZKPushNotificationsDummy : IPushNotificationsProvider
{
    public event Action<string>? TokenReceived;
    public event Action<IReadOnlyDictionary<string, string>>? MessageReceived { add { } remove { } }

    public void Initialize() => TokenReceived?.Invoke("");
}

public static class ZKPushNotificationsFactory
{
    public static ZKPushNotifications Create(IAuthProvider authProvider) => new(new ZKPushNotificationsDummy(), authProvider);
}

/// <summary>Tells the maker's back end where to reach the player, once for each player and token.</summary>
public sealed class ZKPushNotifications(IPushNotificationsProvider notificationProvider, IAuthProvider authProvider) : IZKAppComponent
{
    const string CURRENT_TOKEN = "ZKPushNotificationCurrentToken", TOKEN_BEING_SENT = "ZKPushNotificationTokenBeingSent",
        LAST_SENT_TOKEN = "ZKPushNotificationLastSentToken", LAST_GAME_USER_ID = "ZKPushNotificationLastGameUserId";
    const int RequestSeconds = 30;

    readonly IPushNotificationsProvider notificationProvider = notificationProvider ?? throw new ArgumentNullException(nameof(notificationProvider));
    readonly IAuthProvider authProvider = authProvider ?? throw new ArgumentNullException(nameof(authProvider));
    string currentToken = "", tokenBeingSent = "", lastSentToken = "", lastGameUserId = "";

    public void Initialize()
    {
        (currentToken, tokenBeingSent) = (Preferences.Get(CURRENT_TOKEN, ""), Preferences.Get(TOKEN_BEING_SENT, ""));
        (lastSentToken, lastGameUserId) = (Preferences.Get(LAST_SENT_TOKEN, ""), Preferences.Get(LAST_GAME_USER_ID, ""));
        notificationProvider.TokenReceived += OnTokenReceived;
        notificationProvider.Initialize();
        // After a restart within the program these handlers are still attached.
        authProvider.LoggedIntoGameAuth -= OnGameUserIdChanged;
        authProvider.LoggedOffFromGameAuth -= OnGameUserIdChanged;
        authProvider.LoggedIntoGameAuth += OnGameUserIdChanged;
        authProvider.LoggedOffFromGameAuth += OnGameUserIdChanged;
    }

    public void Shutdown() => notificationProvider.TokenReceived -= OnTokenReceived;

    void OnTokenReceived(string token)
    {
        currentToken = token;
        this.Log("FCM token: {0}", token == "" ? "none" : "***");
        SendCurrentTokenToPushServer();
    }

    void OnGameUserIdChanged(object? sender, EventArgs e) => SendCurrentTokenToPushServer();

    void SendCurrentTokenToPushServer()
    {
        string user = authProvider.GetGameUserId();
        if (user == "") return;
        if (lastGameUserId == user)
        {
            this.Log("Registering notification token.");
            if (currentToken == lastSentToken || currentToken == tokenBeingSent)
            {
                this.Log("FCM token already registered.");
                return;
            }
        }
        tokenBeingSent = currentToken;
        this.Log("Registering FCM token in Push Server.");
        MainThread.Run(() => authProvider.GetGameIdToken(result =>
        {
            if (result.Success) MainThread.Run(() => Register(user, currentToken, result.Token));
            else this.LogError("Error to get auth user token: " + result.Message);
        }, Providers.Firebase));
    }

    void Register(string user, string token, string userToken) => WebRequests.PostRequestZKServer(
        "/push/v2/user/me/register-token", JsonSerializer.Serialize(new { firebase_token = token }),
        new Dictionary<string, string>(WebRequests.baseHeader) { ["X-Zelkor-Game-User-Id-Token"] = userToken },
        answer =>
        {
            if (WebRequests.HasError(answer)) Complain(answer);
            else Remember(user, token);
        }, BuildConfig.Get().IsServerDevEnvironment, RequestSeconds);

    /// <summary>Remembers the token that was sent, not the current one: that may have changed meanwhile.</summary>
    void Remember(string user, string token)
    {
        ZKDebug.Log("Register token successful.");
        (lastGameUserId, lastSentToken, tokenBeingSent) = (user, token, "");
        Preferences.Set(CURRENT_TOKEN, currentToken);
        Preferences.Set(TOKEN_BEING_SENT, tokenBeingSent);
        Preferences.Set(LAST_SENT_TOKEN, lastSentToken);
        Preferences.Set(LAST_GAME_USER_ID, lastGameUserId);
    }

    void Complain(WebAnswer answer)
    {
        JsonObject? body = null;
        try { body = JsonNode.Parse(answer.Text) as JsonObject; }
        catch (JsonException) { }
        this.Log("Error in request.\nStatus: {0}\nTitle: {1}\nDetail: {2}".Replace("\n", Environment.NewLine), answer.Status, body?["title"]?.ToJsonString(), body?["detail"]?.ToJsonString());
    }
}
