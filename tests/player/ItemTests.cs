/*
 * Tests what the player owns, has discovered and has marked: items, favourites, display times and
 * cards. The constructor fills an item table before each test, whose odd rows matter: item 4 has
 * catalog number 0, and item 5 has no chapter in English. Tests that depend on this set
 * GameMain.LANGUAGE themselves. Errors that the player's methods log are collected by TakeErrors
 * and compared as text.
 */
using Mossbell.Game;

namespace Mossbell.Tests;

public class ItemTests : PlayerStage
{
    public ItemTests() => GameTables.Fill("Item/ItemData", """
        mITEM_ID | mItemCategory | mCatalogNumber | mChapterId | mChapterIdEn
        1        | WOOD          | 1              | CHAPTER_01 | CHAPTER_01
        2        | CAPACITY      | 2              | CHAPTER_01 | CHAPTER_01
        3        | TICKET        | 3              | CHAPTER_01 | CHAPTER_01
        4        | WOOD          | 0              | CHAPTER_01 | CHAPTER_01
        5        | WOOD          | 5              | CHAPTER_01 | DISABLE
        """);

    (int, int)[] Owned => [.. Player.GetListItemParam().Select(static item => (item.mItemId, item.mCount))];

    [Fact]
    public void Items_are_capped_from_the_second_grant_on()
    {
        // The second grant would make 10010 and is cut to 9999, while a first grant of 10050 is
        // stored as it is until LimitItemList cuts it.
        Player.AddItem(1, 9990);
        Player.AddItem(1, 20);
        Player.AddItem(2, 10050);
        Assert.Equal([(1, 9999), (2, 10050)], Owned);
        Player.LimitItemList();
        Assert.Equal([(1, 9999), (2, 9999)], Owned);
    }

    [Fact]
    public void Only_what_is_there_can_be_used_up()
    {
        Player.AddItem(1, 3);
        Player.AddItem(2, 3);
        // Each entry is judged by itself. Taking 4 of 3 fails whole and leaves 3, item 9 isn't
        // owned, and item 2 is still used up after both failures. At zero it leaves the list but
        // stays discovered.
        Player.RemoveItemList([new() { item_id = 1, num = 4 }, new() { item_id = 9, num = 1 }, new() { item_id = 2, num = 3 }]);
        Assert.Equal([(1, 3)], Owned);
        Assert.True(Player.IsDiscovered(CPictureBookData.PICTURE_BOOK.ITEM, 2));
        Assert.Equal(["Error:アイテムの消費しようとした数が, 所持数を上回っています.", "Error:消費しようとしたアイテムを所持していません."], TakeErrors());
    }

    [Fact]
    public void Items_of_missing_chapters_and_old_tickets_are_not_listed()
    {
        GameMain.LANGUAGE = BinaryDataSetter.LANGUAGE_TYPE.EN;
        foreach (int id in (int[])[5, 4, 1, DefineItem.ITEM_ID_TICKET]) Player.AddItem(id, 2);
        // Items come in the order they were granted, not by id. Item 5 is hidden in English but
        // still stored, so its count reads 0 here and 2 again in Japanese below.
        Assert.Equal([4, 1], Player.GetListItemParamByCategory(CItemCategoryData.ITEM_CATEGORY.WOOD).Select(static item => item.mItemId));
        Assert.Equal((0, 2), (Player.GetItemParamById(5).mCount, Player.GetItemParamById(4).mCount));
        // The old ticket isn't even noted as discovered.
        Assert.Equal([5, 4, 1], Data.mListDiscoveredItem);
        GameMain.LANGUAGE = BinaryDataSetter.LANGUAGE_TYPE.JP;
        Assert.Equal(2, Player.GetItemParamById(5).mCount);
    }

    [Theory]
    [InlineData(DefinePictureBook.PICTURE_BOOK_ITEM_TAG.NONE, 3)]
    [InlineData(DefinePictureBook.PICTURE_BOOK_ITEM_TAG.MATERIAL, 1)]
    [InlineData(DefinePictureBook.PICTURE_BOOK_ITEM_TAG.OTHER, 1)]
    [InlineData((DefinePictureBook.PICTURE_BOOK_ITEM_TAG)7, -1)]
    public void Discovered_items_are_counted_by_their_tab(DefinePictureBook.PICTURE_BOOK_ITEM_TAG tag, int expected)
    {
        GameMain.LANGUAGE = BinaryDataSetter.LANGUAGE_TYPE.EN;
        Assert.Equal(0, Player.GetDiscoveredItemNum(tag));
        Data.mListDiscoveredItem = [1, 2, 3, 4, 5];
        // Of the five discovered items, 4 drops out for its catalog number and 5 for its chapter,
        // so the tab NONE counts 3. An unknown tab gives -1 and an error.
        Assert.Equal(expected, Player.GetDiscoveredNum(CPictureBookData.PICTURE_BOOK.ITEM, (int)tag));
        if (expected < 0) Assert.Equal(["Error:上部タグの選択番号が不正です."], TakeErrors());
    }

    [Fact]
    public void Things_are_marked_once()
    {
        Player.SetFurnitureFavorite(7, 4, true);
        // Colour 4 alone doesn't make a piece a favourite in this question.
        Assert.False(Player.IsFavoriteFurnitureAnyColor(7));
        Player.SetFurnitureFavorite(7, 3, true);
        Player.SetFurnitureFavorite(7, 3, true);
        Player.SetFurnitureFavorite(7, 4, false);
        Assert.Equal([(7, 3)], Data.mListFavoriteFurniture);

        Player.SetDisplayStartTimeFurniture([5, 6], 100);
        // Item 6 keeps the 100 of the first call, since a start time once set isn't overwritten.
        Player.SetDisplayStartTimeFurniture([6, 7], 200);
        Assert.Equal((100, 100, 200), (Player.GetDisplayStartTimeFurniture(5), Player.GetDisplayStartTimeFurniture(6), Player.GetDisplayStartTimeFurniture(7)));
    }

    [Fact]
    public void A_card_is_complete_with_its_last_part()
    {
        // The card has to be stored before parts can be added to it.
        Player.SetCardCollectionParam(Player.GetCardCollectionParamById(4));
        // Parts 0 to 10 return false and only the twelfth, part 11, returns true. Card 5 was never
        // stored, so its part is refused and the list still holds one card.
        for (int part = 0; part < 12; part++) Assert.Equal(part == 11, Player.AddCardCollection(4, part));
        Assert.False(Player.AddCardCollection(5, 0));
        Assert.Equal((1, true), (Player.GetListCardCollectionParam().Count, Player.CheckCardListComplete()));
    }
}
