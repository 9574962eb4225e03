/*
 * Maps each screen's identifier to the class that manages it and to whether that manager outlives
 * a scene change. Load looks an identifier up in the table and calls Create, which finds the class
 * by its name through reflection and makes an instance. Open asks IsBuilt to tell a screen that
 * was not loaded from one whose class doesn't exist. CleanUpDictionary reads IsKept to decide
 * which managers to forget. The table itself makes no managers, so a row costs nothing until its
 * screen is loaded.
 */
using Mossbell.Engine;
using static Mossbell.Game.DefineUI.UI_CALL_DEFINITION;

namespace Mossbell.Game;

public static partial class UIManager
{
    /// <param name="Manager">The class that brings up the screen.</param>
    /// <param name="IsKept">Stays when the scene changes, with its state.</param>
    readonly record struct ScreenKind(string Manager, bool IsKept = false)
    {
        /// <summary>
        /// Joins UIManager's own namespace and the name from the table, so "UIRuleManager" is
        /// looked up as "Mossbell.Game.UIRuleManager" in the assembly that holds UIManager. The
        /// match is exact, including upper and lower case, and a class in another namespace or
        /// assembly isn't found. GetType gives null for an unknown name instead of throwing, and
        /// that null is what IsBuilt and Create rely on. The lookup runs anew at each access;
        /// nothing is cached.
        /// </summary>
        Type? Class => typeof(UIManager).Assembly.GetType($"{typeof(UIManager).Namespace}.{Manager}");

        /// <summary>
        /// True when a class of that name exists, which says nothing about whether the screen has
        /// been loaded or opened. It makes no instance, so asking has no side effect.
        /// </summary>
        public bool IsBuilt => Class is not null;

        /// <summary>
        /// Each call makes a new manager and remembers none. Load is what keeps the single instance
        /// per screen, by storing the result in mDictionaryCalledUI, so call this only through Load
        /// or a second manager for the same screen comes to life.
        /// </summary>
        public UIClassBase? Create()
        {
            // CreateInstance needs a public constructor without parameters, and the cast needs a
            // class derived from UIClassBase. A class that breaks either rule throws here, at the
            // first Load of its screen, since the compiler can't check a name held in a string.
            if (Class is { } type) return (UIClassBase)Activator.CreateInstance(type)!;
            // A missing class is a warning and a null, not an exception, so a row may stand in the
            // table before its class is written. Load passes the null on to its caller.
            Log.Warning($"There is no {Manager} yet.");
            return null;
        }
    }

    /// <summary>
    /// The class names are strings, so renaming a manager class means changing its row by hand; the
    /// compiler won't notice. Copy the spelling of the class and don't derive it from the key:
    /// SYMBOL_SHOPPING belongs to UISimbolShoppingManager. Writing a key twice raises no error, and
    /// the later row wins. A row without IsKept is dropped by CleanUpDictionary: WORKING gets a new
    /// manager at its next Load, while LOADING keeps the old one with its state. An identifier that
    /// has no row makes Load log an error and return null.
    /// </summary>
    static Dictionary<DefineUI.UI_CALL_DEFINITION, ScreenKind> mScreens = new()
    {
        [DIALOG_WINDOW_ERROR] = new("UIWindowDialogErrorManager", IsKept: true),
        [DIALOG_WINDOW_DOWNLOAD] = new("UIWindowDialogDownloadConfirmManager", IsKept: true),
        [DIALOG_WINDOW_01] = new("UIWindowDialog01Manager", IsKept: true),
        [DIALOG_WINDOW_02] = new("UIWindowDialog02Manager", IsKept: true),
        [DIALOG_WINDOW_03] = new("UIWindowDialog03Manager", IsKept: true),
        [MESSAGE_TALK_WINDOW] = new("UIMessageSystemTalkManager", IsKept: true),
        [INFORMATION] = new("UIInformationManager", IsKept: true),
        [OBTAIN_WINDOW] = new("UIObtainingManager", IsKept: true),
        [OBTAIN_10_WINDOW] = new("UIObtaining10Manager", IsKept: true),
        [LEVEL_UP] = new("UILevelUpManager", IsKept: true),
        [LOVE_LEVEL_UP] = new("UILovelityLevelUpManager", IsKept: true),
        [CHOICES] = new("UIChoicesManager", IsKept: true),
        [WORKING] = new("UIWorkingManager"),
        [LOADING] = new("UILoadingManager", IsKept: true),
        [SORT_FILTER] = new("UISortFilterManager", IsKept: true),
        [SERIES_FILTER] = new("UIFilterFurnitureSeriesManager", IsKept: true),
        [WATCH_2D] = new("UI2DWatchManager"),
        [RULE] = new("UIRuleManager", IsKept: true),
        [TUTORIAL_POP] = new("UITutorialPopupManager", IsKept: true),
        [HELP_MAIN] = new("UIHelpMainMenuManager"),
        [HELP_CONTACT] = new("UIHelpContactManager"),
        [HELP_PASSWORD] = new("UIHelpPasswordManager"),
        [HELP_OTHER] = new("UIHelpOtherManager"),
        [HELP_CREDIT] = new("UIHelpCreditManager"),
        [PLAYER_STATUS] = new("UIPlayerStatusManager"),
        [SPIRIT_STATUS] = new("UISpiritStatusManager", IsKept: true),
        [SPIRIT_TOP] = new("UISpiritTopManager"),
        [SPIRIT_ORGANIZE_SELECT_DECK] = new("UISpiritOrganizeSelectDeckManager"),
        [SPIRIT_ORGANIZE_SELECT_SPIRIT] = new("UISpiritOrganizeSelectSpiritManager"),
        [SPIRIT_LIST] = new("UISpiritListManager"),
        [SPIRIT_POWER_UP_TOP] = new("UISpiritPowerUpTopManager"),
        [SPIRIT_POWER_UP_STAGE] = new("UISpiritPowerUpStageManager"),
        [SPIRIT_EVOLUTION_TOP] = new("UISpiritEvolutionTopManager"),
        [SPIRIT_EVOLUTION_SELECT_ORIGINAL] = new("UISpiritEvolutionSelectOriginalManager"),
        [SPIRIT_EVOLUTION_STAGE] = new("UISpiritEvolutionStageManager"),
        [NPC_LIST] = new("UINpcListManager"),
        [NPC_STATUS] = new("UINpcStatusManager"),
        [NPC_3DWATCH] = new("UINpc3DWatchManager"),
        [PICTURE_BOOK_TOP] = new("UIPictureBookTopManager"),
        [PICTURE_BOOK_CATALOG] = new("UIPictureBookCatalogManager"),
        [PICTURE_BOOK_CONTENT_ITEM] = new("UIPictureBookContentItemManager"),
        [PICTURE_BOOK_CONTENT_MONSTER] = new("UIPictureBookContentMonsterManager"),
        [PICTURE_BOOK_CONTENT_RECIPE] = new("UIPictureBookContentRecipeManager"),
        [PICTURE_BOOK_CONTENT_FURNITURE] = new("UIPictureBookContentFurnitureManager"),
        [PICTURE_BOOK_CONTENT_EGG] = new("UIPictureBookContentEggManager"),
        [PICTURE_BOOK_CONTENT_HOME] = new("UIPictureBookContentHomeManager"),
        [PICTURE_BOOK_CONTENT_SPIRIT] = new("UIPictureBookContentSpiritManager"),
        [FIELD_CONFIRMATION] = new("UIFieldConfirmationManager"),
        [FIELD_MISSION] = new("UIFieldMissionManager"),
        [FIELD_ITEM_LIST] = new("UIFieldItemListManager"),
        [FIELD_RESULT_01] = new("UIFieldResult01Manager"),
        [FIELD_RESULT_02] = new("UIFieldResult02Manager"),
        [MINIGAME_RESULT_01] = new("UIMinigameResult01Manager", IsKept: true),
        [MINIGAME_REWARD_OFF] = new("UIMinigameRewardOffManager", IsKept: true),
        [HOKORA_RECIPE_SELECT] = new("UIHokoraRecipeSelectManager"),
        [HOKORA_RECIPE_CONFIRM] = new("UIHokoraRecipeConfirmManager"),
        [FARM_AND_MINE_ITEM_SELECT] = new("UISanctuaryItemSelectManager"),
        [FARM_AND_MINE_ITEM_CONFIRM] = new("UISanctuaryItemConfirmManager"),
        [WORLD_SELECTION] = new("UIWorldSelectionManager"),
        [WORLD_EVENT_SELECTION] = new("UIWorldEventSelectionManager"),
        [WORLD_SELECTION_PARTY] = new("UIWorldSelectionPartyManager"),
        [WORLD_SELECTION_DETAILS] = new("UIWorldSelectionDetailsManager"),
        [WORLD_EGG] = new("UIWorldEggManager"),
        [WORLD_MINIGAME_RANKING] = new("UIWorldMinigameRankingManager", IsKept: true),
        [WORLD_MINIGAME_CARD] = new("UIWorldMinigameCardManager", IsKept: true),
        [WORLD_MINIGAME_AWARD_CONFIRM] = new("UIWorldMinigamePrizeListManager", IsKept: true),
        [WORLD_MINIGAME_REWARD] = new("UIWorldMinigameRewardManager", IsKept: true),
        [WORLD_MINIGAME_PRIZELIST_OFFLINE] = new("UIWorldMinigamePrizeListOfflineManager", IsKept: true),
        [TOWN_MAP] = new("UITownMapManager"),
        [TOWN_MAP_VILLAGER] = new("UITownMapVillagerManager"),
        [SHOP_FRONT] = new("UIShopFrontManager"),
        [ITEM_HINT] = new("UIItemHintManager", IsKept: true),
        [ITEM_SHOPPING] = new("UIItemShoppingManager", IsKept: true),
        [ITEM_CONFIRMATION] = new("UIConfirmationManager", IsKept: true),
        [FURNITURE_SHOPPING] = new("UIFurnitureShoppingManager"),
        [FURNITURE_CONFIRMATION] = new("UIFurnitureConfirmationManager"),
        [PAINT_SHOP] = new("UIPaintShopManager"),
        [PRESENT_ITEM_SHOPPING] = new("UIPresentItemShoppingManager"),
        [CUSTOM_SHOPPING] = new("UICustomShoppingManager"),
        [SYMBOL_SHOPPING] = new("UISimbolShoppingManager"),
        [CARPENTER_HOME] = new("UICarpenterHomeManager"),
        [CARPENTER_HOME_CONFIRMATION] = new("UICarpenterHomeConfirmationManager"),
        [CARPENTER_SHOPPING] = new("UICarpenterShoppingManager"),
        [CARPENTER_MAP] = new("UICarpenterMapManager"),
        [CARPENTER_MOVE] = new("UICarpenterMoveManager"),
        [CARPENTER_INFO] = new("UICarpenterInformationManager"),
        [LOTTERY_PRIZE_CONFIRM] = new("UIPrizeConfirmManager"),
        [LOTTERY_CARD_COLLECTION] = new("UICardCollectionManager"),
        [LOTTERY_DRAWING_LOTMACHINE] = new("UILotMachineDrawingManager"),
        [LOTTERY_CARD_COMPLETE] = new("UICardCompleteManager"),
        [QUEST_STATUS] = new("UIQuestStatusManager", IsKept: true),
        [QUEST_RESULT] = new("UIQuestResultManager"),
        [QUEST_LIST] = new("UIQuestListManager"),
        [EVENT_LIST] = new("UIQuestEventListManager"),
        [REQUEST_RESULT] = new("UIRequestResultManager"),
        [END_CREDITS_UI] = new("UIEndCreditsManager", IsKept: true),
        [REVIEW] = new("UIReviewManager"),
        [PHOTO] = new("UIPlayerPhotoManager", IsKept: true),
        [CONFIGURATION] = new("UIConfigurationManager", IsKept: true),
        [FULLSCREEN_MESSAGE] = new("UIFullScreenTextManager"),
        [FULLSCREEN_FILTER] = new("UIFullScreenManager"),
        [NAME_INPUT] = new("UIPlayerNameInputManager"),
    };
}
