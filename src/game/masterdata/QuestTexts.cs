namespace Mossbell.Game;

/// <summary>A quest's title, the thanks for it, and a title for each of its steps.</summary>
[Folder("Text")]
public abstract class CQuestUiText : GroupTable<CQuestUiText.CQUEST_UI_TEXT_ID, CQuestUiText.SQuestUiText>
{
    public static TableRows<int, CQUEST_UI_TEXT_ID>? mQuestUiTextStructDic => Rows;

    public sealed class CQUEST_UI_TEXT_ID : TableGroup<SQuestUiText>
    {
        public int mQUEST_UI_TEXT_ID => Key;
    }

    public struct SQuestUiText
    {
        public int mQUEST_UI_TEXT_ID;
        public CQuestEnum.QUEST_UI_TEXT_CATEGORY mQuestUiTextCategory;
        public string mQuestUiText;
    }
}

/// <summary>
/// What a step asks of the player. The rows 0 to 8 are put together with the step's targets in the places "[0]",
/// "[1]" and "[2]".
/// </summary>
[Folder("Text")]
public abstract class CQuestOrderUIText : Table<CQuestOrderUIText.SQuestOrderUIText>
{
    public static TableRows<int, SQuestOrderUIText>? mQuestOrderUITextStructDic => Rows;

    public struct SQuestOrderUIText
    {
        public int mQUEST_ORDER_ID;
        public string mQuestOrderUIText;
    }
}

/// <summary>The orders of the quest list.</summary>
[Folder("SortFilter")]
public abstract class CQuestListSortCategoryData : Table<CQuestListSortCategoryData.SQuestListSortCategoryData>
{
    public static TableRows<int, SQuestListSortCategoryData>? mQuestListSortCategoryDataStructDic => Rows;

    public enum QUEST_SORT_CATEGORY { APPEAR, PROGRESS, LEVEL, CLEAR, NAME, MAX }

    public struct SQuestListSortCategoryData
    {
        public QUEST_SORT_CATEGORY mQUEST_SORT_CATEGORY;
        [KeyOf<CQuestListSortText>, Needed] public int mTextId;
    }
}

[Folder("Text")]
public abstract class CQuestListSortText : Table<CQuestListSortText.SQuestListSortText>
{
    public static TableRows<int, SQuestListSortText>? mQuestListSortTextStructDic => Rows;

    public struct SQuestListSortText
    {
        public int mQUEST_SORT_TEXT_ID;
        public string mSortName;
    }
}

/// <summary>Read, and asked by nothing: the quest list has filters of its own.</summary>
[Folder("SortFilter")]
public abstract class CQuestListFilterCategoryData : Table<CQuestListFilterCategoryData.SQuestListFilterCategoryData>
{
    public static TableRows<int, SQuestListFilterCategoryData>? mQuestListFilterCategoryDataStructDic => Rows;

    public enum QUEST_FILTER_CATEGORY
    {
        STATUS_ACCEPTED, STATUS_COMPLETED, STATUS_NONE, TYPE_SUBDUE, TYPE_EXPLORE, TYPE_OBTAIN, TYPE_DELIVERY, TYPE_ETC, MAX,
    }

    public struct SQuestListFilterCategoryData
    {
        public QUEST_FILTER_CATEGORY mQUEST_FILTER_CATEGORY;
        public int mIconResourceId;
        [KeyOf<CQuestListFilterText>] public int mTextId;
    }
}

[Folder("Text")]
public abstract class CQuestListFilterText : Table<CQuestListFilterText.SQuestListFilterText>
{
    public static TableRows<int, SQuestListFilterText>? mQuestListFilterTextStructDic => Rows;

    public struct SQuestListFilterText
    {
        public int mQUEST_FILTER_TEXT_ID;
        public string mFilterName;
    }
}
