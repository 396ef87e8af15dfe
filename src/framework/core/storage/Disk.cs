namespace ZKQuorl;

/// <summary>Where the player's files lie.</summary>
public static class Disk
{
    const long LeastRoom = 16 << 20;

    /// <summary>Ask after something has failed: on a full disk, few errors say that they come from it.</summary>
    public static bool IsFull => new DriveInfo(World.Current.Data).AvailableFreeSpace < LeastRoom;

    /// <summary>What the player should know when a file or folder couldn't be written.</summary>
    public static string Explain(string path) => IsFull ? Localisation.Text("save_disk_full") : $"{Localisation.Text("save_refused")}\n{path}";
}
