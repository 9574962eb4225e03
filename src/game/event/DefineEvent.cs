namespace Mossbell.Game;

public static class DefineEvent
{
    /// <summary>Whether an event happens or is seen again.</summary>
    public enum MODE { NONE = -1, REAL, REPLAY }
}
