using System.Text.RegularExpressions;
using Microsoft.Data.Sqlite;

namespace ZKQuorl;

public abstract partial class ZKDatabase
{
    [GeneratedRegex("""'[^']*'|"[^"]*"|\?""")]
    static partial Regex PlacesAndTexts { get; }

    /// <summary>Rows by SQL: each ? stands for the next argument, and columns go to the properties of their names.</summary>
    protected internal List<T> Query<T>(string sql, params object?[] arguments) where T : class, new()
    {
        var columns = RowType.Of<T>().Columns;
        return Read(sql, arguments, reader =>
        {
            var row = new T();
            for (int i = 0; i < reader.FieldCount; i++)
                Array.Find(columns, c => c.Name == reader.GetName(i))?.Write(row, reader.GetValue(i));
            return row;
        });
    }

    protected internal object? Value(string sql, params object?[] arguments)
    {
        if (!IsOpen) return null;
        using var command = Command(sql, arguments);
        return command.ExecuteScalar();
    }

    protected void Run(string sql, params object?[] arguments)
    {
        if (!IsOpen) throw new InvalidOperationException("the database is not open");
        using var command = Command(sql, arguments);
        command.ExecuteNonQuery();
    }

    List<T> Read<T>(string sql, object?[] arguments, Func<SqliteDataReader, T> make)
    {
        List<T> rows = [];
        if (!IsOpen) return rows;
        using var command = Command(sql, arguments);
        using var reader = command.ExecuteReader();
        while (reader.Read()) rows.Add(make(reader));
        return rows;
    }

    SqliteCommand Command(string sql, object?[] arguments)
    {
        var command = connection!.CreateCommand();
        int place = 0;
        command.CommandText = PlacesAndTexts.Replace(sql, found => found.Value == "?" ? "$" + place++ : found.Value);
        for (int i = 0; i < arguments.Length; i++)
            command.Parameters.AddWithValue("$" + i, Column.Store(arguments[i]) ?? DBNull.Value);
        return command;
    }
}
