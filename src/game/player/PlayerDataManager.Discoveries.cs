/*
 * Answers which entries of the picture book the player has found and which they have looked at,
 * and counts the finds. DiscoveredOf and CheckedOf choose the saved list for a kind of entry, and
 * the questions by kind go through them. The counts look up each found id in its table and leave
 * out rows without a catalogue number or from chapters outside the game. The chapter test depends
 * on the game's language, so the same save can give different counts in Japanese and in English.
 */
using static Mossbell.Game.CChapterEnum;
using static Mossbell.Game.CItemCategoryData;
using static Mossbell.Game.CPictureBookData;
using static Mossbell.Game.DefinePictureBook;

namespace Mossbell.Game;

/// <summary>What the player has found, and what of it they have looked at in the picture book.</summary>
public sealed partial class PlayerDataManager
{
    /// <summary>Whether a chapter is part of the game.</summary>
    public static bool ExistChapter(CHAPTER_ID chapter_id) => chapter_id is >= CHAPTER_ID.CHAPTER_01 and <= CHAPTER_ID.CHAPTER_03;

    /// <summary>Whether a row of a table is part of the game, by its chapters in Japanese and in English.</summary>
    public static bool ExistChapter(CHAPTER_ID japanese, CHAPTER_ID english) =>
        ExistChapter(GameMain.LANGUAGE == BinaryDataSetter.LANGUAGE_TYPE.JP ? japanese : english);

    /// <summary>
    /// A wrong kind logs an error and counts as not found.
    /// </summary>
    public bool IsDiscovered(PICTURE_BOOK picture_book_type, int id) => DiscoveredOf(picture_book_type)?.Contains(id) ?? false;
    /// <summary>
    /// Lands have a list of their own, apart from the eggs, though both hold land ids.
    /// </summary>
    public bool IsDiscoveredLand(int land_id) => mPlayerData.mListDiscoveredLand.Contains(land_id);

    public bool IsCheckedByPictureBook(PICTURE_BOOK picture_book_type, int id) => CheckedOf(picture_book_type)?.Contains(id) ?? false;

    public void AddCheckedByPictureBook(PICTURE_BOOK picture_book_type, int id)
    {
        // This list is the one in the player's data, so adding to it is enough. AddOnce keeps a
        // second look from adding the id again. Whether the entry was discovered isn't checked.
        if (CheckedOf(picture_book_type) is { } seen) AddOnce(seen, id);
    }

    /// <summary>
    /// Hands out the saved list itself, not a copy. GetDiscoveredNum asks here first and returns -1
    /// on null, so its last arm is reached only by SPIRIT. A new kind needs an arm here, in
    /// CheckedOf and in that count, or it would be refused or counted as spirits.
    /// </summary>
    List<int>? DiscoveredOf(PICTURE_BOOK kind) => kind switch
    {
        PICTURE_BOOK.ITEM => mPlayerData.mListDiscoveredItem,
        PICTURE_BOOK.MONSTER => mPlayerData.mListDiscoveredMonster,
        PICTURE_BOOK.RECIPE => mPlayerData.mListDiscoveredRecipe,
        PICTURE_BOOK.FURNITURE => mPlayerData.mListDiscoveredFurniture,
        PICTURE_BOOK.EGG => mPlayerData.mListDiscoveredEgg,
        PICTURE_BOOK.HOME => mPlayerData.mListDiscoveredHome,
        PICTURE_BOOK.SPIRIT => mPlayerData.mListDiscoveredSpirit,
        _ => WrongKind(),
    };

    /// <summary>
    /// Must know the same kinds as DiscoveredOf, or an entry could be found but never marked as
    /// looked at.
    /// </summary>
    List<int>? CheckedOf(PICTURE_BOOK kind) => kind switch
    {
        PICTURE_BOOK.ITEM => mPlayerData.mListPictureBookCheckedItem,
        PICTURE_BOOK.MONSTER => mPlayerData.mListPictureBookCheckedMonster,
        PICTURE_BOOK.RECIPE => mPlayerData.mListPictureBookCheckedRecipe,
        PICTURE_BOOK.FURNITURE => mPlayerData.mListPictureBookCheckedFurniture,
        PICTURE_BOOK.EGG => mPlayerData.mListPictureBookCheckedEgg,
        PICTURE_BOOK.HOME => mPlayerData.mListPictureBookCheckedHome,
        PICTURE_BOOK.SPIRIT => mPlayerData.mListPictureBookCheckedSpirit,
        _ => WrongKind(),
    };

    /// <summary>
    /// Null lets the callers go on with their own answer for a wrong kind: false, nothing added, or
    /// -1.
    /// </summary>
    static List<int>? WrongKind()
    {
        SystemLog.OutputLogError("図鑑種類の指定が不正です.");
        return null;
    }

    // ---- how much was found ----

    /// <summary>The tag, one of <see cref="PICTURE_BOOK_ITEM_TAG"/>, counts for items only.</summary>
    public int GetDiscoveredNum(PICTURE_BOOK picture_book_type, int tag_index) => DiscoveredOf(picture_book_type) is null ? -1 : picture_book_type switch
    {
        PICTURE_BOOK.ITEM => GetDiscoveredItemNum((PICTURE_BOOK_ITEM_TAG)tag_index),
        PICTURE_BOOK.MONSTER => GetDiscoveredMonsterNum(),
        PICTURE_BOOK.RECIPE => GetDiscoveredRecipeNum(),
        PICTURE_BOOK.FURNITURE => GetDiscoveredFurnitureNum(),
        PICTURE_BOOK.EGG => GetDiscoveredEggNum(),
        PICTURE_BOOK.HOME => GetDiscoveredHomeNum(),
        _ => GetDiscoveredSpiritNum(),
    };

    /// <summary>
    /// The pattern with var fits whatever GetData returns and only names the row for the test after
    /// it. The count can be lower than the list's length, since ids outside the catalogue stay in
    /// the list. The counts below work alike.
    /// </summary>
    public int GetDiscoveredMonsterNum() => mPlayerData.mListDiscoveredMonster.Count(static id =>
        CMonsterData.GetData(id) is var row && IsInCatalogue(row.mCatalogNumber, row.mChapterId, row.mChapterIdEn));
    public int GetDiscoveredRecipeNum() => mPlayerData.mListDiscoveredRecipe.Count(static id =>
        CRecipeData.GetData(id) is var row && IsInCatalogue(row.mCatalogNumber, row.mChapterId, row.mChapterIdEn));
    public int GetDiscoveredFurnitureNum() => mPlayerData.mListDiscoveredFurniture.Count(static id =>
        CLayoutObjectData.GetData(id) is var row && IsInCatalogue(row.mCatalogNumber, row.mChapterId, row.mChapterIdEn));
    /// <summary>
    /// Eggs are kept by their lands, so the land table holds their catalogue numbers.
    /// </summary>
    public int GetDiscoveredEggNum() => mPlayerData.mListDiscoveredEgg.Count(static id =>
        CWorldLandData.GetData(id) is var row && IsInCatalogue(row.mCatalogNumber, row.mChapterId, row.mChapterIdEn));
    /// <summary>
    /// The ids are those of buildings, as SetBuildingParam adds them, and not the home ids that
    /// SetMyHome takes.
    /// </summary>
    public int GetDiscoveredHomeNum() => mPlayerData.mListDiscoveredHome.Count(static id =>
        CTownBuildingData.GetData(id) is var row && IsInCatalogue(row.mCatalogNumber, row.mChapterId, row.mChapterIdEn));
    public int GetDiscoveredSpiritNum() => mPlayerData.mListDiscoveredSpirit.Count(static id =>
        CSpiritData.GetData(id) is var row && IsInCatalogue(row.mCatalogNumber, row.mChapterId, row.mChapterIdEn));

    /// <summary>
    /// Counts the found items under one tag, or all of them with NONE.
    /// </summary>
    public int GetDiscoveredItemNum(PICTURE_BOOK_ITEM_TAG item_tag)
    {
        int count = 0;
        foreach (int id in mPlayerData.mListDiscoveredItem)
        {
            var item = CItemData.GetData(id);
            if (!IsInCatalogue(item.mCatalogNumber, item.mChapterId, item.mChapterIdEn)) continue;
            // The tag is looked at only for an item in the catalogue. A tag out of range therefore
            // gives -1 once there is such an item, and 0 when there is none.
            if (item_tag is < PICTURE_BOOK_ITEM_TAG.NONE or > PICTURE_BOOK_ITEM_TAG.OTHER)
            {
                SystemLog.OutputLogError("上部タグの選択番号が不正です.");
                return -1;
            }
            // A found item of the category MEAT counts under FOOD and under NONE, but not under
            // MINE. An item whose category has no tag counts under NONE alone, so the tags
            // together can give less than NONE does.
            if (item_tag == PICTURE_BOOK_ITEM_TAG.NONE || item_tag == TagOf(item.mItemCategory)) count++;
        }
        return count;
    }

    /// <summary>
    /// The arm for OTHER takes a range, so it depends on the order of ITEM_CATEGORY: a category put
    /// between CHARGE_HEAL and CAPACITY falls under OTHER unless an arm above names it.
    /// </summary>
    static PICTURE_BOOK_ITEM_TAG TagOf(ITEM_CATEGORY category) => category switch
    {
        ITEM_CATEGORY.WOOD or ITEM_CATEGORY.STONE or ITEM_CATEGORY.FLOAT => PICTURE_BOOK_ITEM_TAG.MATERIAL,
        ITEM_CATEGORY.MEAT or ITEM_CATEGORY.SEAFOOD or ITEM_CATEGORY.VEGETABLE => PICTURE_BOOK_ITEM_TAG.FOOD,
        ITEM_CATEGORY.BUD or ITEM_CATEGORY.POTATO => PICTURE_BOOK_ITEM_TAG.FARM,
        ITEM_CATEGORY.SEED or ITEM_CATEGORY.JEWEL => PICTURE_BOOK_ITEM_TAG.MINE,
        ITEM_CATEGORY.TREASURE => PICTURE_BOOK_ITEM_TAG.TREASURE,
        >= ITEM_CATEGORY.CHARGE_HEAL and <= ITEM_CATEGORY.CAPACITY => PICTURE_BOOK_ITEM_TAG.OTHER,
        _ => PICTURE_BOOK_ITEM_TAG.NONE,
    };

    /// <summary>
    /// Catalogue numbers start at 1; a row with 0 or less stays out of the counts, even if its
    /// chapter is in the game.
    /// </summary>
    static bool IsInCatalogue(int number, CHAPTER_ID japanese, CHAPTER_ID english) => number >= 1 && ExistChapter(japanese, english);
}
