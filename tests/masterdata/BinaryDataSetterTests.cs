/*
 * Writes a file of sixty rows for each table into a temporary folder and checks that
 * BinaryDataSetter loads and sets them up, changes the language and copes with bad files. Load
 * only brings the files in; SetupExceptText and SetupText then fill the tables and must come after
 * it. The tables are static, so they are cleared before and after each test, or rows would pass
 * from one to the next.
 */
using System.Diagnostics;
using Mossbell.Game;
using static Mossbell.Game.BinaryDataSetter;

namespace Mossbell.Tests;

public class BinaryDataSetterTests : Stage
{
    const int Rows = 60;

    readonly string content = Directory.CreateTempSubdirectory().FullName;

    public BinaryDataSetterTests()
    {
        ClearAll();
        // A table in a folder with languages gets one file for each, any other a single file
        // without an ending. The ending also goes into the texts, so that a row tells which file
        // it came from: "7 lies in_jp".
        foreach (var table in TableClass.Texts.Concat(TableClass.WithoutTexts))
            foreach (var language in table.Folder.HasLanguages ? new[] { "_jp", "_en" } : [""]) Write(table.Path + language, table.Table, language);
    }

    static void ClearAll() { foreach (var table in TableClass.Texts.Concat(TableClass.WithoutTexts)) table.Clear(); }

    void Write(string path, Type table, string text)
    {
        // The record is nested in its table and named after it, with S for the first letter:
        // CMapData holds SMapData.
        var columns = Columns.Of(table.GetNestedType("S" + table.Name[1..])!);
        using var writer = new BinaryWriter(File.Create(Directory.CreateDirectory(Path.Combine(content, Path.GetDirectoryName(path)!)).FullName + $"/{Path.GetFileName(path)}.bytes"));
        for (int key = 0; key < Rows; key++)
        {
            object record = Activator.CreateInstance(columns.Record)!;
            foreach (var field in columns.Fields) if (field.FieldType == typeof(string)) field.SetValue(record, $"{key} lies in{text}");
            // The first column is the key and is set last, over anything the loop put there.
            columns.Fields[0].SetValue(record, columns.Fields[0].FieldType.IsEnum ? Enum.ToObject(columns.Fields[0].FieldType, key) : key);
            // Grouped tables have another format, known by the name of their base class. Each
            // group gets one record here.
            if (table.BaseType!.Name.StartsWith("Group", StringComparison.Ordinal)) RecordWriter.WriteGroup(writer, columns, key, [record]);
            else RecordWriter.Write(writer, columns, record);
        }
    }

    void Load(LANGUAGE_TYPE language)
    {
        Resources.Open(content);
        ResourceLoader.Initialize();
        LoadExceptText();
        // Loading goes on in pieces, so the loader is driven until nothing is waiting.
        LoadText(language);
        while (!ResourceLoader.IsEndAll()) ResourceLoader.UpdateInHaste();
    }

    [Fact]
    public void All_tables_are_read_in_a_language_and_the_texts_again_in_another()
    {
        Load(LANGUAGE_TYPE.JP);
        var fastest = TimeSpan.MaxValue; // the machine may be busy with other things
        for (int attempt = 0; attempt < 3; attempt++)
        {
            // Clearing stays outside the measured time. The files remain loaded, so each attempt
            // measures the setup alone.
            ClearAll();
            long start = Stopwatch.GetTimestamp();
            SetupExceptText();
            SetupText(LANGUAGE_TYPE.JP);
            fastest = TimeSpan.FromTicks(Math.Min(fastest.Ticks, Stopwatch.GetElapsedTime(start).Ticks));
        }
        Assert.True(fastest.TotalMilliseconds < 150, $"It took {fastest.TotalMilliseconds} ms.");
        Assert.Equal((Rows, Rows, "7 lies in_jp"), (CMapData.Length, CQuestEventData.Length, CCharacterNameText.GetData(7).mCharacterName));
        Assert.Equal("7 lies in", CFieldMiniGameItemGroupNameText.GetData(7).mPrize_Item_Group_Name);

        // The tables aren't cleared in between: the English texts must take the place of the
        // Japanese ones.
        Load(LANGUAGE_TYPE.EN);
        SetupText(LANGUAGE_TYPE.EN);
        Assert.Equal("7 lies in_en", CCharacterNameText.GetData(7).mCharacterName);
    }

    [Fact]
    public void A_damaged_or_missing_table_is_told_and_the_others_load()
    {
        // Two bytes are too few for a record. This must be told as an error, while the missing
        // file below is not, which is why a single error is expected.
        File.WriteAllBytes(Path.Combine(content, "Binary/Common/MapData.bytes"), [255, 255]);
        File.Delete(Path.Combine(content, "Binary/Common/LinkUrl.bytes"));
        Load(LANGUAGE_TYPE.JP);

        SetupExceptText();

        Assert.Contains("Binary/Common/MapData", Assert.Single(TakeErrors()));
        Assert.All(TableClass.WithoutTexts, static t => Assert.Equal(t.Table != typeof(CMapData) && t.Table != typeof(CLinkUrl), TableClass.Operation<Func<bool>>(t.Table, "IsSetupEnd")()));
    }

    public override void Dispose()
    {
        ClearAll();
        Directory.Delete(content, true);
        base.Dispose();
    }
}
