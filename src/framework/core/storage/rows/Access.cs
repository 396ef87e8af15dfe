using System.Reflection;

namespace ZKQuorl;

/// <summary>Reads and fills one property of a row. Reflection would first translate code of its own for each.</summary>
abstract class Access
{
    public abstract object? Get(object row);
    public abstract void Set(object row, object? value);

    public static Access To(PropertyInfo property) =>
        (Access)Activator.CreateInstance(typeof(Access<,>).MakeGenericType(property.DeclaringType!, property.PropertyType), property)!;
}

sealed class Access<TRow, T>(PropertyInfo property) : Access where TRow : class
{
    readonly Func<TRow, T> get = property.GetGetMethod(true)!.CreateDelegate<Func<TRow, T>>();
    readonly Action<TRow, T>? set = property.GetSetMethod(true)?.CreateDelegate<Action<TRow, T>>();

    public override object? Get(object row) => get((TRow)row);
    public override void Set(object row, object? value) => set!((TRow)row, (T)value!);
}
