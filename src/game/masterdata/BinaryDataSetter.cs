using Mossbell.Engine;
using static Mossbell.Game.DefineResource;

namespace Mossbell.Game;

/// <summary>Brings all tables into memory: first those without texts, then the texts of the player's language.</summary>
public static class BinaryDataSetter
{
    public enum LANGUAGE_TYPE { JP, EN }

    static readonly string[] ARRAY_MODIFIER = ["_jp", "_en"];

    public static void LoadExceptText() => Load(TableClass.WithoutTexts, LANGUAGE_TYPE.JP);
    public static void LoadText(LANGUAGE_TYPE type) => Load(TableClass.Texts, type);

    public static void SetupExceptText() => Setup(TableClass.WithoutTexts, LANGUAGE_TYPE.JP);

    /// <summary>Replaces the texts of another language.</summary>
    public static void SetupText(LANGUAGE_TYPE type)
    {
        foreach (var table in TableClass.Texts) table.Clear();
        Setup(TableClass.Texts, type);
    }

    /// <summary>Ends the path of a text in the player's language.</summary>
    public static string GetModifier() => ARRAY_MODIFIER[(int)GameMain.LANGUAGE];

    static void Load(TableClass[] tables, LANGUAGE_TYPE type)
    {
        foreach (var table in tables) ResourceLoader.Load(PathOf(table, type), RESOURCE_CATEGORY.TEMP_RELEASE);
    }

    static void Setup(TableClass[] tables, LANGUAGE_TYPE type)
    {
        foreach (var table in tables)
        {
            var path = PathOf(table, type);
            try { table.Setup(ResourceLoader.GetDataAsTextResource(path)); }
            catch (InvalidDataException e) { SystemLog.OutputLogError($"{path} is damaged: {e.Message}"); }
        }
    }

    static string PathOf(TableClass table, LANGUAGE_TYPE type) => table.Folder.HasLanguages ? table.Path + ARRAY_MODIFIER[(int)type] : table.Path;
}
