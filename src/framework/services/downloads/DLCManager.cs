using System.Text.Json;

namespace ZKQuorl.Services;

/// <summary>Brings content by name, from the game's own folder or from the maker's back end.</summary>
public interface IDLCManager
{
    /// <summary>The callback gets the bundle, or null, once.</summary>
    DLCRequest Fetch(string dlcName, string variant, Action<Bundle?>? callback);
    DLCRequest Fetch(string dlcName, Action<Bundle?>? callback);
    void DeleteFromCache(string dlcName, string variant, Action? callback = null);
    void DeleteFromCache(string dlcName, Action? callback = null);
}

/// <summary>Finds out where a bundle is. The back end is only asked for those that don't come with the game; when it fails, its last answer counts.</summary>
public sealed partial class DLCManager(IZKObjectSerializer objectSerializer, IDLCAnalytics dlcAnalytics) : IDLCManager, IZKAppComponent
{
    const string FOUND = "fetched metadata from ({0}) with success: {1}", NOT_FOUND = "no valid metadata found for {0} in ({1}).";

    readonly IZKObjectSerializer objectSerializer = objectSerializer ?? throw new ArgumentNullException(nameof(objectSerializer));
    readonly IDLCAnalytics dlcAnalytics = dlcAnalytics ?? throw new ArgumentNullException(nameof(dlcAnalytics));

    static string StreamingAssets => Utils.TranslateBaseFolder(BaseFolder.StreamingAssets);

    /// <summary>Hears of every bundle that was asked for, and of every failure.</summary>
    public Action<Bundle?>? OnFetchAssetBundle { get; set; }

    /// <summary>Where the game's own content lies. Test builds can look elsewhere.</summary>
    public string LocalPath
    {
        get => field == "" ? field = StreamingAssets : field;
        set
        {
            if (BuildConfig.Get().DebugBuild) field = value;
            else this.LogWarning("Cant set dlc local path on release builds!");
        }
    } = "";

    DLCRequest IDLCManager.Fetch(string dlcName, string variant, Action<Bundle?>? callback) => new(dlcName, variant, bundle =>
    {
        callback?.Invoke(bundle);
        OnFetchAssetBundle?.Invoke(bundle);
    }, this, dlcAnalytics);

    DLCRequest IDLCManager.Fetch(string dlcName, Action<Bundle?>? callback) => ((IDLCManager)this).Fetch(dlcName, "", callback);

    public void Fetch(string dlcName, Action<DLCMetadata?> callback) => Fetch(dlcName, "", callback);

    public void Fetch(string dlcName, string dlcVariant, Action<DLCMetadata?> callback) => IsDLCOnDisk(dlcName, dlcVariant, isThere =>
    {
        if (!isThere) FetchFromServer(dlcName, dlcVariant, callback);
        else if (LocalPath == StreamingAssets) FetchFromStreamingAssets(dlcName, dlcVariant, callback);
        else callback(FetchLocal(dlcName, dlcVariant));
    });

    /// <summary>The folder of a bundle that comes with the game; null for any other.</summary>
    public string? FindFolder(string dlcName, string variant) =>
        Path.GetDirectoryName(new ContentFolder(LocalPath).File("bundles", $"{dlcName}{variant}/bundle.json"));

    public void IsDLCOnDisk(string dlcName, string variant, Action<bool> callback)
    {
        var path = MetadataPath(dlcName, variant);
        if (LocalPath == StreamingAssets) Utils.isFileInStreamingAssets(path, callback);
        else callback(File.Exists(Path.Combine(LocalPath, path)));
    }

    static string MetadataPath(string dlcName, string variant) => Path.Combine(BuildConfig.Get().StoreString, $"{dlcName}{variant}.json");

    public void FetchFromStreamingAssets(string dlcName, string dlcVariant, Action<DLCMetadata?> callback) =>
        Utils.ReadFileInStreamingAssets(MetadataPath(dlcName, dlcVariant), json => callback(Read(json, dlcName + dlcVariant, "Streaming Assets")));

    public DLCMetadata? FetchFromCache(string dlcName, string dlcVariant) => FetchFromPath(dlcName, dlcVariant, World.Current.Data);
    public DLCMetadata? FetchLocal(string dlcName, string dlcVariant) => FetchFromPath(dlcName, dlcVariant, LocalPath);

    public DLCMetadata? FetchFromPath(string dlcName, string dlcVariant, string path)
    {
        var file = Path.Combine(path, MetadataPath(dlcName, dlcVariant));
        return File.Exists(file) ? Read(File.ReadAllText(file), dlcName + dlcVariant, path) : null;
    }

    DLCMetadata? Read(string json, string dlc, string source)
    {
        var metadata = DeserializeFromJson(json);
        if (metadata is null) this.LogError(NOT_FOUND, dlc, source);
        else this.Log(FOUND, source, metadata);
        return metadata;
    }

    public DLCMetadata? DeserializeFromJson(string jsonString)
    {
        try { return objectSerializer.DeserializeFromJson<DLCMetadata>(jsonString) is { } metadata && !metadata.IsInvalid() ? metadata : null; }
        catch (JsonException) { return null; }
    }

    public void DeleteFromCache(string dlcName, Action? callback = null) => DeleteFromCache(dlcName, "", callback);

    public void DeleteFromCache(string dlcName, string variant, Action? callback = null)
    {
        if (FetchFromCache(dlcName, variant) is { } cached)
        {
            // Windows keeps a file that somebody still reads. Only its space is lost.
            try { DownloadedBundles.Delete(dlcName + variant, cached.ContentId); }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidDataException) { this.LogWarning(e.Message); }
            cached.DeleteFromDataPath();
        }
        callback?.Invoke();
    }
}
