/*
 * Opens the game's screens and fills them with long texts and large numbers. Begin has to run
 * first: it plays to the title, loads each kind of screen named in All and hands the player gold
 * and items. Open then takes an entry of All, opens its screen and runs its Fill, after which the
 * caller steps the world. Panels makes pieces that don't go through Open. The entries share one
 * player and one list of items, so what a Fill changes in the player is still there for the next.
 */
using Mossbell.Game;
using static Mossbell.Game.DefineUI;
using static Mossbell.Game.DefineUI.UI_CALL_DEFINITION;

namespace Mossbell.Tests;

/// <summary>The screens at their fullest: the longest names, the largest numbers, the longest lists.</summary>
static class FilledScreens
{
    /// <param name="Fill">Runs when the screen has opened.</param>
    /// <param name="Steps">Until there is something to see.</param>
    public sealed record Filled(string Name, UI_CALL_DEFINITION Kind, Action<UIClassBase> Fill, int Steps = 60);

    /// <summary>What scenes put beside their screens. It goes when it is destroyed.</summary>
    public static IEnumerable<(string Name, Func<SceneObject> Make)> Panels =>
    [
        ("menu bar", static () =>
        {
            var bar = UIMenuBarController.Create();
            bar.Initialize(null, null, null, null, null, false);
            bar.OnClickMenu();
            var status = UIManager.GetStatusBar();
            status.SetActive(true);
            status.Get<UIStatusBarController>()!.SetStatus(Player.GetPlayerData());
            return bar.Object;
        }),
        ("list of a shop", static () =>
        {
            UIManager.GetWindowMenu(2).SetActive(true);
            // Begin loads this prefab by its path, since no entry of All stands for it. The
            // accessor is added to the fresh instance and leads to its texts, icons and table.
            var list = ResourceLoader.GetDataAsSceneObject("Prefabs/UI/Common/UI_ItemList_Common")!.Instantiate(UIManager.GetMaskPanel()).Add<UIItemListCommonAccessor>();
            list.mAnimator.Play("UI_ItemList_Common_Controller_Sort_Filter_Series");
            for (int i = 0; i < 8; i++) { list.mListTextTab[i].Value = Text(CCommonUiText.COMMON_UI_TEXT.UI_TEXT_VILLAGERS); list.mListImageIconTab[i].Sprite = UIManager.AtlasManager.GetItemCategoryIcon(items.Value[i]); }
            list.mTextFilter.Value = Text(CCommonUiText.COMMON_UI_TEXT.UI_TEXT_ITEM_LIST_FILTER);
            list.mTextSort.Value = Text(CCommonUiText.COMMON_UI_TEXT.UI_TEXT_SORT_FILTER_TITLE_SORT);
            list.mTextSeries.Value = Text(CCommonUiText.COMMON_UI_TEXT.UI_TEXT_SORT_FILTER_TITLE_SERIES);
            list.mTextConfirm.Value = Text(CCommonUiText.COMMON_UI_TEXT.ID_UI_TEXT_0000005);
            list.mTextNothing.Value = "";
            list.mUITableViewMultiController.Initialize();
            // The first callback puts the content controller on a cell and the second expects to
            // find it there, so a cell has to be prepared before it is filled.
            list.mUITableViewMultiController.Setup(static (_, cell) => cell.Add<UIItemListCommonContentController>().Initialize(), static (index, cell) => FillCell(cell.Get<UIItemListCommonContentController>()!, index));
            list.mUITableViewMultiController.SetData(1000, 0);
            return list.Object;
        }),
        ("guiding cover", static () =>
        {
            var tutorial = new TutorialManager();
            tutorial.CreateCover(62, -203, 105, 105);
            tutorial.CreateArrow(62, -150, 1, -1);
            var bar = UIMenuBarController.Create();
            bar.Initialize(null, null, null, null, null, false);
            bar.OnClickMenu();
            return bar.Object;
        }),
    ];

    /// <summary>
    /// Varies the marks by index so that neighbouring rows differ: row 0 is a favourite, row 1 is
    /// new, row 2 has the cursor, row 3 has the disabled money colour and row 4 the disabled icon
    /// colour. The money colour is set either way, because a cell that is filled again for another
    /// index would otherwise keep the colour of its former row.
    /// </summary>
    static void FillCell(UIItemListCommonContentController cell, int index)
    {
        // The list may have more rows than there are items, so the index goes round: with 300
        // items, row 300 shows the first one again.
        cell.SetItem(items.Value[index % items.Value.Length]);
        cell.SetMoney(99_999_999);
        cell.SetNum(9999);
        cell.SetSize(4, 6);
        cell.SetTimeIconActive(false);
        cell.SetFavorite(index % 3 == 0);
        cell.SetNewIconEnable(index % 5 == 1);
        cell.SetCursorEnable(index == 2);
        cell.SetIconColorDisable(index == 4);
        if (index == 3) cell.SetMoneyColorDisable(); else cell.SetMoneyColorEnable();
        switch (index % 4) { case 0: cell.SetAnimationBuy(); break; case 1: cell.SetAnimationHave(); break; case 2: cell.SetAnimationSet(); break; default: cell.SetAnimationSell(); break; }
    }

    static string Text(CCommonUiText.COMMON_UI_TEXT id) => UIManager.GetCommonUIText(id);
    static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    /// <summary>Those with the longest names first.</summary>
    static readonly Lazy<int[]> items = new(static () => [.. CItemData.mItemDataStructDic!.Keys.OrderByDescending(static id => UIManager.GetItemName(id).Length)]);
    /// <summary>
    /// The first use sorts the list, which reads the item table and the item names, so both must be
    /// loaded by then. The order is kept for the rest of the run.
    /// </summary>
    static int Item => items.Value[0];

    /// <summary>
    /// Each reading builds the list anew but runs no Fill, so Begin can read it just for the kinds.
    /// A Fill that uses its screen casts it to the manager belonging to the Kind beside it, and a
    /// wrong pair fails with an InvalidCastException. Others ignore the argument and go through
    /// UIManager or a manager of their own. Dialog 01 comes once for each type that is not
    /// negative.
    /// </summary>
    public static IEnumerable<Filled> All =>
    [
        .. Enum.GetValues<UI_DIALOG_01_TYPE>().Where(static t => t >= 0).Select(static t => new Filled($"dialog 01 {t}", DIALOG_WINDOW_01, s => Fill(((UIWindowDialog01Manager)s).GetWindowDialog01Controller()!, t))),
        new("dialog 02 one", DIALOG_WINDOW_02, static _ => UIManager.Tell(Text(CCommonUiText.COMMON_UI_TEXT.UI_TEXT_DIALOG_02_OVERFLOW_COIN))),
        new("dialog 02 two", DIALOG_WINDOW_02, static _ => UIManager.Ask(Text(CCommonUiText.COMMON_UI_TEXT.UI_TEXT_DIALOG_02_OVERFLOW_COIN), null)),
        new("dialog 02 three", DIALOG_WINDOW_02, static s =>
        {
            var dialog = ((UIWindowDialog02Manager)s).GetWindowDialog02Controller()!;
            dialog.SetTextDialog(Text(CCommonUiText.COMMON_UI_TEXT.UI_TEXT_DIALOG_02_WEB));
            dialog.SetTextButtonOK(Text(CCommonUiText.COMMON_UI_TEXT.ID_UI_TEXT_0000015));
            dialog.SetTextButtonCenter(Text(CCommonUiText.COMMON_UI_TEXT.UI_TEXT_GUIDE_GO_TO_OFFLINE_PAGE));
            dialog.SetTextButtonCancel(Text(CCommonUiText.COMMON_UI_TEXT.ID_UI_TEXT_0000002));
            dialog.SetButtonThree();
        }),
        new("dialog 03", DIALOG_WINDOW_03, static s =>
        {
            var dialog = ((UIWindowDialog03Manager)s).GetWindowDialog03Controller()!;
            dialog.SetTextTitle(Text(CCommonUiText.COMMON_UI_TEXT.UI_TEXT_NOTICE));
            dialog.SetTextOnly(string.Join("\n\n", Enumerable.Repeat(Text(CCommonUiText.COMMON_UI_TEXT.UI_TEXT_TITLE_WARNING), 3)));
            dialog.SetTextButtonLeft(Text(CCommonUiText.COMMON_UI_TEXT.ID_UI_TEXT_0000015));
            dialog.SetTextButtonRight(Text(CCommonUiText.COMMON_UI_TEXT.UI_TEXT_GUIDE_GO_TO_OFFLINE_PAGE));
        }),
        new("error", DIALOG_WINDOW_ERROR, static s =>
        {
            var dialog = ((UIWindowDialogErrorManager)s).GetWindowDialogErrorController()!;
            dialog.Open(UIManager.GetCodeText(DefineText.TEXT_CALL_DEFINITION.TEXT_NETWORK_ERROR_BUNDLE_DOWNLOAD, GameMain.LANGUAGE));
            dialog.SetMoveType(UI_DIALOG_ERROR_MOVE_TYPE.TITLE);
        }),
        new("download", DIALOG_WINDOW_DOWNLOAD, static s => ((UIWindowDialogDownloadConfirmManager)s).GetWindowDialogDownloadConfirmController()!
            .Open(UIManager.GetCodeText(DefineText.TEXT_CALL_DEFINITION.TEXT_DATA_UPDATE_START, GameMain.LANGUAGE))),
        new("talk", MESSAGE_TALK_WINDOW, static s => Talk(s, UI_MESSAGE_TYPE.MESSAGE_CHARACTER_LEFT)),
        new("talk with buttons", MESSAGE_TALK_WINDOW, static s => Talk(s, UI_MESSAGE_TYPE.MESSAGE_CHARACTER_LEFT_WITH_BUTTON)),
        new("information", INFORMATION, static s => ((UIInformationManager)s).GetInformationController()!.SetMessage(Text(CCommonUiText.COMMON_UI_TEXT.UI_TEXT_INFORMATION_SPIRIT_POWER_UP_02))),
        new("obtaining an item", OBTAIN_WINDOW, static s => ((UIObtainingManager)s).GetObtainingController()!.SetItemHarvest(Item, 9999, true)),
        new("obtaining an egg", OBTAIN_WINDOW, static s => ((UIObtainingManager)s).GetObtainingController()!.SetEgg(1, true)),
        new("obtaining ten", OBTAIN_10_WINDOW, static s =>
        {
            var window = ((UIObtaining10Manager)s).GetObtainingController()!;
            // Slots 0, 3, 6 and so on get true as their last argument, and the line below lights
            // 0, 4 and 8. So slot 0 has both, slot 3 only the first, slot 4 only the light and
            // slot 1 neither.
            for (int i = 0; i < UIObtaining10Controller.ITEM_NUM; i++) window.SetItem(i, items.Value[i], i % 3 == 0);
            window.SetLightActive([.. Enumerable.Range(0, 10).Select(static i => i % 4 == 0)]);
        }),
        new("level up", LEVEL_UP, static s =>
        {
            var window = ((UILevelUpManager)s).GetLevelUpController()!;
            window.Open();
            window.SetLevel(150);
            window.SetHp(99888, 99999);
            window.SetAttackPower(9988, 9999);
            window.SetDefencePower(9988, 9999);
            window.SetSpiritPower(98, 99);
        }, Steps: 34),
        new("love level up", LOVE_LEVEL_UP, static s =>
        {
            var window = ((UILovelityLevelUpManager)s).GetLevelUpController()!;
            window.Open();
            window.SetCharacterIcon(101);
            window.SetLevelUp(3, 4);
        }, Steps: 34),
        new("sort", SORT_FILTER, static s =>
        {
            var window = ((UISortFilterManager)s).GetSortFilterController()!;
            // The eight choices, 0 to 7, have to agree with the eight labels that the loop below
            // sets.
            window.SetSort(static (_, _) => { }, [.. Enumerable.Range(0, 8)], 2, true);
            for (int i = 0; i < 8; i++) window.SetSortItemParam(i, Text(CCommonUiText.COMMON_UI_TEXT.UI_TEXT_HELP_QUESTION));
        }),
        new("filter", SORT_FILTER, static s => Filter(s, static w => w.SetFilter(static _ => { }, 16, [0, 3, 15]), 16)),
        new("filter with colours", SORT_FILTER, static s => Filter(s, static w => w.SetFilterColor(static (_, _) => { }, 11, [0, 3], [1, 4, 9]), 11)),
        new("tutorial", TUTORIAL_POP, static _ => new TutorialManager().Open(CTutorialData.TUTORIAL_TYPE.TUTORIAL_MYHOME_CUSTOM_01, null, true)),
        new("rules", RULE, static s => ((UIRuleManager)s).GetRuleController()!.Open()),
        new("terms", RULE, static s => ((UIRuleManager)s).GetRuleController()!.OpenRule()),
        new("privacy", RULE, static s => ((UIRuleManager)s).GetRuleController()!.OpenPrivacyPolicy()),
        new("help", HELP_MAIN, Return),
        new("help contact", HELP_CONTACT, Return),
        new("help other", HELP_OTHER, Return),
        new("help password", HELP_PASSWORD, Return),
        new("credits", HELP_CREDIT, static s => ((UIHelpCreditManager)s).GetHelpCreditController()!.Open()),
        new("end credits", END_CREDITS_UI, static _ => { }, Steps: 600),
        new("player", PLAYER_STATUS, static s =>
        {
            // W is among the widest letters, so eight of them stretch the name. It is set before
            // SetStatus gets the player, and it stays for screens that are opened later.
            Player.SetPlayerCharacterName("WWWWWWWW");
            var page = ((UIPlayerStatusManager)s).GetPlayerStatusController()!;
            page.SetFuncNameCange(Player.SetPlayerCharacterName);
            page.SetStatus(Player);
            Return(s);
        }),
        new("name of the hero", NAME_INPUT, static s => ((UIPlayerNameInputManager)s).GetUINameInputController()!.SetNameInput()),
        new("name of the town", NAME_INPUT, static s => ((UIPlayerNameInputManager)s).GetUINameInputController()!.SetTownNameInput()),
        new("item hint", ITEM_HINT, static s =>
        {
            // All lands count as discovered before the hint is set up. The item chosen is the one
            // with the most stage ids that are not negative: 4, 9 and -1 count as two. Among
            // equals the longest name wins, because MaxBy keeps the first it meets and the items
            // are sorted that way.
            foreach (int land in CWorldLandData.mWorldLandDataStructDic!.Keys) Player.GetPlayerData().mListDiscoveredLand.Add(land);
            ((UIItemHintManager)s).GetItemHintController()!.SetupItem(static () => UIManager.Close(ITEM_HINT), items.Value.MaxBy(static id => CItemData.GetData(id).CollectingStageIds.Count(static stage => stage >= 0)));
        }),
        new("confirmation buy", ITEM_CONFIRMATION, static s => Confirm(s, static w => w.SetupItemShop(Item, UIItemShoppingController.ITEM_SHOP_TYPE.ITEM_BUY, static _ => { }, static _ => { }))),
        new("confirmation have", ITEM_CONFIRMATION, static s => Confirm(s, static w => w.SetupItemHave(Item, static _ => { }))),
        new("confirmation furniture", ITEM_CONFIRMATION, static s => Confirm(s, static w =>
        {
            // Takes the longest name among the ids above 0. The player gets the piece before the
            // window is set up with it, since Begin hands out only what is in the item table.
            int furniture = CLayoutObjectData.mLayoutObjectDataStructDic!.Keys.Where(static id => id > 0).MaxBy(static id => UIManager.GetFurnitureName(id).Length);
            Player.AddLayoutObject(furniture, 0, 99);
            w.SetupFurniture(furniture, 0, static _ => { });
        })),
        new("confirmation present", ITEM_CONFIRMATION, static s => Confirm(s, static w => w.SetUpPresent(Item, static _ => { }))),
        new("confirmation seed", ITEM_CONFIRMATION, static s => Confirm(s, static w => w.SetupSeed(items.Value.First(static id => CItemData.GetData(id).mItemGrowthId >= 0), DefineSanctuary.SANCTUARY_DISTRICT.FARM, static _ => { }))),
        new("review", REVIEW, static s => ((UIReviewManager)s).GetReviewController()!.SetReview01(null, null)),
        new("review thanks", REVIEW, static s => ((UIReviewManager)s).GetReviewController()!.SetReview02(null, null)),
        new("configuration", CONFIGURATION, static s =>
        {
            ((UIConfigurationManager)s).GetConfigurationController()!.SetStatus(new() { mVolumeBGM = 100, mVolumeSE = 0, mIsProductionSkippedSkill = true });
            Return(s);
        }),
        new("photo", PHOTO, static _ => new PlayerPhotoWindowManager().Open(true, false)),
        new("full screen text", FULLSCREEN_MESSAGE, static s =>
        {
            var window = ((UIFullScreenTextManager)s).GetUIFullScreenTextController()!;
            window.AddMessage(Text(CCommonUiText.COMMON_UI_TEXT.UI_TEXT_TITLE_WARNING), 1);
            window.SetStateWriting();
        }),
        new("full screen colour", FULLSCREEN_FILTER, static s =>
        {
            var window = ((UIFullScreenManager)s).GetUIFullScreenController()!;
            window.SetColor(0.1f, 0.1f, 0.3f, 0.6f);
            window.SetTimeFade(0.5f);
            window.SetStateMove();
        }),
        new("picture", WATCH_2D, static s => ((UI2DWatchManager)s).GetUI2DWatchController()!.SetCharacterImage(1)),
        new("loading", LOADING, static s =>
        {
            var window = ((UILoadingManager)s).GetLoadingController()!;
            window.SetTipsActive(true);
            window.SetTipsMessage();
        }),
    ];

    /// <summary>
    /// Sets the passkey, issue, input and confirmation texts whatever the type, so one path serves
    /// all types. Only the two item types go on past the return, to the item and its numbers.
    /// </summary>
    static void Fill(UIWindowDialog01Controller dialog, UI_DIALOG_01_TYPE type)
    {
        dialog.Open(type);
        dialog.SetTextDialog(type is UI_DIALOG_01_TYPE.PASS_KEY_01 or UI_DIALOG_01_TYPE.PASS_KEY_02 ? "" : Text(CCommonUiText.COMMON_UI_TEXT.UI_TEXT_DIALOG_02_OVERFLOW_COIN));
        dialog.SetTextPassKeyTop(Text(CCommonUiText.COMMON_UI_TEXT.UI_TEXT_DIALOG_01_MOVING_MESSAGE_01));
        dialog.SetTextPassKeyAttention(Text(CCommonUiText.COMMON_UI_TEXT.UI_TEXT_DIALOG_01_MOVING_MESSAGE_02));
        dialog.SetTextIssue01_Title(Text(CCommonUiText.COMMON_UI_TEXT.UI_TEXT_DIALOG_01_MOVING_PASSKEY));
        dialog.SetTextIssue01("AB12-CD34-EF56");
        dialog.SetTextIssue02_Title(Text(CCommonUiText.COMMON_UI_TEXT.UI_TEXT_DIALOG_01_MOVING_PASSWORD));
        dialog.SetTextIssue02("1234567890");
        dialog.SetTextInputField01_Default(Text(CCommonUiText.COMMON_UI_TEXT.UI_TEXT_DIALOG_01_MOVING_INPUT_01));
        dialog.SetTextInputField02_Default(Text(CCommonUiText.COMMON_UI_TEXT.UI_TEXT_DIALOG_01_MOVING_INPUT_02));
        dialog.SetTextConfirmation(Text(CCommonUiText.COMMON_UI_TEXT.ID_UI_TEXT_0107005));
        if (type is not (UI_DIALOG_01_TYPE.ITEM_HAVE or UI_DIALOG_01_TYPE.ITEM_CONSUME)) return;
        dialog.SetItem(Item);
        dialog.SetTextItemNumHave(9999);
        // The two numbers differ by one, as when a single item is used up: 9999 before, 9998
        // after.
        dialog.SetTextItemNumConsumePre(9999);
        dialog.SetTextItemNumConsumePost(9998);
    }

    /// <summary>
    /// Any language but JP gets the English lines. Both samples have three lines, so the window is
    /// filled to the same height in either language.
    /// </summary>
    static void Talk(UIClassBase screen, UI_MESSAGE_TYPE type)
    {
        var talk = ((UIMessageSystemTalkManager)screen).GetMessageSystemTalkController()!;
        talk.SetMessageType(type);
        talk.AddMessage(GameMain.LANGUAGE == BinaryDataSetter.LANGUAGE_TYPE.JP
            ? "えだを切るまえに、二回はかる。\nわらうのは、一回でいい。\nきみも、そのうちわかる。" : "Measure twice before you cut the branch.\nLaugh once. That is enough for a day.\nYou will see what I mean in time.");
        talk.SetCharacter(11);
    }

    /// <summary>
    /// Runs set first, which prepares the window's entries, then gives each entry a label and an
    /// icon. The count has to agree with the number that set passes on, 16 for the plain filter and
    /// 11 for the one with colours. It must not exceed the number of items either, since the icons
    /// come from items 0 to count - 1.
    /// </summary>
    static void Filter(UIClassBase screen, Action<UISortFilterController> set, int count)
    {
        var window = ((UISortFilterManager)screen).GetSortFilterController()!;
        set(window);
        for (int i = 0; i < count; i++) window.SetItemFilterItemParam(i, Text(CCommonUiText.COMMON_UI_TEXT.UI_TEXT_PICTURE_BOOK), UIManager.AtlasManager.GetItemCategoryIcon(items.Value[i]));
    }

    /// <summary>
    /// The common way into the confirmation window: first the message, in a frame without character
    /// or name, then whatever set does, and last the return button. The message is the description
    /// of the item with the longest name, even where set shows something else, such as furniture or
    /// a seed.
    /// </summary>
    static void Confirm(UIClassBase screen, Action<UIConfirmationController> set)
    {
        var window = (UIConfirmationManager)screen;
        var message = window.GetMessageSystemController()!;
        message.SetMessageType(UI_MESSAGE_TYPE.MESSAGE_CHARACTER_OFF_NAME_OFF);
        message.SetMessage(CItemDescriptionText.GetData(CItemData.GetData(Item).mItemDescriptionId).mItemDescription);
        message.SetWait();
        set(window.GetConfirmationController()!);
        Return(screen);
    }

    /// <summary>
    /// The configuration asks for its window menu with 2 as the second argument, the other screens
    /// with 3. The action for returning is empty, so a press on it runs no code of the game.
    /// </summary>
    static void Return(UIClassBase screen) => UIManager.GetWindowMenu(2, screen is UIConfigurationManager ? 2 : 3).Get<UIWindowMenuController>()!.SetFuncReturn(static () => { });

    // ---- showing them in the real game ----

    /// <summary>Plays to the title, where all screens can be loaded, and clears the stage.</summary>
    public static void Begin()
    {
        GameStart.Begin();
        // The title's controller appears only after some steps, so the world runs until it exists.
        // After 1000 steps the loop gives up rather than go on for ever.
        for (int i = 0; i < 1000 && World.FindComponent<UITitleController>() is null; i++) World.Current.Step();
        World.Find("UI_Title")!.SetActive(false);
        Player.IncreaseGold(DefineCommon.GOLD_MAX);
        foreach (var tutorial in Enum.GetValues<CTutorialData.TUTORIAL_TYPE>()) Player.SetTutorialCompleteFlag(tutorial, true);
        // Several entries share a kind, as the three with RULE do, and Distinct asks for each kind
        // once.
        foreach (var kind in All.Select(static s => s.Kind).Distinct()) UIManager.Load(kind);
        ResourceLoader.Load("Prefabs/UI/Common/UI_ItemList_Common", DefineResource.RESOURCE_CATEGORY.UI);
        UIManager.AtlasManager.LoadStart(UI_ATLAS.ICON_CHARACTER);
        // Egg 1 and character 1 are what the entries for the egg and the picture show, so their
        // sprites are asked for ahead.
        UIManager.LoadSpriteEggImage(1);
        UIManager.LoadSpriteCharacterImage(1);
        foreach (var row in (CCharacterDefine.CHARACTER_ENUM[])[CCharacterDefine.CHARACTER_ENUM.REVIEW_01, CCharacterDefine.CHARACTER_ENUM.REVIEW_02]) UIManager.LoadSpriteCharacterImage(CCharacterDefine.GetData(row).mCharacterId);
        // Waits for all the loads asked for above, with at least one step before the first
        // question. The atlas is set up only afterwards, because its load was merely started.
        do World.Current.Step(); while (!ResourceLoader.IsEndAll());
        UIManager.AtlasManager.Setup(UI_ATLAS.ICON_CHARACTER);
        foreach (int item in items.Value) Player.AddItemList([new() { item_id = item, num = DefineCommon.ITEM_MAX }]);
    }

    /// <summary>
    /// The kind must have been loaded, which Begin does for those in All. Fill runs at once and the
    /// world is not stepped here, so the caller has to go on for screen.Steps before there is
    /// something to see.
    /// </summary>
    public static UIClassBase Open(Filled screen)
    {
        var opened = UIManager.Open(screen.Kind)!;
        screen.Fill(opened);
        return opened;
    }
}
