/*
 * Keeps cloud files below one folder, each with a second file beside it for its metadata. Put, Get
 * and GetAddress first wait for Mood and then resolve the path through Inside, which refuses what
 * leaves the folder.
 */
using System.Text.Json;
using ZKQuorl;
using ZKQuorl.Services;

namespace Local;

/// <summary>A folder as cloud. The setting "files" says how it answers.</summary>
public sealed class LocalCloudFiles(string folder) : ICloudFiles
{
    const string About = ".json";

    readonly string root = Path.GetFullPath(folder);

    public async Task<ZKCloudStorageMetadata> Put(string path, byte[] content, ZKCloudStorageMetadataChange? change)
    {
        await Mood.Answer("files").ConfigureAwait(false);
        string file = Inside(path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        Replacement.WriteWhole(file, content);
        // Without metadata this writes the text "null".
        await File.WriteAllTextAsync(file + About, JsonSerializer.Serialize(change)).ConfigureAwait(false);
        return new(Path.GetFileName(path), change?.ContentType, null, content.Length, change?.CustomMetadata);
    }

    /// <summary>
    /// Doesn't look whether the file exists.
    /// </summary>
    public async Task<string> GetAddress(string path)
    {
        await Mood.Answer("files").ConfigureAwait(false);
        return new Uri(Inside(path)).ToString();
    }

    public async Task<byte[]> Get(string path, long largestSize)
    {
        await Mood.Answer("files").ConfigureAwait(false);
        var file = new FileInfo(Inside(path));
        if (!file.Exists) throw new CloudFilesException(CloudFilesException.NotFound, $"there is no file {path}");
        // A file of exactly the largest size still passes.
        if (file.Length > largestSize) throw new CloudFilesException(0, $"{path} is too large");
        return await File.ReadAllBytesAsync(file.FullName).ConfigureAwait(false);
    }

    /// <summary>
    /// Full paths are compared, so ".." is resolved first. The separator keeps "/cloud-old/a" from
    /// passing as inside "/cloud", and the folder itself is refused too.
    /// </summary>
    string Inside(string path) => Path.GetFullPath(Path.Combine(root, path)) is var file && file.StartsWith(root + Path.DirectorySeparatorChar)
        ? file
        : throw new CloudFilesException(0, $"{path} lies outside");
}
