namespace Mossbell.Game;

/// <summary>The pages that the help screen opens.</summary>
public static class DefineHelp
{
    public enum HELP_CONTENT { NONE = -1, MAIN, QUESTION, CONTACT, CREDIT, OTHER }
}
