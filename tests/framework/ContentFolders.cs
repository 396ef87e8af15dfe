/*
 * Writes a content tree to disk from pairs of path and text, makes a World that reads from it, and
 * deletes the whole tree on Dispose.
 */
namespace Framework.Tests;

/// <summary>A content folder with only what a test needs.</summary>
sealed class ContentFolders : IDisposable
{
    readonly DirectoryInfo root;

    public ContentFolders(params (string Path, string Text)[] files) : this(null, files) { }

    public ContentFolders(string? root, params (string Path, string Text)[] files)
    {
        // Without a root the files go to a fresh temporary folder, so tests can't meet in one
        // place. A named root is created or used as it is, and Dispose deletes it just the same.
        this.root = root is null ? Directory.CreateTempSubdirectory() : Directory.CreateDirectory(root);
        foreach (var (path, text) in files) Write(path, text);
    }

    public string Path(string path) => System.IO.Path.Combine(root.FullName, path);

    public void Write(string path, string text)
    {
        Directory.CreateDirectory(System.IO.Path.GetDirectoryName(Path(path))!);
        File.WriteAllText(Path(path), text);
    }

    public World World() => new() { Content = new(root.FullName), WaitsForLoads = true };

    public void Dispose() => root.Delete(true);
}
