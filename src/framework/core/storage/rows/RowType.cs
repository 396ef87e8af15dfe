using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;

namespace ZKQuorl;

/// <summary>How a class is kept in a table: named after it, with a column for each public property that can be read and written.</summary>
sealed class RowType
{
    static readonly ConcurrentDictionary<Type, RowType> all = [];

    public static RowType Of<T>() => all.GetOrAdd(typeof(T), static type => new(type));

    RowType(Type type)
    {
        if (type.IsAssignableTo(typeof(IEnumerable))) throw new NotSupportedException($"{type.Name} is no row; many are written as a List");
        Name = type.Name;
        Columns = [.. type.GetProperties(BindingFlags.Instance | BindingFlags.Public)
            .Where(p => p.GetMethod is { IsPublic: true } && p.SetMethod is { IsPublic: true })
            .Select(p => new Column(p))];
        Insert = $"insert into \"{Name}\" ({Each(c => $"\"{c.Name}\"")}) values ({Each(_ => "?")}){Replace}";
    }

    public string Name { get; }
    public Column[] Columns { get; }
    public string Insert { get; }

    // Not "or replace": that would also throw out other rows that share a unique value.
    string Replace => Array.Find(Columns, c => c.Key is not null) is { } key
        ? $" on conflict (\"{key.Name}\") do update set {Each(c => $"\"{c.Name}\" = excluded.\"{c.Name}\"")}"
        : "";

    string Each(Func<Column, string> text) => string.Join(", ", Columns.Select(text));

    public string Create => $"create table if not exists \"{Name}\" (\n{string.Join(",\n", Columns.Select(c => c.Declaration))})";

    public Column Key => Array.Find(Columns, c => c.Key is not null) ?? throw new NotSupportedException($"Cannot delete {Name}: it has no PK");

    public IEnumerable<string> Indices =>
        Columns.SelectMany(c => c.Indices, (column, mark) => (Name: mark.Name ?? $"{Name}_{column.Name}", column, mark))
            .GroupBy(index => index.Name)
            .Select(index => $"create {(index.Any(i => i.mark.Unique) ? "unique " : "")}index if not exists \"{index.Key}\" on \"{Name}\" " +
                $"({string.Join(", ", index.OrderBy(i => i.mark.Order).Select(i => $"\"{i.column.Name}\""))})");
}
