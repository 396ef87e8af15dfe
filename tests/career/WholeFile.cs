namespace Career;

/// <summary>Writes a file whole or not at all: whoever writes may be killed.</summary>
static class WholeFile
{
    public static void Write(string path, IEnumerable<string> lines)
    {
        File.WriteAllLines(path + ".new", lines);
        File.Move(path + ".new", path, true);
    }
}
