/*
 * Draws the player's level, experience and gold, and opens the photo and settings screens from its
 * two buttons. SetStatus shows values at once. To animate, a caller gives the goal with
 * SetStatusAfter and then starts SetStateExpMove or SetStateMoneyMove; OnUpdate runs the current
 * state until it returns to WAIT. Experience alternates between EXP_MOVE and LEVEL_UP, once for
 * each level gained, with mLevelUpCount telling how many are left.
 */
using Mossbell.Engine;
using static Mossbell.Game.CCommonUiText.COMMON_UI_TEXT;

namespace Mossbell.Game;

/// <summary>
/// The player's level, experience and gold at the top of a scene. After a change it runs to the new values: the gauge
/// fills level by level, the gold is counted.
/// </summary>
[Template(DefineResource.PATH_PREFAB_UI_COMMON + "UI_StatusBar")]
public sealed class UIStatusBarController : UIPart
{
    public enum STATUS_BAR_STATE { NONE, WAIT, EXP_MOVE, LEVEL_UP, MONEY_MOVE }

    /// <param name="mExp">Since the level began.</param>
    /// <param name="mNext">What the level needs.</param>
    readonly record struct StatusBarParam(int mLevel, int mExp, int mNext, int mGold)
    {
        /// <summary>
        /// What the level needs isn't part of the player data; it comes from the level table's row
        /// for that level.
        /// </summary>
        public static StatusBarParam Of(PlayerData player) => new(player.mLevel, player.mExp, CPlayerLevelData.GetData(player.mLevel).mNext, player.mGold);
    }

    StateManager<STATUS_BAR_STATE> mStateManager = new();
    PlayerDataManager mPlayerDataManager = null!;
    PlayerPhotoWindowManager mPlayerPhotoWindowManager = new();
    PlayerConfigurationManager mPlayerConfigurationManager = new();
    UILevelUpController? mUILevelUpController;
    /// <summary>What is shown, and what it runs to.</summary>
    StatusBarParam mParam, mParamAfter;
    /// <summary>
    /// Gold added per step, negative when gold falls, and the level-ups still to be shown.
    /// </summary>
    int mMoneySpeed, mLevelUpCount;

    [At("Level/Text_Level")] Text mTextLevel = null!;
    [At("Level/Base_ExpGauge/Gauge_Exp")] Image mImageExpGauge = null!;
    [At("Level/Base_ExpGauge/Text_ExperiencePoint")] Text mTextExpGauge = null!;
    [At("Money/Text_Money")] Text mTextMoney = null!;
    [At("Button_Photo")] UIButtonController mButtonControllerPhoto = null!;
    [At("Button_Configuration")] UIButtonController mButtonControllerConfiguration = null!;
    UIGaugeController mGaugeControllerExp = null!;

    /// <summary>The scene's own steps when a screen of the bar opens and closes.</summary>
    public Action? mFuncOpen, mFuncClose;

    protected override void OnCreate()
    {
        base.OnCreate();
        mStateManager.Initialize();
        mStateManager.RegistState(STATUS_BAR_STATE.WAIT, static () => { });
        mStateManager.RegistState(STATUS_BAR_STATE.EXP_MOVE, ProcessExpMove);
        mStateManager.RegistState(STATUS_BAR_STATE.LEVEL_UP, ProcessLevelUp);
        mStateManager.RegistState(STATUS_BAR_STATE.MONEY_MOVE, ProcessMoneyMove);
        mStateManager.SetInitState(STATUS_BAR_STATE.WAIT);
    }

    public override void Initialize()
    {
        mPlayerDataManager = PlayerManager.GetPlayerDataManager()!;
        mPlayerConfigurationManager.Initialize();
        mGaugeControllerExp = mImageExpGauge.Object.GetOrAdd<UIGaugeController>();
        mGaugeControllerExp.Initialize(mImageExpGauge);
        mButtonControllerPhoto.SetSoundSE(CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_CAMERA_SHUTTER);
        mButtonControllerPhoto.SetListenerOnClick(OpenPhoto);
        mButtonControllerConfiguration.SetSoundSE(CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_ENTER_01);
        mButtonControllerConfiguration.SetListenerOnClick(OpenConfiguration);
        // Stands until SetStatusAfter works out a speed.
        mMoneySpeed = -1;
    }

    protected override void OnUpdate() => mStateManager.Update();

    /// <summary>
    /// The scene's own step comes first, so the photo is taken after it. The interface's camera is
    /// added only in the sanctuary.
    /// </summary>
    void OpenPhoto()
    {
        mFuncOpen?.Invoke();
        mPlayerPhotoWindowManager.Open(true, SceneStateManager.GetSceneLevel() == DefineScene.SCENE.SANCTUARY);
        // Handed over at each opening, so the window calls the scene's callback as it is set at
        // that time.
        mPlayerPhotoWindowManager.SetFuncClosed(mFuncClose);
    }

    void OpenConfiguration()
    {
        mFuncOpen?.Invoke();
        mPlayerConfigurationManager.Open();
        mPlayerConfigurationManager.SetFuncClosed(mFuncClose);
    }

    public void SetFuncOpen(Action? action) => mFuncOpen = action;
    public void SetFuncClose(Action? action) => mFuncClose = action;
    public void SetButtonPhotoInteractable(bool b) => mButtonControllerPhoto.SetInteractable(b);
    public void SetButtonConfigurationInteractable(bool b) => mButtonControllerConfiguration.SetInteractable(b);

    public float GetExpGaugeRate() => mImageExpGauge.FillAmount;
    public string GetExpGaugeText() => mTextExpGauge.Value;
    public int GetMoneySpeed() => mMoneySpeed;
    public bool IsWait() => mStateManager.GetStateEnum() == STATUS_BAR_STATE.WAIT;

    // ---- what is shown ----

    /// <summary>At once, without running there.</summary>
    public void SetStatus(PlayerData player_data)
    {
        mParam = StatusBarParam.Of(player_data);
        SetTextLevel(mParam.mLevel);
        SetTextExp(mParam.mNext - mParam.mExp);
        mGaugeControllerExp.SetValueNow(mParam.mExp);
        mGaugeControllerExp.SetValueMax(mParam.mNext);
        // Comes after the text and gauge are set, because at the highest level it overwrites both.
        CheckLevelMax(mParam.mLevel);
        SetTextMoney();
    }

    void SetTextLevel(int level) => mTextLevel.Value = UIManager.GetCommonUIText(UI_TEXT_LEVEL) + level;
    void SetTextExp(int exp) => mTextExpGauge.Value = UIManager.GetCommonUIText(ID_UI_TEXT_0000008) + exp;
    void SetTextMoney() => mTextMoney.Value = mParam.mGold.ToStringMoney();

    /// <summary>Who has reached the highest level needs nothing more.</summary>
    void CheckLevelMax(int level)
    {
        if (level < DefineCommon.PLAYER_LEVEL_MAX) return;
        mTextExpGauge.Value = UIManager.GetCommonUIText(ID_UI_TEXT_0004005);
        // A maximum and goal of 1 give a full gauge, whatever the experience is.
        mGaugeControllerExp.SetValueMax(1);
        mGaugeControllerExp.SetValueGoal(1);
        mGaugeControllerExp.SetFinished();
    }

    // ---- running to new values ----

    public void SetStatusAfter(PlayerData player_data_after)
    {
        mParamAfter = StatusBarParam.Of(player_data_after);
        // Counted from what is shown now, so SetStatus must have run before.
        mLevelUpCount = mParamAfter.mLevel - mParam.mLevel;
        // Makes the count last about a second: with 60 steps a second, 1000 to 4000 gold gives 50
        // a step.
        mMoneySpeed = (mParamAfter.mGold - mParam.mGold) / Clock.StepsPerSecond;
        // A difference smaller than the steps in a second divides to 0, which would never get
        // anywhere.
        if (mMoneySpeed == 0) mMoneySpeed = 1;
    }

    public void SetStateWait() => mStateManager.SetNextState(STATUS_BAR_STATE.WAIT);
    public void SetStateMoneyMove() => mStateManager.SetNextState(STATUS_BAR_STATE.MONEY_MOVE);

    /// <summary>
    /// With level-ups left the gauge runs to the end of the shown level, otherwise to the final
    /// experience. From level 3 to 5 it fills twice, with a popup after each, and then makes the
    /// last run.
    /// </summary>
    public void SetStateExpMove()
    {
        bool isLast = mLevelUpCount < 1;
        mGaugeControllerExp.SetValueGoal(isLast ? mParamAfter.mExp : mParam.mNext);
        mGaugeControllerExp.SetValueMax(isLast ? mParamAfter.mNext : mParam.mNext);
        mGaugeControllerExp.SetStateMoving();
        mStateManager.SetNextState(STATUS_BAR_STATE.EXP_MOVE);
    }

    void ProcessExpMove()
    {
        // A click ends only this stretch; a level-up that is due still shows its popup.
        if (InputManager.IsClick(0)) mGaugeControllerExp.SetFinished();
        if (mGaugeControllerExp.IsMoving())
        {
            // The label counts down what is missing: with 100 needed and the gauge at 30 it shows
            // 70.
            SetTextExp(mParam.mNext - (int)mGaugeControllerExp.GetValueNow());
            return;
        }
        if (mLevelUpCount < 1)
        {
            SetTextExp(mParamAfter.mNext - mParamAfter.mExp);
            // Set after the number, which it replaces if the highest level is reached.
            CheckLevelMax(mParamAfter.mLevel);
            SetStateWait();
        }
        else
        {
            SetTextExp(0);
            SetStateLevelUp();
        }
    }

    void SetStateLevelUp()
    {
        // Moves the shown values on by one level and fills the popup from the table rows of both
        // levels. The bar's level text waits until the popup closes.
        int level = mParam.mLevel + 1;
        var (before, after) = (CPlayerLevelData.GetData(mParam.mLevel), CPlayerLevelData.GetData(level));
        mParam = mParam with { mLevel = level, mExp = 0, mNext = after.mNext };
        mUILevelUpController = (UIManager.Open(DefineUI.UI_CALL_DEFINITION.LEVEL_UP) as UILevelUpManager)?.GetLevelUpController();
        if (mUILevelUpController is { } popup)
        {
            popup.Open();
            popup.ResetStatus();
            popup.SetLevel(level);
            popup.SetHp(before.mHp, after.mHp);
            popup.SetAttackPower(before.mAtk, after.mAtk);
            popup.SetDefencePower(before.mDef, after.mDef);
            popup.SetSpiritPower(before.mCost, after.mCost);
        }
        // Counted down here, so the next SetStateExpMove knows whether another full level follows.
        mLevelUpCount--;
        mGaugeControllerExp.SetStateWait();
        mStateManager.SetNextState(STATUS_BAR_STATE.LEVEL_UP);
    }

    void ProcessLevelUp()
    {
        // Stays until the popup's animation is over and the player clicks; if there is no popup,
        // it goes on at once.
        if (mUILevelUpController.Alive() is { } popup && !(popup.IsWait() && InputManager.IsClick(0))) return;
        SetTextLevel(mParam.mLevel);
        // The new level starts from an empty gauge, from which the next stretch runs.
        mGaugeControllerExp.SetValueNow(0);
        UIManager.Close(DefineUI.UI_CALL_DEFINITION.LEVEL_UP);
        SetStateExpMove();
    }

    /// <summary>A click shows the whole change at once.</summary>
    void ProcessMoneyMove()
    {
        int goal = mParamAfter.mGold, step = InputManager.IsClick(0) ? goal - mParam.mGold : mMoneySpeed;
        // The sign turns a falling count into the same test as a rising one. Landing exactly on
        // the goal isn't past it yet: from 100 to 160 at 1 a step, 160 is shown, and the next
        // step, 161, is held at 160 and ends the run.
        bool isPast = (mMoneySpeed < 0 ? -1L : 1L) * (mParam.mGold + step - goal) > 0;
        mParam = mParam with { mGold = isPast ? goal : mParam.mGold + step };
        SetTextMoney();
        if (isPast) SetStateWait();
    }
}
