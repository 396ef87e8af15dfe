using System.Reflection;
using System.Text.Json;

namespace Engine;

/// <summary>Makes an asset from its file. What is wrong in it is reported with file and member, and the rest still counts.</summary>
sealed partial class AssetReader(string path)
{
    static readonly JsonDocumentOptions options = new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true, AllowDuplicateProperties = false };

    /// <summary>Where in the file we are: member names and places in lists.</summary>
    readonly Stack<object> at = new();

    /// <summary>The asset is known before its members are read, so that two can point to each other.</summary>
    public void Read(byte[] json, Type wanted, Action<Asset> known)
    {
        try
        {
            using var document = JsonDocument.Parse(json, options);
            if (TypeOf(document.RootElement, wanted) is not { } type) return;
            var asset = (Asset)Members.Of(type).New();
            (asset.Name, asset.Path) = (path[(path.LastIndexOf('/') + 1)..], path);
            known(asset);
            Fill(asset, document.RootElement);
        }
        catch (JsonException e) { Report(e.Message); }
    }

    void Report(string problem)
    {
        var member = string.Concat(at.Reverse().Select(a => a is int i ? $"[{i}]" : "." + a)).TrimStart('.');
        Log.Error(member == "" ? $"{path}.json: {problem}" : $"{path}.json, {member}: {problem}");
    }

    /// <summary>The class that an object in braces is of: its $type, or else the one that its place asks for.</summary>
    Type? TypeOf(JsonElement json, Type wanted)
    {
        if (json.ValueKind != JsonValueKind.Object) Report($"expected an object in braces, not {json.GetRawText()}");
        else if (json.TryGetProperty("$type", out var name))
        {
            if (AssetTypes.Find(name.ToString()) is not { } type) Report($"there is no kind of asset called {name}");
            else if (!wanted.IsAssignableFrom(type)) Report($"expected a {wanted.Name}, not a {name}");
            else return type;
        }
        else if (wanted.IsAbstract) Report($"$type must say which {wanted.Name} it is");
        else return wanted;
        return null;
    }

    void Fill(object thing, JsonElement json)
    {
        var members = Members.Of(thing.GetType());
        var missing = members.Required.Count == 0 ? null : new HashSet<FieldInfo>(members.Required);
        foreach (var property in json.EnumerateObject())
        {
            if (property.NameEquals("$type")) continue;
            at.Push(property.Name);
            if (members.Find(property.Name) is not { } field) Report($"{thing.GetType().Name} has no such member");
            else
            {
                missing?.Remove(field);
                if (Value(field.FieldType, property.Value, out var value)) field.SetValue(thing, value);
            }
            at.Pop();
        }
        foreach (var field in missing ?? []) Report($"{Members.NameOf(field)} is missing");
        if (thing is Asset asset) Finish(asset);
    }

    void Finish(Asset asset)
    {
        try { asset.OnRead(); }
        catch (Exception e) { Report($"nothing can be made of it: {e.Message}"); }
    }

    /// <summary>False when the text doesn't fit the type; that has been reported.</summary>
    bool Value(Type type, JsonElement json, out object? value)
    {
        value = null;
        if (Nullable.GetUnderlyingType(type) is { } inner) { if (json.ValueKind == JsonValueKind.Null) return true; type = inner; }
        else if (json.ValueKind == JsonValueKind.Null && !type.IsValueType) return true;
        try
        {
            value = type == typeof(JsonElement) ? json.Clone() : json.ValueKind switch
            {
                JsonValueKind.String => FromText(type, json.GetString()!),
                JsonValueKind.Number => FromNumber(type, json),
                JsonValueKind.True or JsonValueKind.False when type == typeof(bool) => json.GetBoolean(),
                JsonValueKind.Array when !IsPlain(type) => FromList(type, json),
                JsonValueKind.Object when !IsPlain(type) => FromBraces(type, json),
                _ => throw new FormatException(),
            };
        }
        catch (Exception e) when (e is FormatException or OverflowException)
        {
            Report($"{json.GetRawText()} is no {Describe(type)}");
        }
        return value is not null;
    }

    /// <summary>It's said with a number or a word.</summary>
    static bool IsPlain(Type type) => type.IsPrimitive || type.IsEnum || Kinds.Has(type);

    static string Describe(Type type) => type.IsEnum ? $"{type.Name} ({string.Join(", ", Enum.GetNames(type))})" : type.Name.Split('`')[0];

    object? FromBraces(Type type, JsonElement json)
    {
        if (PairsOf(type) is var (keys, values)) return FromPairs(keys, values, json);
        if (TypeOf(json, type) is not { } exact) return null;
        var thing = Members.Of(exact).New();
        Fill(thing, json);
        return thing;
    }
}
