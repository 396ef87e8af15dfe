using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace ZKQuorl;

/// <summary>Another name for a member in JSON.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class ZKSerializeNameAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}

/// <summary>Keeps a member out of JSON.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class ZKSerializeIgnoreAttribute : Attribute;

/// <summary>The one form in which the framework writes and reads JSON: all public fields and properties.</summary>
static class Json
{
    public static readonly JsonSerializerOptions Compact = new()
    {
        IncludeFields = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { FollowMarks } },
    };

    static readonly JsonSerializerOptions readable = new(Compact) { WriteIndented = true };

    public static string Write(object? thing) => JsonSerializer.Serialize(thing, thing?.GetType() ?? typeof(object), Compact);
    public static string WriteReadably(object? thing) => JsonSerializer.Serialize(thing, thing?.GetType() ?? typeof(object), readable);
    public static T? Read<T>(string json) => JsonSerializer.Deserialize<T>(json, Compact);

    static void FollowMarks(JsonTypeInfo type)
    {
        for (int i = type.Properties.Count - 1; i >= 0; i--)
        {
            var property = type.Properties[i];
            if (property.AttributeProvider is not { } member) continue;
            if (member.IsDefined(typeof(ZKSerializeIgnoreAttribute), true)) type.Properties.RemoveAt(i);
            else if (member.GetCustomAttributes(typeof(ZKSerializeNameAttribute), true) is [ZKSerializeNameAttribute mark]) property.Name = mark.Name;
        }
    }
}
