/*
 * Shows the player's name, battle values and element powers, and lets the player change the name.
 * PlayerStatusMenuManager opens the screen, fills it from the player data and gives the controller
 * a callback for the new name. The name button starts text entry, and OnUpdate watches it each
 * step until it is done or cancelled. A new name goes through the callback into the player data,
 * and the whole page is then filled again.
 */
using Mossbell.Engine;
using static Mossbell.Game.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Mossbell.Game.CElementData;

namespace Mossbell.Game;

/// <summary>The player's page: their name, and what they are worth with the spirits of the deck.</summary>
public sealed class UIPlayerStatusManager() : UIMenuScreen<UIPlayerStatusController>(category: DefineResource.RESOURCE_CATEGORY.TEMP)
{
    public UIPlayerStatusController? GetPlayerStatusController() => Controller;
}

[Template(DefineResource.PATH_PREFAB_UI_PLAYER + "UI_PlayerStatus")]
public sealed class UIPlayerStatusController : UIPart
{
    const int NAME_LENGTH = 8;

    [At("CharacterName/Text_CharacterName")] TextEntry mPlayerName = null!;
    [At("CharacterName/Button_Name")] UIButtonController mButtonControllerNameChange = null!;
    [At("Status_L/TotalBattlePoint/Text_StatusNum")] Text mButtlePoint = null!;
    [At("Status_L/Cost/Text_StatusNum")] Text mCost = null!;
    [At("Status_L/HP/Text_StatusNum")] Text mHp = null!;
    [At("Status_L/ATK/Text_StatusNum")] Text mAttackPower = null!;
    [At("Status_L/DEF/Text_StatusNum")] Text mDefencePower = null!;
    [At("Status_R/Attribute/Attribute_01/Fire")] Element mFirePower = null!;
    [At("Status_R/Attribute/Attribute_01/Water")] Element mWaterPower = null!;
    [At("Status_R/Attribute/Attribute_01/Wind")] Element mWindPower = null!;
    [At("Status_R/Attribute/Attribute_02/Light")] Element mLightPower = null!;
    [At("Status_R/Attribute/Attribute_02/Dark")] Element mDarkPower = null!;

    /// <summary>
    /// The two labels of one element, found below that element's own node; the same paths serve all
    /// five.
    /// </summary>
    sealed class Element
    {
        [At("Text_Status")] public Text mName = null!;
        [At("Text_AttributeNum")] public Text mPower = null!;
    }

    /// <summary>The name while it is being typed.</summary>
    Typing? keyboard;
    /// <summary>Takes the new name.</summary>
    public Action<string>? mFuncNameChange;

    /// <summary>
    /// Pairs each widget group with its element, so names and powers are filled by the same loop
    /// and can't get out of step.
    /// </summary>
    IEnumerable<(Element, ELEMENT)> Elements =>
        [(mFirePower, ELEMENT.FIRE), (mWaterPower, ELEMENT.WATER), (mWindPower, ELEMENT.WIND), (mLightPower, ELEMENT.LIGHT), (mDarkPower, ELEMENT.DARK)];

    public override void Initialize()
    {
        mPlayerName.Interactable = false; // only the button opens it
        mButtonControllerNameChange.SetListenerOnClick(ChangeName);
        mButtonControllerNameChange.SetSoundSE(COMMON_SE_ENTER_01);
        // The names don't change with the player, so they are set once here: the element's data
        // gives a name id, and that id gives the text.
        foreach (var (element, id) in Elements) element.mName.Value = CElementNameText.GetData(CElementData.GetData(id).mNameId).mName;
    }

    public void SetFuncNameCange(Action<string>? action) => mFuncNameChange = action;

    public void SetStatus(PlayerDataManager player_data_manager)
    {
        mPlayerName.Value = player_data_manager.GetPlayerCharacterName();
        mButtlePoint.Value = player_data_manager.GetTotalBattlePoint().ToString();
        // What the deck costs against the spirit power the player has, as in 12/20.
        mCost.Value = $"{player_data_manager.GetSpiritDeckCost()}/{player_data_manager.GetSpiritPower()}";
        mHp.Value = player_data_manager.GetTotalMaxHp().ToString();
        mAttackPower.Value = player_data_manager.GetTotalAttackPower().ToString();
        mDefencePower.Value = player_data_manager.GetTotalDefencePower().ToString();
        foreach (var (element, id) in Elements) element.mPower.Value = player_data_manager.GetTotalElementPower(id).ToString();
    }

    static void SetReturnInteractable(bool is_interactable) => UIManager.GetWindowMenu(2).Get<UIWindowMenuController>()!.SetReturnButtonInteractable(is_interactable);

    /// <summary>
    /// The return button is off while typing, so the page can't be left by it with an entry still
    /// open; OnUpdate turns it on again.
    /// </summary>
    void ChangeName()
    {
        SetReturnInteractable(false);
        keyboard = Typing.Begin(mPlayerName);
    }

    /// <summary>
    /// Waits for the entry begun by ChangeName, and handles its end once, since keyboard is cleared
    /// afterwards.
    /// </summary>
    protected override void OnUpdate()
    {
        // Leaves if no entry is open, or if the open one is neither done nor cancelled.
        if (keyboard is not { } ended || !ended.IsDone && !ended.IsCancelled) return;
        if (mFuncNameChange is null) SystemLog.OutputLogError("名前変更の処理が不定です.");
        else if (ended is { IsDone: true, Text.Length: > 0 })
        {
            // Replaced first and cut afterwards, so the limit holds for the final text: ten
            // characters become the first eight, five stay five. A cancelled or empty entry
            // doesn't get here, and the old name stays.
            var name = SystemFunctions.ReplaceText(ended.Text);
            mFuncNameChange(name[..Math.Min(name.Length, NAME_LENGTH)]);
        }
        // Reached after a new name, an empty one, a cancelled entry or a missing callback alike;
        // otherwise the player would be stuck on the page.
        SetReturnInteractable(true);
        keyboard = null;
    }
}

/// <summary>Opens the player's page from the menu bar.</summary>
public sealed class PlayerStatusMenuManager
{
    PlayerDataManager mPlayerDataManager = null!;
    UIPlayerStatusController? mUIPlayerStatusController;
    Action? mFuncClosed;

    /// <summary>
    /// Must run before Open, which fills the page from the data manager fetched here.
    /// </summary>
    public void Initialize(Action? close_func)
    {
        mPlayerDataManager = PlayerManager.GetPlayerDataManager()!;
        mFuncClosed = close_func;
    }

    public void Open()
    {
        if (UIManager.Open(DefineUI.UI_CALL_DEFINITION.PLAYER_STATUS) is not UIPlayerStatusManager screen) return;
        mUIPlayerStatusController = screen.GetPlayerStatusController();
        mUIPlayerStatusController?.SetStatus(mPlayerDataManager);
        mUIPlayerStatusController?.SetFuncNameCange(ChangePlayerName);
        screen.GetWindowMenuController()!.SetFuncReturn(() =>
        {
            UIManager.Close(DefineUI.UI_CALL_DEFINITION.PLAYER_STATUS);
            mFuncClosed?.Invoke();
        });
        TutorialManager.OpenOnce(CTutorialData.TUTORIAL_TYPE.TUTORIAL_STATUS_MENU_01);
    }

    /// <summary>
    /// Fills the page from the player data and not from the typed text, so it shows the name as
    /// stored.
    /// </summary>
    public void ChangePlayerName(string input_text)
    {
        mPlayerDataManager.SetPlayerCharacterName(input_text);
        mUIPlayerStatusController?.SetStatus(mPlayerDataManager);
    }
}
