namespace Mossbell.Game;

/// <summary>
/// When the lines of a villager's profile open. The categories are species, likes, dislikes, motto, secret,
/// birthday, liked house or hobby, and present.
/// </summary>
[Folder("Character")]
public abstract class CCharacterProfileReleaseData : GroupTable<CCharacterProfileReleaseData.CCHARACTER_PROFILE_RELEASE_ID, CCharacterProfileReleaseData.SCharacterProfileReleaseData>
{
    public static TableRows<int, CCHARACTER_PROFILE_RELEASE_ID>? mCharacterProfileReleaseDataStructDic => Rows;

    public sealed class CCHARACTER_PROFILE_RELEASE_ID : TableGroup<SCharacterProfileReleaseData>
    {
        public int mCHARACTER_PROFILE_RELEASE_ID => Key;
    }

    public struct SCharacterProfileReleaseData
    {
        public int mCHARACTER_PROFILE_RELEASE_ID, mProfile_Category;
        [KeyOf<CCharacterLovelityData>] public int mLovelityId;
        [KeyOf<CQuestData>] public int mStart_Quest_ID; public int mQUEST_PROGRESS;
    }
}

/// <summary>The lines of a villager's profile.</summary>
[Folder("Text")]
public abstract class CCharacterPlofileText : Table<CCharacterPlofileText.SCharacterPlofileText>
{
    public static TableRows<int, SCharacterPlofileText>? mCharacterPlofileTextStructDic => Rows;

    public struct SCharacterPlofileText
    {
        public int mCHARACTER_PLOFILE_ID;
        public int mBirthday; // 1224 is the 24th of December, 0 unknown
        public string? mHobby;
        public string mFavoriteThings, mDislike, mMotto, mSecret;
    }
}

/// <summary>What the villager list tells about somebody: the last entry whose quest has come far enough.</summary>
[Folder("Text")]
public abstract class CCharacterExplainText : GroupTable<CCharacterExplainText.CCHARACTER_EXPLAIN_ID, CCharacterExplainText.SCharacterExplainText>
{
    public static TableRows<int, CCHARACTER_EXPLAIN_ID>? mCharacterExplainTextStructDic => Rows;

    public sealed class CCHARACTER_EXPLAIN_ID : TableGroup<SCharacterExplainText>
    {
        public int mCHARACTER_EXPLAIN_ID => Key;
    }

    public struct SCharacterExplainText
    {
        public int mCHARACTER_EXPLAIN_ID, mCharacterExplainKey;
        [KeyOf<CQuestData>, Needed] public int mSTART_QUEST_ID; public int mQUEST_PROGRESS;
        public string mCharacterExplain;
    }
}

/// <summary>The scripts of a character's talks.</summary>
[Folder("Character")]
public abstract class CCharacterTalkData : Table<CCharacterTalkData.SCharacterTalkData>
{
    public static TableRows<int, SCharacterTalkData>? mCharacterTalkDataStructDic => Rows;

    public struct SCharacterTalkData
    {
        public int mCHARACTER_TALK_ID;
        public string? mCommonTalkFile, mLovelityGiftFile, mLovelityRankFile;
        public string? mIntroduceEventFile; // settles them in a house
    }
}

/// <summary>What villagers say in town, between two points of the story.</summary>
[Folder("Text"), Counted]
public abstract class CCharacterMessageText : Table<CCharacterMessageText.SCharacterMessageText>
{
    public static TableRows<int, SCharacterMessageText>? mCharacterMessageTextStructDic => Rows;

    public struct SCharacterMessageText
    {
        public int mCHARACTER_MESSAGE_ID;
        public int mTextPriority; // 0 ordinary, 1 when there is nothing else to say, 2 the first words in a new home
        [KeyOf<CQuestData>] public int mStoryMin; public int mEventMin;
        [KeyOf<CQuestData>] public int mStoryMax; public int mEventNax;
        public CQuestEnum.FACE_DISPLAY_TYPE mFaceDisplayType;
        [KeyOf<CCharacterData>, Needed] public int mCharacterId;
        public string mText;
    }
}

/// <summary>What a villager says while out in the fields.</summary>
[Folder("Text")]
public abstract class CCharacterFieldMessageText : Table<CCharacterFieldMessageText.SCharacterFieldMessageText>
{
    public static TableRows<int, SCharacterFieldMessageText>? mCharacterFieldMessageTextStructDic => Rows;

    public struct SCharacterFieldMessageText
    {
        public int mCHARACTER_FIELD_MESSAGE_ID;
        public string mStartMessage1, mStartMessage2;
        public string mNormalMessage1, mNormalMessage2, mNormalMessage3, mNormalMessage4, mNormalMessage5;
        public string mNormalMessage6, mNormalMessage7, mNormalMessage8, mNormalMessage9, mNormalMessage10;
        public string mItemCategory1GetMessage1, mItemCategory1GetMessage2, mItemCategory1GetMessage3;
        public string mItemCategory2GetMessage1, mItemCategory2GetMessage2, mItemCategory2GetMessage3;
        public string mItemCategory3GetMessage1, mItemCategory3GetMessage2, mItemCategory3GetMessage3;
        public string? mDyingMessage1, mDyingMessage2;
    }
}
