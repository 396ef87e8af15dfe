namespace Desktop;

/// <summary>Where the player's files lie, for one game at a time: two would write over each other's progress.</summary>
public sealed class PlayersFolder : IDisposable
{
    // As Linux, macOS and Windows say that somebody else has it.
    static readonly int[] taken = [11, 35, unchecked((int)0x80070020)];

    const int Pause = 50;

    readonly FileStream mark;

    /// <param name="patience">How many milliseconds the last game has to close.</param>
    public PlayersFolder(string path, int patience = 2000)
    {
        try
        {
            Directory.CreateDirectory(path);
            for (; ; patience -= Pause)
                try
                {
                    mark = new(Path.Combine(path, "in-use"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
                    return;
                }
                catch (IOException e) when (taken.Contains(e.HResult) && patience > 0) { Thread.Sleep(Pause); }
        }
        catch (IOException e) when (taken.Contains(e.HResult)) { throw new NoStartException("start_twice"); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { throw new NoStartException("start_folder_refused", path, e.Message); }
    }

    /// <summary>The machine does the same when the game dies.</summary>
    public void Dispose() => mark.Dispose();
}
