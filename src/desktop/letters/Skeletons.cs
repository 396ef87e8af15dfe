namespace Desktop;

/// <summary>The typeface's file: letters as strokes that a pen follows, marks that join letters, and the pens.</summary>
sealed class Skeletons
{
    readonly Dictionary<string, string[]> letters = [];
    readonly Dictionary<string, (string Letter, string Mark)> joined = [];
    readonly Dictionary<string, Pen> pens = [];

    public Skeletons(TextReader file)
    {
        while (file.ReadLine() is { } line)
        {
            var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (words is [] or ["//", ..]) continue;
            if (words[0] == "pen") pens[words[1]] = Desktop.Pen.Read(words);
            else if (words[0] == "join") Join(words[1], words[2], words[3]);
            else letters[words[0]] = words[1..];
        }
    }

    void Join(string mark, string from, string to)
    {
        for (int i = 0; i < from.Length; i++) joined[to[i].ToString()] = (from[i].ToString(), mark);
    }

    public Pen Pen(string name) => pens.TryGetValue(name, out var pen) ? pen : throw new InvalidDataException($"the typeface has no pen {name}");

    public bool Has(string letter) => letters.ContainsKey(letter);
    public bool IsJoined(string letter, out (string Letter, string Mark) parts) => joined.TryGetValue(letter, out parts);
    public string[] Strokes(string letter) => letters[letter];

    /// <summary>Where marks stand above (^) or hang below (_) a letter, or how much more white it wants (|).</summary>
    public float Anchor(string letter, char kind, float otherwise)
    {
        foreach (string word in letters.GetValueOrDefault(letter, []))
            if (word[0] == kind) return Desktop.Pen.Number(word[1..]);
        return otherwise;
    }
}
