using System.Globalization;

namespace Engine;

/// <summary>A language that the game speaks, called as its speakers call it.</summary>
public sealed record Language(string Name, string Code)
{
    public CultureInfo Culture { get; } = CultureInfo.GetCultureInfo(Code);
}

/// <summary>What players read: texts by their term in the current language, and how it writes numbers and dates.</summary>
public static class Localisation
{
    static Terms Terms => World.Current.Terms;

    public static IReadOnlyList<Language> Languages => Terms.Languages;

    /// <summary>Another one changes every text at once.</summary>
    public static Language Language { get => Terms.Language; set => Terms.Change(value); }

    public static CultureInfo Culture => Language.Culture;

    public static event Action? LanguageChanged { add => Terms.Changed.Add(value); remove => Terms.Changed.Remove(value); }

    /// <summary>Each letter of its texts once, in all languages.</summary>
    public static IEnumerable<char> Letters => Terms.Letters;

    /// <summary>Null when nobody wrote it; a text that is meant to be empty is empty.</summary>
    public static string? Find(string term) => Terms.Find(term);

    /// <summary>The text with each {name} replaced by its value. A missing one shows its term, so that it is noticed.</summary>
    public static string Text(string term, params ReadOnlySpan<(string Name, object? Value)> parameters)
    {
        var text = Find(term) ?? term;
        foreach (var (name, value) in parameters)
            text = text.Replace("{" + name + "}", Convert.ToString(value, Culture));
        return text;
    }
}

/// <summary>The table of all texts: a row for each term, a column for each language.</summary>
sealed class Terms
{
    readonly Dictionary<string, string[]> rows = [];
    int column;

    public Terms(ContentFolder content, string systemLanguage)
    {
        var table = content.File("text", "terms.csv") is { } file ? Csv.Read(File.ReadAllText(file)) : [];
        // A column is headed "English (en)".
        foreach (var heading in table.FirstOrDefault()?.Skip(1) ?? ["English (en)"])
            Languages.Add(new(heading[..heading.LastIndexOf(" (")], heading[(heading.LastIndexOf('(') + 1)..^1]));
        foreach (var row in table.Skip(1))
            if (!rows.TryAdd(row[0], row[1..])) Log.Error($"terms.csv: \"{row[0]}\" is there twice");
        column = Math.Max(0, Languages.FindIndex(l => l.Code[..2] == systemLanguage[..2]));
    }

    public List<Language> Languages { get; } = [];
    public Listeners<Action> Changed { get; } = new();
    public Language Language => Languages[column];
    public IEnumerable<char> Letters => string.Concat(rows.Values.SelectMany(r => r)).Where(static c => !char.IsWhiteSpace(c)).Distinct();

    public void Change(Language language)
    {
        int chosen = Languages.IndexOf(language);
        if (chosen < 0) throw new ArgumentException($"the game doesn't speak {language.Name}", nameof(language));
        if (chosen == column) return;
        column = chosen;
        foreach (var handler in Changed.All) Guard.Call(handler);
    }

    // A row that ends early hasn't been translated yet: the first language is better than none.
    public string? Find(string term) =>
        !rows.TryGetValue(term, out var row) || row.Length == 0 ? null : row[column < row.Length ? column : 0];
}
