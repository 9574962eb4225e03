using System.Reflection;
using Mossbell.Builder;

namespace Mossbell.Tests;

/// <summary>Tables with a few rows in place of the game's own, for the time of a test.</summary>
public sealed class SmallTables : IDisposable
{
    readonly List<Type> filled = [];

    /// <summary>Fills a table from text, as it would stand in content/Binary/; the path is "Sound/SoundSeResourceData".</summary>
    public void Fill(string path, string text)
    {
        foreach (var table in TableRecords.Read($"Binary/{path}.table", text))
        {
            if (table.Language == "_en") continue;
            Call(table.Table, "Clear");
            Call(table.Table, "Setup", new TextResource(path, TableMaker.Write(table)));
            filled.Add(table.Table);
        }
    }

    /// <summary>The next test reads the game's own again.</summary>
    public void Dispose() => filled.ForEach(static t => Call(t, "Clear"));

    static void Call(Type table, string name, params object[] arguments) =>
        table.GetMethod(name, BindingFlags.Static | BindingFlags.Public | BindingFlags.FlattenHierarchy)!.Invoke(null, arguments);
}
