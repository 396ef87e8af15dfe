using System.Text;

namespace ZKQuorl;

/// <summary>Archives as bytes: the header as JSON, then the files one after the other.</summary>
public interface ISaveFileEncoder
{
    /// <summary>Changes the archive on the way: it can't be restored afterwards.</summary>
    byte[] Encode(SaveFile saveFile);
    SaveFile Decode(byte[] saveFileContents);
}

public sealed partial class SaveFileEncoder : ISaveFileEncoder
{
    const int ArchiveVersion = 2;

    static readonly UTF8Encoding FILE_ENCODING = new(false);

    static string FILES_ROOT_DIRECTORY => Path.GetFullPath(World.Current.Data);

    public byte[] Encode(SaveFile saveFile)
    {
        Validate(saveFile);
        var header = saveFile.Header;
        header.ArchiveFixtureVersion = ArchiveVersion;
        header.FilesOrder = [.. header.FilesOrder!.Select(Relative)];
        header.FileSizes = header.FileSizes!.ToDictionary(size => Relative(size.Key), size => size.Value);
        saveFile.FilesInSave = saveFile.FilesInSave.ToDictionary(file => Relative(file.Key), file => file.Value);

        byte[][] parts = [FILE_ENCODING.GetBytes(Json.Write(header)), .. header.FilesOrder.Select(path => saveFile.FilesInSave[path])];
        var archive = new byte[parts.Sum(part => (long)part.Length)];
        int offset = 0;
        foreach (var part in parts)
        {
            part.CopyTo(archive, offset);
            offset += part.Length;
        }
        return archive;
    }

    static string Relative(string path) => path.MakeRelativeTo(FILES_ROOT_DIRECTORY);

    static void Validate(SaveFile saveFile)
    {
        saveFile.ThrowIfNull(nameof(saveFile));
        saveFile.Header.ThrowIfNull("saveFile.Header");
        if (saveFile.FilesInSave is null or { Count: 0 }) throw new ArgumentException("Cannot create a save with no files");
        if (string.IsNullOrEmpty(saveFile.Header.CloudSaveID)) throw new ArgumentException("Save file must have a CloudSaveId");
        if (!AgreesOnFiles(saveFile)) throw new ArgumentException("Inconsistent files lists");
        if (!saveFile.FilesInSave.Keys.All(path => path.IsUnderDirectory(FILES_ROOT_DIRECTORY)))
            throw new ArgumentException("All file paths must be under application directory: " + FILES_ROOT_DIRECTORY);
        if (string.IsNullOrEmpty(saveFile.Header.GameEngine)) throw new ArgumentException("Engine provided is null");
    }

    static bool AgreesOnFiles(SaveFile saveFile)
    {
        var files = saveFile.FilesInSave;
        return saveFile.Header is { FilesOrder: { } order, FileSizes: { } sizes }
            && order.Count == files.Count && sizes.Count == files.Count
            && order.Distinct().Count() == files.Count
            && order.All(path => files.TryGetValue(path, out var content) && sizes.TryGetValue(path, out int size) && size == content.Length);
    }
}
