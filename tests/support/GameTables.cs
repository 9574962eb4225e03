using Mossbell.Builder;
using Mossbell.Game;

namespace Mossbell.Tests;

/// <summary>Fills a table of the game with rows written as in content/, for one test.</summary>
public static class GameTables
{
    static readonly HashSet<Type> filled = [];

    /// <summary>The path begins under Binary/, as "Item/ItemData". Of a text in two languages the Japanese one is taken.</summary>
    public static void Fill(string path, string rows)
    {
        var records = TableRecords.Read($"Binary/{path}.table", rows).First();
        TableClass.Operation<Action>(records.Table, "Clear")();
        TableClass.Operation<Func<TextResource?, bool>>(records.Table, "Setup")(new(path, TableMaker.Write(records)));
        filled.Add(records.Table);
    }

    public static void Forget()
    {
        foreach (var table in filled) TableClass.Operation<Action>(table, "Clear")();
        filled.Clear();
    }
}
