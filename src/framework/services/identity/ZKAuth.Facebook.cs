using System.Text.Json;

namespace ZKQuorl.Services;

/// <summary>What the back end says after a login to the game.</summary>
readonly record struct GameServerLoginResponse(string? save, string? token, string? game_user_id);

public sealed partial class ZKAuth
{
    const int LookupSeconds = 15, LoginSeconds = 30;
    const string
        LOOKUP_FAILED = "Error in get the game user id trough facebook user id. Error {0}",
        FACEBOOK_LOGIN_FAILED = "Login with Facebook on ZK Server failure. Error: {0} Detail: {1}.",
        FACEBOOK_ANSWER_EMPTY = "Login with Facebook on ZK Server failure. The response body is empty.",
        SERVER_SIGN_IN_FAILED = "Login with server custom token on (ZK-Server ou ZK-Server-Firebase-Project) failed. Error: {0}",
        SERVER_TOKEN_FAILED = "Get the user token from (ZK-Server ou ZK-Server-Firebase-Project) failure. Error: {0}",
        GAME_TOKEN_FAILED = "Error in get the game user token. Error: {0}",
        GAME_LOGIN_FAILED = "Login with Firebase Game Project on ZK Server failure. Error: {0} Detail: {1}.",
        GAME_ANSWER_EMPTY = "Login with Firebase Game Project on ZK Server failure.\nThe response body is empty.",
        GAME_SIGN_IN_FAILED = "Login with Firebase Game Project failed\n Error: {0}";

    /// <summary>The game's user who belongs to the person, as the back end says. Empty before it was asked, null when it knows none.</summary>
    string? gameUserIdZKServer = "";

    public Promise LoginWithFacebook(string facebookToken, string facebookUserId)
    {
        var login = new Promise();
        LookUpGameUser(facebookUserId);
        Post(ZKAuthConsts.ACTION_LOGIN_FACEBOOK, JsonSerializer.Serialize(new { token = facebookToken }), [], answer =>
        {
            if (!IsSuccess(answer)) OnLoginError(login, FACEBOOK_LOGIN_FAILED, answer.Status, answer.Error);
            else if (Read<GameServerLoginResponse?>(answer) is not { } person) OnLoginError(login, FACEBOOK_ANSWER_EMPTY);
            else SignInPerson(login, person.token);
        });
        return login;
    }

    void LookUpGameUser(string facebookUserId) => WebRequests.GetRequestZKServer(
        $"{ZKAuthConsts.AUTH_SERVICE}?fb_ids={Uri.EscapeDataString(facebookUserId)}", WebRequests.baseHeader, answer =>
        {
            if (WebRequests.HasError(answer)) this.LogError(LOOKUP_FAILED, answer.Error);
            else if (Read<Dictionary<string, JsonElement>>(answer) is { } users)
                gameUserIdZKServer = users.TryGetValue(facebookUserId, out var user) && user.ValueKind == JsonValueKind.Object
                    && user.TryGetProperty("gameId", out var id) ? id.ToString() : null;
        }, useDevAuthServer, LookupSeconds);

    void SignInPerson(Promise login, string? token)
    {
        if (serverAuth is null) OnLoginError(login, NO_SERVICE);
        else serverAuth.SignIn(token ?? "").ToPromise().Then(
            () => GetCrossAppIdToken(person =>
            {
                if (!person.Success) OnLoginError(login, SERVER_TOKEN_FAILED, person.Message);
                else if (gameAuth?.User is null) LoginToGame(login, person.Token, "");
                else GetGameIdToken(game =>
                {
                    if (game.Success) LoginToGame(login, person.Token, game.Token);
                    else OnLoginError(login, GAME_TOKEN_FAILED, game.Message);
                }, person.ProviderId);
            }, Providers.Facebook),
            error => OnLoginError(login, SERVER_SIGN_IN_FAILED, error));
    }

    void LoginToGame(Promise login, string personToken, string gameToken)
    {
        Dictionary<string, string> headers = new() { ["X-Zelkor-Cross-App-User-Id-Token"] = personToken };
        // Another user's progress isn't this person's.
        if (gameToken != "" && (gameUserIdZKServer is null || gameUserIdZKServer == GetGameUserId())) headers["X-Zelkor-Game-User-Id-Token"] = gameToken;
        Post($"/{Uri.EscapeDataString(GetServerUserId() ?? "")}{ZKAuthConsts.ACTION_LOGIN_GAME}", "{}", headers, answer =>
        {
            if (!IsSuccess(answer)) OnLoginError(login, GAME_LOGIN_FAILED, answer.Status, answer.Error);
            else if (Read<GameServerLoginResponse?>(answer) is not { } user) OnLoginError(login, GAME_ANSWER_EMPTY);
            else if (gameAuth is null) OnLoginError(login, NO_SERVICE);
            else gameAuth.SignIn(user.token ?? "").ToPromise().Then(() => FinishLogin(login), error => OnLoginError(login, GAME_SIGN_IN_FAILED, error.Message));
        });
    }

    void Post(string action, string body, Dictionary<string, string> headers, Action<WebAnswer> done) => WebRequests.PostRequestZKServer(
        ZKAuthConsts.AUTH_SERVICE + action, body, new Dictionary<string, string>(WebRequests.baseHeader.Concat(headers)), done, useDevAuthServer, LoginSeconds);

    static bool IsSuccess(WebAnswer answer) => !WebRequests.HasError(answer) && answer.Status is >= 200 and <= 299;

    static T? Read<T>(WebAnswer answer)
    {
        try { return Json.Read<T>(answer.Text); }
        catch (JsonException) { return default; }
    }
}
