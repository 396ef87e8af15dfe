/*
 * Turns JSON texts, numbers, lists and pairs into objects of the type that a member asks for.
 * Lists and pairs hand each item back to Value, so they nest, and push its index or key onto the
 * shared stack "at" while it is read. A form that doesn't fit the type throws FormatException,
 * while a path that leads to nothing, or a bad key, is reported and gives null.
 */
using System.Collections;
using System.Globalization;
using System.Reflection;
using System.Text.Json;

namespace Engine;

sealed partial class AssetReader
{
    object? FromText(Type type, string text)
    {
        if (type == typeof(string)) return text;
        if (typeof(Asset).IsAssignableFrom(type) || Kinds.Has(type)) return ByPath(type, text);
        // TryParse takes "3" for an enum as well, so a leading digit is refused. Empty text fails
        // to parse before its first character is asked for.
        if (type.IsEnum) return Enum.TryParse(type, text, out var value) && !char.IsAsciiDigit(text[0]) ? value : throw new FormatException();
        // Numbers have a Parse too; without this line "5" in quotes would pass for 5.
        if (type.IsPrimitive) throw new FormatException();
        if (type.GetMethod("Parse", [typeof(string)]) is not { IsStatic: true } parse) throw new FormatException();
        // Unwrapped, a FormatException from Parse arrives as itself, and Key can catch it.
        return parse.Invoke(null, BindingFlags.DoNotWrapExceptions, null, [text], CultureInfo.InvariantCulture);
    }

    object? ByPath(Type type, string target)
    {
        // Goes back into the cache, which may be reading the asset that holds this path.
        var thing = World.Current.Loaded.Get(type, target);
        if (type.IsInstanceOfType(thing)) return thing;
        Report(thing is null ? $"there is no {type.Name} \"{target}\"" : $"\"{target}\" is a {thing.GetType().Name}, not a {type.Name}");
        return null;
    }

    /// <summary>
    /// An enum would show the code of its underlying number, so it is given null, which ends in the
    /// exception: enums are written by name.
    /// </summary>
    static object FromNumber(Type type, JsonElement json) => Type.GetTypeCode(type.IsEnum ? null : type) switch
    {
        TypeCode.Int32 => json.GetInt32(),
        TypeCode.Single => json.GetSingle(),
        TypeCode.Double => json.GetDouble(),
        TypeCode.Int64 => json.GetInt64(),
        TypeCode.Byte => json.GetByte(),
        TypeCode.UInt32 => json.GetUInt32(),
        TypeCode.Decimal => json.GetDecimal(),
        _ => throw new FormatException(),
    };

    object? FromList(Type type, JsonElement json)
    {
        if (ElementOf(type) is { } element)
        {
            var array = Elements(element, json);
            // An array serves as it is for T[] or IReadOnlyList<T>; a List<T> is built from it by
            // its constructor.
            return type.IsAssignableFrom(array.GetType()) ? array : Activator.CreateInstance(Concrete(type), array);
        }
        // [3, 4] is a position: the members of a value in their order.
        if (!type.IsValueType || Members.Of(type).InOrder is not { } members || members.Count != json.GetArrayLength()) throw new FormatException();
        var thing = Members.Of(type).New();
        // The lengths are equal by now, so each member has its item; one that can't be read leaves
        // its member as New made it.
        for (int i = 0; i < members.Count; i++)
            if (Value(members[i].FieldType, json[i], out var value)) members[i].SetValue(thing, value);
        return thing;
    }

    Array Elements(Type element, JsonElement json)
    {
        var array = Array.CreateInstance(element, json.GetArrayLength());
        int i = 0;
        foreach (var item in json.EnumerateArray())
        {
            at.Push(i);
            // An item that can't be read keeps its place with the default, so those after it don't
            // move up.
            if (Value(element, item, out var value)) array.SetValue(value, i);
            at.Pop();
            i++;
        }
        return array;
    }

    object FromPairs(Type keys, Type values, JsonElement json)
    {
        var pairs = (IDictionary)Activator.CreateInstance(typeof(Dictionary<,>).MakeGenericType(keys, values))!;
        foreach (var property in json.EnumerateObject())
        {
            at.Push(property.Name);
            // A pair is left out when either its key or its value can't be read.
            if (Key(keys, property.Name) is { } key && Value(values, property.Value, out var value)) pairs[key] = value;
            at.Pop();
        }
        return pairs;
    }

    object? Key(Type type, string name)
    {
        // Keys in JSON are always text, and FromText refuses primitives, so int is parsed here.
        try { return type == typeof(int) ? int.Parse(name, CultureInfo.InvariantCulture) : FromText(type, name); }
        catch (Exception e) when (e is FormatException or OverflowException)
        {
            Report($"\"{name}\" is no {Describe(type)}");
            return null;
        }
    }

    /// <summary>
    /// Null for string, which is neither an array nor generic, and for a dictionary, which has two
    /// type arguments.
    /// </summary>
    static Type? ElementOf(Type type) =>
        type.IsArray ? type.GetElementType()
        : type.IsGenericType && type.IsAssignableTo(typeof(IEnumerable)) && type.GetGenericArguments() is [var element] ? element : null;

    /// <summary>
    /// Interfaces that an array fulfils don't come this far; one such as ISet&lt;T&gt; does, and
    /// gets a HashSet&lt;T&gt;.
    /// </summary>
    static Type Concrete(Type type) => !type.IsInterface ? type : typeof(HashSet<>).MakeGenericType(type.GetGenericArguments());

    static (Type Key, Type Value)? PairsOf(Type type) =>
        type.IsGenericType && type.IsAssignableTo(typeof(IEnumerable)) && type.GetGenericArguments() is [var key, var value] ? (key, value) : null;
}
