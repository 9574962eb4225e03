/*
 * Describes furniture and town symbols as linked tables, with the piece's row in the middle. From
 * a piece, ids lead to its model and colours, its gimmick, its series and its texts, while its
 * category is an enum value whose own row gives an icon and the tab that lists it. Tabs, colours
 * and series lead on to text tables of their own, so a label is often two steps away from the
 * piece. The enums are stored in rows as numbers, which makes their order part of the data. Tables
 * are reached through static properties that may be null.
 */
namespace Mossbell.Game;

/// <summary>Everything that can be placed in a room, and the town's symbols.</summary>
[Folder("LayoutObject")]
public abstract class CLayoutObjectData : Table<CLayoutObjectData.SLayoutObjectData>
{
    public static TableRows<int, SLayoutObjectData>? mLayoutObjectDataStructDic => Rows;

    public struct SLayoutObjectData
    {
        /// <summary>
        /// Pieces 1201 and 1299 are in the same hundred, 1300 is in the next, so giving a piece a
        /// new id can also change the atlas its icon is looked for in.
        /// </summary>
        public int mLAYOUT_OBJ_ID; // pieces of the same hundred share an icon atlas
        public int mCatalogNumber; // below 1: not in the picture book
        public CLayoutObjectCategoryData.LAYOUT_OBJ_CATEGORY mObjectCategory;
        public int mSizeX, mSizeZ; // tiles
        public float mHeight;
        public float mHangingOffsetH, mHangingOffsetD; // how high on a wall and how far off it
        public bool mContinuously; // placing one offers the next
        /// <summary>
        /// Six slots of material and count, paired by number. None is marked Needed, so a recipe
        /// may use fewer; Materials gathers them.
        /// </summary>
        [KeyOf<CItemData>] public int mDevItemId1; public int mDevItemNum1;
        [KeyOf<CItemData>] public int mDevItemId2; public int mDevItemNum2;
        [KeyOf<CItemData>] public int mDevItemId3; public int mDevItemNum3;
        [KeyOf<CItemData>] public int mDevItemId4; public int mDevItemNum4;
        [KeyOf<CItemData>] public int mDevItemId5; public int mDevItemNum5;
        [KeyOf<CItemData>] public int mDevItemId6; public int mDevItemNum6;
        /// <summary>
        /// The field id has no KeyOf mark, unlike most other ids in this row, so the declaration
        /// does not say which table it belongs to.
        /// </summary>
        public int mDevCraftLevel, mDevClearFieldId;
        public int mDevMoney, mSellMoney; // 0: can't be made, can't be sold
        public int mColorMoney;
        [KeyOf<CLayoutObjectGimmickData>, Needed] public int mGimmickId;
        [KeyOf<CLayoutObjectResourceData>] public int mResourceId;
        [KeyOf<CLayoutObjectSeriesData>] public int mLayoutObjSeriesId;
        /// <summary>
        /// Name, reading and description have separate ids, so a new piece needs a row in each of
        /// the three text tables to show all of them.
        /// </summary>
        [KeyOf<CLayoutObjectNameText>] public int mLayoutObjectNameId;
        [KeyOf<CLayoutObjectKanaText>] public int mLayoutObjectKanaId;
        [KeyOf<CLayoutObjectDescriptionText>] public int mLayoutObjectDescriptionId;
        public CChapterEnum.CHAPTER_ID mChapterId, mChapterIdEn;
        public bool mForcedCaralogOpen;

        /// <summary>
        /// Hands the six pairs to Need.Of in slot order, and does so again at each read; keep the
        /// result when looping over it. Each id must stay beside its own count, since nothing but
        /// the position ties them together here.
        /// </summary>
        public readonly Need[] Materials => Need.Of((mDevItemId1, mDevItemNum1), (mDevItemId2, mDevItemNum2),
            (mDevItemId3, mDevItemNum3), (mDevItemId4, mDevItemNum4), (mDevItemId5, mDevItemNum5), (mDevItemId6, mDevItemNum6));
    }
}

/// <summary>The kinds of furniture, each with its icon and the tab that lists it.</summary>
[Folder("LayoutObject")]
public abstract class CLayoutObjectCategoryData : Table<CLayoutObjectCategoryData.SLayoutObjectCategoryData>
{
    public static TableRows<int, SLayoutObjectCategoryData>? mLayoutObjectCategoryDataStructDic => Rows;

    /// <summary>
    /// DESK is 0, FENCE is 11 and MAX is 12, the count of real kinds. Rows store these numbers, so
    /// a new kind put before WALL, now 5, would turn stored walls into something else. Add at the
    /// end, just before MAX, and give it a row.
    /// </summary>
    public enum LAYOUT_OBJ_CATEGORY { DESK, CHAIR, BED, SHELF, SMALL, WALL, OTHERS, FLOOR_CHIP, WALL_PAPER, FLOOR_PAPER, LANDMARK, FENCE, MAX }

    public struct SLayoutObjectCategoryData
    {
        public LAYOUT_OBJ_CATEGORY mLAYOUT_OBJ_CATEGORY;
        [SpriteIn("UI_Icon_Etc_Atlas")] public string mIconAtlasName;
        /// <summary>
        /// The link from piece to tab: a piece knows only its category, and the category's row
        /// names the tab. Moving a whole kind to another tab is a change of this one value.
        /// </summary>
        public CLayoutObjectTabCategoryData.LAYOUT_OBJ_TAB_CATEGORY mLayoutObjectTabCategory;
    }
}

/// <summary>The tabs of the furniture lists.</summary>
[Folder("LayoutObject")]
public abstract class CLayoutObjectTabCategoryData : Table<CLayoutObjectTabCategoryData.SLayoutObjectTabCategoryData>
{
    public static TableRows<int, SLayoutObjectTabCategoryData>? mLayoutObjectTabCategoryDataStructDic => Rows;

    /// <summary>
    /// Not interchangeable with the piece categories, even where names match: FENCE is 3 here but
    /// 11 in LAYOUT_OBJ_CATEGORY. Go through the category's row, not through a cast.
    /// </summary>
    public enum LAYOUT_OBJ_TAB_CATEGORY { FLOOR_WALL, FURNITURE, LAG, FENCE, ALL, MAX }

    public struct SLayoutObjectTabCategoryData
    {
        public LAYOUT_OBJ_TAB_CATEGORY mLAYOUT_OBJ_TAB_CATEGORY;
        [SpriteIn("UI_Icon_Etc_Atlas")] public string mIconAtlasName;
        [KeyOf<CLayoutObjectTabNameText>, Needed] public int mLayoutObjectTabNameId;
    }
}

/// <summary>The colours that furniture is sorted by, asked for and painted in.</summary>
[Folder("LayoutObject")]
public abstract class CLayoutObjectColorCategoryData : Table<CLayoutObjectColorCategoryData.SLayoutObjectColorCategoryData>
{
    public static TableRows<int, SLayoutObjectColorCategoryData>? mLayoutObjectColorCategoryDataStructDic => Rows;

    /// <summary>
    /// WHITE is 0, BROWN is 8 and MAX is 9. As 0 is a real colour, "no colour" has to be -1, and a
    /// field left at its default reads as WHITE.
    /// </summary>
    public enum LAYOUT_OBJ_COLOR_CATEGORY { WHITE, BLACK, GRAY, RED, BLUE, GREEN, YELLOW, ORANGE, BROWN, MAX }

    public struct SLayoutObjectColorCategoryData
    {
        public LAYOUT_OBJ_COLOR_CATEGORY mLAYOUT_OBJ_COLOR_CATEGORY;
        /// <summary>
        /// Holds the id of a text row, although its name sounds like the text itself.
        /// </summary>
        [KeyOf<CLayoutObjectColorTagText>, Needed] public int mLayoutObjColorTagName;
    }
}

/// <summary>Pieces that belong together.</summary>
[Folder("LayoutObject")]
public abstract class CLayoutObjectSeriesData : Table<CLayoutObjectSeriesData.SLayoutObjectSeriesData>
{
    public static TableRows<int, SLayoutObjectSeriesData>? mLayoutObjectSeriesDataStructDic => Rows;

    public struct SLayoutObjectSeriesData
    {
        public int mLAYOUT_OBJ_SERIES_ID;
        /// <summary>
        /// A series has its name through this id, so showing it from a piece takes three lookups:
        /// piece, series, then name.
        /// </summary>
        [KeyOf<CLayoutObjectSeriesNameText>, Needed] public int mLayoutObjSeriesNameId;
        [SpriteIn("UI_Icon_Furniture_Atlas_")] public string mIconAtlasName;
    }
}

/// <summary>
/// A piece's model, and its icon and looks in each colour: the normal one and up to three changes. A change names the
/// mesh that takes the place of the model's own; papers have no model, and name their texture in every colour.
/// </summary>
[Folder("LayoutObject")]
public abstract class CLayoutObjectResourceData : Table<CLayoutObjectResourceData.SLayoutObjectResourceData>
{
    public static TableRows<int, SLayoutObjectResourceData>? mLayoutObjectResourceDataStructDic => Rows;

    public struct SLayoutObjectResourceData
    {
        public int mLAYOUT_OBJ_RESOURCE_ID;
        [Resource] public string? mResourcePath; // none for papers
        /// <summary>
        /// Nullable apart from the model path: a piece can have a model and no animation.
        /// </summary>
        [Resource] public string? mAnimResourcePath;
        /// <summary>
        /// The normal colour has no KeyOf mark and its icon is not nullable, so it is the one look
        /// that a row can be counted on to have. The changes below are optional.
        /// </summary>
        public CLayoutObjectColorCategoryData.LAYOUT_OBJ_COLOR_CATEGORY mObjectColorNomal;
        [SpriteIn("UI_Icon_Furniture_Atlas_")] public string mIconAtlasNameNomal;
        [Resource] public string? mTexturePathNomal;
        /// <summary>
        /// Colour, icon and texture path form one group per change. Test the colour first: 3 means
        /// a RED variant with the icon and path that follow, while -1 means that the group is
        /// unused and its strings may be null.
        /// </summary>
        [KeyOf<CLayoutObjectColorCategoryData>] public CLayoutObjectColorCategoryData.LAYOUT_OBJ_COLOR_CATEGORY mObjectColorChange1; // -1, also below: no such colour
        [SpriteIn("UI_Icon_Furniture_Atlas_")] public string? mIconAtlasNameChange1;
        [Resource] public string? mTexturePathChange1;
        [KeyOf<CLayoutObjectColorCategoryData>] public CLayoutObjectColorCategoryData.LAYOUT_OBJ_COLOR_CATEGORY mObjectColorChange2;
        [SpriteIn("UI_Icon_Furniture_Atlas_")] public string? mIconAtlasNameChange2;
        [Resource] public string? mTexturePathChange2;
        [KeyOf<CLayoutObjectColorCategoryData>] public CLayoutObjectColorCategoryData.LAYOUT_OBJ_COLOR_CATEGORY mObjectColorChange3;
        [SpriteIn("UI_Icon_Furniture_Atlas_")] public string? mIconAtlasNameChange3;
        [Resource] public string? mTexturePathChange3;
    }
}

/// <summary>What a placed piece does by itself and when it is tapped.</summary>
[Folder("LayoutObject")]
public abstract class CLayoutObjectGimmickData : Table<CLayoutObjectGimmickData.SLayoutObjectGimmickData>
{
    public static TableRows<int, SLayoutObjectGimmickData>? mLayoutObjectGimmickDataStructDic => Rows;

    public struct SLayoutObjectGimmickData
    {
        public int mLAYOUT_OBJ_GIMMICK_ID;
        /// <summary>
        /// Two slots for what runs by itself and three for a tap. An empty slot is -1 and not 0,
        /// because 0 is PATTERN; test for it before using the value as a kind.
        /// </summary>
        public CLayoutObjectGimmickCategoryData.LAYOUT_OBJ_GIMMICK_CATEGORY mAlways, mAlways2, mTap, mTap2, mTap3; // -1: nothing
        /// <summary>
        /// Plain numbers without a KeyOf mark, unlike the piece ids below.
        /// </summary>
        public int mAdjoinLayoutObject, mExistLayoutobject;
        /// <summary>
        /// A value of 15 lasts half a second, as 15 / 30 = 0.5.
        /// </summary>
        public int mPatternAnimFrame; // at 30 a second
        /// <summary>
        /// These lead back to the pieces, whose rows lead here by mGimmickId. The two tables refer
        /// to each other, so no loading order has both ends ready at once.
        /// </summary>
        [KeyOf<CLayoutObjectData>] public int mLayoutObjectId, mLayoutObjectId2, mLayoutObjectIgnore; // a train's straight rail, its bend, and what it may run under
        [KeyOf<CEffectResourceData>] public int mEffectResourceId;
        public float mEffectWallOffset;
        [KeyOf<CSoundSeResourceData>] public int mSoundSeId;
    }
}

/// <summary>The things that furniture can do.</summary>
public static class CLayoutObjectGimmickCategoryData
{
    /// <summary>
    /// Has no table of its own; the numbers live in the gimmick rows, from PATTERN at 0 to TRAIN at
    /// 10. A kind inserted earlier would move TRAIN to 11, and rows that store 10 would then mean
    /// another kind.
    /// </summary>
    public enum LAYOUT_OBJ_GIMMICK_CATEGORY { PATTERN, PATTERN_PLAY, PATTERN_PLAY_LOOP, ANIM, ANIM_LOOP, EFFECT, EFFECT_LOOP, SE, SE_LOOP, BGM, TRAIN, MAX }
}

[Folder("Text")]
public abstract class CLayoutObjectNameText : Table<CLayoutObjectNameText.SLayoutObjectNameText>
{
    public static TableRows<int, SLayoutObjectNameText>? mLayoutObjectNameTextStructDic => Rows;

    public struct SLayoutObjectNameText
    {
        public int mLAYOUT_OBJECT_NAME_ID;
        /// <summary>
        /// The plural is stored whole beside the name, so irregular forms need no rule in code; a
        /// changed name needs all three looked at.
        /// </summary>
        public string mArticle, mLayoutObjectName, mPlural;
    }
}

/// <summary>How the name is read; lists are sorted by it.</summary>
[Folder("Text")]
public abstract class CLayoutObjectKanaText : Table<CLayoutObjectKanaText.SLayoutObjectKanaText>
{
    public static TableRows<int, SLayoutObjectKanaText>? mLayoutObjectKanaTextStructDic => Rows;

    public struct SLayoutObjectKanaText
    {
        public int mLAYOUT_OBJECT_KANA_ID;
        /// <summary>
        /// Sorting uses this text and not the shown name, so a renamed piece keeps its old place in
        /// lists until this is changed too.
        /// </summary>
        public string mLayoutObjectKana;
    }
}

/// <summary>
/// Found by the piece's mLayoutObjectDescriptionId, which is not marked Needed: a piece may come
/// without a description.
/// </summary>
[Folder("Text")]
public abstract class CLayoutObjectDescriptionText : Table<CLayoutObjectDescriptionText.SLayoutObjectDescriptionText>
{
    public static TableRows<int, SLayoutObjectDescriptionText>? mLayoutObjectDescriptionTextStructDic => Rows;

    public struct SLayoutObjectDescriptionText
    {
        public int mLAYOUT_OBJECT_DESCRIPTION_ID;
        public string mLayoutObjectDescription;
    }
}

/// <summary>
/// Reached from a series row and not from the piece itself.
/// </summary>
[Folder("Text")]
public abstract class CLayoutObjectSeriesNameText : Table<CLayoutObjectSeriesNameText.SLayoutObjectSeriesNameText>
{
    public static TableRows<int, SLayoutObjectSeriesNameText>? mLayoutObjectSeriesNameTextStructDic => Rows;

    public struct SLayoutObjectSeriesNameText
    {
        public int mLAYOUT_OBJ_SERIES_NAME_ID;
        public string mLayoutObjectSeriesName;
    }
}

/// <summary>
/// Names for the tabs, found by the id in the tab's row; the category rows have an icon but no
/// name.
/// </summary>
[Folder("Text")]
public abstract class CLayoutObjectTabNameText : Table<CLayoutObjectTabNameText.SLayoutObjectTabNameText>
{
    public static TableRows<int, SLayoutObjectTabNameText>? mLayoutObjectTabNameTextStructDic => Rows;

    public struct SLayoutObjectTabNameText
    {
        public int mLAYOUT_OBJECT_TAB_NAME_ID;
        public string mLayoutObjectTabName;
    }
}

/// <summary>
/// Names for the colours, found by mLayoutObjColorTagName in the colour's row.
/// </summary>
[Folder("Text")]
public abstract class CLayoutObjectColorTagText : Table<CLayoutObjectColorTagText.SLayoutObjectColorTagText>
{
    public static TableRows<int, SLayoutObjectColorTagText>? mLayoutObjectColorTagTextStructDic => Rows;

    public struct SLayoutObjectColorTagText
    {
        public int mLAYOUT_OBJ_COLOR_TAG_NAME_ID;
        public string mLayoutObjectTagName;
    }
}
