namespace Mossbell.Game;

/// <summary>Brings all tables into memory: first those without texts, then the texts of the player's language.</summary>
public static partial class BinaryDataSetter
{
    public enum LANGUAGE_TYPE { JP, EN }

    public static void LoadExceptText() { }
    public static void SetupExceptText() { }
    public static void LoadText(LANGUAGE_TYPE type) { }
    public static void SetupText(LANGUAGE_TYPE type) { }

    /// <summary>Ends the path of a text table in the player's language.</summary>
    public static string GetModifier() => GameMain.LANGUAGE == LANGUAGE_TYPE.JP ? "_jp" : "_en";
}
