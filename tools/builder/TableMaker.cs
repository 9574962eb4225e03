using Mossbell.Game;

namespace Mossbell.Builder;

/// <summary>
/// Writes the game's tables from text. The file's path names the table, see <see cref="FolderAttribute"/>.
/// <code>
/// mEggId | mLandId=-1 | mName
/// 1      | 3          | Speckled egg
/// 2      |            | Plain egg
/// </code>
/// The first line names columns, with what an empty cell means. Without that it means -1 for another table's key, an
/// absent text where the record allows it (string?), else 0, no or a text without letters; so do columns that aren't named.
/// The name of another column stands for what the row has there, as in mNameId=mEGG_ID.
/// Cells hold numbers, texts, yes and no, or names of an enum; "\n" is a new line. The key * makes a row for each member
/// of the key's enum that has none yet, and 5..9 does so for these numbers. In such rows "Motions/Box/{idle,open}", "Blow_{1..3}"
/// or "Actions/Sprout/{MONSTER_ACTION}" goes along: the first row takes the first name, number or member, and so on. "{MONSTER_ACTION.UNIQUE_01}" begins with that member.
/// A table in two languages has each text twice, as mText_jp and mText_en, and none is left out; "" is a text without letters.
/// </summary>
public sealed class TableMaker : Maker
{
    public override string Ending => ".table";
    public override string Version => base.Version + typeof(GameMain).Assembly.ManifestModule.ModuleVersionId;

    public override void Make(Source source, Products products)
    {
        foreach (var table in TableRecords.Read(source.Path, source.Text)) products.Write(source.Name + table.Language + ".bytes", Write(table));
    }

    public static byte[] Write(TableRecords table)
    {
        var bytes = new MemoryStream();
        using var writer = new BinaryWriter(bytes);
        if (!table.IsGrouped) foreach (var row in table.Rows) RecordWriter.Write(writer, table.Columns, row.Record);
        else foreach (var group in table.Rows.GroupBy(static r => r.Key)) RecordWriter.WriteGroup(writer, table.Columns, (int)group.Key, [.. group.Select(static r => r.Record)]);
        return bytes.ToArray();
    }
}
