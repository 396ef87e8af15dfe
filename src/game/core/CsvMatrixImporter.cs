using System.Globalization;

namespace Lunvik.Core;

/// <summary>Reads tables of comma-separated values whose first line and first column are keys.</summary>
public static class CsvMatrixImporter
{
    /// <summary>A row that is there twice counts once: the first.</summary>
    /// <param name="useDefaultValue">Every cell has to hold a value. Otherwise an empty one is left out.</param>
    /// <param name="variableHeaderCount">Lines may be shorter than the first.</param>
    public static Dictionary<TRow, Dictionary<TColumn, TValue>> GetMapping<TRow, TColumn, TValue>(string text, bool useDefaultValue, bool variableHeaderCount)
        where TRow : IParsable<TRow> where TColumn : IParsable<TColumn> where TValue : IParsable<TValue>
    {
        var lines = text.Split('\n');
        var columns = (SplitCSV(lines[0]) ?? []).Skip(1).Select(Read<TColumn>).ToArray();
        var matrix = new Dictionary<TRow, Dictionary<TColumn, TValue>>();
        foreach (string line in lines.Skip(1))
        {
            if (SplitCSV(line) is not { } fields) break;
            var values = new Dictionary<TColumn, TValue>();
            int count = variableHeaderCount ? fields.Count - 1 : columns.Length;
            for (int i = 0; i < count; i++)
                if (useDefaultValue || fields[i + 1] != "") values[columns[i]] = Read<TValue>(fields[i + 1]);
            if (!matrix.TryAdd(Read<TRow>(fields[0]), values)) ZKDebug.LogError($"A table has two rows {fields[0]}; the first counts", nameof(CsvMatrixImporter));
        }
        return matrix;
    }

    static T Read<T>(string text) where T : IParsable<T> => T.Parse(text, CultureInfo.InvariantCulture);

    /// <summary>Commas between double quotes don't split, and the quotes stay. Null for an empty line.</summary>
    public static List<string>? SplitCSV(string line)
    {
        if (string.IsNullOrWhiteSpace(line)) return null;
        if (line[0] == ',') line = " " + line;
        List<string> fields = [];
        for (int start = 0; start <= line.Length;)
        {
            int end = EndOfQuotes(line, start) ?? EndOfField(line, start);
            fields.Add(line[start..end]);
            start = EndOfField(line, end) + 1;
        }
        return fields;
    }

    static int EndOfField(string line, int start) => line.IndexOf(',', start) is var comma and >= 0 ? comma : line.Length;

    /// <summary>A doubled quote is a part of the text, unless no other one closes it.</summary>
    static int? EndOfQuotes(string line, int start)
    {
        if (start == line.Length || line[start] != '"') return null;
        int? end = null;
        for (int i = line.IndexOf('"', start + 1); i >= 0; i = line.IndexOf('"', i + 2))
        {
            end = i + 1;
            if (i + 1 == line.Length || line[i + 1] != '"' || i + 2 == line.Length) break;
        }
        return end;
    }
}
