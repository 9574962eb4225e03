namespace Mossbell.Game;

/// <summary>Everything that can be placed in a room, and the town's symbols.</summary>
public abstract class CLayoutObjectData : Table<CLayoutObjectData.SLayoutObjectData>
{
    public struct SLayoutObjectData
    {
        public int mLAYOUT_OBJ_ID; // pieces of the same hundred share an icon atlas
        public int mCatalogNumber; // below 1: not in the picture book
        public CLayoutObjectCategoryData.LAYOUT_OBJ_CATEGORY mObjectCategory;
        public int mSizeX, mSizeZ; // tiles
        public float mHeight;
        public float mHangingOffsetH, mHangingOffsetD; // how high on a wall and how far off it
        public bool mContinuously; // placing one offers the next
        public int mDevItemId1, mDevItemNum1, mDevItemId2, mDevItemNum2, mDevItemId3, mDevItemNum3;
        public int mDevItemId4, mDevItemNum4, mDevItemId5, mDevItemNum5, mDevItemId6, mDevItemNum6;
        public int mDevCraftLevel, mDevClearFieldId;
        public int mDevMoney, mSellMoney; // 0: can't be made, can't be sold
        public int mColorMoney;
        public int mGimmickId, mResourceId, mLayoutObjSeriesId;
        public int mLayoutObjectNameId, mLayoutObjectKanaId, mLayoutObjectDescriptionId;
        public CChapterEnum.CHAPTER_ID mChapterId, mChapterIdEn;
        public bool mForcedCaralogOpen;
    }
}

/// <summary>The kinds of furniture, each with its icon and the tab that lists it.</summary>
public abstract class CLayoutObjectCategoryData : Table<CLayoutObjectCategoryData.SLayoutObjectCategoryData>
{
    public enum LAYOUT_OBJ_CATEGORY { DESK, CHAIR, BED, SHELF, SMALL, WALL, OTHERS, FLOOR_CHIP, WALL_PAPER, FLOOR_PAPER, LANDMARK, FENCE, MAX }

    public struct SLayoutObjectCategoryData
    {
        public LAYOUT_OBJ_CATEGORY mLAYOUT_OBJ_CATEGORY;
        public string mIconAtlasName;
        public CLayoutObjectTabCategoryData.LAYOUT_OBJ_TAB_CATEGORY mLayoutObjectTabCategory;
    }
}

/// <summary>The tabs of the furniture lists.</summary>
public abstract class CLayoutObjectTabCategoryData : Table<CLayoutObjectTabCategoryData.SLayoutObjectTabCategoryData>
{
    public enum LAYOUT_OBJ_TAB_CATEGORY { FLOOR_WALL, FURNITURE, LAG, FENCE, ALL, MAX }

    public struct SLayoutObjectTabCategoryData
    {
        public LAYOUT_OBJ_TAB_CATEGORY mLAYOUT_OBJ_TAB_CATEGORY;
        public string mIconAtlasName;
        public int mLayoutObjectTabNameId;
    }
}

/// <summary>The colours that furniture is sorted by, asked for and painted in.</summary>
public abstract class CLayoutObjectColorCategoryData : Table<CLayoutObjectColorCategoryData.SLayoutObjectColorCategoryData>
{
    public enum LAYOUT_OBJ_COLOR_CATEGORY { WHITE, BLACK, GRAY, RED, BLUE, GREEN, YELLOW, ORANGE, BROWN, MAX }

    public struct SLayoutObjectColorCategoryData
    {
        public LAYOUT_OBJ_COLOR_CATEGORY mLAYOUT_OBJ_COLOR_CATEGORY;
        public int mLayoutObjColorTagName;
    }
}

/// <summary>Pieces that belong together.</summary>
public abstract class CLayoutObjectSeriesData : Table<CLayoutObjectSeriesData.SLayoutObjectSeriesData>
{
    public struct SLayoutObjectSeriesData
    {
        public int mLAYOUT_OBJ_SERIES_ID;
        public int mLayoutObjSeriesNameId;
        public string mIconAtlasName;
    }
}

/// <summary>A piece's model, and its icon and texture in each colour: the normal one and up to three changes.</summary>
public abstract class CLayoutObjectResourceData : Table<CLayoutObjectResourceData.SLayoutObjectResourceData>
{
    public struct SLayoutObjectResourceData
    {
        public int mLAYOUT_OBJ_RESOURCE_ID;
        public string mResourcePath;
        public string? mAnimResourcePath;
        public CLayoutObjectColorCategoryData.LAYOUT_OBJ_COLOR_CATEGORY mObjectColorNomal;
        public string mIconAtlasNameNomal, mTexturePathNomal;
        public CLayoutObjectColorCategoryData.LAYOUT_OBJ_COLOR_CATEGORY mObjectColorChange1; // -1, also below: no such colour
        public string mIconAtlasNameChange1, mTexturePathChange1;
        public CLayoutObjectColorCategoryData.LAYOUT_OBJ_COLOR_CATEGORY mObjectColorChange2;
        public string mIconAtlasNameChange2, mTexturePathChange2;
        public CLayoutObjectColorCategoryData.LAYOUT_OBJ_COLOR_CATEGORY mObjectColorChange3;
        public string mIconAtlasNameChange3, mTexturePathChange3;
    }
}

/// <summary>What a placed piece does by itself and when it is tapped.</summary>
public abstract class CLayoutObjectGimmickData : Table<CLayoutObjectGimmickData.SLayoutObjectGimmickData>
{
    public struct SLayoutObjectGimmickData
    {
        public int mLAYOUT_OBJ_GIMMICK_ID;
        public CLayoutObjectGimmickCategoryData.LAYOUT_OBJ_GIMMICK_CATEGORY mAlways, mAlways2, mTap, mTap2, mTap3; // -1: nothing
        public int mAdjoinLayoutObject, mExistLayoutobject;
        public int mPatternAnimFrame; // at 30 a second
        public int mLayoutObjectId, mLayoutObjectId2, mLayoutObjectIgnore; // a train's straight rail, its bend, and what it may run under
        public int mEffectResourceId;
        public float mEffectWallOffset;
        public int mSoundSeId;
    }
}

/// <summary>The things that furniture can do.</summary>
public static class CLayoutObjectGimmickCategoryData
{
    public enum LAYOUT_OBJ_GIMMICK_CATEGORY { PATTERN, PATTERN_PLAY, PATTERN_PLAY_LOOP, ANIM, ANIM_LOOP, EFFECT, EFFECT_LOOP, SE, SE_LOOP, BGM, TRAIN, MAX }
}

public abstract class CLayoutObjectNameText : Table<CLayoutObjectNameText.SLayoutObjectNameText>
{
    public struct SLayoutObjectNameText
    {
        public int mLAYOUT_OBJECT_NAME_ID;
        public string mArticle, mLayoutObjectName, mPlural;
    }
}

/// <summary>How the name is read; lists are sorted by it.</summary>
public abstract class CLayoutObjectKanaText : Table<CLayoutObjectKanaText.SLayoutObjectKanaText>
{
    public struct SLayoutObjectKanaText
    {
        public int mLAYOUT_OBJECT_KANA_ID;
        public string mLayoutObjectKana;
    }
}

public abstract class CLayoutObjectDescriptionText : Table<CLayoutObjectDescriptionText.SLayoutObjectDescriptionText>
{
    public struct SLayoutObjectDescriptionText
    {
        public int mLAYOUT_OBJECT_DESCRIPTION_ID;
        public string mLayoutObjectDescription;
    }
}

public abstract class CLayoutObjectSeriesNameText : Table<CLayoutObjectSeriesNameText.SLayoutObjectSeriesNameText>
{
    public struct SLayoutObjectSeriesNameText
    {
        public int mLAYOUT_OBJ_SERIES_NAME_ID;
        public string mLayoutObjectSeriesName;
    }
}

public abstract class CLayoutObjectTabNameText : Table<CLayoutObjectTabNameText.SLayoutObjectTabNameText>
{
    public struct SLayoutObjectTabNameText
    {
        public int mLAYOUT_OBJECT_TAB_NAME_ID;
        public string mLayoutObjectTabName;
    }
}

public abstract class CLayoutObjectColorTagText : Table<CLayoutObjectColorTagText.SLayoutObjectColorTagText>
{
    public struct SLayoutObjectColorTagText
    {
        public int mLAYOUT_OBJ_COLOR_TAG_NAME_ID;
        public string mLayoutObjectTagName;
    }
}
