using System.Text.Json;

namespace ZKQuorl;

/// <summary>Translations from a small table that comes with the game, for scenes that hold one.</summary>
public sealed class ZKI18n : Component
{
    Dictionary<string, string> strings = [];

    public static ZKI18n? instance { get; private set; }

    /// <summary>The folder of the language.</summary>
    public string locale { get; init; } = "en";

    /// <summary>The key itself when nobody translated it.</summary>
    public static string GetText(string localeKey) =>
        instance.Exists() ? instance.strings.GetValueOrDefault(localeKey, localeKey) : localeKey;

    protected override void OnCreated() => instance = this;

    protected override void OnStarted() => Utils.ReadFileInStreamingAssets($"Strings/{locale}/Strings.json", json =>
        strings = JsonSerializer.Deserialize<Dictionary<string, string>>(json)!);
}

/// <summary>Translates the text of its object whenever it is shown.</summary>
public sealed class ZKI18nTextTranslator : Component
{
    protected override void OnEnabled()
    {
        if (Get<Text>() is { } text) text.Value = ZKI18n.GetText(text.Value);
    }
}
