using Microsoft.Data.Sqlite;

namespace ZKQuorl;

public abstract partial class ZKDatabase
{
    // Tables that have all columns of their class, as far as this connection knows.
    readonly HashSet<Type> complete = [];
    bool changing;

    public void CreateTable<T>()
    {
        if (IsClosedForRestart) return;
        try { Complete<T>(); }
        catch (Exception e) { this.LogError("DB {0} can't create: {1} with error: {2}", DatabaseName, typeof(T).FullName, e.Message); }
    }

    public bool HasTable<T>() => ColumnsOf(RowType.Of<T>()).Count > 0;

    /// <summary>Writes a row in the place of the one with the same key. False when that failed.</summary>
    public bool InsertData<T>(T row) => Change("DB {0} can't save: {1} with error: {2}", row, () =>
    {
        Complete<T>();
        Insert(row);
    });

    /// <summary>All of them or, if one fails, none.</summary>
    public bool InsertData<T>(List<T> rows) => Change("DB {0} can't save: {1} with error: {2}", rows, () =>
    {
        Complete<T>();
        foreach (var row in rows) Insert(row);
    });

    public bool ClearTable<T>() => Change("can't clear DB {0}, with error: {2}", null, () =>
    {
        Complete<T>();
        Run($"delete from \"{RowType.Of<T>().Name}\"");
    });

    public Table<T> GetTable<T>() where T : class, new() => new(this);

    protected void Delete<T>(T row) where T : notnull
    {
        var type = RowType.Of<T>();
        Run($"delete from \"{type.Name}\" where \"{type.Key.Name}\" = ?", type.Key.Read(row));
    }

    /// <summary>What is saved meanwhile stands in the file whole or not at all.</summary>
    public bool SaveTogether(Action saves) => Change("DB {0} can't save: {1} with error: {2}", "what belongs together", saves);

    /// <summary>One transaction, or a part of the one around it. What fails in it is logged and leaves nothing behind.</summary>
    protected bool Change(string complaint, object? what, Action change)
    {
        if (changing)
        {
            change();
            return true;
        }
        if (!IsOpen)
        {
            if (!IsClosedForRestart) this.LogError(complaint, DatabaseName, what, "the database is not open");
            return false;
        }
        Run("begin transaction");
        changing = true;
        try
        {
            change();
            Run("commit");
            return true;
        }
        catch (Exception e)
        {
            this.LogError(complaint, DatabaseName, what, e.Message);
            RollBack();
            if (e is SqliteException refusal) TellOfRefusal(refusal);
            return false;
        }
        finally { changing = false; }
    }

    protected void RollBack()
    {
        complete.Clear();
        try { Run("rollback"); }
        // A full disk has already ended the transaction.
        catch (SqliteException) { }
    }

    void Insert<T>(T row)
    {
        var type = RowType.Of<T>();
        Run(type.Insert, Array.ConvertAll(type.Columns, column => column.Read(row!)));
    }

    void Complete<T>()
    {
        if (complete.Contains(typeof(T))) return;
        var type = RowType.Of<T>();
        Run(type.Create);
        var there = ColumnsOf(type);
        foreach (var column in type.Columns)
            if (!there.Contains(column.Name)) Run($"alter table \"{type.Name}\" add column {column.Declaration}");
        foreach (var index in type.Indices) Run(index);
        complete.Add(typeof(T));
    }

    HashSet<string> ColumnsOf(RowType type) =>
        [.. Read($"pragma table_info(\"{type.Name}\")", [], reader => reader.GetString(1))];
}
