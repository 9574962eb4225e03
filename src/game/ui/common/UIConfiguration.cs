/*
 * Lets the player set music and effect volumes and a switch for skipping skill shows. The opener
 * passes the settings in through SetStatus, the listeners registered in Initialize write each
 * change into mConfigurationParam, and the opener's OK handler can read the result back with
 * GetConfigurationParam. Volumes are held as whole percents, while sliders and SoundManager work
 * with fractions, so values are converted in both directions.
 */
using Mossbell.Engine;
using static Mossbell.Game.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Mossbell.Game.CCommonUiText.COMMON_UI_TEXT;

namespace Mossbell.Game;

/// <summary>The volumes, and whether the shows of skills are cut short.</summary>
public sealed class UIConfigurationManager() : UIMenuScreen<UIConfigurationController>(panel: 1)
{
    public UIConfigurationController? GetConfigurationController() => Controller;
}

/// <summary>Edits a copy of the player's settings. Only the volumes are heard at once.</summary>
[Template(DefineResource.PATH_PREFAB_UI_COMMON + "UI_Configuration")]
public sealed class UIConfigurationController : UIPart
{
    [At("Information/Contents/Volume/BGM/Slider")] Slider mSliderVolumeBGM = null!;
    [At("Information/Contents/Volume/BGM/Text_Num")] Text mTextVolumeBGM = null!;
    [At("Information/Contents/Volume/SE/Slider")] Slider mSliderVolumeSE = null!;
    [At("Information/Contents/Volume/SE/Text_Num")] Text mTextVolumeSE = null!;
    [At("Information/Contents/Production/Toggle_Button")] UIToggleController mToggleControllerProductionSkippedSkill = null!;
    [At("Information/Contents/Production/Toggle_Button/Text_Button")] Text mTextToggleProductionSkippedSkill = null!;
    [At("Button_OK")] UIButtonController mUIButtonControllerOK = null!;
    PlayerConfigurationParameter mConfigurationParam;

    public override void Initialize()
    {
        mSliderVolumeBGM.Changed.Add(OnValueChangedVolumeBGM);
        mSliderVolumeSE.Changed.Add(OnValueChangedVolumeSE);
        // The slider's own Changed event comes with each movement, so a separate component on the
        // same object reports the release. The sample sound then plays once, at the volume just
        // chosen.
        mSliderVolumeSE.Object.Add<UIConfigurationSliderController>().SetFuncPointerUp(static () => UIManager.PlaySE(COMMON_SE_ENTER_01));
        mToggleControllerProductionSkippedSkill.SetSoundSE(COMMON_SE_CURSOR_01);
        mToggleControllerProductionSkippedSkill.SetListenerOnClick(ChangeProductionSkippedSkill);
    }

    public void SetStatus(PlayerConfigurationParameter config_param)
    {
        mConfigurationParam = config_param;
        // Dividing by 100f keeps the fraction: 70 gives 0.7, where whole-number division would
        // give 0.
        mSliderVolumeBGM.Value = config_param.mVolumeBGM / 100f;
        mSliderVolumeSE.Value = config_param.mVolumeSE / 100f;
        SetTextNum(mTextVolumeBGM, config_param.mVolumeBGM);
        SetTextNum(mTextVolumeSE, config_param.mVolumeSE);
        mToggleControllerProductionSkippedSkill.SetOn(config_param.mIsProductionSkippedSkill);
        SetTextOnOff(config_param.mIsProductionSkippedSkill);
    }

    /// <summary>
    /// Holds the edits made so far, whether or not OK has been pressed; nothing here stores them.
    /// </summary>
    public PlayerConfigurationParameter GetConfigurationParam() => mConfigurationParam;
    public void SetFuncDecide(Action? action) => mUIButtonControllerOK.SetListenerOnClick(action);

    public void OnValueChangedVolumeBGM(float value)
    {
        mConfigurationParam.mVolumeBGM = ToPercent(value);
        SetTextNum(mTextVolumeBGM, mConfigurationParam.mVolumeBGM);
        // The master volume is taken from the rounded percent, so what is heard matches the number
        // shown. It is set before ChangeBGMVolume is called.
        SoundManager.mBGMVolumeMaster = mConfigurationParam.mVolumeBGM / 100f;
        SoundManager.ChangeBGMVolume(1, 0.1f);
    }

    public void OnValueChangedVolumeSE(float value)
    {
        mConfigurationParam.mVolumeSE = ToPercent(value);
        SetTextNum(mTextVolumeSE, mConfigurationParam.mVolumeSE);
        SoundManager.mSEVolumeMaster = mConfigurationParam.mVolumeSE / 100f;
        SoundManager.ChangeAllSEVolume(1);
    }

    /// <summary>
    /// Rounds before the cast, which alone would cut off the fraction: 0.456 becomes 46 and not 45.
    /// </summary>
    static int ToPercent(float value) => (int)MathF.Round(value * 100);

    public void ChangeProductionSkippedSkill(bool b)
    {
        mConfigurationParam.mIsProductionSkippedSkill = b;
        SetTextOnOff(b);
    }

    void SetTextOnOff(bool is_on) => mTextToggleProductionSkippedSkill.Value = UIManager.GetCommonUIText(is_on ? ID_UI_TEXT_0000010 : ID_UI_TEXT_0000011);
    /// <summary>
    /// A volume of 0 shows the same text as the switch when it is off; from 1 upwards the number is
    /// followed by its unit text.
    /// </summary>
    static void SetTextNum(Text text, int num) => text.Value = num < 1 ? UIManager.GetCommonUIText(ID_UI_TEXT_0000011) : num + UIManager.GetCommonUIText(ID_UI_TEXT_0001008);
}

/// <summary>Tells when the finger leaves a slider.</summary>
public sealed class UIConfigurationSliderController : Component, IPointerUp
{
    /// <summary>
    /// Null until SetFuncPointerUp is called, and a release does nothing until then.
    /// </summary>
    Action? mFuncPointerUp;

    public void SetFuncPointerUp(Action action) => mFuncPointerUp = action;
    public void OnPointerUp(PointerEvent e) => mFuncPointerUp?.Invoke();
}
