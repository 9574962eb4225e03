using Mossbell.Engine;

namespace Mossbell.Builder;

public sealed record TableHeader(string Name, string? Default, int Row, int Column);
public sealed record TableCell(string Text, int Row, int Column);
public sealed record TableRow(int Number, List<TableCell> Cells);

/// <summary>A text of rows and columns divided by "|". Lines that begin with "#" are for people.</summary>
public sealed record TableText(string File, List<TableHeader> Headers, List<TableRow> Rows)
{
    public static TableText Read(string text, string file)
    {
        List<TableHeader>? headers = null;
        var rows = new List<TableRow>();
        int number = 0;
        foreach (var line in text.EnumerateLines())
        {
            number++;
            if (line.IsWhiteSpace() || line.TrimStart()[0] == '#') continue;
            var cells = Split(line.ToString(), number);
            if (headers is null)
            {
                headers = cells.ConvertAll(static c => c.Text.Split('=', 2) is [var name, var otherwise]
                    ? new TableHeader(name.Trim(), otherwise.Trim(), c.Row, c.Column) : new TableHeader(c.Text, null, c.Row, c.Column));
                continue;
            }
            if (cells.Count != headers.Count) throw new TextMistake($"The row has {cells.Count} cells, the table {headers.Count} columns.", file, number);
            rows.Add(new(number, cells));
        }
        return new(file, headers ?? throw new TextMistake("The table has no columns.", file, 1), rows);
    }

    static List<TableCell> Split(string line, int row)
    {
        var cells = new List<TableCell>();
        for (int from = 0; from <= line.Length;)
        {
            int to = line.IndexOf('|', from);
            if (to < 0) to = line.Length;
            cells.Add(new(line[from..to].Trim(), row, from + 1));
            from = to + 1;
        }
        return cells;
    }
}
