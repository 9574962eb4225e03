using Mossbell.Builder;

namespace Mossbell.Tests;

/// <summary>What a check says to small tables, by their paths under Binary/.</summary>
public static class Checking
{
    public static string[] Mistakes<TCheck>(params (string Path, string Text)[] tables) where TCheck : Check, new() =>
        [.. new TCheck().Find(Tables.Read(tables.Select(static t => ($"Binary/{t.Path}.table", t.Text)))).Select(static m => $"{Path.GetFileNameWithoutExtension(m.File)} {m.Row}: {m.Bare}")];
}
