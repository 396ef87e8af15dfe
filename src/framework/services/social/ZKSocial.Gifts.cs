/*
 * Sends gifts, asks for them, and handles the requests that come in. The four sending methods
 * differ only in the message they build and meet in Send; deletions meet in Delete, which goes
 * through Ask. Claiming and accepting first check availability and type, then delete the requests
 * at the network, and go on only if that worked. FetchSocialRequests fills CachedRequests with
 * lists that Sort makes by type.
 */
using static ZKQuorl.Services.ZKSocialRequest;

namespace ZKQuorl.Services;

/// <summary>Gifts between friends.</summary>
public sealed partial class ZKSocial
{
    /// <summary>
    /// False marks a gift rather than a plea for one, and null names no recipients.
    /// </summary>
    public void SendGift(string requestMessage, string objectId, string requestData, string requestTitle, Action<bool> callback) =>
        Send(new(requestMessage, false, objectId, null, requestData, requestTitle), callback);

    public void SendGiftToUser(string requestMessage, string objectId, string requestData, string requestTitle, IReadOnlyCollection<ZKSocialUser> toUsers, Action<bool> callback) =>
        Send(new(requestMessage, false, objectId, [.. toUsers.Select(u => u.Id!)], requestData, requestTitle), callback);

    public void AskForGift(string requestMessage, string objectId, string requestData, string requestTitle, Action<bool> callback) =>
        Send(new(requestMessage, true, objectId, null, requestData, requestTitle), callback);

    public void AskForGiftToUser(string requestMessage, string objectId, string requestData, string requestTitle, IReadOnlyCollection<ZKSocialUser> toUsers, Action<bool> callback) =>
        Send(new(requestMessage, true, objectId, [.. toUsers.Select(u => u.Id!)], requestData, requestTitle), callback);

    void Send(SocialMessage message, Action<bool> callback)
    {
        string what = message.AsksForIt ? "asking for" : "sending";
        // CanGive has already called back with false, so returning is all that is left; another
        // call would answer twice.
        if (!CanGive(what, callback)) return;
        // Client can't be null here, since IsAvailable needs a client that is logged in.
        Client!.Send(message, answer =>
        {
            if (answer.Error is not null) this.LogError("Error {0} gift: {1}", what, answer.Error);
            // Cancelling counts as failure for the caller but isn't logged as an error.
            bool success = answer is { Error: null, IsCancelled: false };
            // Whoever reads the reports expects each value one column further than its parameter says.
            if (success)
                foreach (var recipient in answer.Recipients ?? [])
                    socialAnalytics.LogFacebookTransaction(message.AsksForIt ? FacebookTransaction.Ask : FacebookTransaction.Send, message.ObjectId, Client.Token?.UserId, recipient);
            callback(success);
        });
    }

    /// <summary>
    /// Whoever gets false must stop without using the callback, which has had its answer.
    /// </summary>
    bool CanGive(string what, Action<bool> callback)
    {
        if (IsAvailable) return true;
        this.LogError("Error {0} gift: facebook not available.", what);
        callback(false);
        return false;
    }

    /// <summary>
    /// A missing id becomes an empty path, but it also goes along in the list, where Ask refuses it
    /// before anything is sent.
    /// </summary>
    public void DeleteRequest(ZKSocialRequest request, Action<bool>? callback = null) => Delete(request.requestId ?? "", [request.requestId], callback);

    /// <summary>
    /// Ids 12 and 34 give ?ids=[ "12", "34" ]. They are also passed separately, so that Ask can
    /// check each before the path is used.
    /// </summary>
    public void DeleteRequest(IReadOnlyCollection<ZKSocialRequest> requests, Action<bool>? callback = null) =>
        Delete($"?ids=[ {string.Join(", ", requests.Select(r => $"\"{r.requestId}\""))} ]", [.. requests.Select(r => r.requestId)], callback);

    void Delete(string path, IReadOnlyCollection<string?> ids, Action<bool>? callback) => Ask(path, ids, SocialMethod.Delete, answer =>
    {
        if (answer.Error is not null) this.LogError("Error deleting request: {0}", answer.Error);
        callback?.Invoke(answer is { Error: null, IsCancelled: false });
    });

    public void ClaimGift(ZKSocialRequest gift, Action<bool> callback) => ClaimGift([gift], callback);

    public void ClaimGift(IReadOnlyCollection<ZKSocialRequest> gifts, Action<bool> callback)
    {
        // Both checks answer the callback themselves when they fail, and the || lets only the
        // first failure do so.
        if (!CanGive("claiming", callback) || !AreAll(RequestType.SEND, gifts, "Not all requests are gifts", callback)) return;
        // The deletion is what claims a gift: true means that the request is gone and can't be
        // fetched and claimed again.
        DeleteRequest(gifts, deleted =>
        {
            if (deleted) Report(FacebookTransaction.Claim, gifts, g => g.objectId);
            callback(deleted);
        });
    }

    public void AcceptSolicitation(ZKSocialRequest solicitation, string message, string objectId, string data, string title, Action<bool> callback) =>
        AcceptSolicitation([solicitation], message, objectId, data, title, callback);

    public void AcceptSolicitation(IReadOnlyCollection<ZKSocialRequest> solicitations, string message, string objectId, string data, string title, Action<bool> callback)
    {
        if (!CanGive("claiming", callback) || !AreAll(RequestType.ASKFOR, solicitations, "Not all requests are solicitations", callback)) return;
        // Deleted before the gifts go out, so that a solicitation isn't answered twice. If the
        // sending then fails, the solicitations are gone all the same and the callback gets false.
        DeleteRequest(solicitations, deleted =>
        {
            if (!deleted)
            {
                this.LogError("Error deleting solicitations before send gifts");
                callback(false);
            }
            else SendGiftToUser(message, objectId, data, title, [.. solicitations.Select(s => s.from)], sent =>
            {
                // Comes on top of the Send reports that SendGiftToUser makes, and names the object
                // given rather than the one asked for.
                if (sent) Report(FacebookTransaction.Accept, solicitations, _ => objectId);
                else this.LogError("Error sending gifts...");
                callback(sent);
            });
        });
    }

    /// <summary>
    /// One request of another type refuses the whole collection; an empty collection passes.
    /// </summary>
    bool AreAll(RequestType type, IReadOnlyCollection<ZKSocialRequest> requests, string complaint, Action<bool> callback)
    {
        if (requests.All(r => r.requestType == type)) return true;
        this.LogError(complaint);
        callback(false);
        return false;
    }

    /// <summary>
    /// Shifted like the report in Send: the object goes first, then the sender, then the recipient.
    /// </summary>
    void Report(FacebookTransaction what, IReadOnlyCollection<ZKSocialRequest> requests, Func<ZKSocialRequest, string?> objectOf)
    {
        foreach (var request in requests) socialAnalytics.LogFacebookTransaction(what, objectOf(request), request.from.Id, request.to.Id);
    }

    public void FetchSocialRequests(Action<IReadOnlyDictionary<RequestType, List<ZKSocialRequest>>?>? callback = null)
    {
        // Emptied first, so that after an error or a cancelled fetch the callback gets null and
        // not the old requests.
        CachedRequests = null;
        Ask(RequestsPath, SocialMethod.Get, answer =>
        {
            if (answer.Error is not null) this.LogError("error fetching social requests: {0}", answer.Error);
            else if (!answer.IsCancelled && Read(answer, json => Items(json["apprequests"]).ConvertAll(ParseRequest)) is { } all) CachedRequests = Sort(all);
            callback?.Invoke(CachedRequests);
        });
    }

    /// <summary>
    /// A missing piece becomes null at whatever depth, so one incomplete request doesn't spoil the
    /// list; Sort deals with it later.
    /// </summary>
    static ZKSocialRequest ParseRequest(System.Text.Json.Nodes.JsonNode? json) => new(
        json?["object"]?["id"]?.ToString(), json?["object"]?["title"]?.ToString(), json?["message"]?.ToString(), json?["data"]?.ToString(), json?["id"]?.ToString(),
        ParseUser(json?["from"]), ParseUser(json?["to"]), GetRequestTypeByFacebook(json?["action_type"]?.ToString()), json?["created_time"]?.ToString());

    /// <summary>What nobody sent, and what the game doesn't know, is thrown away.</summary>
    Dictionary<RequestType, List<ZKSocialRequest>> Sort(List<ZKSocialRequest> all)
    {
        // Each type gets a list, even if it stays empty, so readers can index by type without
        // checking. The list for OTHER is never filled here.
        var sorted = Enum.GetValues<RequestType>().ToDictionary(t => t, _ => new List<ZKSocialRequest>());
        foreach (var request in all)
            if (!string.IsNullOrEmpty(request.from.Id) && request.requestType != RequestType.OTHER) sorted[request.requestType].Add(request);
            else DeleteRequest(request);
        return sorted;
    }
}
