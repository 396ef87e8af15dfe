/*
 * Describes people on a social network, with the logged-in player as a special case that adds a
 * user id and an access token. A picture is fetched anew at each request, wrapped in a small SVG
 * and handed to the callback as a sprite, so a caller who needs it again must keep it.
 */
namespace ZKQuorl.Services;

/// <summary>Somebody on the network.</summary>
public class ZKSocialUser(string? id, string? pictureUrl, string? name)
{
    const int PictureSide = 100;

    public string? Id { get; set; } = id;
    public string? PictureUrl { get; set; } = pictureUrl;
    public string? Name { get; set; } = name;

    /// <summary>Null when the picture can't be had.</summary>
    public void FetchPictureTexture(Action<Sprite?>? callback)
    {
        if (callback is null) return;
        // The bytes go into the SVG as base64, so drawing needs no second download. The callback
        // runs only once the answer has come, with null for an answer that isn't good.
        Web.Get(PictureUrl ?? "", seconds: 0).Answer.Then(answer => callback(!answer.IsGood ? null : Sprite.Draw("picture of " + Id, $"""
            <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 {PictureSide} {PictureSide}"><image width="{PictureSide}" height="{PictureSide}" href="data:image/png;base64,{Convert.ToBase64String(answer.Body)}"/></svg>
            """)));
    }

    public override string ToString() => $"[ZKSocialUser: Id={Id}, PictureUrl={PictureUrl}, Name={Name}]";
}

/// <summary>The player on the network.</summary>
public sealed class ZKLoginUser(string? id, string? pictureUrl, string? name, string accessTokenString, string userId) : ZKSocialUser(id, pictureUrl, name)
{
    public string UserId { get; } = userId;
    public string AccessTokenString { get; } = accessTokenString;

    /// <summary>Logs may show it: the token isn't in it.</summary>
    public override string ToString() => $"[ZKLoginUser: AccessTokenString=***, UserId={UserId}, Id={Id}, PictureUrl={PictureUrl}, Name={Name}]";
}
