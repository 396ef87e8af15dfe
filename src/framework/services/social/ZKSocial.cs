/*
 * Reaches the social network through the client in OutsideServices: login, logout, user data and
 * friends. Ask turns a missing client, an unfit id or an exception into an answer with an error,
 * and Read turns the JSON into objects, or null if it can't. The two caches are emptied when their
 * fetch starts and again by Logout and Shutdown, so null means unknown, while an empty list means
 * that there are none.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using static ZKQuorl.Services.ZKSocialRequest;

namespace ZKQuorl.Services;

public static class ZKSocialFactory
{
    public static ZKSocial Create(ISocialAnalytics socialAnalytics) => new(socialAnalytics);
}

public sealed partial class ZKSocial(ISocialAnalytics socialAnalytics) : ISocialNetwork, IZKAppComponent
{
    /// <summary>
    /// ParseUser and ParseRequest read these fields by name; one dropped here turns up there as
    /// null.
    /// </summary>
    const string UserFields = "?fields=id,name,picture.fields(url)",
        FriendsPath = "/me?fields=friends.fields(id,name,picture)",
        RequestsPath = "me?fields=apprequests.fields(action_type,object,message,data,id,from.fields(id,name,picture),to.fields(id,name,picture.fields(url)),created_time)";

    /// <summary>
    /// The friends list depends on user_friends.
    /// </summary>
    static readonly string[] permissions = ["public_profile", "email", "user_friends"];

    readonly ISocialAnalytics socialAnalytics = socialAnalytics ?? throw new ArgumentNullException(nameof(socialAnalytics));

    public IReadOnlyDictionary<RequestType, List<ZKSocialRequest>>? CachedRequests { get; set; }
    public IReadOnlyList<ZKSocialUser>? CachedFriends { get; set; }

    /// <summary>
    /// Looked up at each use, so it can be null or have changed by the time a callback runs.
    /// </summary>
    static ISocialClient? Client => OutsideServices.Social;

    /// <summary>
    /// The connection is checked only for a player who is logged in.
    /// </summary>
    public bool IsAvailable => IsLoggedIn() && Utils.CheckInternetConnection();
    public bool IsLoggedIn() => this.Ask(static () => Client is { IsLoggedIn: true });

    public void Shutdown() => ClearCache();
    public void ClearCache() => (CachedRequests, CachedFriends) = (null, null);

    public void Login(SocialLoginCallback callback)
    {
        if (Client is not { IsInitialized: true } client)
        {
            callback(IsLoggedIn(), null, "Facebook not Initialized");
            return;
        }
        // An answer without an error isn't success yet: the user's data and a token must be there
        // too, or the callback gets false.
        client.LogIn(permissions, answer =>
        {
            if (!string.IsNullOrEmpty(answer.Error))
            {
                this.LogError("Failed to login with Facebook: {0}", answer.Error);
                callback(false, null, answer.Error);
            }
            else FetchLoginUser(user =>
            {
                if (user is null) this.LogError("Failed to fetch user data from Facebook.");
                else this.Log("Facebook user Id: {0}", user.UserId);
                callback(user is not null, user, "");
            });
        });
    }

    /// <summary>The player's own data with the token of their login.</summary>
    internal void FetchLoginUser(Action<ZKLoginUser?> callback) => FetchUserData("me", user =>
        callback(user is null || Client?.Token is not { } token ? null : new(user.Id, user.PictureUrl, user.Name, token.Text, token.UserId)));

    public void Logout(SocialLogoutCallback? callback = null)
    {
        Client?.LogOut();
        // Waits until the client itself reports the logout. GetFriends then uses the cached
        // friends if there are any; otherwise it asks without a login, and the report may go
        // without their number.
        ZKTimer.RunWhenCondition(() => !IsLoggedIn(), () => GetFriends(friends =>
        {
            socialAnalytics.LogFacebookLogin(FacebookLoginAction.LogOut, ZKApp.Login.LoggedUser, friends);
            callback?.Invoke(true, "Logged out successfully");
            // Last, because the report above needs the cached friends.
            ClearCache();
        }));
    }

    /// <summary>
    /// Asks for the id only, as the answer matters and not the data. An error with the text ""
    /// gives true, the same error with any other text false. Without a login nothing is asked.
    /// </summary>
    public void FetchAppConnectionStatus(FetchAppConnectionStatusCallback callback)
    {
        // An error without any words isn't the network's: the player may only be offline.
        if (IsLoggedIn()) Client!.Ask("/me?fields=id", SocialMethod.Get, a => callback(string.IsNullOrEmpty(a.Error) || a.Text == "", a.Error ?? ""));
        else ZKTimer.RunAsync(() => callback(false, ""));
    }

    public void FetchUserData(string userId, Action<ZKSocialUser?>? callback)
    {
        // Only a warning: the request is still made, and a failure comes back as null.
        if (!IsLoggedIn()) this.LogWarning("Not logged in Facebook to fetch user data");
        // The id is passed twice, in the path and for checking: "me" goes through, "12/34" is
        // refused.
        Ask($"/{userId}{UserFields}", [userId], SocialMethod.Get, answer =>
        {
            // Null and empty both mean no error here.
            var user = answer is { Error: null or "", IsCancelled: false } ? Read(answer, ParseUser) : null;
            if (user is null) this.LogError("Error fetching user data: {0}. {1}", answer.Error, answer.Text);
            callback?.Invoke(user);
        });
    }

    public void GetFriends(Action<IReadOnlyList<ZKSocialUser>?>? onFriendGetAction)
    {
        // With nobody to tell, nothing is fetched.
        if (onFriendGetAction is null) return;
        // Called before GetFriends returns, unlike an answer that has to come from the network.
        if (CachedFriends is not null) onFriendGetAction(CachedFriends);
        else FetchFriends(onFriendGetAction);
    }

    public void FetchFriends(Action<IReadOnlyList<ZKSocialUser>?>? callback = null)
    {
        // Emptied first, so that a failed fetch gives null instead of old friends.
        CachedFriends = null;
        Ask(FriendsPath, SocialMethod.Get, answer =>
        {
            if (answer.Error is not null) this.LogError("Error fetching friends: {0}", answer.Error);
            else if (!answer.IsCancelled) CachedFriends = Read(answer, json => Items(json["friends"]).ConvertAll(ParseUser));
            // An answer without a friends list reports 0; a failed one leaves the property
            // untouched.
            if (CachedFriends is not null) ZKAnalytics.Instance.SetUserProperty("fb_friends_in_app", CachedFriends.Count.ToString());
            callback?.Invoke(CachedFriends);
        });
    }

    static void Ask(string path, SocialMethod method, Action<SocialAnswer> done) => Ask(path, [], method, done);

    /// <param name="ids">Those that have become part of the path, where they may hold nothing that has a meaning.</param>
    static void Ask(string path, IReadOnlyCollection<string?> ids, SocialMethod method, Action<SocialAnswer> done)
    {
        // Failures reach done as answers, so callers handle them in one place. Only ASCII letters,
        // digits and underscores may stand in an id: 12_34 passes, while a quote or slash, which
        // could change the path, doesn't, nor does an empty id.
        if (Client is not { } client) done(new("There is no such network"));
        else if (ids.Any(id => string.IsNullOrEmpty(id) || !id.All(letter => char.IsAsciiLetterOrDigit(letter) || letter == '_'))) done(new("These are no identifiers: " + path));
        else
            try { client.Ask(path, method, done); }
            catch (Exception e) { done(new(e.Message)); }
    }

    /// <summary>Null for an answer that can't be understood.</summary>
    T? Read<T>(SocialAnswer answer, Func<JsonNode, T> parse) where T : class
    {
        // The JSON text null parses to a null node. A list where an object is expected throws
        // InvalidOperationException, and a null text an ArgumentException; both end as null below.
        try { return JsonNode.Parse(answer.Text) is { } json ? parse(json) : null; }
        catch (Exception e) when (e is JsonException or InvalidOperationException or ArgumentException)
        {
            this.LogError("The answer can't be read: {0}", e.Message);
            return null;
        }
    }

    /// <summary>
    /// Gives a user even for null, with all three values null, so check the Id and not the user.
    /// </summary>
    public static ZKSocialUser ParseUser(JsonNode? json) =>
        new(json?["id"]?.ToString(), json?["picture"]?["data"]?["url"]?.ToString(), json?["name"]?.ToString());

    /// <summary>
    /// A missing list counts as empty; data that isn't an array throws, which Read catches.
    /// </summary>
    static List<JsonNode?> Items(JsonNode? list) => [.. list?["data"]?.AsArray() ?? []];
}
