namespace Desktop;

/// <summary>Where the player's files lie, for one game at a time: two would write over each other's progress.</summary>
public sealed class PlayersFolder : IDisposable
{
    // As Linux, macOS and Windows say that somebody else has it.
    static readonly int[] taken = [11, 35, unchecked((int)0x80070020)];

    readonly FileStream mark;

    public PlayersFolder(string path)
    {
        try
        {
            Directory.CreateDirectory(path);
            mark = new(Path.Combine(path, "in-use"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (IOException e) when (taken.Contains(e.HResult)) { throw new NoStartException("The game is open already."); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            throw new NoStartException($"The game keeps your progress in the folder {path}, but can't write there: {e.Message}");
        }
    }

    /// <summary>The machine does the same when the game dies.</summary>
    public void Dispose() => mark.Dispose();
}
