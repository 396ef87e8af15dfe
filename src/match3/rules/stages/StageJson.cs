using System.Reflection;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Match3Base;

/// <summary>Stages as text. A stage's identifier is a digest of it, so the order of members and every digit must stay as they are.</summary>
public static class StageJson
{
    /// <summary>How a stage editor's file says that the level is hard.</summary>
    public const string HardLevel = "isHardLevel";

    static readonly JsonSerializerOptions Minimal = Options(new StageConfigJsonResolver());
    static readonly JsonSerializerOptions Complete = Options(new DefaultJsonTypeInfoResolver { Modifiers = { KeepStoredMembers } });

    /// <summary>Without what is at its default.</summary>
    public static string WriteMinimum(StageConfig stage) => JsonSerializer.Serialize(stage, Minimal);

    /// <summary>Every member, as the stage editor keeps its files. The mark of a hard level stands beside them, since it isn't part of the stage's identity.</summary>
    public static string Write(StageConfig stage)
    {
        var members = JsonSerializer.SerializeToNode(stage, Complete)!.AsObject();
        members[HardLevel] = stage.HardLevel;
        return members.ToJsonString();
    }

    public static StageConfig Read(string text)
    {
        var members = JsonNode.Parse(text) as JsonObject ?? throw new JsonException("there is no stage in this file");
        Tidy(members);
        var stage = members.Deserialize<StageConfig>(Complete)!;
        stage.HardLevel = (bool?)members[HardLevel] ?? false;
        return stage;
    }

    /// <summary>A member without a value says nothing, but a list can't go on over a hole.</summary>
    static void Tidy(JsonNode node)
    {
        if (node is JsonArray list)
            foreach (var item in list) Tidy(item ?? throw new JsonException($"{list.GetPath()} holds a null"));
        else if (node is JsonObject members)
            foreach (var (name, value) in members.ToArray())
                if (value is null) members.Remove(name);
                else Tidy(value);
    }

    /// <summary>Stored are an asset's name and public fields, in the order in which they are written down in the class.</summary>
    internal static void KeepStoredMembers(JsonTypeInfo info)
    {
        if (info.Kind != JsonTypeInfoKind.Object) return;
        var stored = info.Properties.Where(IsStored).OrderBy(p => p.AttributeProvider is PropertyInfo ? 0 : ((FieldInfo)p.AttributeProvider!).MetadataToken).ToList();
        info.Properties.Clear();
        foreach (var member in stored)
        {
            if (member.AttributeProvider is PropertyInfo) member.Name = "name";
            info.Properties.Add(member);
        }
    }

    static bool IsStored(JsonPropertyInfo member) =>
        member.AttributeProvider is FieldInfo { IsInitOnly: false } || member.AttributeProvider is PropertyInfo { Name: nameof(Asset.Name) };

    static JsonSerializerOptions Options(IJsonTypeInfoResolver members) =>
        new() { IncludeFields = true, TypeInfoResolver = members, Converters = { new JsonStringEnumConverter() } };
}
