using System.IO.Compression;
using System.Security.Cryptography;

namespace Engine;

/// <summary>A bundle as one file, to be sent from there to here.</summary>
public static class BundleArchive
{
    const long LargestSize = 256 << 20;

    public static byte[] Pack(string folder)
    {
        var packed = new MemoryStream();
        using (var archive = new ZipArchive(packed, ZipArchiveMode.Create))
            foreach (var file in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
            {
                // The same content gives the same bytes, whenever it was written.
                var entry = archive.CreateEntry(Path.GetRelativePath(folder, file).Replace('\\', '/'));
                entry.LastWriteTime = new DateTime(2000, 1, 1);
                using var to = entry.Open();
                to.Write(File.ReadAllBytes(file));
            }
        return packed.ToArray();
    }

    /// <summary>Replaces what the folder held. It is there as a whole or not at all, and never more than a bundle can need.</summary>
    public static void Unpack(byte[] packed, string folder)
    {
        using var archive = new ZipArchive(new MemoryStream(packed));
        // What a file says of its size is also the most that comes out of it.
        if (archive.Entries.Sum(static e => e.Length) > LargestSize) throw new InvalidDataException("the bundle is too large");
        var unfinished = folder + ".new";
        Delete(unfinished);
        try { archive.ExtractToDirectory(unfinished); }
        catch
        {
            // On a full disk the player's next save needs the room.
            Delete(unfinished);
            throw;
        }
        Delete(folder);
        Directory.Move(unfinished, folder);
    }

    static void Delete(string folder)
    {
        if (Directory.Exists(folder)) Directory.Delete(folder, true);
    }

    /// <summary>Another content has another one.</summary>
    public static string ContentId(byte[] packed) => Convert.ToHexStringLower(SHA256.HashData(packed).AsSpan(0, 16));

    /// <summary>Tells whether all bytes arrived as they were sent.</summary>
    public static uint Checksum(byte[] packed) => BitConverter.ToUInt32(SHA256.HashData(packed), 16);
}
