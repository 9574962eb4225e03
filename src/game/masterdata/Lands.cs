/*
 * Declares the tables behind the world map. A CWorldLandData row ties a land together: its keys
 * lead to fields, to neighbours in the same table, to the row with models and pictures, and to the
 * texts for the land, its egg and its connections. As looks stand in a table apart, lands can
 * share a resource row. The text tables have a file for each language, and the icon colours are
 * found by the state of an area.
 */
namespace Mossbell.Game;

/// <summary>The kinds of lands on the world map.</summary>
public static class CWorldLandCategoryData
{
    /// <summary>
    /// The class has no rows of its own; mLandCategory of a land holds one of these values. MAX is
    /// 5, the number of real categories.
    /// </summary>
    public enum LAND_CATEGORY { MYTOWN, FIELD, FIELD_EX, EVENT_FIELD, EVENT, MAX }
}

/// <summary>Every land, and the egg from which it hatches.</summary>
[Folder("World")]
public abstract class CWorldLandData : Table<CWorldLandData.SWorldLandData>
{
    public static TableRows<int, SWorldLandData>? mWorldLandDataStructDic => Rows;

    public struct SWorldLandData
    {
        public int mLAND_ID;
        public int mCatalogNumber; // below 1: not in the picture book
        public CWorldLandCategoryData.LAND_CATEGORY mLandCategory;
        /// <summary>
        /// Six slots, of which a key below 0 marks an empty one, so code that runs through them has
        /// to skip those.
        /// </summary>
        [KeyOf<CFieldData>] public int mFieldId1, mFieldId2, mFieldId3, mFieldId4, mFieldId5, mFieldId6;
        public int mFieldEvent1, mFieldEvent2, mFieldEvent3, mFieldEvent4, mFieldEvent5;
        /// <summary>
        /// A connection is a group of four columns: neighbour, opened field, part of the model and
        /// text. Only the number at the end of the names ties a group together, so the four have to
        /// be filled and read with the same one.
        /// </summary>
        [KeyOf<CWorldLandData>] public int mConnectLandId1; [KeyOf<CFieldData>] public int mConnectOpenFieldId1; // a neighbour, and the field that it opens
        public string? mConnectResourceName1; // the part of the land's model that shows the connection
        [KeyOf<CWorldConnectLandText>] public int mConnectLandTextId1;
        [KeyOf<CWorldLandData>] public int mConnectLandId2; [KeyOf<CFieldData>] public int mConnectOpenFieldId2;
        public string? mConnectResourceName2;
        [KeyOf<CWorldConnectLandText>] public int mConnectLandTextId2;
        /// <summary>
        /// The looks and the name can't be left out, unlike the descriptions and the egg's texts,
        /// whose keys may be below 0.
        /// </summary>
        [KeyOf<CWorldLandResourceData>, Needed] public int mLandResourceId;
        [KeyOf<CWorldLandNameText>, Needed] public int mLandNameId;
        [KeyOf<CWorldLandDescriptionText>] public int mLandDescriptionId;
        [KeyOf<CWorldEggNameText>] public int mEggNameId;
        [KeyOf<CWorldEggDescriptionText>] public int mEggDescriptionId;
        public CChapterEnum.CHAPTER_ID mChapterId, mChapterIdEn;
        /// <summary>
        /// Goes with the names ending in Change in CWorldLandResourceData, which supply the other
        /// looks.
        /// </summary>
        public bool mIschange; // the story can change its looks
    }
}

/// <summary>What a land and its egg look like. The names that end in Change are for a land that the story has changed.</summary>
[Folder("World")]
public abstract class CWorldLandResourceData : Table<CWorldLandResourceData.SWorldLandResourceData>
{
    public static TableRows<int, SWorldLandResourceData>? mWorldLandResourceDataStructDic => Rows;

    public struct SWorldLandResourceData
    {
        public int mLAND_RESOURCE_ID;
        public int mAnimationFrameLength, mAnimationLoopFrame, mAnimationFrameLengthSub, mAnimationLoopFrameSub;
        public string? mPrefabPath, mEggResourcePath;
        [KeyOf<CEffectResourceData>] public int mAppearEffectResourceId, mAlwaysEffectResourceId;
        public string? mAreaSelectionMapPath1, mAreaSelectionMapPath2, mAreaSelectionMapPath3;
        /// <summary>
        /// Changed versions exist for the map atlas, the first three object atlases and the icon.
        /// The other objects, the prefab and the egg have a single form, which has to suit the land
        /// before and after.
        /// </summary>
        public string? mAreaSelectionMapAtlasName, mAreaSelectionMapAtlasNameChange;
        public string? mAreaSelectionObjAtlasName1, mAreaSelectionObjAtlasNameChange1;
        public string? mAreaSelectionObjAtlasName2, mAreaSelectionObjAtlasNameChange2;
        public string? mAreaSelectionObjAtlasName3, mAreaSelectionObjAtlasNameChange3;
        public string? mAreaSelectionObjAtlasName4, mAreaSelectionObjAtlasName5, mAreaSelectionObjAtlasName6;
        public string? mAreaSelectionObjAtlasName7, mAreaSelectionObjAtlasName8, mAreaSelectionObjAtlasName9;
        public string? mIconAtlasName, mIconAtlasNameChange;
        public string? mEggTexturePath, mEggMaskTexturePath;
    }
}

/// <summary>The colours of the area icons on a land's map, from 0 to 255.</summary>
[Folder("World")]
public abstract class CWorldSelectionAreaIconColorEnum : Table<CWorldSelectionAreaIconColorEnum.SWorldSelectionAreaIconColorEnum>
{
    public static TableRows<int, SWorldSelectionAreaIconColorEnum>? mWorldSelectionAreaIconColorEnumStructDic => Rows;

    /// <summary>
    /// The keys of the colours run from 0 to 2. MAX is 3, their count, and stands for no state.
    /// </summary>
    public enum ID_AREA_ICON_COLOR { ID_AREA_ICON_COLOR_NOT_CLEAR, ID_AREA_ICON_COLOR_CLEAR, ID_AREA_ICON_COLOR_CONNECT, MAX }

    public struct SWorldSelectionAreaIconColorEnum
    {
        public ID_AREA_ICON_COLOR mID_AREA_ICON_COLOR;
        /// <summary>
        /// Floats, yet on the scale to 255 and not to 1. Only the outline has a column for alpha.
        /// </summary>
        public float mIconColorRed, mIconColorGreen, mIconColorBlue;
        public float mOutlineColorRed, mOutlineColorGreen, mOutlineColorBlue, mOutlineColorAlpha;
    }
}

/// <summary>
/// Names of lands. A land can't go without one, so an id used by mLandNameId has to be present in
/// the file of each language.
/// </summary>
[Folder("Text")]
public abstract class CWorldLandNameText : Table<CWorldLandNameText.SWorldLandNameText>
{
    public static TableRows<int, SWorldLandNameText>? mWorldLandNameTextStructDic => Rows;

    public struct SWorldLandNameText
    {
        public int mLAND_NAME_ID;
        public string mLandName;
    }
}

[Folder("Text")]
public abstract class CWorldLandDescriptionText : Table<CWorldLandDescriptionText.SWorldLandDescriptionText>
{
    public static TableRows<int, SWorldLandDescriptionText>? mWorldLandDescriptionTextStructDic => Rows;

    public struct SWorldLandDescriptionText
    {
        public int mLAND_DESCRIPTION_ID;
        public string mLandDescription;
    }
}

/// <summary>
/// Names of eggs, found through mEggNameId and numbered apart from the lands' own names.
/// </summary>
[Folder("Text")]
public abstract class CWorldEggNameText : Table<CWorldEggNameText.SWorldEggNameText>
{
    public static TableRows<int, SWorldEggNameText>? mWorldEggNameTextStructDic => Rows;

    public struct SWorldEggNameText
    {
        public int mEGG_NAME_ID;
        public string mEggName;
    }
}

[Folder("Text")]
public abstract class CWorldEggDescriptionText : Table<CWorldEggDescriptionText.SWorldEggDescriptionText>
{
    public static TableRows<int, SWorldEggDescriptionText>? mWorldEggDescriptionTextStructDic => Rows;

    public struct SWorldEggDescriptionText
    {
        public int mEGG_DESCRIPTION_ID;
        public string mEggDescription;
    }
}

/// <summary>
/// Both mConnectLandTextId1 and mConnectLandTextId2 point here, so the two connections of a land
/// draw on one set of ids.
/// </summary>
[Folder("Text")]
public abstract class CWorldConnectLandText : Table<CWorldConnectLandText.SWorldConnectLandText>
{
    public static TableRows<int, SWorldConnectLandText>? mWorldConnectLandTextStructDic => Rows;

    public struct SWorldConnectLandText
    {
        public int mCONNECT_LAND_TEXT_ID;
        public string mConnectLandText;
    }
}
