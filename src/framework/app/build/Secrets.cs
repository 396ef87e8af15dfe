using System.Text.RegularExpressions;

namespace ZKQuorl;

/// <summary>Keeps keys out of what is shown: whoever reads over a shoulder learns only that they are there.</summary>
public static partial class Secrets
{
    public static string Hide(string text) => Values().Replace(text, "(set)");

    const string Name = """(?:key|token|secret|signature|password)"?\s*[:=]\s*""";

    /// <summary>What follows a name that speaks of a key: all between quotes, or a word without them.</summary>
    [GeneratedRegex("(?<=" + Name + "\")[^\"]+|(?<=" + Name + """)[^\s",}\]]+""", RegexOptions.IgnoreCase)]
    private static partial Regex Values();
}
