namespace ZKQuorl;

public static partial class Extensions
{
    public static string RemoveInvalidFileNameCharacters(this string fileName) =>
        string.Concat(fileName.Split(Path.GetInvalidFileNameChars()));

    public static bool IsUnderDirectory(this string filePath, string directoryPath)
    {
        filePath.ThrowIfNull(nameof(filePath));
        var way = Path.GetRelativePath(directoryPath, filePath);
        return way != "." && !Path.IsPathRooted(way) && way.Split(Path.DirectorySeparatorChar)[0] != "..";
    }

    public static string MakeRelativeTo(this string originalFilePath, string parentDirectory) =>
        originalFilePath.IsUnderDirectory(parentDirectory)
            ? Path.GetRelativePath(parentDirectory, originalFilePath)
            : throw new ArgumentException("File path must be under parent directory to be made relative", nameof(originalFilePath));

    public static string EnsureAbsolute(this string relativeFilePath, string defaultParentDirectory)
    {
        relativeFilePath.ThrowIfNull(nameof(relativeFilePath));
        defaultParentDirectory.ThrowIfNull("parentDirectory");
        return Path.Combine(Path.TrimEndingDirectorySeparator(defaultParentDirectory), relativeFilePath);
    }
}
