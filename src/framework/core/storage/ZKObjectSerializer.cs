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
    /// <summary>Waits until all saves have reached the disk, where no power cut takes them. False when that failed.</summary>
    bool SyncToDisk();
    /// <summary>A new object when nothing is kept; null where the type can't be made.</summary>
    T? LoadAndDeserialize<T>(string key);
}

public sealed class ZKObjectSerializer : IZKObjectSerializer
{
    const string Unreadable = ".unreadable";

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

    public bool SyncToDisk() => LibraryDatabase.Instance.WriteBack();

    public T? LoadAndDeserialize<T>(string key)
    {
        var row = LibraryDatabase.Instance.LoadById<ZKObjectToDisk>(key);
        if (row is not (null or { data: "null" }) && TryRead(row, out T? kept)) return kept;
        return typeof(T).GetConstructor([]) is null ? default : Activator.CreateInstance<T>();
    }

    /// <summary>What can't be read counts as missing. It stays under another name: the version that wrote it may come back.</summary>
    internal static bool TryRead<T, TRow>(TRow row, out T? value) where TRow : ZKObjectToDisk
    {
        try
        {
            value = Json.Read<T>(row.data);
            return true;
        }
        catch (Exception e)
        {
            ZKDebug.LogError($"{row.id} can't be read, counts as missing and is kept as {row.id}{Unreadable}: {e.Message}", nameof(ZKObjectSerializer));
            row.id += Unreadable;
            LibraryDatabase.Instance.InsertData(row);
            value = default;
            return false;
        }
    }
}
