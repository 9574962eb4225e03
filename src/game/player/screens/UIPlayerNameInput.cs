/*
 * Lets the player type a name for the hero or the town and stores it in the player data. After
 * Initialize, the caller picks the target with SetNameInput or SetTownNameInput, which also fills
 * in a default name. Both the OK button and the touch keyboard end in SetEndEditName, which stores
 * the text under the target chosen last.
 */
using Mossbell.Engine;
using static Mossbell.Game.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Mossbell.Game.DefineText;

namespace Mossbell.Game;

/// <summary>Asks for the hero's name, or for the town's.</summary>
public sealed class UIPlayerNameInputManager() : UIScreen<UIPlayerNameInputController>(category: DefineResource.RESOURCE_CATEGORY.TEMP)
{
    public UIPlayerNameInputController? GetUINameInputController() => Controller;
}

[Template(DefineResource.PATH_PREFAB_UI_PLAYER + "UI_NameInput")]
public sealed class UIPlayerNameInputController : UIPart
{
    public enum INPUT_STATE { PLAYER, TOWN }

    const int OPEN_LIMIT = 99, NAME_LENGTH = 8;

    PlayerDataManager mPlayerDataManager = null!;
    INPUT_STATE mState;
    [At("Character")] SceneObject mObjectCharacter = null!;
    [At("MyTown")] SceneObject mObjectMyTown = null!;
    [At("Name/InputField_Name")] TextEntry mInputFieldName = null!;
    [At("Name/InputField_Name/Text_Default")] Text mTextNameDefault = null!;
    [At("Name/Button_OK")] UIButtonController mButtonControllerOK = null!;

    public override void Initialize()
    {
        mPlayerDataManager = PlayerManager.GetPlayerDataManager()!;
        var field = mInputFieldName.Object.GetOrAdd<UIInputFieldController>();
        field.Initialize(OPEN_LIMIT, NAME_LENGTH);
        // Touching the field blocks OK until the edit ends, so a name can't be confirmed while it
        // is still being typed.
        field.AddListerOnPointerClick(() => mButtonControllerOK.SetInteractable(false));
        field.SetReflectionTouchKeyBoardAction(SetEndEditName);
        field.AddListerOnEndEdit(_ => mButtonControllerOK.SetInteractable(true));
        mButtonControllerOK.SetSoundSE(COMMON_SE_ENTER_03);
        // OK closes the screen and then stores what the field holds; an untouched field gives the
        // default name.
        mButtonControllerOK.SetListenerOnClick(() =>
        {
            UIManager.Close(DefineUI.UI_CALL_DEFINITION.NAME_INPUT);
            SetEndEditName(mInputFieldName.Value);
        });
    }

    public void SetNameInput() => SetState(INPUT_STATE.PLAYER, TEXT_CALL_DEFINITION.TEXT_DEFAULT_PLAYER_NAME);
    public void SetTownNameInput() => SetState(INPUT_STATE.TOWN, TEXT_CALL_DEFINITION.TEXT_DEFAULT_TOWN_NAME);

    /// <summary>
    /// The state decides which of the two pictures is shown and, later, which name SetEndEditName
    /// writes.
    /// </summary>
    void SetState(INPUT_STATE state, TEXT_CALL_DEFINITION usual)
    {
        mState = state;
        mObjectCharacter.SetActive(state == INPUT_STATE.PLAYER);
        mObjectMyTown.SetActive(state == INPUT_STATE.TOWN);
        // The same default goes into the field itself and into its Text_Default label.
        mInputFieldName.Value = mTextNameDefault.Value = UIManager.GetCodeText(usual, GameMain.LANGUAGE);
    }

    /// <summary>Keeps the name, and shows what became of it.</summary>
    public void SetEndEditName(string name)
    {
        if (mState == INPUT_STATE.TOWN) mPlayerDataManager.SetPlayerTownName(name); else mPlayerDataManager.SetPlayerCharacterName(name);
        // Read back from the player data, so the field shows the name as it is kept.
        mInputFieldName.Value = mState == INPUT_STATE.TOWN ? mPlayerDataManager.GetPlayerTownName() : mPlayerDataManager.GetPlayerCharacterName();
    }
}
