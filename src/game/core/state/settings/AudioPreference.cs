/*
 * Names the sound choices, whose bits 1 and 2 make up MuteAll, 3, and gives sound, reminders and
 * language one contract each to set, get and apply the saved choice.
 */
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
