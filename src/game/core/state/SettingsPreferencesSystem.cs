/*
 * Holds the player's choices for sound, reminders and language, and carries them over to the audio
 * manager, the notification controller and Localisation. The constructor reads the stored choices,
 * or stores first values where there are none, but applies nothing: Init does that. Afterwards
 * each setter changes the field, then the preferences, then applies the field. The getters answer
 * from the fields and don't read the preferences again.
 */
using Lunvik.Levels;

namespace Lunvik.Persistence;

/// <summary>What the player doesn't want to hear. Stored by name.</summary>
[Flags]
public enum AudioPreference { None, MuteBGM, MuteSFX, MuteAll }

public interface IAudioPreferences
{
    void SetAudioPreferences(AudioPreference preference);
    AudioPreference GetAudioPreferences();
    void ApplySavedAudioPreferences();
}

public interface INotificationPreferences
{
    void SetNotificationPreferences(bool isActive);
    bool GetNotificationPreferences();
    void ApplySavedNotificationPreferences();
}

public interface ILanguagePreferences
{
    void SetLanguagePreferences(string language);
    string GetLanguagePreferences();
    void ApplySavedLanguagePreferences();
}

/// <summary>Sound, reminders and language as the player wants them.</summary>
public sealed class SettingsPreferencesSystem : IAudioPreferences, INotificationPreferences, ILanguagePreferences
{
    const string PLAYER_AUDIO_PREFERENCES = "PLAYER_AUDIO_PREFERENCES",
        PLAYER_NOTIFICATION_PREFERENCES = "PLAYER_NOTIFICATION_PREFERENCES",
        LANGUAGE_PREFERENCES = "LANGUAGE_PREFERENCES";

    readonly IPlayerPrefs playerPrefs;
    readonly IAudioManager audio;
    readonly ILocalNotificationController notificationController;

    /// <summary>
    /// Copies of what the preferences hold, filled by the constructor. The Apply methods read
    /// these, so a value written to the preferences from elsewhere isn't noticed.
    /// </summary>
    AudioPreference audioPreference;
    bool isNotificationActive;
    string currentLanguage;

    public SettingsPreferencesSystem(IPlayerPrefs playerPrefs, IAudioManager audio, ILocalNotificationController notificationController)
    {
        (this.playerPrefs, this.audio, this.notificationController) = (playerPrefs, audio, notificationController);
        if (!playerPrefs.HasKey(PLAYER_AUDIO_PREFERENCES)) playerPrefs.Set(PLAYER_AUDIO_PREFERENCES, nameof(AudioPreference.None));
        // Sound doesn't go through ReadOrKeep because it is stored as the name of the enum value
        // and must be parsed.
        audioPreference = ReadAudio(playerPrefs);
        isNotificationActive = ReadOrKeep(PLAYER_NOTIFICATION_PREFERENCES, true);
        // At the first start the game speaks the language of the machine.
        currentLanguage = ReadOrKeep(LANGUAGE_PREFERENCES, Localisation.Language.Name);
    }

    /// <summary>
    /// Static and fed with the preferences, so the sound choice can be read without building the
    /// whole system.
    /// </summary>
    public static AudioPreference ReadAudio(IPlayerPrefs playerPrefs)
    {
        // None is both the default for a missing key and the fallback for a text that names no
        // value, so sound stays on in doubt.
        EnumUtils.TryParseEnum(playerPrefs.Get(PLAYER_AUDIO_PREFERENCES, nameof(AudioPreference.None)), AudioPreference.None, out var preference);
        return preference;
    }

    /// <summary>
    /// Writes the first value down as well, so a later start keeps it even if the default, such as
    /// the language of the machine, has changed meanwhile. The constructor must set playerPrefs
    /// before calling this.
    /// </summary>
    T ReadOrKeep<T>(string key, T first)
    {
        if (!playerPrefs.HasKey(key)) playerPrefs.Set(key, first);
        return playerPrefs.Get(key, first);
    }

    public void Init()
    {
        ApplySavedAudioPreferences();
        ApplySavedNotificationPreferences();
        ApplySavedLanguagePreferences();
    }

    public AudioPreference GetAudioPreferences() => audioPreference;

    public void SetAudioPreferences(AudioPreference preference)
    {
        audioPreference = preference;
        // The values are bits, so MuteBGM (1) with MuteSFX (2) is 3 and is stored as MuteAll.
        playerPrefs.Set(PLAYER_AUDIO_PREFERENCES, preference.ToString());
        ApplySavedAudioPreferences();
    }

    public void ApplySavedAudioPreferences()
    {
        // Only both bits together silence the overall volume. MuteBGM alone leaves it at 1, sets
        // music to 0 and keeps effects and stingers at 1.
        Sound.Volume = audioPreference == AudioPreference.MuteAll ? 0 : 1;
        audio.SetMixerFloat("MusicVolume", audioPreference.HasFlag(AudioPreference.MuteBGM) ? 0 : 1);
        float effects = audioPreference.HasFlag(AudioPreference.MuteSFX) ? 0 : 1;
        audio.SetMixerFloat("EffectsVolume", effects);
        audio.SetMixerFloat("StingersVolume", effects);
    }

    public bool GetNotificationPreferences() => isNotificationActive;

    public void SetNotificationPreferences(bool isActive)
    {
        isNotificationActive = isActive;
        playerPrefs.Set(PLAYER_NOTIFICATION_PREFERENCES, isActive);
        ApplySavedNotificationPreferences();
    }

    public void ApplySavedNotificationPreferences()
    {
        if (isNotificationActive) notificationController.EnableNotifications();
        else notificationController.DisableNotifications();
    }

    public string GetLanguagePreferences() => currentLanguage;

    public void SetLanguagePreferences(string language)
    {
        // An unknown name changes nothing: field, preferences and spoken language stay as they
        // were.
        if (Find(language) is null) return;
        currentLanguage = language;
        playerPrefs.Set(LANGUAGE_PREFERENCES, language);
        ApplySavedLanguagePreferences();
    }

    public void ApplySavedLanguagePreferences()
    {
        // A stored name that is no longer among the languages leaves the current one in place,
        // though GetLanguagePreferences still answers the stored name.
        if (Find(currentLanguage) is { } language) Localisation.Language = language;
    }

    /// <summary>
    /// Names must match exactly, upper and lower case included.
    /// </summary>
    static Language? Find(string name) => Localisation.Languages.FirstOrDefault(l => l.Name == name);
}
