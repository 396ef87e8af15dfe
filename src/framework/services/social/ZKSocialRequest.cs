/*
 * Holds one request between two players, with all its values set once in the constructor, and
 * translates its kind to and from the lower-case words Facebook uses. The two static translators
 * need no request object. They mirror each other for ASKFOR, SEND and INVITE, while whatever else
 * comes in becomes OTHER, and OTHER goes out as an empty text.
 */
using System.Globalization;

namespace ZKQuorl.Services;

/// <summary>A gift on its way from one player to another, or the wish for one.</summary>
public sealed class ZKSocialRequest(string? objectId, string? requestTitle, string? requestMessage, string? requestData, string? requestId,
    ZKSocialUser from, ZKSocialUser to, ZKSocialRequest.RequestType requestType, string? createdTime)
{
    public enum RequestType { ASKFOR = 0, SEND = 1, INVITE = 2, OTHER = 3 }

    public string? objectId { get; } = objectId;
    public string? requestTitle { get; } = requestTitle;
    public string? requestMessage { get; } = requestMessage;
    public string? requestData { get; } = requestData;
    public string? requestId { get; } = requestId;
    public ZKSocialUser from { get; } = from;
    public ZKSocialUser to { get; } = to;
    /// <summary>The beginning of time when it can't be read.</summary>
    public DateTime createdTime { get; } = DateTime.TryParse(createdTime, CultureInfo.InvariantCulture, out var time) ? time : default;
    public RequestType requestType { get; } = requestType;

    /// <summary>
    /// The word is the member's own name in lower case, so SEND gives "send" and renaming a member
    /// changes what is sent. The range check leans on the numbers of the enum: OTHER and numbers
    /// outside 0 to 2 give an empty text.
    /// </summary>
    public static string GetFacebookRequestType(RequestType type) => type is >= RequestType.ASKFOR and < RequestType.OTHER ? type.ToString().ToLowerInvariant() : "";

    /// <summary>
    /// The match is exact and minds the case: "send" gives SEND, but "Send" and null give OTHER.
    /// </summary>
    public static RequestType GetRequestTypeByFacebook(string? type) => type switch
    {
        "askfor" => RequestType.ASKFOR,
        "send" => RequestType.SEND,
        "invite" => RequestType.INVITE,
        _ => RequestType.OTHER,
    };

    public override string ToString() =>
        "[ZKSocialRequest: objectId={0}, requestTitle={1}, optRequestMessage={2}, optRequestData={3}, requestId={4}, from={5}, to={6}, createdTime={7}]"
            .FormatInvariant(objectId, requestTitle, requestMessage, requestData, requestId, from, to, createdTime);
}
