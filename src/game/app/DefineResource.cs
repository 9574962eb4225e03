namespace Mossbell.Game;

/// <summary>Where resources are found, and how long they stay.</summary>
public static class DefineResource
{
    /// <summary>When a loaded resource is let go.</summary>
    public enum RESOURCE_CATEGORY
    {
        NONE,
        /// <summary>Stays for the whole run.</summary>
        COMMON,
        /// <summary>Goes at the second scene change from now, unless somebody asks for it again in between.</summary>
        TEMP,
        TEMP_OLD,
        /// <summary>Goes at the next scene change.</summary>
        TEMP_RELEASE,
        EVENT,
        /// <summary>Stays for the whole run.</summary>
        UI,
        EFFECT,
        MAX,
    }

    public const string
        PATH_PREFAB_COMMON = "Prefabs/Common/",
        PATH_CHARACTER = "Character/",
        PATH_MONSTER = "Monster/",
        PATH_OBJECT_TREE = "Object/tree/",
        PATH_EFFECT = "Effect/",
        PATH_UI_ATLAS = "UI/Atlas/",
        PATH_UI_TEXTURE = "UI/Textures/",
        PATH_UI_MATERIAL = "UI/Textures/Materials/",
        PATH_PREFAB_UI = "Prefabs/UI/",
        PATH_PREFAB_UI_COMMON = "Prefabs/UI/Common/",
        PATH_PREFAB_UI_PLAYER = "Prefabs/UI/Player/",
        PATH_PREFAB_UI_FIELD = "Prefabs/UI/Field/",
        PATH_PREFAB_UI_MYTOWN = "Prefabs/UI/MyTown/",
        PATH_PREFAB_UI_SPIRIT = "Prefabs/UI/Spirit/",
        PATH_PREFAB_UI_WORLD = "Prefabs/UI/World/",
        PATH_PREFAB_UI_QUEST = "Prefabs/UI/Quest/",
        PATH_PREFAB_UI_PICTURE_BOOK = "Prefabs/UI/PictureBook/",
        PATH_PREFAB_UI_TITLE = "Prefabs/UI/Title/",
        PATH_PREFAB_UI_HELP = "Prefabs/UI/Help/",
        PATH_PREFAB_TITLE = "Prefabs/Title/",
        PATH_PREFAB_FIELD = "Prefabs/Field/",
        PATH_PREFAB_SANCTUARY_HOKORA = "Prefabs/Sanctuary/Hokora/",
        PATH_PREFAB_SANCTUARY_FARM = "Prefabs/Sanctuary/Farm/",
        PATH_PREFAB_SANCTUARY_MINE = "Prefabs/Sanctuary/Mine/",
        PATH_PREFAB_MYTOWN = "Prefabs/MyTown/",
        PATH_PREFAB_MYHOME = "Prefabs/MyHome/",
        PATH_PREFAB_VILLAGER = "Prefabs/Villager/",
        PATH_PREFAB_WORLD = "Prefabs/World/";

    /// <summary>What a category becomes when its scene is left.</summary>
    public static RESOURCE_CATEGORY Aged(this RESOURCE_CATEGORY category) => category switch
    {
        RESOURCE_CATEGORY.TEMP => RESOURCE_CATEGORY.TEMP_OLD,
        RESOURCE_CATEGORY.TEMP_OLD => RESOURCE_CATEGORY.TEMP_RELEASE,
        _ => category,
    };

    /// <summary>What the category of something loaded becomes when somebody asks for it again: only what was about to go changes.</summary>
    public static RESOURCE_CATEGORY Renewed(this RESOURCE_CATEGORY category, RESOURCE_CATEGORY requested) =>
        category is RESOURCE_CATEGORY.TEMP_OLD or RESOURCE_CATEGORY.TEMP_RELEASE ? requested : category;
}
