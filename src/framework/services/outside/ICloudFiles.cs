namespace ZKQuorl.Services;

/// <summary>What a file in the cloud is.</summary>
public sealed class ZKCloudStorageMetadata(string? name, string? contentType, string? downloadUrl, long sizeBytes, IReadOnlyDictionary<string, string>? customMetadata)
{
    public string? Name { get; } = name;
    public string? ContentType { get; } = contentType;
    public string? DownloadUrl { get; } = downloadUrl;
    public long SizeBytes { get; } = sizeBytes;
    public IReadOnlyDictionary<string, string>? CustomMetadata { get; } = customMetadata is null ? null : new Dictionary<string, string>(customMetadata);

    public override string ToString() =>
        $"[ZKCloudStorageMetadata: name={Name}, contentType={ContentType}, downloadUrl={DownloadUrl}, sizeBytes={SizeBytes}, customMetadata={Json.Write(CustomMetadata)}]";
}

/// <summary>What an upload says about its file.</summary>
public sealed class ZKCloudStorageMetadataChange(
    string contentType, string cacheControl, string contentEncoding, string contentLanguage, Dictionary<string, string> customMetadata)
{
    public string ContentType { get; set; } = contentType;
    public string CacheControl { get; set; } = cacheControl;
    public string ContentEncoding { get; set; } = contentEncoding;
    public string ContentLanguage { get; set; } = contentLanguage;
    public Dictionary<string, string> CustomMetadata { get; set; } = customMetadata;

    public override string ToString() =>
        $"[ZKCloudStorageMetadataChange: contentType={ContentType}, cacheControl={CacheControl}, contentEncoding={ContentEncoding}, contentLanguage={ContentLanguage}, customMetadata={Json.Write(CustomMetadata)}]";
}

/// <summary>The cloud said no, and gave it a number.</summary>
public sealed class CloudFilesException(int code, string message) : Exception(message)
{
    public const int NotFound = -13010, Cancelled = -13040;

    public int Code { get; } = code;
}

/// <summary>Files that lie on other people's servers. Tasks may end on any thread.</summary>
public interface ICloudFiles
{
    Task<ZKCloudStorageMetadata> Put(string path, byte[] content, ZKCloudStorageMetadataChange? change);
    Task<string> GetAddress(string path);
    Task<byte[]> Get(string path, long largestSize);
}
