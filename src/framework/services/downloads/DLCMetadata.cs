/*
 * Describes one bundle, as JSON from the back end, the game's folder or the cache. A key missing
 * in the JSON leaves its property empty or 0, which IsInvalid catches, so DLCManager hands on only
 * complete metadata. DLCRequest uses them to fetch and check the content and then stores them with
 * PersistInDataPath.
 */
using System.Text;

namespace ZKQuorl.Services;

/// <summary>Where a bundle is, which version of it, and how to tell whether it arrived whole.</summary>
public sealed class DLCMetadata
{
    public DLCMetadata() { }

    public DLCMetadata(string dlcName, string url, string contentType, string contentId, long dlcSize, long rawSize, string integrity, string integrityAlgorithm) =>
        (DlcName, Url, ContentType, ContentId, DlcSize, RawSize, Integrity, IntegrityAlgorithm) =
        (dlcName, url, contentType, contentId, dlcSize, rawSize, integrity, integrityAlgorithm);

    /// <summary>
    /// Includes the variant: for name "a" and variant "b" the back end must answer "ab", or
    /// DLCManager refuses it. It also names the stored file.
    /// </summary>
    [ZKSerializeName("dlc_name")] public string DlcName { get; init; } = "";
    /// <summary>An address or, for what comes with the game, a path in its folder.</summary>
    [ZKSerializeName("url")] public string Url { get; init; } = "";
    [ZKSerializeName("content_type")] public string ContentType { get; init; } = "";
    /// <summary>32 hexadecimal digits; another content has other ones.</summary>
    [ZKSerializeName("content_id")] public string ContentId { get; init; } = "";
    [ZKSerializeName("dlc_size")] public long DlcSize { get; init; }
    /// <summary>In kilobytes.</summary>
    [ZKSerializeName("raw_size")] public long RawSize { get; init; }
    /// <summary>The checksum in decimal digits.</summary>
    [ZKSerializeName("integrity")] public string Integrity { get; init; } = "";
    [ZKSerializeName("integrity_algorithm")] public string IntegrityAlgorithm { get; init; } = "";

    public bool IsInvalid() => ContentInfoIsInvalid() || DlcInfoIsInvalid() || IntegrityInfoIsInvalid();

    /// <summary>
    /// RawSize must be above zero because DLCRequest derives a time limit and the progress from it.
    /// </summary>
    bool ContentInfoIsInvalid() => string.IsNullOrEmpty(ContentId) || string.IsNullOrEmpty(ContentType) || RawSize <= 0;
    bool DlcInfoIsInvalid() => DlcSize <= 0 || string.IsNullOrEmpty(DlcName);
    /// <summary>
    /// Tests only that the values are there. Whether Integrity is a number is decided in
    /// DLCRequest.
    /// </summary>
    bool IntegrityInfoIsInvalid() => string.IsNullOrEmpty(Integrity) || string.IsNullOrEmpty(IntegrityAlgorithm) || string.IsNullOrEmpty(Url);

    public string GetPersistentFilePath() => ZKFile.GetPersistentFilePath(DlcName + ".json");
    public void PersistInDataPath() => Replacement.WriteWhole(GetPersistentFilePath(), Encoding.UTF8.GetBytes(ZKObjectSerializer.Instance.SerializeToJson(this)));
    /// <summary>
    /// File.Delete accepts that the file is already gone.
    /// </summary>
    public void DeleteFromDataPath() => File.Delete(GetPersistentFilePath());

    public override string ToString() =>
        "[{0}: dlc_name={1}, url={2}, content_type={3}, content_id={4}, dlc_size={5}, raw_size={6}, integrity={7}, integrity_algorithm={8}]"
            .FormatInvariant(nameof(DLCMetadata), DlcName, Url, ContentType, ContentId, DlcSize, RawSize, Integrity, IntegrityAlgorithm);
}
