using System.Globalization;

namespace ZKQuorl.Services;

/// <summary>What the machine tells of its sound.</summary>
public interface INativeAudio
{
    bool IsUsingEarphones();
    /// <summary>From 0 to 1.</summary>
    double GetVolume();
    bool HasBackGroundSoundPlaying();
}

/// <summary>The game's own switches for music and effects.</summary>
public interface IPlayerAudioConfigProvider
{
    bool IsSoundFXEnabled { get; }
    bool IsMusicEnabled { get; }
}

/// <summary>A machine that doesn't tell.</summary>
public sealed class DummyNativeAudio : INativeAudio
{
    public bool IsUsingEarphones() => false;
    public double GetVolume() => 0;
    public bool HasBackGroundSoundPlaying() => false;
}

/// <summary>Records at each start of play how the player hears the game.</summary>
public sealed class AudioAnalyticsHandler : IZKAppComponent
{
    const string USER_PROPERTY_NAME = "sound_state";

    readonly IPlayerAudioConfigProvider playerAudioConfigProvider;
    readonly INativeAudio nativeAudioHandler;
    readonly IUserPropertyManager userPropertyManager;

    public AudioAnalyticsHandler(ISession sessionManager, IPlayerAudioConfigProvider playerAudioConfigProvider, INativeAudio nativeAudioHandler, IUserPropertyManager userPropertyManager)
    {
        ArgumentNullException.ThrowIfNull(sessionManager);
        this.playerAudioConfigProvider = playerAudioConfigProvider ?? throw new ArgumentNullException(nameof(playerAudioConfigProvider));
        this.nativeAudioHandler = nativeAudioHandler ?? throw new ArgumentNullException(nameof(nativeAudioHandler));
        this.userPropertyManager = userPropertyManager ?? throw new ArgumentNullException(nameof(userPropertyManager));
        sessionManager.SessionStart += (_, _) => SetAudioUserProperties();
    }

    void SetAudioUserProperties()
    {
        string volume = ((int)(this.Ask(nativeAudioHandler.GetVolume) * 100)).ToString(CultureInfo.InvariantCulture);
        string switches = (playerAudioConfigProvider.IsMusicEnabled, playerAudioConfigProvider.IsSoundFXEnabled) switch
        {
            (false, false) => "musicsfx_off",
            (false, true) => "music_off",
            (true, false) => "sfx_off",
            (true, true) => "musicsfx_on",
        };
        string output = this.Ask(nativeAudioHandler.IsUsingEarphones) ? "earphones" : "speaker";
        string others = this.Ask(nativeAudioHandler.HasBackGroundSoundPlaying) ? "back" : "app";
        userPropertyManager.SetUserProperty(USER_PROPERTY_NAME, $"{volume}-{switches}-{output}-{others}");
    }

    public bool Initialized() => true;
}

/// <summary>Asks the machine itself where it tells.</summary>
public static class AudioAnalyticsHandlerFactory
{
    public static AudioAnalyticsHandler Create(ISession sessionManager, IPlayerAudioConfigProvider playerAudioConfigProvider, IUserPropertyManager userPropertyManager) =>
        new(sessionManager, playerAudioConfigProvider, OutsideServices.DeviceAudio ?? new DummyNativeAudio(), userPropertyManager);
}
