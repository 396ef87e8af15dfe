using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>What a file can say about a type: its public fields and plain properties, whatever the case of the first letter.</summary>
sealed class Members
{
    static readonly ConcurrentDictionary<Type, Members> all = [];

    readonly Dictionary<string, FieldInfo> byName = new(StringComparer.OrdinalIgnoreCase);
    readonly ConstructorInfo? constructor;
    readonly object?[] defaults = [];
    readonly Type type;

    public static Members Of(Type type) => all.GetOrAdd(type, static t => new(t));

    Members(Type type)
    {
        this.type = type;
        List<Type> line = [];
        for (var t = type; t is not null && t != typeof(object); t = t.BaseType) line.Add(t);
        line.Reverse();
        foreach (var t in line) AddFields(t);
        if (type.IsValueType || type.GetConstructor(Any, []) is not null) return;

        // A record says its members in the constructor; those it gives a value may be left out.
        constructor = type.GetConstructors(Any).MaxBy(c => c.GetParameters().Length)!;
        var parameters = constructor.GetParameters();
        defaults = [.. parameters.Select(static p => p.HasDefaultValue ? p.DefaultValue : Nothing(p.ParameterType))];
        Required.UnionWith(parameters.Where(p => !p.HasDefaultValue && byName.ContainsKey(p.Name!)).Select(p => byName[p.Name!]));
    }

    static object? Nothing(Type type) => type.IsValueType ? RuntimeHelpers.GetUninitializedObject(type) : null;

    const BindingFlags Any = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    /// <summary>In the order of their declaration, the base class's first.</summary>
    public List<FieldInfo> InOrder { get; } = [];

    public HashSet<FieldInfo> Required { get; } = [];

    public FieldInfo? Find(string name) => byName.GetValueOrDefault(name);

    public object New() => constructor?.Invoke([.. defaults]) ?? Activator.CreateInstance(type, nonPublic: true)!;

    /// <summary>As a file would write it.</summary>
    public static string NameOf(FieldInfo field) =>
        field.Name.TrimStart('<') is var name && name.IndexOf('>') is var end and > 0 ? char.ToLowerInvariant(name[0]) + name[1..end] : field.Name;

    void AddFields(Type t)
    {
        foreach (var field in t.GetFields(Any | BindingFlags.DeclaredOnly))
        {
            MemberInfo? member = field.IsPublic ? field : PropertyOver(field);
            if (member is null) continue;
            byName[member.Name] = field;
            InOrder.Add(field);
            if (member.IsDefined(typeof(RequiredMemberAttribute))) Required.Add(field);
        }
    }

    /// <summary>The public property that the compiler made this field for, if anybody may set it.</summary>
    static PropertyInfo? PropertyOver(FieldInfo field) =>
        field.Name.StartsWith('<') && field.Name.IndexOf('>') is var end and > 1
        && field.DeclaringType!.GetProperty(field.Name[1..end], Any | BindingFlags.DeclaredOnly) is { SetMethod.IsPublic: true } property ? property : null;
}
