namespace ZKQuorl.Services;

public delegate void IZKLoginResult(bool success, string message, Providers provider);

/// <summary>Logs the player in and out.</summary>
public interface IZKLogin
{
    event IZKLoginResult? OnLogin;
    void Login(IZKLoginResult? callback = null, Providers provider = Providers.Facebook);
}
