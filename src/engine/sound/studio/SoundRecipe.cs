namespace Engine;

/// <summary>How a sound is made, read from a small text file.</summary>
public sealed class SoundRecipe
{
    public required string Name { get; init; }
    public LoudnessGroup Group { get; private set; } = LoudnessGroup.Touch;

    /// <summary>dB louder (+) or softer (-) than its group.</summary>
    public float Level { get; private set; }
    public float Room { get; private set; } = .1f;
    public float Tail { get; private set; } = .6f;

    /// <summary>How many versions with small differences the game may choose from.</summary>
    public int Takes { get; private set; } = 1;

    /// <summary>Seconds until it repeats; 0 for a sound that ends.</summary>
    public double Loop { get; private set; }

    internal List<SoundPart> Voices { get; } = [];
    internal Tune? Tune { get; private set; }

    public static SoundRecipe Load(string file) => Read(Path.GetFileNameWithoutExtension(file), File.ReadAllText(file), file);

    /// <summary>Reads a recipe. A mistake is reported with file and line.</summary>
    public static SoundRecipe Read(string name, string text, string? file = null)
    {
        var recipe = new SoundRecipe { Name = name };
        int number = 0;
        try
        {
            foreach (string line in text.Split('\n'))
            {
                number++;
                string plain = RecipeWords.WithoutComment(line);
                if (plain.Length > 0) recipe.Take(plain);
            }
            number = 0;
            recipe.Finish();
        }
        catch (FormatException e) when (e is not RecipeError)
        {
            throw new RecipeError($"{file ?? name}{(number > 0 ? $":{number}" : "")}: {e.Message}");
        }
        return recipe;
    }

    void Take(string line)
    {
        var words = new RecipeWords(line);
        string first = words.Next();
        switch (first)
        {
            case "group": Group = LoudnessGroup.Named(words.Next()); break;
            case "level": Level = words.Number(-12, 12); break;
            case "room": Room = words.Number(0, 1); break;
            case "tail": Tail = words.Number(.1f, 5); break;
            case "takes": Takes = (int)words.Number(1, 8); break;
            case "loop": Loop = words.Number(.1f, 60); break;
            case var voice when Tune is null && Instruments.Has(voice): Voices.Add(new SoundPart(voice, words)); return;
            case var word when Tune is not null || word is "tempo" or "meter" or "swing" or "part": (Tune ??= new()).Take(word, words, line); return;
            default: throw new FormatException($"'{first}' is neither a setting nor an instrument: there are {string.Join(", ", Instruments.Names)}");
        }
        words.End();
    }

    void Finish()
    {
        if (Tune is not null) Loop = Tune.Finish();
        if (Tune is null && Voices.Count == 0) throw new FormatException("nothing sounds here");
    }

    /// <summary>All notes of one version of the sound.</summary>
    internal IEnumerable<Note> Notes(Chance chance, int take = 0) => [.. Voices.SelectMany(v => v.Notes(chance, take)), .. Tune?.Notes(chance) ?? []];
}

/// <summary>A mistake in a recipe.</summary>
public sealed class RecipeError(string message) : FormatException(message);
