/*
 * Walks the text once, collecting characters into a cell, cells into a row and rows into the
 * result; commas and line ends count only outside quotes.
 */
using System.Text;

namespace Engine;

/// <summary>A table as text: commas between cells, quotes round those that hold commas, quotes or new lines.</summary>
public static class Csv
{
    public static List<string[]> Read(string text)
    {
        List<string[]> rows = [];
        List<string> row = [];
        var cell = new StringBuilder();
        bool quoted = false;
        for (int i = 0; i < text.Length; i++)
        {
            char c = text[i];
            // Inside quotes a doubled one stands for one: "a""b" gives a"b.
            if (quoted && c == '"' && i + 1 < text.Length && text[i + 1] == '"') { cell.Append(c); i++; }
            else if (c == '"' && (quoted || cell.Length == 0)) quoted = !quoted;
            else if (quoted || c is not (',' or '\n' or '\r')) cell.Append(c);
            else if (c != '\r') EndCell(c == '\n');
        }
        // The last row may lack a line end.
        if (cell.Length > 0 || row.Count > 0) EndCell(true);
        return rows;

        void EndCell(bool endsRow)
        {
            row.Add(cell.ToString());
            cell.Clear();
            if (!endsRow) return;
            // A blank line is one empty cell and gives no row.
            if (row is not [""]) rows.Add([.. row]);
            row.Clear();
        }
    }
}
