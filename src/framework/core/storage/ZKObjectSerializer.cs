using System.Diagnostics.CodeAnalysis;

namespace ZKQuorl;

/// <summary>Objects as JSON text, and objects kept under a key.</summary>
public interface IZKObjectSerializer
{
    string SerializeToJson(object? obj);
    T? DeserializeFromJson<T>(string json);
    void SerializeAndSave(string key, object obj);
    /// <summary>What is saved meanwhile is kept whole or not at all; false says not at all.</summary>
    bool SaveTogether(Action saves);
    /// <summary>A new object when nothing is kept; null where the type can't be made.</summary>
    T? LoadAndDeserialize<T>(string key);
}

public sealed class ZKObjectSerializer : IZKObjectSerializer
{
    public static ZKObjectSerializer Instance { get; } = new();

    public string SerializeToJson(object? obj) => Json.Write(obj);
    public string SerializeToPrettyJson(object? obj) => Json.WriteReadably(obj);
    public T? DeserializeFromJson<T>(string json) => Json.Read<T>(json);

    public void SerializeAndSave(string key, object obj)
    {
        Require(key, nameof(key), "Key cannot be null.");
        Require(obj, "objectToSerialize", "Object to serialize cannot be null.");
        LibraryDatabase.Instance.InsertData(new ZKObjectToDisk { id = key, data = SerializeToJson(obj) });
    }

    public bool SaveTogether(Action saves) => LibraryDatabase.Instance.SaveTogether(saves);

    void Require([NotNull] object? argument, string name, string complaint)
    {
        if (argument is not null) return;
        this.LogError(complaint);
        throw new ArgumentNullException(name, complaint);
    }

    public T? LoadAndDeserialize<T>(string key) => LibraryDatabase.Instance.LoadById<ZKObjectToDisk>(key) switch
    {
        null or { data: "null" } => typeof(T).GetConstructor([]) is null ? default : Activator.CreateInstance<T>(),
        var row => DeserializeFromJson<T>(row.data),
    };
}
