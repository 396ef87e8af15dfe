namespace Engine;

/// <summary>Everything that isn't code. A path can't lead out of it.</summary>
public sealed class ContentFolder(string root)
{
    public string Root { get; } = System.IO.Path.GetFullPath(root);

    /// <summary>Beside the program or, in a working copy, above it.</summary>
    public static ContentFolder Find()
    {
        for (var at = new DirectoryInfo(AppContext.BaseDirectory); at is not null; at = at.Parent)
            if (Directory.Exists(System.IO.Path.Combine(at.FullName, "content", "art")))
                return new(System.IO.Path.Combine(at.FullName, "content"));
        Log.Error("There is no content folder beside the program or above it");
        return new(System.IO.Path.Combine(AppContext.BaseDirectory, "content"));
    }

    /// <summary>The full name of a file in one of the folders, or null when there is none.</summary>
    public string? File(string folder, string path) =>
        Inside(folder, path) is { } file && System.IO.File.Exists(file) ? file : null;

    /// <summary>All files of an ending in a folder and those below it, in the order of their names.</summary>
    public IEnumerable<string> Files(string folder, string path, string ending)
    {
        if (Inside(folder, path) is not { } inside || !Directory.Exists(inside)) return [];
        int start = Inside(folder, "")!.Length;
        return Directory.EnumerateFiles(inside, "*" + ending, SearchOption.AllDirectories)
            .Select(f => f[start..^ending.Length].Replace('\\', '/').TrimStart('/'))
            .Order(StringComparer.Ordinal);
    }

    string? Inside(string folder, string path)
    {
        var top = System.IO.Path.Combine(Root, folder);
        var full = System.IO.Path.GetFullPath(System.IO.Path.Combine(top, path));
        return full == top || full.StartsWith(top + System.IO.Path.DirectorySeparatorChar) ? full : null;
    }
}
