namespace Engine;

/// <summary>The things besides assets that are known by a path. A new kind is one line here: its type, and how to get one, on any thread.</summary>
static class Kinds
{
    static readonly Dictionary<Type, Func<string, object?>> byType = new()
    {
        [typeof(Template)] = Template.At,
        [typeof(AudioClip)] = AudioClip.At,
        [typeof(Sprite)] = static path => Sprite.Exists(path) ? Sprite.At(path) : null,
        [typeof(string)] = TextFiles.Read,
    };

    public static bool Has(Type type) => byType.ContainsKey(type);

    public static object? Load(Type type, string path) => byType.TryGetValue(type, out var load)
        ? load(path)
        : throw new ArgumentException($"nothing says how to load a {type.Name}");
}

/// <summary>Texts among the resources, loaded whole by their path with or without its ending.</summary>
static class TextFiles
{
    static readonly string[] endings = ["", ".txt", ".csv"];

    public static string? Read(string path)
    {
        foreach (var ending in endings)
            if (World.Current.Content.File("resources", path + ending) is { } file) return File.ReadAllText(file);
        return null;
    }
}
