using ZKQuorl.Reviews;
using ZKQuorl.Services;

namespace ZKQuorl;

public static partial class ZKApp
{
    /// <summary>The modules, once they have been made. Asking earlier is a mistake.</summary>
    sealed class Modules
    {
        public bool Created, Started;
        public FixtureManager? Fixtures;
        public IAppAnalytics? AppAnalytics;
        public IDLCManager? DLC;
        public IRemoteConfig? RemoteConfig;
        public IPrivacyPolicy? PrivacyPolicy;
        public ISession? Session;
        public IAuthProvider? Auth;
        public ISocialNetwork? Social;
        public IZKLogin? Login;
        public IZKLocalSave? LocalSave;
        public ICloudStorage? CloudStorage;
        public ICloudSaveServices? CloudSave;
        /// <summary>Silent until the start has filled it, so that a level also runs by itself.</summary>
        public IAudioManager Audio = new ZKAudio();
        public IZKRealWorldClocks? Clocks;
        public ICredits? Credits;
        public IIAPManager? IAP;
        public IShop? Shop;
        public IRatingProvider? Rating;
        public DevTools? DevTools;
    }

    static readonly PerWorld<Modules> modules = new(static () => new());

    public static IDLCManager DLC { get => Made(modules.Value.DLC); internal set => modules.Value.DLC = value; }
    public static IRemoteConfig RemoteConfig { get => Made(modules.Value.RemoteConfig); internal set => modules.Value.RemoteConfig = value; }
    public static IPrivacyPolicy PrivacyPolicy { get => Made(modules.Value.PrivacyPolicy); internal set => modules.Value.PrivacyPolicy = value; }
    public static ISession Session { get => Made(modules.Value.Session); internal set => modules.Value.Session = value; }
    public static IAuthProvider Auth { get => Made(modules.Value.Auth); internal set => modules.Value.Auth = value; }
    public static ISocialNetwork Social { get => Made(modules.Value.Social); internal set => modules.Value.Social = value; }
    public static IZKLogin Login { get => Made(modules.Value.Login); internal set => modules.Value.Login = value; }
    public static IZKLocalSave LocalSave { get => Made(modules.Value.LocalSave); internal set => modules.Value.LocalSave = value; }
    public static ICloudStorage CloudStorage { get => Made(modules.Value.CloudStorage); internal set => modules.Value.CloudStorage = value; }
    public static ICloudSaveServices CloudSave { get => Made(modules.Value.CloudSave); internal set => modules.Value.CloudSave = value; }
    public static IAudioManager Audio { get => modules.Value.Audio; internal set => modules.Value.Audio = value; }
    public static IZKRealWorldClocks Clocks { get => Made(modules.Value.Clocks); internal set => modules.Value.Clocks = value; }
    public static ICredits Credits { get => Made(modules.Value.Credits); internal set => modules.Value.Credits = value; }
    public static IIAPManager IAP { get => Made(modules.Value.IAP); internal set => modules.Value.IAP = value; }
    public static IShop Shop { get => Made(modules.Value.Shop); internal set => modules.Value.Shop = value; }
    public static IRatingProvider Rating { get => Made(modules.Value.Rating); internal set => modules.Value.Rating = value; }
    public static DevTools DevTools { get => Made(modules.Value.DevTools); internal set => modules.Value.DevTools = value; }

    /// <summary>From the first start on, restarts included.</summary>
    public static bool HasModules => modules.Value.Created;

    static T Made<T>(T? module) where T : class => module ?? throw new InvalidOperationException($"the application has no {typeof(T).Name} yet");
}
