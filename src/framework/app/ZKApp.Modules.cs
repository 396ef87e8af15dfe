using ZKQuorl.Services;

namespace ZKQuorl;

public static partial class ZKApp
{
    /// <summary>The modules, once they have been made. Asking earlier is a mistake.</summary>
    sealed class Modules
    {
        public IRemoteConfig? RemoteConfig;
        public IPrivacyPolicy? PrivacyPolicy;
        public IAudioManager? Audio;
        public ICredits? Credits;
        public IIAPManager? IAP;
        public IShop? Shop;
    }

    static readonly PerWorld<Modules> modules = new(static () => new());

    public static IRemoteConfig RemoteConfig { get => Made(modules.Value.RemoteConfig); internal set => modules.Value.RemoteConfig = value; }
    public static IPrivacyPolicy PrivacyPolicy { get => Made(modules.Value.PrivacyPolicy); internal set => modules.Value.PrivacyPolicy = value; }
    public static IAudioManager Audio { get => Made(modules.Value.Audio); internal set => modules.Value.Audio = value; }
    public static ICredits Credits { get => Made(modules.Value.Credits); internal set => modules.Value.Credits = value; }
    public static IIAPManager IAP { get => Made(modules.Value.IAP); internal set => modules.Value.IAP = value; }
    public static IShop Shop { get => Made(modules.Value.Shop); internal set => modules.Value.Shop = value; }

    static T Made<T>(T? module) where T : class => module ?? throw new InvalidOperationException($"the application has no {typeof(T).Name} yet");
}
