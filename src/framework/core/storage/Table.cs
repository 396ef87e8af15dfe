using System.Collections;

namespace ZKQuorl;

/// <summary>The rows of a table as they are when they are asked for; all of them, or those that hold a certain value.</summary>
public sealed class Table<T> : IEnumerable<T> where T : class, new()
{
    readonly ZKDatabase database;
    readonly string condition;
    readonly object?[] values;

    internal Table(ZKDatabase database, string condition = "", params object?[] values) =>
        (this.database, this.condition, this.values) = (database, condition, values);

    string Rows => $"from \"{RowType.Of<T>().Name}\"{condition}";

    public int Count => (int)(database.Value("select count(*) " + Rows, values) as long? ?? 0);

    /// <summary>Only the rows whose column holds exactly that value.</summary>
    public Table<T> With(string column, object? value) =>
        new(database, $"{condition}{(condition == "" ? " where" : " and")} \"{column}\" is ?", [.. values, value]);

    public IEnumerator<T> GetEnumerator() => database.Query<T>("select * " + Rows, values).GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
