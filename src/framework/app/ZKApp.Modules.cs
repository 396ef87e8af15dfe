using ZKQuorl.Reviews;
using ZKQuorl.Services;

namespace ZKQuorl;

public static partial class ZKApp
{
    /// <summary>The modules by their interfaces, once they have been made. Asking earlier is a mistake.</summary>
    sealed class Modules : ServiceLocator
    {
        public bool Created, Started;

        /// <summary>Sound is there from the beginning, though silent until the start: a level also runs by itself.</summary>
        public Modules() => RegisterService<IAudioManager>(new ZKAudio());
    }

    static readonly PerWorld<Modules> modules = new(static () => new());

    public static IDLCManager DLC { get => Get<IDLCManager>(); internal set => Keep(value); }
    public static IRemoteConfig RemoteConfig { get => Get<IRemoteConfig>(); internal set => Keep(value); }
    public static IPrivacyPolicy PrivacyPolicy { get => Get<IPrivacyPolicy>(); internal set => Keep(value); }
    public static ISession Session { get => Get<ISession>(); internal set => Keep(value); }
    public static IAuthProvider Auth { get => Get<IAuthProvider>(); internal set => Keep(value); }
    public static ISocialNetwork Social { get => Get<ISocialNetwork>(); internal set => Keep(value); }
    public static IZKLogin Login { get => Get<IZKLogin>(); internal set => Keep(value); }
    public static IZKLocalSave LocalSave { get => Get<IZKLocalSave>(); internal set => Keep(value); }
    public static ICloudStorage CloudStorage { get => Get<ICloudStorage>(); internal set => Keep(value); }
    public static ICloudSaveServices CloudSave { get => Get<ICloudSaveServices>(); internal set => Keep(value); }
    public static IAudioManager Audio { get => Get<IAudioManager>(); internal set => Keep(value); }
    public static IZKRealWorldClocks Clocks { get => Get<IZKRealWorldClocks>(); internal set => Keep(value); }
    public static ICredits Credits { get => Get<ICredits>(); internal set => Keep(value); }
    public static IIAPManager IAP { get => Get<IIAPManager>(); internal set => Keep(value); }
    public static IShop Shop { get => Get<IShop>(); internal set => Keep(value); }
    public static IRatingProvider Rating { get => Get<IRatingProvider>(); internal set => Keep(value); }
    public static DevTools DevTools { get => Get<DevTools>(); internal set => Keep(value); }

    /// <summary>True from the first start on, also during a restart.</summary>
    public static bool HasModules => modules.Value.Created;

    static T Get<T>() where T : class => modules.Value.GetService<T>() ?? throw new InvalidOperationException($"the application has no {typeof(T).Name} yet");
    static void Keep<T>(T module) where T : class => modules.Value.RegisterService(module);
}
