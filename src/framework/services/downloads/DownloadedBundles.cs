namespace ZKQuorl.Services;

/// <summary>Bundles that were downloaded, each in a folder named by its content.</summary>
static class DownloadedBundles
{
    const int IdLength = 32;

    static readonly Lock entry = new();

    public static bool Has(string contentId) => Directory.Exists(FolderOf(contentId));

    /// <summary>Checks it and makes it a folder, unless that is there already. Whatever is wrong with it is thrown.</summary>
    public static void Keep(string contentId, uint checksum, byte[] packed)
    {
        // Two may have asked for the same.
        lock (entry)
            if (!Has(contentId)) Unpack(contentId, checksum, packed);
    }

    static void Unpack(string contentId, uint checksum, byte[] packed)
    {
        if (BundleArchive.Checksum(packed) != checksum) throw new InvalidDataException("the checksum is wrong");
        BundleArchive.Unpack(packed, FolderOf(contentId));
    }

    public static Bundle? Open(string name, string contentId) => Bundle.Load(name, FolderOf(contentId));

    public static void Delete(string contentId)
    {
        if (Has(contentId)) Directory.Delete(FolderOf(contentId), true);
    }

    /// <summary>It comes from outside, so nothing but digits may become a path.</summary>
    public static bool IsContentId(string text) => text.Length == IdLength && text.All(char.IsAsciiHexDigit);

    static string FolderOf(string contentId) =>
        IsContentId(contentId) ? Path.Combine(World.Current.Data, "bundles", contentId) : throw new InvalidDataException($"\"{contentId}\" is no content id");
}
