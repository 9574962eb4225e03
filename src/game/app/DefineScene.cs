/*
 * Names the scenes and gives the resource path of each one's template. SCENE values are compared
 * by size, as FadeSystem.ContinueCheck does, so where a member stands matters as much as its name.
 * A new scene needs a member before MAX and a path of its own.
 */
namespace Mossbell.Game;

public static class DefineScene
{
    /// <summary>The order counts: from <see cref="TITLE"/> on the player's state is saved, from <see cref="WORLD"/> on a loading window is shown.</summary>
    public enum SCENE
    {
        NONE = -1,
        SET_UP, SET_UP_BUNDLE, START, TITLE,
        WORLD, MYHOME, VILLAGER, MYTOWN, SANCTUARY, FIELD, EVENT, SPIRIT_TALK,
        /// <summary>
        /// FadeSystem.ContinueCheck treats DEBUG to VIEW_SOUND as one range without fades, so a
        /// member put between them stops fading too; SELECT_EVENT lies just outside.
        /// </summary>
        DEBUG, VIEW_CHARACTER, EDIT_ACTION, VIEW_FURNITURE, EDIT_STAGE, VIEW_SOUND, SELECT_EVENT, VIEW_ACTION,
        /// <summary>
        /// Counting from SET_UP as 0, this comes to 20, the number of real scenes.
        /// </summary>
        MAX,
    }

    public const string
        SCENE_PATH_SET_UP = "Prefabs/Scene/SetUpScene",
        SCENE_PATH_SET_UP_BUNDLE = "Prefabs/Scene/SetUpBundleScene",
        SCENE_PATH_START = "Prefabs/Scene/StartScene",
        SCENE_PATH_TITLE = "Prefabs/Scene/TitleScene",
        SCENE_PATH_WORLD = "Prefabs/Scene/WorldScene",
        SCENE_PATH_MYHOME = "Prefabs/Scene/MyHomeScene",
        SCENE_PATH_VILLAGER = "Prefabs/Scene/VillagerScene",
        SCENE_PATH_MYTOWN = "Prefabs/Scene/MyTownScene",
        SCENE_PATH_SANCTUARY = "Prefabs/Scene/SanctuaryScene",
        SCENE_PATH_FIELD = "Prefabs/Scene/FieldScene",
        SCENE_PATH_EVENT = "Prefabs/Scene/EventScene",
        SCENE_PATH_SPIRIT_TALK = "Prefabs/Scene/SpiritTalkScene",
        SCENE_PATH_DEBUG = "Prefabs/Scene/Debug/DebugScene",
        SCENE_PATH_VIEW_CHARACTER = "Prefabs/Scene/Debug/ViewCharacterScene",
        SCENE_PATH_EDIT_ACTION = "Prefabs/Scene/Debug/EditActionScene",
        SCENE_PATH_VIEW_FURNITURE = "Prefabs/Scene/Debug/ViewFurnitureScene",
        SCENE_PATH_EDIT_STAGE = "Prefabs/Scene/Debug/EditStageScene",
        SCENE_PATH_VIEW_SOUND = "Prefabs/Scene/Debug/ViewSoundScene",
        SCENE_PATH_SELECT_EVENT = "Prefabs/Scene/Debug/SelectEventScene",
        SCENE_PATH_VIEW_ACTION = "Prefabs/Scene/Debug/ViewActionScene";
}
