using ZKQuorl.Ads;

namespace Lunvik.Start;

/// <summary>The first thing there is: it starts the framework and hands it what is the game's own.</summary>
public sealed class GameInitialization : ZKSingleton<GameInitialization>
{
    public static ZKArguments Arguments => new()
    {
        GameFixturesProvider = new FixtureMethods(),
        GameSaveManager = new LunvikGameInformation(),
        PlayerAudioConfigProvider = new LunvikAudioProvider(),
    };

    protected override void OnStarted() => ZKApp.Initialize(Arguments, Template.At("Splash"), CreateModules);

    // A restart within the program comes by here again, and the ads still run.
    static void CreateModules()
    {
        if (!GameServices.HasService<IAds>())
            GameServices.RegisterService(AdsFactory.Create(ZKApp.Session, new(), ZKApp.PrivacyPolicy, ZKApp.QuorlEventProxy, BuildConfig.Get()));
    }

    [Scene("Start", 0)]
    static IEnumerable<SceneObject> First() => [new("Camera") { new Camera() }, new("GameInitialization") { new GameInitialization(), new AppTracker() }];
}

/// <summary>Tells the framework's reports what the player has switched off.</summary>
public sealed class LunvikAudioProvider : IPlayerAudioConfigProvider
{
    static AudioPreference Muted => SettingsPreferencesSystem.ReadAudio(ZKPlayerPrefs.Instance);

    public bool IsSoundFXEnabled => !Muted.HasFlag(AudioPreference.MuteSFX);
    public bool IsMusicEnabled => !Muted.HasFlag(AudioPreference.MuteBGM);
}
