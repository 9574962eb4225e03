namespace Mossbell.Game;

/// <summary>Picture cards, won in twelve parts, and what opens each.</summary>
public abstract class CCardCollectionData : Table<CCardCollectionData.SCardCollectionData>
{
    public struct SCardCollectionData
    {
        public int mCARD_ID;
        public int mCardNameId, mResourceId;
        public int mAddCardQuestId, mAddCardQuestProgress, mAddCardCompleteCardId, mAddCardCharacterId;
        public CChapterEnum.CHAPTER_ID mChapterId, mChapterIdEn;
    }
}

/// <summary>A card's whole picture and the sprites of its parts.</summary>
public abstract class CCardCollectionResourceData : Table<CCardCollectionResourceData.SCardCollectionResourceData>
{
    public struct SCardCollectionResourceData
    {
        public int mCARD_RESOURCE_ID;
        public string mResourcePath;
        public string mAtlasName_01, mAtlasName_02, mAtlasName_03, mAtlasName_04, mAtlasName_05, mAtlasName_06;
        public string mAtlasName_07, mAtlasName_08, mAtlasName_09, mAtlasName_10, mAtlasName_11, mAtlasName_12;
    }
}

public abstract class CCardNameText : Table<CCardNameText.SCardNameText>
{
    public struct SCardNameText
    {
        public int mCARD_NAME_ID;
        public string mCardName;
    }
}
