using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace ZKQuorl;

/// <summary>Finds the file, or makes it, and says so when it can't be used or written.</summary>
public abstract partial class ZKDatabase
{
    const int Corrupt = 11, Full = 13, NoDatabase = 26;

    static readonly PerWorld<bool> toldOfRefusal = new(static () => false);

    protected void Init()
    {
        opensLater = IsClosedForRestart;
        if (opensLater) return;
        if (string.IsNullOrEmpty(DBPath))
            DBPath = Path.Combine(InStreamingAssets ? World.Current.Content.Root : World.Current.Data, DatabaseName + ".db");
        Replacement.FinishInterrupted();
        if (File.Exists(DBPath) && OpenSound(DBPath)) return;
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(DBPath))!);
        OpenConnection();
        CreateDB();
    }

    /// <summary>A file that is no sound database is set aside, so that the game can begin with a new one.</summary>
    bool OpenSound(string path)
    {
        if (FindDamage(path) is not { } problem) return true;
        if (connection is not null)
        {
            // Closed as usual, it would play its log into the damaged file and throw it away.
            raw.sqlite3_db_config(connection.Handle, raw.SQLITE_DBCONFIG_NO_CKPT_ON_CLOSE, 1, out _);
            CloseConnection();
        }
        // What was set aside before may still be wanted back.
        string aside = path + ".damaged";
        for (int i = 2; File.Exists(aside); i++) aside = $"{path}.damaged{i}";
        Replacement.Move(path, aside);
        this.LogError("{0} can't be used and is now {1}: {2}", path, aside, problem);
        World.Current.Platform.Tell($"{Localisation.Text("save_damaged")}\n{aside}");
        return false;
    }

    string? FindDamage(string path)
    {
        if (new FileInfo(path) is { Length: 0 } empty)
        {
            if (empty.Directory!.EnumerateFiles("*.db").Any(static other => other.Length > 0)) return "it has lost all that it held";
            this.Log("{0} is empty, so it begins anew: the game ended while it made its files", path);
        }
        try
        {
            OpenConnection();
            return Value("pragma quick_check(1)") is "ok" ? null : "its content is damaged";
        }
        catch (SqliteException e) when (e.SqliteErrorCode is Corrupt or NoDatabase) { return e.Message; }
    }

    public void OpenConnection()
    {
        if (connection is not null)
        {
            this.LogWarning("Cant open an already established connection with: {0}", DBPath);
            return;
        }
        FreeFilesBeside(DBPath!);
        connection = Open(DBPath!);
        Run("pragma busy_timeout = 100");
        // A save doesn't wait for the disk. A power cut may cost the last of them, but leaves those before it whole.
        Run("pragma journal_mode = wal");
        Run("pragma synchronous = normal");
        if (raw.sqlite3_db_readonly(connection.Handle, "main") == 1) TellOfRefusal();
    }

    /// <summary>Beside a file that nobody may write, SQLite leaves others of that kind. They would outlast the player's mending it.</summary>
    static void FreeFilesBeside(string path)
    {
        if (new FileInfo(path) is not { Exists: true, IsReadOnly: false }) return;
        foreach (var beside in (FileInfo[])[new(path + "-wal"), new(path + "-shm")])
            if (beside.Exists) beside.IsReadOnly = false;
    }

    static SqliteConnection Open(string path)
    {
        // Without a pool, closing lets go of the file. A locked one is waited for by SQLite itself, not by the provider's whole seconds.
        var opened = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = path, Pooling = false }.ToString()) { DefaultTimeout = -1 };
        opened.Open();
        // The game has no triggers and views, but a save from somebody else may bring some, and they could do anything.
        raw.sqlite3_db_config(opened.Handle, raw.SQLITE_DBCONFIG_ENABLE_TRIGGER, 0, out _);
        raw.sqlite3_db_config(opened.Handle, raw.SQLITE_DBCONFIG_ENABLE_VIEW, 0, out _);
        return opened;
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

    /// <summary>Looks at a file that isn't in its place yet.</summary>
    internal static bool IsSound(byte[] content)
    {
        string file = Path.Combine(World.Current.Data, "looked-at.db");
        try
        {
            File.WriteAllBytes(file, content);
            using var connection = Open(file);
            using var command = connection.CreateCommand();
            command.CommandText = "pragma quick_check(1)";
            return command.ExecuteScalar() is "ok";
        }
        catch (SqliteException) { return false; }
        finally { File.Delete(file); }
    }

    /// <summary>The player hears it once, and can still do something about it.</summary>
    void TellOfRefusal(SqliteException? error = null)
    {
        if (toldOfRefusal.Value) return;
        toldOfRefusal.Value = true;
        World.Current.Platform.Tell(Explain(error));
    }

    string Explain(Exception? refusal) => refusal is SqliteException { SqliteErrorCode: Full } ? Localisation.Text("save_disk_full") : Disk.Explain(DBPath!);
}
