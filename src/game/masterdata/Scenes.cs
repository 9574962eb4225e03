/*
 * Maps two enums to paths: a scene to its prefab, which may be absent, and a resource category to
 * its folder. GetData takes the member's number as the row key, so the order of the members must
 * agree with the keys in the data. A missing row is logged and comes back as an empty record.
 */
namespace Mossbell.Game;

/// <summary>
/// The scenes as common sounds name them. Scene changes have numbers of their own, see <see cref="DefineScene"/>.
/// </summary>
[Folder("Scene")]
public abstract class CSceneData : Table<CSceneData.SSceneData>
{
    public static TableRows<int, SSceneData>? mSceneDataStructDic => Rows;

    public enum SCENE
    {
        /// <summary>
        /// NONE is 0, so a SCENE field left at its default means no scene.
        /// </summary>
        NONE, START, NETWORK_SETUP, SET_UP, TITLE, WORLD, MYHOME, VILLAGER, MYTOWN, SANCTUARY, FIELD, EVENT, SPIRIT_TALK, DEBUG, VIEW_CHARACTER,
        EDIT_ACTION, VIEW_FURNITURE, EDIT_STAGE, VIEW_SOUND, SELECT_EVENT, VIEW_ACTION, MAX,
    }

    public struct SSceneData
    {
        public SCENE mSCENE;
        public string? mScenePrefabPath;
    }
}

/// <summary>Folders of resources; a name is appended to the path.</summary>
[Folder("Common")]
public abstract class CResourcePathData : Table<CResourcePathData.SResourcePathData>
{
    public static TableRows<int, SResourcePathData>? mResourcePathDataStructDic => Rows;

    public enum RESOURCE_CATEGORY
    {
        /// <summary>
        /// Zero is a real category here, so an unset field reads as PREFAB_COMMON.
        /// </summary>
        PREFAB_COMMON, CHARACTER, MONSTER, EFFECT, OBJECT_TREE, UI_ATRAS, UI_TEXTURE, UI_MATERIAL, PREFAB_UI, PREFAB_UI_COMMON, PREFAB_UI_PLAYER,
        PREFAB_UI_FIELD, PREFAB_UI_WORLD, PREFAB_UI_MYTOWN, PREFAB_UI_SPIRIT, PREFAB_UI_QUEST, PREFAB_UI_PICTURE_BOOK, PREFAB_UI_TITLE,
        PREFAB_UI_HELP, PREFAB_TITLE, PREFAB_FIELD, PREFAB_SANCTUARY_HOKORA, PREFAB_SANCTUARY_FARM, PREFAB_SANCTUARY_MINE, PREFAB_WORLD,
        PREFAB_MYTOWN, PREFAB_MYHOME, PREFAB_VILLAGER, PREFAB_CUSTOMSQUARE, MAX,
    }

    public struct SResourcePathData
    {
        public RESOURCE_CATEGORY mRESOURCE_CATEGORY;
        /// <summary>
        /// Null in the empty record of a missing row, although the type carries no question mark.
        /// </summary>
        public string mPath;
    }
}
