using System.Collections;
using System.Reflection;

namespace Engine;

/// <summary>Copies an object with all that belongs to it, field by field.</summary>
sealed class DeepCopy(object root)
{
    static readonly MethodInfo shallow = typeof(object).GetMethod("MemberwiseClone", BindingFlags.Instance | BindingFlags.NonPublic)!;

    readonly Dictionary<object, object> copies = new(ReferenceEqualityComparer.Instance);

    public object? Of(object? original)
    {
        if (original is null || original != root && IsShared(original)) return original;
        if (copies.TryGetValue(original, out var known)) return known;
        var copy = copies[original] = shallow.Invoke(original, null)!;
        if (copy is Array array) CopyElements(array);
        else CopyFields(copy);
        return copy;
    }

    static bool IsShared(object thing) => thing switch
    {
        string or Delegate or Type or IEqualityComparer => true,
        Asset asset => asset.Path != "",
        _ => thing.GetType() is var type && (type.IsPrimitive || type.IsEnum || Kinds.Has(type)
            || type.GetInterfaces().Any(i => i.IsGenericType && i.GetGenericTypeDefinition() == typeof(IEqualityComparer<>))),
    };

    void CopyElements(Array array)
    {
        if (array.GetType().GetElementType() is { IsPrimitive: true } || array.Rank > 1) return;
        for (int i = 0; i < array.Length; i++) array.SetValue(Of(array.GetValue(i)), i);
    }

    void CopyFields(object copy)
    {
        for (var type = copy.GetType(); type is not null; type = type.BaseType)
            foreach (var field in type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                if (!field.FieldType.IsPrimitive) field.SetValue(copy, Of(field.GetValue(copy)));
    }
}
