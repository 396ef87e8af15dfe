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
