using System.Buffers.Binary;
using System.IO.Compression;

namespace Engine;

/// <summary>Writes a finished picture to a file. It's opaque: what a window shows has nothing behind it.</summary>
public static class Png
{
    static readonly uint[] remainders = [.. Enumerable.Range(0, 256).Select(Remainder)];

    /// <summary>The file is whole or, after an error, the old one.</summary>
    public static void Save(string path, Pixels pixels)
    {
        path = Path.GetFullPath(path);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllBytes(path + ".new", Encode(pixels));
        File.Move(path + ".new", path, overwrite: true);
    }

    public static byte[] Encode(Pixels pixels)
    {
        using var file = new MemoryStream();
        file.Write([0x89, (byte)'P', (byte)'N', (byte)'G', 13, 10, 26, 10]);
        var head = new byte[13];
        BinaryPrimitives.WriteInt32BigEndian(head, pixels.Width);
        BinaryPrimitives.WriteInt32BigEndian(head.AsSpan(4), pixels.Height);
        (head[8], head[9]) = (8, 2);
        Write(file, "IHDR"u8, head);
        Write(file, "IDAT"u8, Pack(pixels));
        Write(file, "IEND"u8, []);
        return file.ToArray();
    }

    static byte[] Pack(Pixels pixels)
    {
        using var packed = new MemoryStream();
        using (var zlib = new ZLibStream(packed, CompressionLevel.Fastest))
        {
            var row = new byte[pixels.Width * 3 + 1];
            // Each row says how it differs from its left neighbours: that packs far better.
            row[0] = 1;
            for (int y = 0; y < pixels.Height; y++)
            {
                var from = pixels.Rgba.AsSpan(y * pixels.Width * 4, pixels.Width * 4);
                for (int x = 0, i = 1; x < from.Length; x += 4)
                    for (int c = 0; c < 3; c++) row[i++] = (byte)(from[x + c] - (x == 0 ? 0 : from[x + c - 4]));
                zlib.Write(row);
            }
        }
        return packed.ToArray();
    }

    static void Write(Stream file, ReadOnlySpan<byte> kind, ReadOnlySpan<byte> data)
    {
        Span<byte> number = stackalloc byte[4];
        BinaryPrimitives.WriteInt32BigEndian(number, data.Length);
        file.Write(number);
        file.Write(kind);
        file.Write(data);
        BinaryPrimitives.WriteUInt32BigEndian(number, ~Check(Check(~0u, kind), data));
        file.Write(number);
    }

    static uint Check(uint sum, ReadOnlySpan<byte> data)
    {
        foreach (byte b in data) sum = remainders[(sum ^ b) & 255] ^ sum >> 8;
        return sum;
    }

    static uint Remainder(int value)
    {
        uint rest = (uint)value;
        for (int bit = 0; bit < 8; bit++) rest = (rest & 1) == 0 ? rest >> 1 : rest >> 1 ^ 0xEDB88320;
        return rest;
    }
}
