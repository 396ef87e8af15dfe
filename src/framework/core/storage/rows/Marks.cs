namespace ZKQuorl;

/// <summary>The column that tells the rows of a table apart.</summary>
/// <param name="auto">An empty Guid or a 0 gets a new value when the row is written.</param>
[AttributeUsage(AttributeTargets.Property)]
public sealed class PrimaryKeyAttribute(bool auto = false) : Attribute
{
    public bool Auto { get; } = auto;
}

/// <summary>An index over this column. Columns that name the same index share it, in their order.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class IndexedAttribute(string? name = null, int order = 0) : Attribute
{
    public string? Name { get; } = name;
    public int Order { get; } = order;
    public bool Unique { get; init; }
}

/// <summary>What else a column is held to.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class ColumnAttribute : Attribute
{
    public bool NotNull { get; init; }
    public int MaxLength { get; init; }
    public string? Collation { get; init; }
}
