/*
 * Types a speaker's text out step by step and holds the parts that windows built on this class
 * share: name, pictures, voice. The ids of the speaker come first, since StartVoice picks the
 * voice by them and ShowSpiritName the name. Write is then called again and again until it returns
 * true. It goes on from mMessageCount and doesn't set it back, so a new text needs the count at 0
 * beforehand.
 */
using Mossbell.Engine;
using static Mossbell.Game.CCommonSoundDefine;
using static Mossbell.Game.DefineUI;

namespace Mossbell.Game;

/// <summary>Somebody's words, written letter by letter to the sound of their voice, with their name and their picture beside it.</summary>
[Template(DefineResource.PATH_PREFAB_UI_COMMON + "UI_Message_System")]
public abstract class UIMessageWindow : UIPart
{
    [At] protected SceneObject mBody = null!;
    [At("Character/Sprite_Chara_L")] Image mImageSpriteCharaLeft = null!;
    [At("Character/Sprite_Chara_R")] Image mImageSpriteCharaRight = null!;
    [At("Conversation/Text_Message")] protected Text mTextMessage = null!;
    /// <summary>
    /// The text of the name lies below this node, so hiding the plate hides the name too.
    /// </summary>
    [At("CharacterName")] SceneObject mNamePlate = null!;
    [At("CharacterName/Text_CharacterName")] protected Text mTextCharacterName = null!;
    /// <summary>There is more to read.</summary>
    [At("Conversation/Sprite_Next")] protected Image mImageScroll = null!;
    [At("NEW")] SceneObject mObjectNewIcon = null!;

    protected UI_MESSAGE_TYPE mMessageType = UI_MESSAGE_TYPE.NONE;
    /// <summary>Who speaks: one of them, or nobody.</summary>
    protected int mCharacterId = -1, mSpiritId = -1;
    /// <summary>The letters that are shown.</summary>
    protected int mMessageCount;
    /// <summary>
    /// What PlaySE gave for the running voice, or -1 while there is none to stop.
    /// </summary>
    int mSoundIndex = -1;

    public override void Initialize()
    {
        mImageScroll.Enabled = false;
        SetNewIconActive(false);
    }

    public void SetNewIconActive(bool is_active) => mObjectNewIcon.SetActive(is_active);

    protected void ShowSides(bool hasLeft, bool hasRight, bool hasName)
    {
        mImageSpriteCharaLeft.Object.SetActive(hasLeft);
        mImageSpriteCharaRight.Object.SetActive(hasRight);
        mNamePlate.SetActive(hasName);
    }

    /// <summary>The pictures have been loaded.</summary>
    protected void DrawBody(int character_id, bool isLeft) => (isLeft ? mImageSpriteCharaLeft : mImageSpriteCharaRight)
        .SetMasked(UIManager.GetSpriteCharacterBodyImage(character_id), UIManager.GetTextureAlphaCharacterBodyImage(character_id));

    protected bool TakeSpirit(int spirit_id)
    {
        // A negative id leaves the former speaker and name as they were.
        if (spirit_id < 0)
        {
            SystemLog.OutputLogError("精霊 ID の指定が不正です.");
            return false;
        }
        (mCharacterId, mSpiritId) = (-1, spirit_id);
        // Reads mSpiritId, so it has to come after the ids are set. The character is cleared with
        // them, as StartVoice would otherwise prefer it to the spirit.
        ShowSpiritName();
        return true;
    }

    protected void ShowSpiritName() => mTextCharacterName.Value = CSpiritNameText.GetData(CSpiritData.GetData(mSpiritId).mSpiritNameId).mSpiritName;
    /// <summary>
    /// Changes the shown name alone; the ids, and with them the voice, stay.
    /// </summary>
    protected void ShowName(int character_name_id) => mTextCharacterName.Value = UIManager.ConvertTagText(CCharacterNameText.GetData(character_name_id).mCharacterName);

    protected static void ComplainOfType() => SystemLog.OutputLogError("メッセージウインドウのタイプが指定されていません.");

    /// <summary>Shows the next letters. A Japanese letter takes as long as three others.</summary>
    /// <returns>True when all were there already.</returns>
    protected bool Write(string text)
    {
        mTextMessage.Value = text;
        // Shows the count from before this step. Seven English letters appear as 0, 3, 6 and 7
        // over four calls, and only the fourth returns true. An empty text returns true at once.
        mTextMessage.Visible = mMessageCount;
        if (mMessageCount >= text.Length) return true;
        mMessageCount = Math.Min(mMessageCount + (GameMain.LANGUAGE == BinaryDataSetter.LANGUAGE_TYPE.EN ? 3 : 1), text.Length);
        return false;
    }

    protected void StartVoice()
    {
        // Without this the old index would be overwritten and its sound could no longer be
        // stopped.
        StopVoice();
        // A character goes before a spirit; when both ids are below 1, voice 0 is used.
        int voice = mCharacterId >= 1 ? CCharacterData.GetData(mCharacterId).mCharacterVoice : mSpiritId >= 1 ? CSpiritData.GetData(mSpiritId).mCharacterVoice : 0;
        if (voice is >= 0 and <= 3) mSoundIndex = SoundManager.PlaySE(COMMON_SOUND_ENUM.COMMON_SE_VOICE_01 + voice, true, Object);
        else SystemLog.OutputLogError("キャラクターのボイス指定が不正です.");
    }

    protected void StopVoice()
    {
        if (mSoundIndex >= 0) SoundManager.StopSE(mSoundIndex);
        // Makes a second call harmless.
        mSoundIndex = -1;
    }
}
