using Mossbell.Engine;

namespace Mossbell.Builder;

/// <summary>
/// A rule that the tables must keep, so that no row can break the game. The build asks every check once all tables are built.
/// A table without a file is still to come: its rows are none, and nothing is wrong with that.
/// <code>
/// public sealed class EggCheck : Check
/// {
///     public override IEnumerable&lt;TextMistake&gt; Find(Tables tables) =>
///         from egg in tables.Rows&lt;CEggData.SEggData&gt;() where egg.Value.mName == "" select egg.Mistake("An egg needs a name.");
/// }
/// </code>
/// </summary>
public abstract class Check
{
    public static IEnumerable<TextMistake> FindAll(IEnumerable<Source> sources)
    {
        var tables = Tables.Read(from source in sources where source.Path.EndsWith(".table", StringComparison.Ordinal) select (source.Path, source.Text));
        return from type in typeof(Check).Assembly.GetTypes() where type.IsSubclassOf(typeof(Check))
               from mistake in ((Check)Activator.CreateInstance(type)!).Find(tables) select mistake;
    }

    public abstract IEnumerable<TextMistake> Find(Tables tables);
}
