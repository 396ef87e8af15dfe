namespace ZKQuorl.Services;

/// <summary>Logs the player in as the provider wants it, and tells whoever has to know.</summary>
public sealed class ZKLogin(IAuthProvider authProvider) : IZKLogin, IZKAppComponent
{
    public event IZKLoginResult? OnLogin;

    public void Login(IZKLoginResult? callback = null, Providers provider = Providers.Facebook) => authProvider.LoginWithInstallation().Then(
        () => FinishLogin(callback, true, "Login finished successfully. Provider: " + provider, provider),
        error => FinishLogin(callback, false, error.Message, provider));

    void FinishLogin(IZKLoginResult? callback, bool success, string message, Providers provider)
    {
        callback?.Invoke(success, message, provider);
        OnLogin?.Invoke(success, message, provider);
    }
}
