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
    /// <summary>The term for none, for one or for many.</summary>
    public static string GetLocaleKey(string key, int amount) => amount switch
    {
        <= 0 => key,
        1 => key + "_singular",
        _ => key + "_plural",
    };
}
