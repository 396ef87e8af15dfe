using System.Collections;
using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace ZKQuorl;

/// <summary>A SQLite file that is open while its scene object lives.</summary>
public abstract partial class ZKDatabase : Component, IDisposable
{
    const int Corrupt = 11, NoDatabase = 26;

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
            ZKApp.GiveUp();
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

    protected void Init()
    {
        opensLater = IsClosedForRestart;
        if (opensLater) return;
        if (string.IsNullOrEmpty(DBPath))
            DBPath = Path.Combine(InStreamingAssets ? World.Current.Content.Root : World.Current.Data, DatabaseName + ".db");
        Replacement.FinishInterrupted();
        // No fault: the game may have ended while it made the file.
        if (new FileInfo(DBPath) is { Exists: true, Length: 0 }) this.Log("{0} is empty, so it begins anew", DBPath);
        if (File.Exists(DBPath) && OpenSound(DBPath)) return;
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(DBPath))!);
        OpenConnection();
        CreateDB();
    }

    /// <summary>A file that is no sound database is set aside, so that the game can begin with a new one.</summary>
    bool OpenSound(string path)
    {
        string problem;
        try
        {
            OpenConnection();
            if (Value("pragma quick_check(1)") is "ok") return true;
            problem = "its content is damaged";
        }
        catch (SqliteException e) when (e.SqliteErrorCode is Corrupt or NoDatabase) { problem = e.Message; }
        // Closed as usual, it would play its log into the damaged file and throw it away.
        raw.sqlite3_db_config(connection!.Handle, raw.SQLITE_DBCONFIG_NO_CKPT_ON_CLOSE, 1, out _);
        CloseConnection();
        Replacement.Move(path, path + ".damaged");
        this.LogError("{0} can't be used and is now {0}.damaged: {1}", path, problem);
        World.Current.Platform.Tell(Localisation.Text("save_damaged", ("file", path + ".damaged")));
        return false;
    }

    public void OpenConnection()
    {
        if (connection is not null)
        {
            this.LogWarning("Cant open an already established connection with: {0}", DBPath);
            return;
        }
        // Without a pool, closing lets go of the file. A locked one is waited for by SQLite itself, not by the provider's whole seconds.
        var opening = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = DBPath, Pooling = false }.ToString()) { DefaultTimeout = -1 };
        opening.Open();
        connection = opening;
        Run("pragma busy_timeout = 100");
        // A save doesn't wait for the disk. A power cut may cost the last of them, but leaves those before it whole.
        Run("pragma journal_mode = wal");
        Run("pragma synchronous = normal");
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

    /// <summary>For who copies the files.</summary>
    public static void CompleteFiles()
    {
        foreach (var database in Scenes.All<ZKDatabase>(inactive: true))
            if (!database.WriteBack()) throw new IOException($"{database.DBPath} is in use and can't be copied");
    }

    /// <summary>Looks at a file that isn't in its place yet.</summary>
    internal static bool IsSound(byte[] content)
    {
        string file = Path.Combine(World.Current.Data, "looked-at.db");
        try
        {
            File.WriteAllBytes(file, content);
            using var connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = file, Pooling = false }.ToString());
            connection.Open();
            using var command = connection.CreateCommand();
            command.CommandText = "pragma quick_check(1)";
            return command.ExecuteScalar() is "ok";
        }
        catch (SqliteException) { return false; }
        finally { File.Delete(file); }
    }

    public void CloseConnection()
    {
        if (connection is null)
        {
            this.LogWarning("Cant close a null connection with: {0}", DBPath);
            return;
        }
        connection.Dispose();
        connection = null;
        complete.Clear();
    }
}
