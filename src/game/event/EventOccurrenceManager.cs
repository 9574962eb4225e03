namespace Mossbell.Game;

/// <summary>Lets a story event come in between two scenes.</summary>
public static class EventOccurrenceManager
{
    /// <summary>True when an event takes the place of the next scene.</summary>
    public static bool CheckMapOutEvent(DefineScene.SCENE now, DefineScene.SCENE next) => false;
    public static bool CheckMapInEvent(DefineScene.SCENE next) => false;
}
