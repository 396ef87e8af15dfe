using System.Reflection;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;

namespace Match3Base;

/// <summary>Leaves out of a stage's text what says nothing: false, null, and settings equal to new ones.</summary>
public sealed class StageConfigJsonResolver : DefaultJsonTypeInfoResolver
{
    public override JsonTypeInfo GetTypeInfo(Type type, JsonSerializerOptions options)
    {
        var info = base.GetTypeInfo(type, options);
        StageJson.KeepStoredMembers(info);
        foreach (var member in info.Properties)
            if (GetValueIgnoredCallback((MemberInfo)member.AttributeProvider!) is { } ignored)
                member.ShouldSerialize = (_, value) => !ignored(value);
        return info;
    }

    /// <summary>Tells whether a value is left out; null where the writer's own rule holds.</summary>
    public Func<object?, bool>? GetValueIgnoredCallback(MemberInfo member)
    {
        var type = (member as PropertyInfo)?.PropertyType ?? (member as FieldInfo)?.FieldType;
        if (type == typeof(bool)) return value => value is false;
        if (type is null || type.IsValueType && Nullable.GetUnderlyingType(type) is null) return null;
        return type.GetConstructor(Type.EmptyTypes) is { } constructor
            ? value => value is null || constructor.Invoke(null).Equals(value)
            : value => value is null;
    }
}
