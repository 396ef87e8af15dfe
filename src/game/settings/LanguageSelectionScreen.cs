namespace Lunvik.PlayerSettings;

/// <summary>All languages of the game. A tap on one changes every word at once.</summary>
public sealed class LanguageSelectionScreen : TweenPopupBase
{
    static SettingsPreferencesSystem Preferences => GameStatus.Instance.SettingsPreferencesSystem;

    public required SceneObject buttonContainer { get; init; }
    public required Template togglePrefab { get; init; }

    protected override void OnCreated()
    {
        base.OnCreated();
        var group = buttonContainer.Add(new ToggleGroup());
        foreach (var language in Localisation.Languages)
        {
            var choice = ZKApp.InstanceManager.InstantiateAs<LanguageToggle>(togglePrefab, buttonContainer)!;
            choice.Show(language, language.Name == Preferences.GetLanguagePreferences(), group);
            choice.OnLanguageSelectedEvent += Preferences.SetLanguagePreferences;
        }
    }

    // A few stand one below the other, more of them side by side.
    static SceneObject Places => Localisation.Languages.Count < 5 ? Kit.Grid(1, new(640, 112), 20) : Kit.Grid(2, new(308, 98), 18);

    [Template("Screens/Languages")]
    static SceneObject Build() => Kit.Popup("languages_title", Places.Named("Languages")).WithCross()
        .With(p => new LanguageSelectionScreen { buttonContainer = p.Below("Languages"), togglePrefab = Template.At("Settings/Language")! })
        .Leading("Close", ZKMachinaTriggers.BackKey);
}

/// <summary>One language, called as its speakers call it.</summary>
public sealed class LanguageToggle : Component
{
    public required Toggle toggle { get; init; }
    public required LocalisedText toggleText { get; init; }

    public event Action<string>? OnLanguageSelectedEvent;

    public void Show(Language language, bool isCurrent, ToggleGroup others)
    {
        Object.Name = language.Name;
        toggleText.Term = $"language_{language.Code}_bt";
        toggle.IsOn = isCurrent;
        toggle.Group = others;
        toggle.Changed += isOn =>
        {
            if (isOn) OnLanguageSelectedEvent?.Invoke(language.Name);
        };
    }

    [Template("Settings/Language")]
    static SceneObject Build()
    {
        var card = Kit.Option("", 640, 112);
        return card.With(_ => new LanguageToggle { toggle = card.Get<Toggle>()!, toggleText = card.LocalisedText("Word") });
    }
}
