namespace ZKQuorl;

/// <summary>The framework's own file: preferences and stored objects.</summary>
public sealed class LibraryDatabase : ZKDatabase
{
    const string FileName = "ZKDatabase";

    static readonly PerWorld<LibraryDatabase?> instance = new(static () => null);

    /// <summary>Opened when first asked for.</summary>
    public static LibraryDatabase Instance
    {
        get
        {
            if (instance.Value.Exists()) return instance.Value;
            var home = new SceneObject(nameof(LibraryDatabase)).Live();
            ZKApp.InstanceManager.KeepAcrossLoads(home);
            return home.Add<LibraryDatabase>();
        }
    }

    public static string FilePath => Path.Combine(World.Current.Data, FileName + ".db");

    public override string? DBPath { get; set; }
    public override string DatabaseName { get => FileName; set { } }

    protected override void OnCreated()
    {
        instance.Value = this;
        base.OnCreated();
    }

    public override void CreateDB()
    {
        CreateTable<ZKUserPrefs>();
        CreateTable<ZKObjectToDisk>();
        this.Log("Created LibraryDatabase successfully!");
    }

    public override void CreateDB(string databaseName, string path) => throw new NotImplementedException();

    public T? LoadById<T>(string id) where T : ZKObjectToDisk, new() =>
        HasTable<T>() ? GetTable<T>().With(nameof(ZKObjectToDisk.id), id).FirstOrDefault() : null;

    public bool HasKey<T>(string id) where T : ZKObjectToDisk, new() =>
        HasTable<T>() && GetTable<T>().With(nameof(ZKObjectToDisk.id), id).Count > 0;

    public void DeleteValue<T>(string id) where T : ZKObjectToDisk, new()
    {
        if (!HasTable<T>()) this.LogWarning("There is no such table to delete the element id: " + id);
        else if (LoadById<T>(id) is not { } row) this.LogWarning("There is no such element in the table to be deleted");
        else Change("DB {0} can't delete: {1} with error: {2}", row, () => Delete(row));
    }
}
