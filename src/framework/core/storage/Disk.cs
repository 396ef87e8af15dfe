namespace ZKQuorl;

/// <summary>Where the player's files lie.</summary>
public static class Disk
{
    const long LeastRoom = 16 << 20;

    /// <summary>Ask after something has failed: on a full disk, few errors say that they come from it.</summary>
    public static bool IsFull
    {
        get
        {
            try { return new DriveInfo(World.Current.Data).AvailableFreeSpace < LeastRoom; }
            // A drive may be gone, and a folder in the network has none.
            catch (Exception e) when (e is IOException or UnauthorizedAccessException or ArgumentException) { return false; }
        }
    }

    /// <summary>What the player should know when a file or folder couldn't be written.</summary>
    public static string Explain(string path) => IsFull ? Localisation.Text("save_disk_full") : $"{Localisation.Text("save_refused")}\n{path}";
}
