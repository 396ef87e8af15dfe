namespace Tools;

/// <summary>Names that people type and that become files.</summary>
public static class FileName
{
    // No system allows all of these, and a file that is made here is opened elsewhere, too.
    const string Forbidden = "/\\:*?\"<>|";

    /// <summary>True for a name that can't lead out of its folder. Any other is logged.</summary>
    public static bool IsPlain(string name)
    {
        bool isPlain = name.Trim(' ', '.') != "" && !name.Any(static c => char.IsControl(c) || Forbidden.Contains(c));
        if (!isPlain) ZKDebug.LogError($"\"{name}\" can't be the name of a file");
        return isPlain;
    }
}
