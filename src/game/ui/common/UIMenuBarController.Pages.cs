/*
 * Lists the menu bar's pages as data, with what each icon shows, what has to be loaded and how the
 * page opens. The bar makes one icon for each entry, loads its screens and atlases, calls Open
 * with a callback for closing, and runs the action that it gets back while the page is open.
 * IsAllowed adds conditions from the player's progress, but an entry without Open stays shut
 * whatever it says.
 */
using static Mossbell.Game.CCommonUiText;
using static Mossbell.Game.CCommonUiText.COMMON_UI_TEXT;
using static Mossbell.Game.CUiEtcAtlasData;
using static Mossbell.Game.CUiEtcAtlasData.ICON_ETC;
using static Mossbell.Game.DefineUI;
using static Mossbell.Game.DefineUI.UI_CALL_DEFINITION;

namespace Mossbell.Game;

public sealed partial class UIMenuBarController
{
    /// <summary>A page behind an icon.</summary>
    /// <param name="Screens">Loaded before it opens, as are the atlases.</param>
    /// <param name="Open">Opens the page, which calls back once it has closed. Returns what it does in each frame. Without it the icon is grey.</param>
    sealed record Page(MENU_BAR_STATE State, ICON_ETC Icon, COMMON_UI_TEXT Label, UI_CALL_DEFINITION[] Screens, UI_ATLAS[] Atlases, Func<UIMenuBarController, Action, Action>? Open);

    /// <summary>
    /// Fills the place of an action where a frame needs no work: for pages that the bar need not
    /// drive, and for its HIDDEN state.
    /// </summary>
    static readonly Action nothing = static () => { };

    /// <summary>In the order of the icons. The notices open in the browser, so they are no page.</summary>
    static readonly Page[] pages =
    [
        new(MENU_BAR_STATE.MAP, ICON_BUTTON_MAP, UI_TEXT_MAP, [TOWN_MAP, TOWN_MAP_VILLAGER], [], null),
        new(MENU_BAR_STATE.ITEM, ICON_BUTTON_ITEM, UI_TEXT_ITEM, [], [], null),
        new(MENU_BAR_STATE.QUEST, ICON_BUTTON_QUEST, UI_TEXT_QUEST, [QUEST_LIST, EVENT_LIST], [UI_ATLAS.ICON_CHARACTER], null),
        new(MENU_BAR_STATE.PLAYER_STATUS, ICON_BUTTON_STATUS, UI_TEXT_STATUS, [PLAYER_STATUS], [], static (_, closed) =>
        {
            // Initialize hands over the callback before the page opens. Without that callback the
            // bar would never learn of the closing and would stay in the page's state.
            var page = new PlayerStatusMenuManager();
            page.Initialize(closed);
            page.Open();
            return nothing;
        }),
        new(MENU_BAR_STATE.SPIRIT_MENU, ICON_BUTTON_SPIRIT, UI_TEXT_SPIRIT,
            [SPIRIT_TOP, SPIRIT_ORGANIZE_SELECT_DECK, SPIRIT_ORGANIZE_SELECT_SPIRIT, SPIRIT_LIST, SPIRIT_POWER_UP_TOP, SPIRIT_POWER_UP_STAGE,
                SPIRIT_EVOLUTION_TOP, SPIRIT_EVOLUTION_SELECT_ORIGINAL, SPIRIT_EVOLUTION_STAGE], [UI_ATLAS.ICON_SPIRIT], null),
        new(MENU_BAR_STATE.VILLAGER, ICON_BUTTON_VILLAGER, UI_TEXT_VILLAGERS, [NPC_LIST, NPC_STATUS, WATCH_2D, NPC_3DWATCH], [UI_ATLAS.ICON_CHARACTER], null),
        new(MENU_BAR_STATE.PICTURE_BOOK, ICON_BUTTON_PICUTRE_BOOK, UI_TEXT_PICTURE_BOOK,
            [PICTURE_BOOK_TOP, PICTURE_BOOK_CATALOG, PICTURE_BOOK_CONTENT_ITEM, PICTURE_BOOK_CONTENT_MONSTER, PICTURE_BOOK_CONTENT_RECIPE, PICTURE_BOOK_CONTENT_FURNITURE,
                PICTURE_BOOK_CONTENT_EGG, PICTURE_BOOK_CONTENT_HOME, PICTURE_BOOK_CONTENT_SPIRIT, NPC_3DWATCH, WATCH_2D, EVENT_LIST],
            [UI_ATLAS.ICON_SPIRIT, UI_ATLAS.ICON_RECIPE, UI_ATLAS.ICON_MONSTER], null),
        new(MENU_BAR_STATE.NONE, ICON_BUTTON_NOTICE, UI_TEXT_NOTICE, [], [], static (_, closed) =>
        {
            // The callback runs for either answer: after yes just before the browser opens, after
            // no as the cancel action. The bar opens this entry without changing its state, so the
            // returned action is not used.
            UIManager.AskForSite(CLinkUrl.LINK_ENUM.INFO_SITE, closed);
            return nothing;
        }),
        new(MENU_BAR_STATE.HELP, ICON_BUTTON_HELP, UI_TEXT_HELP, [HELP_MAIN, HELP_CONTACT, HELP_PASSWORD, HELP_OTHER, HELP_CREDIT], [], static (_, closed) =>
        {
            // Starts through its main state instead of an Open call, but here too the callback has
            // to be handed over first.
            var page = new HelpManager();
            page.Initialize(closed);
            page.SetStateMain();
            return nothing;
        }),
    ];

    /// <summary>Pages that the player's progress closes for a while.</summary>
    bool IsAllowed(Page page) => page.State switch
    {
        MENU_BAR_STATE.MAP => StatusOf(CQuestEventDefine.QUEST_EVENT_ENUM.TUTORIAL_RESTRICT_START) != CQuestEnum.QUEST_STATUS.QUEST_COMPLETE
            || StatusOf(CQuestEventDefine.QUEST_EVENT_ENUM.TUTORIAL_RESTRICT_END) > CQuestEnum.QUEST_STATUS.QUEST_ENABLE,
        MENU_BAR_STATE.SPIRIT_MENU => mPlayerDataManager.GetListSpiritStock().Count > 0,
        _ => true,
    };

    /// <summary>
    /// Goes from the event's row to its quest and reads how far the player is with it. IsAllowed
    /// shuts the map once the START quest is complete, until the END quest is past QUEST_ENABLE. It
    /// compares with &gt;, so it depends on the order of the QUEST_STATUS values.
    /// </summary>
    CQuestEnum.QUEST_STATUS StatusOf(CQuestEventDefine.QUEST_EVENT_ENUM row) => mPlayerDataManager.GetQuestParamById(CQuestEventDefine.GetData(row).mQuestId).mStatus;
}
