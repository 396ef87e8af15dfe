using System.Text.Json;
using System.Text.RegularExpressions;

namespace ZKQuorl;

/// <summary>Finds the words of a list in a text, also when letters are written as look-alikes.</summary>
public sealed class ZKBadWordsDetector
{
    // Each bracket stands for one letter, and the blank in it counts.
    static readonly Dictionary<char, string> replace = new()
    {
        ['@'] = "[a @]", ['a'] = "[a @]", ['b'] = "[b i3]", ['c'] = "([c ( k])", ['d'] = "[d]", ['e'] = "[e 3]", ['f'] = "([f ph])",
        ['g'] = "[g 6]", ['h'] = "[h]", ['i'] = "[i l ! 1]", ['j'] = "[j]", ['k'] = "([c ( k])", ['l'] = "[l 1 ! i]", ['m'] = "[m]",
        ['n'] = "[n]", ['o'] = "[o 0]", ['p'] = "[p]", ['q'] = "[q 9]", ['r'] = "[r]", ['s'] = "[s $ 5]", ['t'] = "[t 7]",
        ['u'] = "[u v]", ['v'] = "[v u U]", ['w'] = "[w vv]", ['x'] = "[x]", ['y'] = "[y]", ['z'] = "[z 2]",
    };

    readonly Regex[] patterns;

    public ZKBadWordsDetector()
    {
        var json = Resources.Load<string>("BadWordsList") ?? throw new FileNotFoundException("There is no BadWordsList among the resources");
        patterns = [.. JsonSerializer.Deserialize<string[]>(json)!.Select(GenerateRegex)];
    }

    public bool IsBadWord(string word) => Array.Exists(patterns, pattern => pattern.IsMatch(word));

    static Regex GenerateRegex(string word) =>
        new(string.Concat(word.Select(letter => replace.GetValueOrDefault(letter) ?? Regex.Escape(letter.ToString()))), RegexOptions.IgnoreCase);
}
