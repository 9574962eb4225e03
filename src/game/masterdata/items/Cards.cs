/*
 * Holds the tables of the collectable picture cards. A card row leads by id to its name text and
 * to a resource row, which has the whole picture and the twelve part sprites, and it also names
 * the quest, card or character that opens it. Each table is read through its static property,
 * which may be null.
 */
namespace Mossbell.Game;

/// <summary>Picture cards, won in twelve parts, and what opens each.</summary>
[Folder("CardCollection")]
public abstract class CCardCollectionData : Table<CCardCollectionData.SCardCollectionData>
{
    public static TableRows<int, SCardCollectionData>? mCardCollectionDataStructDic => Rows;

    public struct SCardCollectionData
    {
        public int mCARD_ID;
        [KeyOf<CCardNameText>, Needed] public int mCardNameId;
        [KeyOf<CCardCollectionResourceData>, Needed] public int mResourceId;
        /// <summary>
        /// The progress only has meaning together with the quest id before it.
        /// </summary>
        [KeyOf<CQuestData>] public int mAddCardQuestId; public int mAddCardQuestProgress;
        /// <summary>
        /// Points back into this same table: finishing one card can open another, so the rows can
        /// form chains.
        /// </summary>
        [KeyOf<CCardCollectionData>] public int mAddCardCompleteCardId;
        [KeyOf<CCharacterData>] public int mAddCardCharacterId;
        public CChapterEnum.CHAPTER_ID mChapterId, mChapterIdEn;
    }
}

/// <summary>A card's whole picture and the sprites of its parts.</summary>
[Folder("CardCollection")]
public abstract class CCardCollectionResourceData : Table<CCardCollectionResourceData.SCardCollectionResourceData>
{
    public static TableRows<int, SCardCollectionResourceData>? mCardCollectionResourceDataStructDic => Rows;

    public struct SCardCollectionResourceData
    {
        public int mCARD_RESOURCE_ID;
        [Resource] public string mResourcePath;
        /// <summary>
        /// The number at the end of each name is the part's place, counted from 1, and AtlasNames
        /// relies on it.
        /// </summary>
        [SpriteIn("UI_CardParts_Atlas_")] public string mAtlasName_01, mAtlasName_02, mAtlasName_03, mAtlasName_04, mAtlasName_05, mAtlasName_06;
        [SpriteIn("UI_CardParts_Atlas_")] public string mAtlasName_07, mAtlasName_08, mAtlasName_09, mAtlasName_10, mAtlasName_11, mAtlasName_12;

        /// <summary>
        /// Puts the parts in order in a new array, so part 1 is at index 0 and part 12 at index 11.
        /// The length has to agree with DefineCard.CARD_PARTS_NUM; a change to one needs the other.
        /// </summary>
        public readonly string[] AtlasNames => [mAtlasName_01, mAtlasName_02, mAtlasName_03, mAtlasName_04, mAtlasName_05, mAtlasName_06,
            mAtlasName_07, mAtlasName_08, mAtlasName_09, mAtlasName_10, mAtlasName_11, mAtlasName_12];
    }
}

[Folder("Text")]
public abstract class CCardNameText : Table<CCardNameText.SCardNameText>
{
    public static TableRows<int, SCardNameText>? mCardNameTextStructDic => Rows;

    public struct SCardNameText
    {
        public int mCARD_NAME_ID;
        public string mCardName;
    }
}
