namespace ZKQuorl.Services;

/// <summary>Bundles that were downloaded, each in a folder named after it and its content.</summary>
static class DownloadedBundles
{
    const int IdLength = 32;

    static readonly Lock entry = new();

    public static bool Has(string name, string contentId) => Directory.Exists(FolderOf(name, contentId));

    /// <summary>Unpacks a bundle into its folder, unless that is there already. Throws when it is damaged.</summary>
    public static void Keep(string name, string contentId, uint checksum, byte[] packed)
    {
        // Two callers may have asked for the same bundle.
        lock (entry)
            if (!Has(name, contentId)) Unpack(FolderOf(name, contentId), checksum, packed);
    }

    static void Unpack(string folder, uint checksum, byte[] packed)
    {
        if (BundleArchive.Checksum(packed) != checksum) throw new InvalidDataException("the checksum is wrong");
        BundleArchive.Unpack(packed, folder);
    }

    /// <summary>Deletes a bundle that can't be opened any more, so that the next try downloads it again.</summary>
    public static Bundle? Open(string name, string contentId)
    {
        var bundle = Bundle.Load(name, FolderOf(name, contentId));
        if (bundle is null) Delete(name, contentId);
        return bundle;
    }

    public static void Delete(string name, string contentId)
    {
        if (Has(name, contentId)) Directory.Delete(FolderOf(name, contentId), true);
    }

    /// <summary>An identifier comes from outside and becomes a part of a path, so it may hold nothing but digits.</summary>
    public static bool IsContentId(string text) => text.Length == IdLength && text.All(char.IsAsciiHexDigit);

    static string FolderOf(string name, string contentId) =>
        IsContentId(contentId) ? Path.Combine(World.Current.Data, "bundles", name, contentId) : throw new InvalidDataException($"\"{contentId}\" is no content id");
}
