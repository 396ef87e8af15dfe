using System.Text.Json;

namespace ZKQuorl;

public sealed partial class SaveFileEncoder
{
    /// <exception cref="NotSupportedException">It comes from a newer version of the game.</exception>
    public SaveFile Decode(byte[] saveFileContents)
    {
        ArgumentNullException.ThrowIfNull(saveFileContents);
        var header = ReadHeader(saveFileContents, out int headerEnd);
        header.ThrowIfNull("fileHeader");
        header.FilesOrder.ThrowIfNull("fileHeader.FilesOrder");
        header.FileSizes.ThrowIfNull("fileHeader.FileSizes");

        int offset = FindData(saveFileContents, header.FileSizes, headerEnd);
        if (header.FilesOrder.Count != header.FileSizes.Count) throw new FormatException("Inconsistent sizes in file lists");
        Dictionary<string, byte[]> files = [];
        foreach (var path in header.FilesOrder)
        {
            if (!header.FileSizes.TryGetValue(path, out int size)) throw new FormatException("Inconsistent files in lists");
            if (offset + (long)size > saveFileContents.Length) throw new EndOfStreamException("Save file ended unexpectedly");
            files.Add(Absolute(path), saveFileContents[offset..(offset += size)]);
        }
        header.FileSizes = header.FileSizes.ToDictionary(size => Absolute(size.Key), size => size.Value);
        header.FilesOrder = [.. header.FilesOrder.Select(Absolute)];
        return new() { Header = header, FilesInSave = files };
    }

    static SaveFileHeader? ReadHeader(byte[] archive, out int end)
    {
        try
        {
            // Only the first value is read: what follows are the files.
            var reader = new Utf8JsonReader(archive);
            using var header = JsonDocument.ParseValue(ref reader);
            end = (int)reader.BytesConsumed;
            // In a newer layout everything but this number may be different.
            if (header.RootElement is { ValueKind: JsonValueKind.Object } fields && fields.TryGetProperty("metadataVersion", out var version)
                && version.ValueKind == JsonValueKind.Number && version.TryGetInt32(out int layout) && layout > ArchiveVersion)
                throw new NotSupportedException($"The save has the layout {layout}, and this game knows those up to {ArchiveVersion}");
            return header.Deserialize<SaveFileHeader>(Json.Compact);
        }
        catch (JsonException e) { throw new FormatException("The header is not in a valid json format", e); }
    }

    /// <summary>The files fill the end of the archive. If anything but the header lies before them, it was cut or is another file.</summary>
    static int FindData(byte[] archive, Dictionary<string, int> sizes, int headerEnd)
    {
        if (sizes.Count == 0) throw new InvalidOperationException("The save holds no files");
        long start = archive.Length - sizes.Values.Sum(size => (long)size);
        if (sizes.Values.Any(size => size < 0) || start < headerEnd || archive[headerEnd..(int)start].Any(letter => !char.IsWhiteSpace((char)letter)))
            throw new FormatException("The save is not as long as its header says");
        return (int)start;
    }

    /// <summary>An archive can only name files inside the data folder.</summary>
    static string Absolute(string path)
    {
        var full = Path.GetFullPath(path.EnsureAbsolute(FILES_ROOT_DIRECTORY));
        return !Path.IsPathRooted(path) && full.IsUnderDirectory(FILES_ROOT_DIRECTORY)
            ? full
            : throw new FormatException($"The save names a file outside the data folder: {path}");
    }
}
