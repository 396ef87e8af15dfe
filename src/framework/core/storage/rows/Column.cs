using System.Globalization;
using System.Reflection;

namespace ZKQuorl;

/// <summary>One property of a row class, as its table keeps it.</summary>
sealed class Column
{
    const string Seconds = "yyyy-MM-dd HH:mm:ss";

    readonly PropertyInfo property;
    readonly Type type;

    public Column(PropertyInfo property)
    {
        this.property = property;
        type = Nullable.GetUnderlyingType(property.PropertyType) ?? property.PropertyType;
        Key = property.GetCustomAttribute<PrimaryKeyAttribute>();
        Indices = [.. property.GetCustomAttributes<IndexedAttribute>()];
        Declaration = Declare(property.GetCustomAttribute<ColumnAttribute>() ?? new());
    }

    public string Name => property.Name;
    public PrimaryKeyAttribute? Key { get; }
    public IndexedAttribute[] Indices { get; }
    public string Declaration { get; }

    bool CountsUp => Key is { Auto: true } && type != typeof(Guid);

    string Declare(ColumnAttribute marks)
    {
        var text = $"\"{Name}\" {Kind(marks)} ";
        if (Key is not null) text += "primary key ";
        if (CountsUp) text += "autoincrement ";
        if (Key is not null || marks.NotNull) text += "not null ";
        if (marks.Collation is { } collation) text += $"collate {collation} ";
        return text;
    }

    string Kind(ColumnAttribute marks) => type.IsEnum ? "integer" : Type.GetTypeCode(type) switch
    {
        TypeCode.Boolean or TypeCode.Byte or TypeCode.SByte or TypeCode.Int16 or TypeCode.UInt16 or TypeCode.Int32 or TypeCode.UInt32 => "integer",
        TypeCode.Int64 or TypeCode.UInt64 => "bigint",
        TypeCode.Single or TypeCode.Double or TypeCode.Decimal => "float",
        TypeCode.String => marks.MaxLength > 0 ? $"varchar({marks.MaxLength})" : "varchar",
        TypeCode.DateTime => "datetime",
        _ when type == typeof(Guid) => "varchar(36)",
        _ when type == typeof(byte[]) => "blob",
        _ => throw new NotSupportedException($"A table can't keep {property.DeclaringType!.Name}.{Name}: it is a {type.Name}"),
    };

    /// <summary>What is written for a row. An automatic key that is still empty is made now.</summary>
    public object? Read(object row)
    {
        var value = property.GetValue(row);
        if (Key is { Auto: true } && value is Guid empty && empty == Guid.Empty) property.SetValue(row, value = Guid.NewGuid());
        return CountsUp && Convert.ToInt64(value) == 0 ? null : Store(value);
    }

    public static object? Store(object? value) => value switch
    {
        DateTime time => time.ToString(Seconds, CultureInfo.InvariantCulture),
        Guid id => id.ToString(),
        Enum choice => Convert.ToInt64(choice),
        _ => value,
    };

    /// <summary>Fills the property of a row. What was never written stays as the class makes it.</summary>
    public void Write(object row, object stored)
    {
        if (stored is DBNull) return;
        try { property.SetValue(row, Restore(stored)); }
        catch (Exception e) when (e is FormatException or InvalidCastException or OverflowException)
        {
            ZKDebug.LogError($"{property.DeclaringType!.Name}.{Name} can't be '{stored}' and counts as missing: {e.Message}", nameof(ZKDatabase));
        }
    }

    object Restore(object stored)
    {
        if (type.IsEnum) return Enum.ToObject(type, Convert.ToInt64(stored));
        if (type == typeof(Guid)) return Guid.Parse((string)stored);
        if (type == typeof(DateTime)) return DateTime.Parse((string)stored, CultureInfo.InvariantCulture);
        return type.IsInstanceOfType(stored) ? stored : Convert.ChangeType(stored, type, CultureInfo.InvariantCulture);
    }
}
