using Lunvik.Persistence;
using Lunvik.Start;
using ZKQuorl;
using ZKQuorl.Services;

namespace Game.Tests.PlayerSettings;

/// <summary>What the player chooses counts at once, and for the next time.</summary>
public sealed class SettingsTests : IDisposable
{
    readonly Player player = new();

    public SettingsTests()
    {
        var audio = new ZKAudio();
        audio.Initialize();
        (ZKApp.Audio, ZKApp.RemoteConfig, ZKApp.Clocks) = (audio, player.Remote, ZKRealWorldClocks.Create());
        AppController.LoadGame();
    }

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
}
