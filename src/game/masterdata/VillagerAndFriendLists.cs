/*
 * Describes the tables behind the filters and sort orders of the villager list, the orders of the
 * friend list, and the backs of friend cards. They come in pairs: one table holds the choice or
 * the picture, and its row carries the int key of a row in a second table with the words. The word
 * tables lie in the folder Text, so TableClass puts them in Texts and their partners in
 * WithoutTexts. To show a name, code goes from the first row to the second by that key.
 */
namespace Mossbell.Game;

/// <summary>The filters of the villager list. All three rows are there.</summary>
[Folder("SortFilter")]
public abstract class CVillagerListFilterCategoryData : Table<CVillagerListFilterCategoryData.SVillagerListFilterCategoryData>
{
    public static TableRows<int, SVillagerListFilterCategoryData>? mVillagerListFilterCategoryDataStructDic => Rows;

    /// <summary>
    /// The numbers 0 to 2 are the row keys, and MAX, 3, is their count.
    /// </summary>
    public enum VILLAGERLIST_FILTER_CATEGORY
    {
        VILLAGERLIST_FILTER_CATEGORY_VILLAGER, VILLAGERLIST_FILTER_CATEGORY_NO_TRAVELLER, VILLAGERLIST_FILTER_CATEGORY_CLERK, MAX,
    }

    public struct SVillagerListFilterCategoryData
    {
        public VILLAGERLIST_FILTER_CATEGORY mVILLAGERLIST_FILTER_CATEGORY;
        public string mAtlasName;
        /// <summary>
        /// Despite its name this is no category: it holds a key of CVillagerListFilterText, whose
        /// mFilterName has the words.
        /// </summary>
        [KeyOf<CVillagerListFilterText>, Needed] public int mVillagerListCategoryId;
    }
}

/// <summary>
/// The path drops the C and follows the folder: Binary/Text/VillagerListFilterText. Renaming the
/// class changes which file is looked for.
/// </summary>
[Folder("Text")]
public abstract class CVillagerListFilterText : Table<CVillagerListFilterText.SVillagerListFilterText>
{
    public static TableRows<int, SVillagerListFilterText>? mVillagerListFilterTextStructDic => Rows;

    public struct SVillagerListFilterText
    {
        public int mVILLAGERLIST_FILTER_TEXT;
        public string mFilterName;
    }
}

/// <summary>The orders of the villager list.</summary>
[Folder("SortFilter")]
public abstract class CVillagerListSortCategoryData : Table<CVillagerListSortCategoryData.SVillagerListSortCategoryData>
{
    public static TableRows<int, SVillagerListSortCategoryData>? mVillagerListSortCategoryDataStructDic => Rows;

    /// <summary>
    /// DEFAULT is 0, so a record whose field was never set also reads as DEFAULT.
    /// </summary>
    public enum VILLAGERLIST_SORT_CATEGORY { DEFAULT, APPEAR, NAME, MAX }

    public struct SVillagerListSortCategoryData
    {
        public VILLAGERLIST_SORT_CATEGORY mVILLAGERLIST_SORT_CATEGORY;
        [KeyOf<CVillagerListSortText>, Needed] public int mTextId;
    }
}

[Folder("Text")]
public abstract class CVillagerListSortText : Table<CVillagerListSortText.SVillagerListSortText>
{
    public static TableRows<int, SVillagerListSortText>? mVillagerListSortTextStructDic => Rows;

    public struct SVillagerListSortText
    {
        public int mVILLAGERLIST_SORT_TEXT_ID;
        public string mSortName;
    }
}

/// <summary>
/// The orders of a list of friends, for a game server. This edition reads it and the tables below, and asks for
/// none.
/// </summary>
[Folder("SortFilter")]
public abstract class CFriendListSortCategoryData : Table<CFriendListSortCategoryData.SFriendListSortCategoryData>
{
    public static TableRows<int, SFriendListSortCategoryData>? mFriendListSortCategoryDataStructDic => Rows;

    /// <summary>
    /// Its numbers are separate from those of the villager list: NAME is 1 here and 2 there, so the
    /// two must not be mixed.
    /// </summary>
    public enum FRIENDLIST_SORT_CATEGORY { LOGIN, NAME, LEVEL, LOVEPOINT, MAX }

    public struct SFriendListSortCategoryData
    {
        public FRIENDLIST_SORT_CATEGORY mFRIENDLIST_SORT_CATEGORY;
        [KeyOf<CFriendListSortText>, Needed] public int mTextId;
    }
}

[Folder("Text")]
public abstract class CFriendListSortText : Table<CFriendListSortText.SFriendListSortText>
{
    public static TableRows<int, SFriendListSortText>? mFriendListSortTextStructDic => Rows;

    public struct SFriendListSortText
    {
        public int mFRIENDLIST_SORT_TEXT_ID;
        public string mSortName;
    }
}

/// <summary>The backs of friend cards.</summary>
[Folder("Friend")]
public abstract class CFriendSkinResourceData : Table<CFriendSkinResourceData.SFriendSkinResourceData>
{
    public static TableRows<int, SFriendSkinResourceData>? mFriendSkinResourceDataStructDic => Rows;

    public struct SFriendSkinResourceData
    {
        public int mSKIN_RESOURCE_ID;
        public string mAtlasName;
        /// <summary>
        /// An int key into CFriendSkinNameText, where a field of the same name holds the text
        /// itself.
        /// </summary>
        [KeyOf<CFriendSkinNameText>, Needed] public int mSkinName;
    }
}

[Folder("Text")]
public abstract class CFriendSkinNameText : Table<CFriendSkinNameText.SFriendSkinNameText>
{
    public static TableRows<int, SFriendSkinNameText>? mFriendSkinNameTextStructDic => Rows;

    public struct SFriendSkinNameText
    {
        public int mSKIN_NAME_ID;
        public string mSkinName;
    }
}
