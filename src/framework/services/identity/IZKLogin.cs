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
