using System.Text.Json;
using System.Text.Json.Nodes;

namespace ZKQuorl.Services;

/// <summary>Completes a remote value by the built-in one, so that the remote side carries only what it changes.</summary>
public static class RemoteConfigFallbackStrategy
{
    public static string? Complement(string? remoteValue, string? defaultValue)
    {
        if (remoteValue is null) return defaultValue;
        if (remoteValue.Length == 0 || string.IsNullOrEmpty(defaultValue)) return remoteValue;
        bool defaultIsSound = TryRead(defaultValue, out var ours);
        if (!TryRead(remoteValue, out var theirs)) return defaultIsSound ? defaultValue : null;
        DropNulls(theirs);
        if (!defaultIsSound || (theirs is null && ours is null)) return remoteValue;
        if (theirs is not null && ours is not null) return ComplementObjects(theirs, ours)!.ToJsonString();
        ThrowTypeMismatch(remoteValue, defaultValue);
        return defaultValue;
    }

    /// <summary>False for broken JSON. A plain value, with quotes or without, is sound but has no tree.</summary>
    static bool TryRead(string text, out JsonNode? tree)
    {
        tree = null;
        if (text.AsSpan().TrimStart() is not ['{' or '[', ..]) return true;
        // By default, a doubled member would throw only when somebody reads it.
        try { tree = JsonNode.Parse(text, documentOptions: new() { AllowDuplicateProperties = false }); }
        catch (JsonException) { }
        return tree is not null;
    }

    /// <summary>Removes members that are null: whoever reads the value doesn't expect them.</summary>
    static void DropNulls(JsonNode? node)
    {
        switch (node)
        {
            case JsonArray list:
                list.RemoveAll(static item => item is null);
                foreach (var item in list) DropNulls(item);
                break;
            case JsonObject members:
                foreach (var (name, _) in members.Where(m => m.Value is null).ToList()) members.Remove(name);
                foreach (var (_, value) in members) DropNulls(value);
                break;
        }
    }

    public static JsonNode? ComplementObjects(JsonNode? remoteNode, JsonNode? defaultNode)
    {
        if (Kind(remoteNode) != Kind(defaultNode))
        {
            ThrowTypeMismatch(PlainText(remoteNode), PlainText(defaultNode));
            return defaultNode?.DeepClone();
        }
        if (remoteNode is not JsonObject remote) return remoteNode;
        foreach (var (key, value) in (JsonObject)defaultNode!)
        {
            if (!remote.TryGetPropertyValue(key, out var own)) remote[key] = value?.DeepClone();
            else if (ComplementObjects(own, value) is var whole && whole != own) remote[key] = whole;
        }
        return remote;
    }

    static int Kind(JsonNode? node) => node switch { JsonObject => 2, JsonArray => 1, _ => 0 };

    static string PlainText(JsonNode? node) => node is JsonValue value ? value.ToString() : "";

    static void ThrowTypeMismatch(string remoteValue, string defaultValue) =>
        ZKDebug.LogError($"[RemoteConfig] Type mismatch between remote ({remoteValue}) and default ({defaultValue}) values. Using default value.");
}
