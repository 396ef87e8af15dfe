namespace ZKQuorl;

public static class LocalizationUtils
{
    static readonly string[] knownOrientalLanguages = ["Korean", "Chinese (Traditional)"];

    /// <summary>Some languages put the form of address behind the name.</summary>
    public static string LocalizedConcatenatePronoun(string pronoun, string name) =>
        knownOrientalLanguages.Contains(Localisation.Language.Name) ? name + pronoun : $"{pronoun} {name}";
}

public static class ZKLocalizationUtils
{
    const string mainLocalizationPath = "AppConfig/i18n/Localization.csv";
    const int ignoreFirstColumns = 2, ignoreLastColumns = 2;

    static readonly PerWorld<string[]> headings = new(static () => Csv.Read(Resources.Load<string>(mainLocalizationPath) ?? "").FirstOrDefault() ?? []);

    /// <summary>The column of a language in a table made by translators; -1 when it has none.</summary>
    public static int GetLanguageIndex(string language)
    {
        for (int i = ignoreFirstColumns; i < headings.Value.Length - ignoreLastColumns; i++)
            if (headings.Value[i].EqualsIgnoreCase(language)) return i;
        return -1;
    }

    /// <summary>The term for none, for one or for many.</summary>
    public static string GetLocaleKey(string key, int amount) => amount switch
    {
        <= 0 => key,
        1 => key + "_singular",
        _ => key + "_plural",
    };
}
