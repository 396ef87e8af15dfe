using Lunvik.Start;

namespace Lunvik.QA;

/// <summary>Starts the game again within the program, with other files of the player's.</summary>
static class NewBeginning
{
    /// <summary>What the player has reached lies in these.</summary>
    public static IEnumerable<string> Files => new LunvikGameInformation().GetFilesPathsToSave();

    /// <summary>As they are now, also with what the player got a moment ago.</summary>
    public static Dictionary<string, byte[]> Copy()
    {
        ZKApp.ForcePersist();
        ZKDatabase.CompleteFiles();
        return Files.ToDictionary(static file => file, File.ReadAllBytes);
    }

    /// <summary>Remembers the player's files. The answer puts them back through a restart; if the program ends before that, it puts them back itself.</summary>
    public static Action Remember()
    {
        var now = Copy();
        void PutBack() => Replacement.Write(now);
        World.Current.Closing += PutBack;
        return () =>
        {
            World.Current.Closing -= PutBack;
            With(now);
        };
    }

    public static void With(IReadOnlyDictionary<string, byte[]> files) => After(() => Replacement.Write(files));

    public static void WithoutFiles() => After(static () =>
    {
        foreach (string file in Files)
            foreach (string part in new[] { "", "-wal", "-shm", "-journal" }) File.Delete(file + part);
    });

    /// <summary>Changes the player's files between two runs of the game: the old run would still write into them, and the new one reads them.</summary>
    public static void After(Action change)
    {
        ZKApp.Shutdown();
        try { change(); }
        finally { ZKApp.LaunchApp(); }
    }
}
