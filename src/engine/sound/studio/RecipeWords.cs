using System.Globalization;

namespace Engine;

/// <summary>The words of a line, one after the other.</summary>
sealed class RecipeWords(string line)
{
    readonly string[] words = line.Split((char[])[' ', '\t', '\r'], StringSplitOptions.RemoveEmptyEntries);
    int at;

    public bool More => at < words.Length;
    public string Peek => More ? words[at] : "";
    public string Next() => More ? words[at++] : throw new FormatException("something is missing at the end of the line");

    public float Number(float least, float most)
    {
        string word = Next();
        if (!TryNumber(word, out float number)) throw new FormatException($"'{word}' should be a number");
        return number >= least && number <= most ? number : throw new FormatException($"{word} should lie between {least} and {most}");
    }

    public static bool TryNumber(string word, out float number) =>
        float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out number) && float.IsFinite(number);

    public void End()
    {
        if (More) throw new FormatException($"'{Peek}' is not expected here");
    }

    /// <summary>A # begins a comment, except inside a note such as F#4.</summary>
    public static string WithoutComment(string line)
    {
        for (int i = 0; i < line.Length; i++)
            if (line[i] == '#' && (i == 0 || char.IsWhiteSpace(line[i - 1]))) return line[..i].Trim();
        return line.Trim();
    }
}
