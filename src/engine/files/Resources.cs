namespace Engine;

/// <summary>Content by its path: configuration assets, templates, drawings, sounds, texts.</summary>
public static class Resources
{
    /// <summary>The same object each time; null when there is none, or one of another type.</summary>
    public static T? Load<T>(string path) where T : class => World.Current.Loaded.Get(typeof(T), path) as T;

    /// <summary>The assets of this type in a folder and those below it, in the order of their names.</summary>
    public static T[] LoadAll<T>(string folder) where T : Asset =>
        [.. World.Current.Content.Files("resources", folder, ".json").Select(Load<T>).OfType<T>()];
}
