namespace Lunvik.PlayerSettings;

/// <summary>What is heard, whether reminders come, and the way to the languages. Every change counts at once.</summary>
public sealed class SettingsScreen : TweenPopupBase
{
    static SettingsPreferencesSystem Preferences => GameStatus.Instance.SettingsPreferencesSystem;

    public required Toggle musicToggle { get; init; }
    public required Toggle soundToggle { get; init; }
    public required Toggle notificationToggle { get; init; }
    public required Button termsOfUseButton { get; init; }
    public required Button privacyPolicyButton { get; init; }

    protected override void OnCreated()
    {
        base.OnCreated();
        Switch(musicToggle, AudioPreference.MuteBGM);
        Switch(soundToggle, AudioPreference.MuteSFX);
        notificationToggle.IsOn = Preferences.GetNotificationPreferences();
        notificationToggle.Changed += Preferences.SetNotificationPreferences;
        termsOfUseButton.Clicked += static () => ZKApp.PrivacyPolicy.OpenTermsOfService();
        privacyPolicyButton.Clicked += static () => ZKApp.PrivacyPolicy.OpenPrivacyPolicy();
    }

    static void Switch(Toggle toggle, AudioPreference muted)
    {
        toggle.IsOn = !Preferences.GetAudioPreferences().HasFlag(muted);
        toggle.Changed += _ => Preferences.SetAudioPreferences(Preferences.GetAudioPreferences() ^ muted);
    }

    [Template("Screens/Settings")]
    static SceneObject Build()
    {
        var build = BuildConfig.Get();
        bool hasTerms = build.TermsPage != "", hasPrivacy = build.PrivacyPage != "";
        return Kit.Popup("settings_title", 780, hasTerms || hasPrivacy ? 910 : 760,
            Kit.Setting("icons/music", "settings_music", on: true).Named("Music").At(70, 168),
            Kit.Setting("icons/sound", "settings_sounds", on: true).Named("Sounds").At(70, 286),
            Kit.Setting("icons/bell", "settings_reminders", on: true).Named("Reminders").At(70, 404),
            Kit.Button("settings_language", Look.Blue, 632, 128, "icons/globe").Named("Languages").At(74, 542),
            Kit.Button("settings_terms", Look.Blue, 306, 108).Named("Terms").At(74, 694).Shown(hasTerms),
            Kit.Button("settings_privacy", Look.Blue, 306, 108).Named("Privacy").At(400, 694).Shown(hasPrivacy)).WithCross()
            .With(p => new SettingsScreen
            {
                musicToggle = p.Toggle("Music"), soundToggle = p.Toggle("Sounds"), notificationToggle = p.Toggle("Reminders"),
                termsOfUseButton = p.Button("Terms"), privacyPolicyButton = p.Button("Privacy"),
            })
            .Leading("Languages", ZKMachinaTriggers.Languages)
            .Leading("Close", ZKMachinaTriggers.BackKey);
    }
}
