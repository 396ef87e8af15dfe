namespace ZKQuorl;

public static class ZKFile
{
    /// <summary>A place in the player's folder that belongs to this build's store.</summary>
    public static string GetPersistentFilePath(string fileName)
    {
        var folder = Path.Combine(World.Current.Data, BuildConfig.Get().StoreString);
        Directory.CreateDirectory(folder);
        return Path.Combine(folder, fileName);
    }
}
