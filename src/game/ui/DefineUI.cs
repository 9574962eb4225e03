/*
 * Gives the user interface its shared numbers and names and holds no state. In the enums NONE is
 * -1 and the real entries count up from 0, so an entry inserted in the middle shifts all that
 * follow it up to the next explicit value. Whatever stores or indexes by these numbers depends on
 * that order.
 */
namespace Mossbell.Game;

/// <summary>The kinds of screens, layouts and atlases, and the names of the canvases' layers.</summary>
public static class DefineUI
{
    /// <summary>
    /// Indices into the canvases run from 0 to 4, so the main canvas at 3 is the fourth of the
    /// five.
    /// </summary>
    public const int UI_CANVAS_NUM_MAX = 5;
    /// <summary>The place of the main canvas in the list of canvases.</summary>
    public const int UI_CANVAS_MAIN_INDEX = 3;

    /// <summary>
    /// Six names for five canvases: the fifth has a layer for 3D besides the one for effects. They
    /// are looked up as text, so a changed spelling isn't noticed by the compiler.
    /// </summary>
    public const string
        UI_SORTING_LAYER_NAME_CANVAS_01_EFFECT = "UI_CANVAS_01_EFFECT",
        UI_SORTING_LAYER_NAME_CANVAS_02_EFFECT = "UI_CANVAS_02_EFFECT",
        UI_SORTING_LAYER_NAME_CANVAS_03_EFFECT = "UI_CANVAS_03_EFFECT",
        UI_SORTING_LAYER_NAME_CANVAS_04_EFFECT = "UI_CANVAS_04_EFFECT",
        UI_SORTING_LAYER_NAME_CANVAS_05_EFFECT = "UI_CANVAS_05_EFFECT",
        UI_SORTING_LAYER_NAME_3D = "UI_CANVAS_05_3D";

    /// <summary>Each screen of the game. <see cref="UIManager"/> makes the manager of a kind when it is first loaded.</summary>
    public enum UI_CALL_DEFINITION
    {
        /// <summary>
        /// A field that was never set holds 0, which is DIALOG_WINDOW_ERROR and not NONE; assign
        /// NONE where no screen is meant.
        /// </summary>
        NONE = -1,
        DIALOG_WINDOW_ERROR,
        DIALOG_WINDOW_DOWNLOAD,
        DIALOG_WINDOW_01,
        DIALOG_WINDOW_02,
        DIALOG_WINDOW_03,
        MESSAGE_TALK_WINDOW,
        INFORMATION,
        OBTAIN_WINDOW,
        OBTAIN_10_WINDOW,
        LEVEL_UP,
        LOVE_LEVEL_UP,
        CHOICES,
        WORKING,
        LOADING,
        SORT_FILTER,
        SERIES_FILTER,
        WATCH_2D,
        RULE,
        /// <summary>
        /// RULE is 17 and this is set to 19, so 18 belongs to no screen. Without the explicit value
        /// this entry and all below it would move down by one.
        /// </summary>
        TUTORIAL_POP = 19,
        HELP_MAIN,
        HELP_CONTACT,
        HELP_PASSWORD,
        HELP_OTHER,
        HELP_CREDIT,
        PLAYER_STATUS,
        SPIRIT_STATUS,
        SPIRIT_TOP,
        SPIRIT_ORGANIZE_SELECT_DECK,
        SPIRIT_ORGANIZE_SELECT_SPIRIT,
        SPIRIT_LIST,
        SPIRIT_POWER_UP_TOP,
        SPIRIT_POWER_UP_STAGE,
        SPIRIT_EVOLUTION_TOP,
        SPIRIT_EVOLUTION_SELECT_ORIGINAL,
        SPIRIT_EVOLUTION_STAGE,
        NPC_LIST,
        NPC_STATUS,
        NPC_3DWATCH,
        PICTURE_BOOK_TOP,
        PICTURE_BOOK_CATALOG,
        PICTURE_BOOK_CONTENT_ITEM,
        PICTURE_BOOK_CONTENT_MONSTER,
        PICTURE_BOOK_CONTENT_RECIPE,
        PICTURE_BOOK_CONTENT_FURNITURE,
        PICTURE_BOOK_CONTENT_EGG,
        PICTURE_BOOK_CONTENT_HOME,
        PICTURE_BOOK_CONTENT_SPIRIT,
        PICTURE_BOOK_MODEL_WATCH,
        FIELD_CONFIRMATION,
        FIELD_MISSION,
        FIELD_ITEM_LIST,
        FIELD_RESULT_01,
        FIELD_RESULT_02,
        MINIGAME_RESULT_01,
        MINIGAME_REWARD_OFF,
        HOKORA_RECIPE_SELECT,
        HOKORA_RECIPE_CONFIRM,
        FARM_AND_MINE_ITEM_SELECT,
        FARM_AND_MINE_ITEM_CONFIRM,
        /// <summary>
        /// Counting on from 19, this is 60. A new screen put above it would make it 61, while one
        /// added at the end of the enum moves nothing.
        /// </summary>
        WORLD_SELECTION,
        WORLD_EVENT_SELECTION,
        WORLD_SELECTION_PARTY,
        WORLD_SELECTION_DETAILS,
        WORLD_EGG,
        WORLD_MINIGAME_RANKING,
        WORLD_MINIGAME_CARD,
        WORLD_MINIGAME_AWARD_CONFIRM,
        WORLD_MINIGAME_REWARD,
        WORLD_MINIGAME_PRIZELIST_OFFLINE,
        TOWN_MAP,
        TOWN_MAP_VILLAGER,
        SHOP_FRONT,
        ITEM_HINT,
        ITEM_SHOPPING,
        ITEM_CONFIRMATION,
        FURNITURE_SHOPPING,
        FURNITURE_CONFIRMATION,
        PAINT_SHOP,
        PRESENT_ITEM_SHOPPING,
        CUSTOM_SHOPPING,
        SYMBOL_SHOPPING,
        CARPENTER_HOME,
        CARPENTER_HOME_CONFIRMATION,
        CARPENTER_SHOPPING,
        CARPENTER_MAP,
        CARPENTER_MOVE,
        CARPENTER_INFO,
        LOTTERY_PRIZE_CONFIRM,
        LOTTERY_CARD_COLLECTION,
        LOTTERY_DRAWING_LOTMACHINE,
        LOTTERY_CARD_COMPLETE,
        QUEST_STATUS,
        QUEST_RESULT,
        QUEST_LIST,
        EVENT_LIST,
        REQUEST_RESULT,
        END_CREDITS_UI,
        REVIEW,
        PHOTO,
        CONFIGURATION,
        FULLSCREEN_MESSAGE,
        FULLSCREEN_FILTER,
        /// <summary>
        /// The last value is 103. Because of the gap at 18 there are 103 screens, but an array
        /// indexed by them needs 104 places.
        /// </summary>
        NAME_INPUT,
    }

    /// <summary>Groups of atlases that are loaded and released together.</summary>
    public enum UI_ATLAS
    {
        /// <summary>
        /// The groups run from COMMON at 0 to ICON_ETC at 12; an unset field therefore means
        /// COMMON.
        /// </summary>
        NONE = -1,
        COMMON,
        ICON_CHARACTER,
        ICON_SPIRIT,
        ICON_ITEM,
        ICON_MONSTER,
        ICON_RECIPE,
        ICON_FURNITURE,
        ICON_AREA_MAP,
        ICON_AREA_MAP_OBJ,
        ICON_FIELD_CATEGORY,
        CARD_PARTS,
        TITLE,
        ICON_ETC,
    }

    /// <summary>
    /// BUTTON_01 is 0 and CONFIRMATION is 6, so the digits in the names aren't the values:
    /// BUTTON_02 is 1.
    /// </summary>
    public enum UI_DIALOG_01_TYPE { NONE = -1, BUTTON_01, BUTTON_02, ITEM_CONSUME, ITEM_HAVE, PASS_KEY_01, PASS_KEY_02, CONFIRMATION }

    /// <summary>What the button of the error dialog does.</summary>
    public enum UI_DIALOG_ERROR_MOVE_TYPE { NONE = -1, CLOSE, RETRY, TITLE, REBOOT, EXIT, MAINTENANCE, UPDATE }

    /// <summary>Who is shown beside a message, and where.</summary>
    public enum UI_MESSAGE_TYPE
    {
        /// <summary>
        /// NONE differs from the entry after it: -1 names no layout, while 0 is a layout with
        /// neither character nor name.
        /// </summary>
        NONE = -1,
        MESSAGE_CHARACTER_OFF_NAME_OFF,
        MESSAGE_CHARACTER_OFF_NAME_ON,
        MESSAGE_CHARACTER_LEFT,
        MESSAGE_CHARACTER_RIGHT,
        MESSAGE_CHARACTER_LEFT_WITH_BUTTON,
    }
}
