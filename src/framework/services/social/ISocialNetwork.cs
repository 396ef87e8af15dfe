/*
 * Describes what the game can ask of a social network: login, friends, and requests that give or
 * ask for something. Results come through callbacks, because the answers arrive from outside. What
 * the last fetch of requests brought stays readable in CachedRequests, and those requests are what
 * the claiming, accepting and deleting methods take.
 */
using static ZKQuorl.Services.ZKSocialRequest;

namespace ZKQuorl.Services;

/// <summary>
/// The message can be empty on failure too, as when the login worked but the user's data could not
/// be fetched.
/// </summary>
public delegate void SocialLoginCallback(bool success, ZKLoginUser? loggedUser, string message);
public delegate void SocialLogoutCallback(bool success, string message);
/// <summary>
/// A message can come with stillConnected true, when the error had no answer text.
/// </summary>
public delegate void FetchAppConnectionStatusCallback(bool stillConnected, string message);

/// <summary>The player's friends, and the gifts that go between them.</summary>
public interface ISocialNetwork
{
    /// <summary>
    /// Null until a fetch succeeds, and again from the start of the next one.
    /// </summary>
    IReadOnlyDictionary<RequestType, List<ZKSocialRequest>>? CachedRequests { get; }
    /// <summary>Logged in and online. Asking may take a moment.</summary>
    bool IsAvailable { get; }
    bool IsLoggedIn();
    void Login(SocialLoginCallback callback);
    void Logout(SocialLogoutCallback? callback = null);
    void FetchAppConnectionStatus(FetchAppConnectionStatusCallback callback);
    void FetchUserData(string userId, Action<ZKSocialUser?>? callback);

    void SendGift(string requestMessage, string objectId, string requestData, string requestTitle, Action<bool> callback);
    void SendGiftToUser(string requestMessage, string objectId, string requestData, string requestTitle, IReadOnlyCollection<ZKSocialUser> toUsers, Action<bool> callback);
    void AskForGift(string requestMessage, string objectId, string requestData, string requestTitle, Action<bool> callback);
    void AskForGiftToUser(string requestMessage, string objectId, string requestData, string requestTitle, IReadOnlyCollection<ZKSocialUser> toUsers, Action<bool> callback);
    void DeleteRequest(ZKSocialRequest request, Action<bool>? callback = null);
    void DeleteRequest(IReadOnlyCollection<ZKSocialRequest> requests, Action<bool>? callback = null);
    /// <summary>
    /// Deletes the request at the network and hands out no goods: that is for the caller, once the
    /// callback gets true.
    /// </summary>
    void ClaimGift(ZKSocialRequest gift, Action<bool> callback);
    void ClaimGift(IReadOnlyCollection<ZKSocialRequest> gifts, Action<bool> callback);
    /// <summary>Gives those who ask what they ask for.</summary>
    void AcceptSolicitation(IReadOnlyCollection<ZKSocialRequest> solicitations, string message, string objectId, string data, string title, Action<bool> callback);
    void AcceptSolicitation(ZKSocialRequest solicitation, string message, string objectId, string data, string title, Action<bool> callback);

    /// <summary>
    /// Asks the network even if friends are known; the callback gets null on failure.
    /// </summary>
    void FetchFriends(Action<IReadOnlyList<ZKSocialUser>?>? callback = null);
    /// <summary>Gives the friends that are known already, or else fetches them.</summary>
    void GetFriends(Action<IReadOnlyList<ZKSocialUser>?>? onFriendGetAction);
    void FetchSocialRequests(Action<IReadOnlyDictionary<RequestType, List<ZKSocialRequest>>?>? callback = null);
}
