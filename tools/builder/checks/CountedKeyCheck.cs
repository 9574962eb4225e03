using System.Reflection;
using Mossbell.Engine;
using Mossbell.Game;

namespace Mossbell.Builder;

/// <summary>A table whose keys code counts through has no gap, and one whose keys are an enum's has a row for every member.</summary>
public sealed class CountedKeyCheck : Check
{
    public override IEnumerable<TextMistake> Find(Tables tables) =>
        from file in tables.Files where file.Language != "_en"
        let key = file.Columns.Fields[0].FieldType
        let wanted = key.IsEnum ? TableRecords.MembersOf(key).Select(Convert.ToInt32) : file.Table.IsDefined(typeof(CountedAttribute)) ? Enumerable.Range(0, file.Rows.Count) : []
        from missing in wanted.Except(file.Rows.Select(static r => Convert.ToInt32(r.Key)))
        select new TextMistake($"The row {(key.IsEnum ? Enum.GetName(key, missing) : missing)} is missing.", file.File, 1);
}
