/*
 * Cuts a table's text into headers and rows of cells, each with its place for messages about
 * mistakes. The first line that is neither blank nor a remark gives the headers, and Read
 * remembers how many columns each heading stands for. Spread widens the cells of later rows by the
 * same counts, so a row's cells match the headers index by index. TableRecords relies on that, and
 * uses Count for its own ranges.
 */
using System.Text.RegularExpressions;
using Mossbell.Engine;

namespace Mossbell.Builder;

/// <summary>
/// Default is null without a "=", but "" if nothing follows it.
/// </summary>
public sealed record TableHeader(string Name, string? Default, int Row, int Column);
/// <summary>
/// Column counts from 1 and is where the cell begins, before blanks are trimmed.
/// </summary>
public sealed record TableCell(string Text, int Row, int Column);
public sealed record TableRow(int Number, List<TableCell> Cells);

/// <summary>
/// A text of rows and columns divided by "|". Lines that begin with "#" are for people. "mSkill1..5" or "mSkill01..05" heads five columns:
/// under it "101..103" counts up to its end and stays there, and anything else is the same for all.
/// </summary>
public sealed partial record TableText(string File, List<TableHeader> Headers, List<TableRow> Rows)
{
    public static TableText Read(string text, string file)
    {
        List<TableHeader>? headers = null;
        int[] columns = []; // for each cell of the first line
        var rows = new List<TableRow>();
        int number = 0;
        foreach (var line in text.EnumerateLines())
        {
            // Skipped lines count too, so that numbers match the file.
            number++;
            // The blank test must come first, as a blank line has no first character to look at.
            if (line.IsWhiteSpace() || line.TrimStart()[0] == '#') continue;
            var cells = Split(line.ToString(), number);
            if (headers is null)
            {
                // "mId | mSkill1..5" gives six headers and the counts 1 and 5.
                var named = cells.ConvertAll(HeadersOf);
                (headers, columns) = ([.. named.SelectMany(static h => h)], [.. named.Select(static h => h.Count)]);
                // Checked after counting out, so mSkill3 beside mSkill1..5 is found.
                if (headers.GroupBy(static h => h.Name).FirstOrDefault(static g => g.Count() > 1) is { } twice) throw new TextMistake($"The column {twice.Key} is there twice.", file, number, twice.Last().Column);
                continue;
            }
            // Compares cells as written, before they spread; empty ones need their bar too.
            if (cells.Count != columns.Length) throw new TextMistake($"The row has {cells.Count} cells, the table {columns.Length} columns.", file, number);
            rows.Add(new(number, [.. cells.SelectMany((cell, i) => Spread(cell, columns[i]))]));
        }
        return new(file, headers ?? throw new TextMistake("The table has no columns.", file, 1), rows);
    }

    /// <summary>The numbers of "5..9", or none.</summary>
    public static IEnumerable<int> Count(string text) =>
        Range.Match(text) is { Success: true } r && int.Parse(r.Groups[2].Value) is var from ? Enumerable.Range(from, Math.Max(int.Parse(r.Groups[3].Value) - from + 1, 0)) : [];

    static List<TableHeader> HeadersOf(TableCell cell)
    {
        var (name, otherwise) = cell.Text.Split('=', 2) is [var first, var second] ? (first.Trim(), second.Trim()) : (cell.Text, null);
        var counted = Range.Match(name).Groups;
        // The first number's width sets the zeros: 01..05 gives 01, 02 and so on, 8..10 gives 8,
        // 9, 10.
        var names = Count(name).Select(n => counted[1].Value + $"{n}".PadLeft(counted[2].Length, '0')).ToList();
        return (names.Count > 0 ? names : [name]).ConvertAll(n => new TableHeader(n, otherwise, cell.Row, cell.Column));
    }

    static IEnumerable<TableCell> Spread(TableCell cell, int columns)
    {
        // Under a single column a range stays as text, which lets a key such as 5..9 reach
        // TableRecords. Under five, 101..103 gives 101, 102, 103, 103, 103.
        int[] numbers = columns > 1 ? [.. Count(cell.Text)] : [];
        for (int i = 0; i < columns; i++) yield return numbers.Length == 0 ? cell : cell with { Text = numbers[Math.Min(i, numbers.Length - 1)].ToString() };
    }

    /// <summary>
    /// The lazy first group leaves all digits to the second; a greedy one would take the 0 of
    /// mSkill01.
    /// </summary>
    [GeneratedRegex(@"^(.*?)(\d+)\.\.(\d+)$")] private static partial Regex Range { get; }

    static List<TableCell> Split(string line, int row)
    {
        var cells = new List<TableCell>();
        // The end itself is included, so a bar at the end of a line yields a last, empty cell.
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
