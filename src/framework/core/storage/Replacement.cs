using System.Text;

namespace ZKQuorl;

/// <summary>
/// Replaces several files as if they were one. Whenever the program ends on the way, the next start finds either
/// all old files or all new ones.
/// </summary>
public static class Replacement
{
    const string New = ".new", Old = ".old";

    // Beside a database that was never closed lies what it still needs. Played into another one, that would damage it.
    static readonly string[] parts = ["-journal", "-wal", ""];

    /// <summary>While this list is there, the new files are complete and have to take their places. It names files of the player's folder.</summary>
    static string List => Path.Combine(World.Current.Data, "replacement.list");

    /// <summary>After an error the old files are back, and the error goes on.</summary>
    public static void Write(IReadOnlyDictionary<string, byte[]> files)
    {
        string[] paths = [.. files.Keys];
        try
        {
            foreach (var (path, content) in files)
            {
                Directory.CreateDirectory(Path.GetDirectoryName(path)!);
                Delete(path + Old);
                WriteToDisk(path + New, content);
            }
            WriteWhole(List, Encoding.UTF8.GetBytes(string.Join('\n', paths.Select(Path.GetFileName))));
        }
        catch
        {
            foreach (var path in paths) File.Delete(path + New);
            throw;
        }
        Finish(paths);
    }

    /// <summary>Ends what the last run of the program began.</summary>
    public static void FinishInterrupted()
    {
        if (!File.Exists(List)) return;
        try
        {
            // Who got the folder from somebody else also got this list: nothing outside the folder may move.
            var paths = File.ReadAllLines(List).Select(Path.GetFileName).Where(static name => name != "").Select(static name => Path.Combine(World.Current.Data, name!));
            // A file with nothing beside it is in its place, and stays there whatever becomes of the others.
            Finish([.. paths.Where(static path => !File.Exists(path) || File.Exists(path + New) || File.Exists(path + Old))]);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            ZKDebug.LogError($"Restored files can't take their places, the old ones stay: {e.Message}", nameof(Replacement));
        }
    }

    /// <summary>One file, whole or not at all.</summary>
    public static void WriteWhole(string path, byte[] content)
    {
        WriteToDisk(path + New, content);
        File.Move(path + New, path, true);
    }

    static void WriteToDisk(string path, byte[] content)
    {
        try
        {
            using var file = new FileStream(path, FileMode.Create);
            file.Write(content);
            file.Flush(flushToDisk: true);
        }
        catch
        {
            // Half a file would keep the last room on a full disk from the next save.
            File.Delete(path);
            throw;
        }
    }

    static void Finish(string[] paths)
    {
        try { foreach (var path in paths) Advance(path); }
        catch
        {
            foreach (var path in paths) StepBack(path);
            File.Delete(List);
            foreach (var path in paths) DeleteIfThere(path + New);
            throw;
        }
        File.Delete(List);
        foreach (var path in paths) Delete(path + Old);
    }

    static void Advance(string path)
    {
        if (File.Exists(path + New))
        {
            Move(path, path + Old);
            File.Move(path + New, path);
        }
        else if (!File.Exists(path)) throw new FileNotFoundException("the list of files is damaged");
    }

    // Each step leaves a state from which Advance can go on.
    static void StepBack(string path)
    {
        if (!File.Exists(path + New)) MoveIfThere(path, path + New);
        Move(path + Old, path);
    }

    /// <summary>Moves a file with all that belongs to it.</summary>
    public static void Move(string from, string to)
    {
        foreach (var part in parts) MoveIfThere(from + part, to + part);
    }

    static void Delete(string path)
    {
        foreach (var part in parts) DeleteIfThere(path + part);
    }

    // A damaged list may name what is no path at all, and deleting that would throw.
    static void DeleteIfThere(string file)
    {
        if (File.Exists(file)) File.Delete(file);
    }

    static void MoveIfThere(string from, string to)
    {
        if (File.Exists(from)) File.Move(from, to, true);
    }
}
