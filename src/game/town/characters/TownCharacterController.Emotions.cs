/*
 * Turns flags for what a townsperson wants into one balloon on the UI, and plays effects on the
 * character itself. The flags come from setters or from callbacks, and raising one shows nothing
 * until SetResidentEmotion runs. That method only switches a balloon on, so changing balloons
 * needs ReleaseEmotion first. Each object is made at its first showing, kept in its field and then
 * switched on and off until DestroyEmotion. mIsEmotionActive gates the balloons but not the
 * effects.
 */
using Mossbell.Engine;
using static Mossbell.Game.CEffectDefine.EFFECT_ENUM;
using static Mossbell.Game.DefineResource;

namespace Mossbell.Game;

// What is seen over their head: a balloon for what they want from the player, and effects for what moves them.
public sealed partial class TownCharacterController
{
    const string BalloonQuest = PATH_PREFAB_UI_MYTOWN + "UI_Balloon_ExclamationPoint", BalloonSettle = PATH_PREFAB_UI_MYTOWN + "UI_Balloon_Live",
        BalloonLove = PATH_PREFAB_UI_MYTOWN + "UI_Balloon_Love", BalloonRequest = PATH_PREFAB_UI_MYTOWN + "UI_Balloon_Pop";
    const string Surprise = PATH_EFFECT + "eff_000_00200_000";

    public static readonly string[] Balloons = [BalloonSettle, BalloonLove, BalloonQuest, BalloonRequest];
    public static readonly string[] Emotions =
    [
        Surprise, PATH_EFFECT + "eff_000_00210_000", PATH_EFFECT + "eff_000_00220_000", PATH_EFFECT + "eff_000_00230_000", PATH_EFFECT + "eff_000_00300_000",
        PATH_EFFECT + "eff_000_00400_000", PATH_EFFECT + "eff_000_00410_000", PATH_EFFECT + "eff_000_00420_000", PATH_EFFECT + "eff_000_00500_000", PATH_EFFECT + "eff_000_00510_000",
    ];

    public delegate void DecideLiveHomeDelegate(int character_id);
    public delegate bool CheckRequestDelegate();
    public delegate void RequestCompleteDelegate(int character_id);
    public delegate bool CheckQuestDelegate(int character_id);

    DecideLiveHomeDelegate? mDecideLiveHomeDelegate;
    CheckRequestDelegate? mCheckRequestDelegate;
    RequestCompleteDelegate? mRequestCompleteDelegate;
    CheckQuestDelegate? mCheckQuestEnable, mCheckQuestAchieved, mCheckLovelityLevelUpDelegate;

    /// <summary>
    /// Set by the first update and by ReStartEmotion, cleared by StopEmotion and DestroyEmotion.
    /// The flags below can go on changing while it is false.
    /// </summary>
    bool mIsEmotionActive;
    bool mIsTrouble, mIsAchieve, mIsSettle, mIsLovelityLevelUp, mIsRequest;
    /// <summary>Today's talk has brought them closer to the player: they show it once.</summary>
    bool mIsLovelity;

    SceneObject? mObjectUIBalloonExclamationPoint, mObjectUIBalloonSettle, mObjectUIBalloonLove, mObjectRequestEmotion;
    SceneObject? mObjectLoveEmotion, mObjectTalkEmotion, mObjectExclamationEmotion;

    // ---- what they want ----

    public void SetIsTrouble(bool b) => mIsTrouble = b;
    public void SetIsAchieve(bool b) => mIsAchieve = b;
    public void SetIsSettle(bool b) => mIsSettle = b;
    public void SetIsRequest(bool b) => mIsRequest = b;
    public void SetIsLovelity(bool b) => mIsLovelity = b;
    public bool GetIsRequest() => mIsRequest;
    public bool GetIsLovelityLevelUp() => mIsLovelityLevelUp;

    public void SetIsLovelityLevelUp(bool b)
    {
        mIsLovelityLevelUp = b;
        // Hides whatever is showing, effects included; another balloon appears only with the next
        // SetResidentEmotion.
        if (!b) ReleaseEmotion();
    }

    public void SetDecideLiveHomeDelegate(DecideLiveHomeDelegate func) => mDecideLiveHomeDelegate = func;
    public void SetCheckRequestDelegate(CheckRequestDelegate func) => mCheckRequestDelegate = func;
    public void SetRequestCompleteDelegate(RequestCompleteDelegate func) => mRequestCompleteDelegate = func;
    public void SetCheckQuestEnable(CheckQuestDelegate func) => mCheckQuestEnable = func;
    public void SetCheckQuestAchieved(CheckQuestDelegate func) => mCheckQuestAchieved = func;
    public void SetCheckLovelityUp(CheckQuestDelegate func) => mCheckLovelityLevelUpDelegate = func;

    public void CheckQuestEmotion()
    {
        // Without a callback the flag keeps the value it had from SetIsTrouble; the next line does
        // the same for SetIsAchieve.
        mIsTrouble = mCheckQuestEnable?.Invoke(mCharacterId) ?? mIsTrouble;
        mIsAchieve = mCheckQuestAchieved?.Invoke(mCharacterId) ?? mIsAchieve;
    }

    public void CheckLovelityLevelUp() => mIsLovelityLevelUp = mCheckLovelityLevelUpDelegate?.Invoke(mCharacterId) ?? mIsLovelityLevelUp;
    public void ReCheckRequest() => mIsRequest = mCheckRequestDelegate!();

    /// <summary>The player has chosen their house.</summary>
    public void DecideLiveHome()
    {
        mIsSettle = false;
        mDecideLiveHomeDelegate?.Invoke(mCharacterId);
    }

    /// <summary>
    /// The flag and the balloon go before the callback runs, so whoever it tells already finds the
    /// request closed. The callback must have been set.
    /// </summary>
    public void CompleteRequest()
    {
        mIsRequest = false;
        ReleaseRequestEmotion();
        mRequestCompleteDelegate!(mCharacterId);
    }

    // ---- shown and hidden ----

    /// <summary>One balloon at a time, for what matters most.</summary>
    public void SetResidentEmotion()
    {
        if (!mIsEmotionActive) return;
        // Trouble and achievement share a balloon. With mIsSettle and mIsRequest both set, only
        // the settle balloon appears; the request waits until mIsSettle is cleared and this runs
        // again.
        if (mIsTrouble || mIsAchieve) ShowBalloon(ref mObjectUIBalloonExclamationPoint, BalloonQuest, "UI_Balloon_ExclamationPoint");
        else if (mIsSettle) ShowBalloon(ref mObjectUIBalloonSettle, BalloonSettle, "UI_Balloon_Live");
        else if (mIsLovelityLevelUp) ShowBalloon(ref mObjectUIBalloonLove, BalloonLove, "UI_Balloon_Love");
        else if (mIsRequest) ShowBalloon(ref mObjectRequestEmotion, BalloonRequest, "UI_Request_Balloon");
    }

    /// <summary>
    /// SetStateWait calls this. The heart replaces the usual refresh for one wait; as the flag is
    /// then cleared, the next wait hides the heart and chooses a balloon again.
    /// </summary>
    void ShowHowTheyFeel()
    {
        if (mIsLovelity)
        {
            SoundManager.PlaySE(CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_LOVERITY_UP_01);
            SetHeartEmotion();
            mIsLovelity = false;
            return;
        }
        ReleaseEmotion();
        SetResidentEmotion();
    }

    /// <summary>
    /// The ref puts a new balloon into the caller's field, so later calls reuse it. Without a
    /// template the field stays null and the next call tries again.
    /// </summary>
    void ShowBalloon(ref SceneObject? balloon, string path, string name)
    {
        if (balloon == null)
        {
            if (ResourceLoader.GetDataAsSceneObject(path) is not { } template) return;
            balloon = template.Instantiate(UIManager.GetMaskPanel());
            balloon.Name = name;
            balloon.SetAsFirstSibling(); // behind every button and screen
            balloon.Add<UIBalloonController>().SetObject(OverHead);
        }
        balloon!.SetActive(true);
        // Runs on reuse too: the balloon is on the UI panel, and the character may have walked on
        // while it was hidden.
        balloon.Get<UIBalloonController>()!.Follow();
    }

    SceneObject OverHead => Object.Find("Reference/Top_Fix") ?? Object;

    public void SetHeartEmotion() => ShowEffect(ref mObjectLoveEmotion, EffectManager.Play, CHARACTER_HEART, "Heart_Emotion", false);
    public void SetLookEmotion() => ShowEffect(ref mObjectTalkEmotion, EffectManager.Play, CHARACTER_WAIWAI, "Look_Emotion", true);
    public void SetExclamationEmotion() => ShowEffect(ref mObjectExclamationEmotion, static path => EffectManager.Play(path), Surprise, "Exclamation_Emotion", null);

    /// <summary>
    /// T is whatever the play function takes, an enum value or a path. A loops value is written to
    /// all particle systems below the effect, once, when it is made; null leaves them as they are.
    /// </summary>
    void ShowEffect<T>(ref SceneObject? effect, Func<T, SceneObject?> play, T what, string name, bool? loops)
    {
        if (effect == null)
        {
            effect = play(what);
            if (effect == null) return;
            effect!.Name = name;
            effect.SetParent(OverHead, keepWorld: false);
            effect.Transform.SetPosition(0, 0, 0);
            if (loops is { } loop) foreach (var particles in effect.GetAllBelow<ParticleSystem>(true)) particles.Loop = loop;
        }
        effect!.SetActive(true);
    }

    /// <summary>
    /// A snapshot of the fields in a new array. A new balloon or effect field must be listed here,
    /// or releasing and destroying will pass it by.
    /// </summary>
    ReadOnlySpan<SceneObject?> AllEmotions => new[]
    {
        mObjectUIBalloonExclamationPoint, mObjectUIBalloonSettle, mObjectUIBalloonLove, mObjectRequestEmotion, mObjectLoveEmotion, mObjectTalkEmotion, mObjectExclamationEmotion,
    };

    public void ReleaseEmotion() { foreach (var emotion in AllEmotions) emotion.Alive()?.SetActive(false); }
    public void ReleaseRequestEmotion() => mObjectRequestEmotion.Alive()?.SetActive(false);

    /// <summary>The balloons hang on the screen, not on them: they must go before the scene does.</summary>
    public void DestroyEmotion()
    {
        foreach (var emotion in AllEmotions) emotion.Alive()?.Destroy();
        // OnUpdate tests this flag before calling here, so clearing it lets the teardown run once
        // and keeps SetResidentEmotion from making balloons anew.
        mIsEmotionActive = false;
    }

    /// <summary>While somebody talks with the player, the others want nothing.</summary>
    public void StopEmotion()
    {
        mIsEmotionActive = false;
        ReleaseEmotion();
    }

    public void ReStartEmotion()
    {
        // Must come first, because SetResidentEmotion returns while the flag is false. The quests
        // are asked again as they may have changed meanwhile.
        mIsEmotionActive = true;
        CheckQuestEmotion();
        SetResidentEmotion();
    }
}
