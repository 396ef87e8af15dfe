using System.Collections;
using Microsoft.Data.Sqlite;

namespace ZKQuorl;

/// <summary>A SQLite file that is open while its scene object lives.</summary>
public abstract partial class ZKDatabase : Component, IDisposable
{
    // The scene in which the application was shut down. Until the next one begins, its remains still end:
    // they must not write into files that may just have been restored.
    static readonly PerWorld<Scene?> closedIn = new(static () => null);

    protected SqliteConnection? connection;
    bool opensLater;

    public abstract string? DBPath { get; set; }
    /// <summary>The file's name without its ending.</summary>
    public abstract string DatabaseName { get; set; }
    protected virtual bool InStreamingAssets => false;

    static bool IsClosedForRestart => closedIn.Value == Scenes.Active;

    bool IsOpen
    {
        get
        {
            if (opensLater && !IsClosedForRestart) Init();
            return connection is not null;
        }
    }

    /// <summary>Makes the tables of a new file.</summary>
    public abstract void CreateDB();
    public abstract void CreateDB(string databaseName, string path);

    /// <summary>Closes every database until the application has started again.</summary>
    internal static void CloseForRestart()
    {
        foreach (var database in Scenes.All<ZKDatabase>(inactive: true))
        {
            database.Dispose();
            database.opensLater = true;
        }
        closedIn.Value = Scenes.Active;
    }

    protected override void OnCreated()
    {
        World.Current.Closing += Dispose;
        try { Init(); }
        catch (Exception e) when (e is SqliteException or IOException or UnauthorizedAccessException)
        {
            // Whoever played on would lose all of it.
            this.LogError("{0} can't be opened: {1}", DBPath, e.Message);
            ZKApp.GiveUp(Explain(e));
        }
    }

    protected override void OnDestroyed()
    {
        World.Current.Closing -= Dispose;
        Dispose();
    }

    /// <summary>Who leaves the game for now may copy its files, or cut the power.</summary>
    protected override void OnAppFocused(bool focused)
    {
        if (!focused) Run(WriteBackSoon());
    }

    IEnumerator WriteBackSoon()
    {
        // Others save now, too.
        yield return Wait.EndOfFrame;
        WriteBack();
    }

    public virtual void Dispose()
    {
        GC.SuppressFinalize(this);
        if (connection is not null) CloseConnection();
    }

    /// <summary>Brings all that is saved from the log beside the file into it, and both onto the disk. False when that failed.</summary>
    internal bool WriteBack()
    {
        try { return connection is null || Value("pragma wal_checkpoint(truncate)") is 0L; }
        catch (SqliteException e)
        {
            this.LogError("{0} can't be completed: {1}", DBPath, e.Message);
            return false;
        }
    }

    /// <summary>Completes all databases for whoever copies their files.</summary>
    public static void CompleteFiles()
    {
        foreach (var database in Scenes.All<ZKDatabase>(inactive: true))
            if (!database.WriteBack()) throw new IOException($"{database.DBPath} is in use and can't be copied");
    }
}
