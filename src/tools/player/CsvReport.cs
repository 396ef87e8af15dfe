using static System.FormattableString;

namespace Tools.Player;

/// <summary>Files that a spreadsheet opens, a line for each thing that was played. They lie where the program was started.</summary>
static class CsvReport
{
    public const string CSV_REPORT_SAVE_DIRECTORY = "CSVReport";

    /// <summary>A new file begins with the names of its columns.</summary>
    public static void Append(string path, string header, params ReadOnlySpan<object> values)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        bool isNew = !File.Exists(path);
        File.AppendAllText(path, (isNew ? header + "\n" : "") + string.Join(',', values.ToArray().Select(Write)) + "\n");
    }

    static string Write(object value) => value switch
    {
        float number => Invariant($"{number:G7}"),
        double number => Invariant($"{number:G15}"),
        _ => Invariant($"{value}"),
    };

    /// <summary>The first path of NAME_0, NAME_1 and so on where no file lies.</summary>
    public static string FirstFree(string folder, string name)
    {
        Directory.CreateDirectory(folder);
        for (int n = 0; ; n++)
            if (Path.Combine(folder, $"{name}_{n}.csv") is var path && !File.Exists(path)) return path;
    }
}
