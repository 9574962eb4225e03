namespace Mossbell.Game;

/// <summary>Lets a story event come in between two scenes.</summary>
public static class EventOccurrenceManager
{
    /// <summary>True when an event takes the place of the next scene.</summary>
    public static bool CheckMapOutEvent(DefineScene.SCENE now, DefineScene.SCENE next) => false;
    public static bool CheckMapInEvent(DefineScene.SCENE next) => false;
    /// <summary>True when the story goes on with a talk to that character.</summary>
    public static bool CheckTalkEvent(int character_id) => false;
    /// <summary>True when it goes on as the player enters a building, or leaves it.</summary>
    public static bool CheckBuildingOpenEvent(CTownBuildingCategoryData.BUILDING_CATEGORY category, DefineScene.SCENE now) => false;
    public static bool CheckBuildingCloseEvent(CTownBuildingCategoryData.BUILDING_CATEGORY category, DefineScene.SCENE now) => false;
}
