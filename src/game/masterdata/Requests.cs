namespace Mossbell.Game;

/// <summary>What villagers ask for, when, and what they give for it.</summary>
[Folder("Quest")]
public abstract class CRequestData : Table<CRequestData.SRequestData>
{
    public static TableRows<int, SRequestData>? mRequestDataStructDic => Rows;

    public struct SRequestData
    {
        public int mREQUEST_ID;
        [KeyOf<CRequestMessageText>, Needed] public int mRequestMessageId; // the first of its lines
        [KeyOf<CQuestData>] public int mLeadQuestId;
        [KeyOf<CCharacterLovelityData>] public int mLeadLovelityId;
        public int mLeadBuildingLv;
        [KeyOf<CRequestData>] public int mLeadRequestId;
        [KeyOf<CCharacterData>, Needed] public int mCharacterId;
        [KeyOf<CLayoutObjectData>] public int mNeedLayoutOBJId;
        [KeyOf<CLayoutObjectColorCategoryData>] public int mLayoutOBJColorCategory; // -1: the usual colour
        [KeyOf<CItemData>] public int mNeedItemId; // without an item, the furniture counts
        public int mNeedNum;
        public int mExp, mMoney, mRewardLovelity;
        [KeyOf<CLayoutObjectData>] public int mRewardLayoutObjId;
        [KeyOf<CLayoutObjectColorCategoryData>] public int mRewardLayoutObjColor;
        [KeyOf<CItemData>] public int mRewardItemId;
        public int mRewardNum;
        public string? mEventFile;
        public CChapterEnum.CHAPTER_ID mChapterId, mChapterIdEn;
        public bool mIsReserved;
    }
}

/// <summary>What a villager says about a request, by its state. The lines of each stand together.</summary>
[Folder("Text"), Counted]
public abstract class CRequestMessageText : Table<CRequestMessageText.SRequestMessageText>
{
    public static TableRows<int, SRequestMessageText>? mRequestMessageTextStructDic => Rows;

    public struct SRequestMessageText
    {
        public int mREQUEST_MESSAGE_ID;
        public CQuestEnum.QUEST_STATUS mRequestStatus;
        public CQuestEnum.FACE_DISPLAY_TYPE mFaceDisplayType;
        [KeyOf<CCharacterData>, Needed] public int mCharacterId;
        public string mText;
    }
}

/// <summary>What is said when somebody settles in a house.</summary>
[Folder("Text")]
public abstract class CRequestIntroduceMessageText : Table<CRequestIntroduceMessageText.SRequestIntroduceMessageText>
{
    public static TableRows<int, SRequestIntroduceMessageText>? mRequestIntroduceMessageTextStructDic => Rows;

    public struct SRequestIntroduceMessageText
    {
        public int mINTRODUCE_MESSAGE_ID;
        public int mIntroduceMessageStatus; // the script's state of the talk
        public CQuestEnum.FACE_DISPLAY_TYPE mFaceDisplayType;
        [KeyOf<CCharacterData>, Needed] public int mCharacterId;
        public string mText;
    }
}

/// <summary>What is said in the events of one quest. Each event scene reads its own file and forgets it.</summary>
public abstract class CEventMessageText : Table<CEventMessageText.SEventMessageText>
{
    public static TableRows<int, SEventMessageText>? mEventMessageTextStructDic => Rows;

    public struct SEventMessageText
    {
        public int mEVENT_MESSAGE_ID;
        public int mStoryProgress, mEventProgress;
        public CQuestEnum.FACE_DISPLAY_TYPE mFaceDisplayType;
        [KeyOf<CCharacterData>] public int mCharacterId;
        public string mText;
    }
}
