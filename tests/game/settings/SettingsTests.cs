using Lunvik.Persistence;
using Lunvik.Start;

namespace Game.Tests.PlayerSettings;

/// <summary>What the player chooses counts at once, and for the next time.</summary>
public sealed class SettingsTests : IDisposable
{
    readonly Player player = new();

    public SettingsTests() => player.LoadGame();

    public void Dispose() => player.Dispose();

    static SettingsPreferencesSystem Preferences => GameStatus.Instance.SettingsPreferencesSystem;

    [Fact]
    public void Each_switch_shows_and_changes_only_its_own()
    {
        Preferences.SetAudioPreferences(AudioPreference.MuteBGM);
        var screen = Template.At("Screens/Settings")!.Copy();
        Toggle music = screen.Toggle("Music"), sounds = screen.Toggle("Sounds"), reminders = screen.Toggle("Reminders");
        Assert.Equal((false, true, true), (music.IsOn, sounds.IsOn, reminders.IsOn));
        sounds.IsOn = reminders.IsOn = false;
        Assert.Equal((AudioPreference.MuteAll, false), (Preferences.GetAudioPreferences(), Preferences.GetNotificationPreferences()));
        music.IsOn = true;
        Assert.Equal(AudioPreference.MuteSFX, Preferences.GetAudioPreferences());
    }

    [Fact]
    public void Another_language_changes_every_word_at_once()
    {
        var screen = Template.At("Screens/Languages")!.Copy();
        screen.Toggle("Deutsch").IsOn = true;
        Assert.Equal(("Deutsch", "Sprache", false), (Preferences.GetLanguagePreferences(), screen.Text("Title").Value, screen.Toggle("English").IsOn));
    }

    [Theory]
    [InlineData(AudioPreference.None, 1, 1, 1)]
    [InlineData(AudioPreference.MuteBGM, 1, 0, 1)]
    [InlineData(AudioPreference.MuteSFX, 1, 1, 0)]
    [InlineData(AudioPreference.MuteAll, 0, 0, 0)]
    public void Only_what_the_player_muted_is_silent_after_a_restart_too(AudioPreference muted, float all, float music, float effects)
    {
        Preferences.SetAudioPreferences(muted);
        player.Start();
        player.LoadGame();
        var mixer = Resources.Load<Mixer>("ZKAudio/Mixer")!;
        Assert.Equal((all, music, effects), (Sound.Volume, mixer.Exposed["MusicVolume"].Volume, mixer.Exposed["EffectsVolume"].Volume));
        Assert.Equal(music == 1, new LunvikAudioProvider().IsMusicEnabled);
    }
}
