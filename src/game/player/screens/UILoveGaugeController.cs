using Mossbell.Engine;
using static Mossbell.Game.CCommonUiText.COMMON_UI_TEXT;

namespace Mossbell.Game;

/// <summary>
/// Shows how fond a villager is of the player. After a gain it runs to the new value, level by level. The window that
/// holds it gives it the widgets to draw on.
/// </summary>
public sealed class UILoveGaugeController : Component
{
    public enum LOVE_GAUGE_STATE { NONE, WAIT, LOVE_MOVE, LOVE_LEVEL_UP }

    StateManager<LOVE_GAUGE_STATE> mStateManager = new();
    int mCharacterId;
    /// <summary>What is shown, and what it runs to.</summary>
    (int Level, int Exp) mParam, mParamAfter;
    /// <summary>What the shown level needs.</summary>
    int mNeedNextExp;
    int mLoveExpSpeed, mGainedExp;
    UILovelityLevelUpController? mUILovelityLevelUpController;

    public Image? mImageLoveExpGauge;
    public Text? mTextLoveExpGauge, mTextRelation;

    protected override void OnCreate()
    {
        mStateManager.Initialize();
        mStateManager.RegistState(LOVE_GAUGE_STATE.WAIT, static () => { });
        mStateManager.RegistState(LOVE_GAUGE_STATE.LOVE_MOVE, ProcessMove);
        mStateManager.RegistState(LOVE_GAUGE_STATE.LOVE_LEVEL_UP, ProcessLevelUp);
        mStateManager.SetInitState(LOVE_GAUGE_STATE.WAIT);
    }

    protected override void OnUpdate() => mStateManager.Update();

    public void SetCharacterId(int id) => mCharacterId = id;
    public bool IsWait() => mStateManager.GetStateEnum() == LOVE_GAUGE_STATE.WAIT;
    public bool IsLevelUp() => mStateManager.GetStateEnum() == LOVE_GAUGE_STATE.LOVE_LEVEL_UP;
    public int GetLoveExpSpeed() => mLoveExpSpeed;
    /// <summary>What has run through since the last reset.</summary>
    public int GetGainedExp() => mGainedExp;
    public void ResetGainedExp() => mGainedExp = 0;

    /// <summary>At once, without running there.</summary>
    public void SetStatus(PlayerLoveParameter love)
    {
        SetLevel(love.GetLovelityLevel(), love.mExp);
        UpdateGauge();
    }

    public void SetStatusAfter(PlayerLoveParameter love_after)
    {
        mParamAfter = (love_after.GetLovelityLevel(), love_after.mExp);
        mLoveExpSpeed = Math.Max(1, mNeedNextExp / Clock.StepsPerSecond);
    }

    public void SetStateLoveMove()
    {
        InitializeUpdateText();
        mStateManager.SetNextState(LOVE_GAUGE_STATE.LOVE_MOVE);
    }

    public void InitializeUpdateText()
    {
        UpdateGauge();
        if (mTextRelation is { } relation) relation.Value = UILovelityLevelUpController.RelationOf(mParam.Level);
    }

    void SetLevel(int level, int exp)
    {
        mParam = (level, exp);
        mNeedNextExp = CCharacterLovelityData.GetData(level).mLovelityNeedExp;
    }

    /// <summary>Who can't be fonder needs nothing more.</summary>
    void UpdateGauge()
    {
        bool isMost = mParam.Level >= PlayerDataManager.GetLovelityMaxLevel();
        if (mTextLoveExpGauge is { } text)
            text.Value = isMost ? UIManager.GetCommonUIText(ID_UI_TEXT_0004005) : UIManager.GetCommonUIText(ID_UI_TEXT_0000008) + (mNeedNextExp - mParam.Exp);
        if (mImageLoveExpGauge is { } image) image.FillAmount = isMost || mNeedNextExp <= 0 ? 1 : (float)mParam.Exp / mNeedNextExp;
    }

    /// <summary>Up to the end of the level or to the new value. A click ends this part of the way.</summary>
    void ProcessMove()
    {
        if (mParam.Level >= PlayerDataManager.GetLovelityMaxLevel()) { SetStateWait(); return; }
        bool isLast = mParamAfter.Level <= mParam.Level;
        int end = isLast ? mParamAfter.Exp : mNeedNextExp, exp = InputManager.IsClick(0) ? end : Math.Min(mParam.Exp + mLoveExpSpeed, end);
        mGainedExp += exp - mParam.Exp;
        mParam.Exp = exp;
        UpdateGauge();
        if (exp < end) return;
        if (isLast) SetStateWait(); else SetStateLoveLevelUp();
    }

    void SetStateWait() => mStateManager.SetNextState(LOVE_GAUGE_STATE.WAIT);

    void SetStateLoveLevelUp()
    {
        int past = mParam.Level;
        SetLevel(past + 1, 0);
        mUILovelityLevelUpController = (UIManager.Open(DefineUI.UI_CALL_DEFINITION.LOVE_LEVEL_UP) as UILovelityLevelUpManager)?.GetLevelUpController();
        if (mUILovelityLevelUpController is { } popup)
        {
            popup.Open();
            popup.SetCharacterIcon(mCharacterId);
            popup.SetLevelUp(past, past + 1);
        }
        mStateManager.SetNextState(LOVE_GAUGE_STATE.LOVE_LEVEL_UP);
        UpdateGauge();
    }

    void ProcessLevelUp()
    {
        if (mUILovelityLevelUpController.Alive() is { } popup && !(popup.IsWait() && InputManager.IsClick(0))) return;
        UIManager.Close(DefineUI.UI_CALL_DEFINITION.LOVE_LEVEL_UP);
        SetStateLoveMove();
    }
}
