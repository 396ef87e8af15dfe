namespace ZKQuorl;

/// <summary>Preferences of any type by their key. What was set is on the disk when the call returns.</summary>
public interface IPlayerPrefs
{
    void Set<T>(string id, T value);
    T Get<T>(string id, T defaultValue);
    bool TryGet<T>(string id, out T? value);
    void DeleteValue(string id);
    bool HasKey(string id);
    List<ZKUserPrefs> GetAllUserPrefs();
}

public sealed class ZKDBPlayerPrefs : IPlayerPrefs
{
    static LibraryDatabase Database => LibraryDatabase.Instance;

    public void Set<T>(string id, T value) => Database.InsertData(new ZKUserPrefs
    {
        id = id,
        data = ZKObjectSerializer.Instance.SerializeToJson(value),
        objectFullNameType = typeof(T).ToString(),
    });

    public T Get<T>(string id, T defaultValue) => TryGet<T>(id, out var value) ? value! : defaultValue;

    public bool TryGet<T>(string id, out T? value)
    {
        value = default;
        return Database.LoadById<ZKUserPrefs>(id) is { } row && ZKObjectSerializer.TryRead(row, out value);
    }

    public void DeleteValue(string id) => Database.DeleteValue<ZKUserPrefs>(id);
    public bool HasKey(string id) => Database.HasKey<ZKUserPrefs>(id);
    public List<ZKUserPrefs> GetAllUserPrefs() => Database.HasTable<ZKUserPrefs>() ? [.. Database.GetTable<ZKUserPrefs>()] : [];
}

/// <summary>The preferences of the player.</summary>
public static class ZKPlayerPrefs
{
    public static readonly IPlayerPrefs Instance = new ZKDBPlayerPrefs();

    public static void Set<T>(string id, T value) => Instance.Set(id, value);
    public static T Get<T>(string id, T defaultValue) => Instance.Get(id, defaultValue);
    public static void DeleteValue(string id) => Instance.DeleteValue(id);
    public static bool HasKey(string id) => Instance.HasKey(id);
    public static List<ZKUserPrefs> GetAllUserPrefs() => Instance.GetAllUserPrefs();
}
