/*
 * Gives small tables of items, recipes, prizes, cards and furniture to their checks and compares
 * the messages. Each test holds only the tables that its rules look at, with good rows beside the
 * bad ones. Rows are counted with the header as 1, and a mistake about something that is missing
 * from a whole table stands at row 1. A value after a column's name, as in mRate=10, fills the
 * cells left empty.
 */
using Mossbell.Builder;

namespace Mossbell.Tests;

public class ItemCheckTests
{
    /// <summary>
    /// Each row breaks one rule: key 0, a treasure without a trade, a bud without its growth, and a
    /// rank of 3. The empty ranks count as 0 and pass.
    /// </summary>
    [Fact]
    public void Items_name_what_their_kind_needs() => Assert.Equal([
        "ItemData 2: Items are numbered from 1: 0 stands for none in some places.",
        "ItemData 3: Villagers must have something to give back for a treasure.",
        "ItemData 4: It needs the row of its growth.",
        "ItemData 5: An item's rank is 0, 1 or 2.",
    ], Checking.Mistakes<ItemCheck>(("Item/ItemData", """
        mITEM_ID | mItemCategory | mItemRankId
        0        | WOOD          |
        1        | TREASURE      |
        2        | BUD           |
        3        | WOOD          | 3
        """)));

    /// <summary>
    /// BUD and SEED have the numbers 7 and 8 as their names, so only WOOD with 7 is wrong there.
    /// BUD must stand under HARVEST, while SEED under MINING brings no message here.
    /// </summary>
    [Fact]
    public void The_book_finds_what_grows_under_its_tab() => Assert.Equal([
        "ItemCategoryData 2: A category's name has the category's number.",
        "ItemCategoryData 3: The picture book looks for it under HARVEST.",
    ], Checking.Mistakes<ItemCheck>(("Item/ItemCategoryData", """
        mITEM_CATEGORY | mItemCategoryNameId | mItemTabCategory
        WOOD           | 7                   | MATERIAL
        BUD            | 7                   | FOOD
        SEED           | 8                   | MINING
        """)));

    [Fact]
    public void A_villager_has_three_things_of_each_kind_to_give_back()
    {
        // A number of 0 makes the third thing of row 3 count as not there, although its item is
        // named.
        var mistakes = Checking.Mistakes<ItemCheck>(("Item/ItemTreasureTradeData", """
            mITEM_TREASURE_TRADE_ID | mWoodReturnItemId1 | mWoodReturnNum1 | mWoodReturnItemId2 | mWoodReturnNum2 | mWoodReturnItemId3 | mWoodReturnNum3
            1                       | 1                  | 1               | 2                  | 1               | 3                  | 1
            2                       | 1                  | 1               | 2                  | 1               | 3                  | 0
            """));
        Assert.Contains("ItemTreasureTradeData 3: All three WOOD must be there, with their numbers.", mistakes);
        Assert.DoesNotContain("ItemTreasureTradeData 2: All three WOOD must be there, with their numbers.", mistakes);
        // There are ten kinds, and each gives one message for a row where it isn't whole. Row 2
        // has only its WOOD and lacks nine; row 3 lacks all ten. A new kind changes both numbers.
        Assert.Equal(9 + 10, mistakes.Length);
    }

    /// <summary>
    /// The same item in two places is a mistake even when both have a number, and an item with an
    /// empty number asks for 0 of it. The last recipe has two different items and passes.
    /// </summary>
    [Fact]
    public void Needs_are_the_things_once_and_some_of_them() => Assert.Equal([
        "RecipeData 2: It asks for the item 5 twice.",
        "RecipeData 3: It asks for the item 5, but for none of it.",
    ], Checking.Mistakes<NeedCheck>(("Recipe/RecipeData", """
        mRECIPE_ID | mSourceItemId1 | mSourceItemNum1 | mSourceItemId2 | mSourceItemNum2
        0          | 5              | 1               | 5              | 2
        1          | 5              |                 |                |
        2          | 5              | 1               | 6              | 1
        """)));

    /// <summary>
    /// The two tables have different rules. Growth must come to exactly 100, so 60 + 30 is told and
    /// 60 + 40 isn't; the empty rates between the first and the fifth add nothing. What a monster
    /// drops may stay below 100, as 20 + 30 does, because it may drop nothing, but 60 + 60 is too
    /// much.
    /// </summary>
    [Fact]
    public void Chances_add_up() => Assert.Equal([
        "ItemGrowthData 2: The chances add up to 90, not to 100.",
        "MonsterItemData 3: The chances add up to 120, which is more than 100.",
    ], Checking.Mistakes<ChanceCheck>(
        ("Item/ItemGrowthData", """
            mITEM_GROWTH_ID | mDestItemRate1 | mDestItemRate5
            1               | 60             | 30
            2               | 60             | 40
            """),
        ("Monster/MonsterItemData", """
            mMONSTER_ITEM_ID | mDropItemRate1 | mDropItemRate2
            1                | 20             | 30
            2                | 60             | 60
            """)));

    /// <summary>
    /// Recipe 0 leads to spirit 2, whose 31 minutes are one too many. Spirit 1 takes 600 and isn't
    /// told, as it belongs to a later recipe. The mistake stands at the spirit's row, where the
    /// time is written.
    /// </summary>
    [Fact]
    public void The_first_recipe_is_ready_in_time() => Assert.Equal(["RecipeSpiritData 3: The player's first recipe must be ready within 30 minutes."], Checking.Mistakes<RecipeCheck>(
        ("Recipe/RecipeData", """
            mRECIPE_ID | mRecipeSpiritId
            0          | 2
            1          | 1
            """),
        ("Recipe/RecipeSpiritData", """
            mRECIPE_SPIRIT_ID | mGrowthTime
            1                 | 600
            2                 | 31
            """)));

    /// <summary>
    /// Recipe 2 has no row to point at, so the mistake stands at the header, row 1, and says where
    /// the code needs it.
    /// </summary>
    [Fact]
    public void Rows_that_code_names_are_there() => Assert.Equal(["RecipeData 1: The row 2, made in the shrine's guide, is missing."], Checking.Mistakes<NamedRowCheck>(("Recipe/RecipeData", """
        mRECIPE_ID
        0
        1
        """)));

    /// <summary>
    /// Only the gap itself is told: 2 and 3 after the missing 1 are fine. Keys that are names are
    /// counted too, and BATTLE_02 is missed between BATTLE_01 and BATTLE_03, while GATHER_01 stands
    /// before them without a gap.
    /// </summary>
    [Fact]
    public void Counted_keys_have_no_gap() => Assert.Equal([
        "RecipeData 1: The row 1 is missing.",
        "FieldStageDifficultyData 1: The row BATTLE_02 is missing.",
    ], Checking.Mistakes<CountedKeyCheck>(
        ("Recipe/RecipeData", """
            mRECIPE_ID
            0
            2
            3
            """),
        ("Field/FieldStageDifficultyData", """
            mDIFFICULTY
            GATHER_01
            BATTLE_01
            BATTLE_03
            """)));

    /// <summary>
    /// A kind of prize can be won only if something of that kind exists. COMMON_WOOD finds item 1,
    /// but there is no stone and no egg. Furniture is looked up by its series: object 1 is in
    /// series 4, so the last prize passes and the one with series 5 doesn't. Prize 1 has something
    /// to win, but its ball is 0.
    /// </summary>
    [Fact]
    public void Every_prize_can_be_won() => Assert.Equal([
        "LotteryPrizeListOffline 3: A prize and its ball have the same number.",
        "LotteryPrizeListOffline 4: There is nothing to win.",
        "LotteryPrizeListOffline 5: There is nothing to win.",
        "LotteryPrizeListOffline 6: There is nothing to win.",
    ], Checking.Mistakes<LotteryCheck>(
        ("Item/ItemData", """
            mITEM_ID | mItemCategory
            1        | WOOD
            """),
        ("LayoutObject/LayoutObjectData", """
            mLAYOUT_OBJ_ID | mLayoutObjSeriesId
            1              | 4
            """),
        ("Lottery/LotteryPrizeListOffline", """
            mPrizeOfflineID | mBallID | mRate=10 | mNum1=1 | mPrizeKind   | mPrizeItemID1 | mPrizeItemRate1 | mPrizeLayOutObjSeriesID1
            0               | 0       |          |         | ITEM         | 1             |                 |
            1               | 0       |          |         | COMMON_WOOD  |               |                 |
            2               | 2       |          |         | COMMON_STONE |               |                 |
            3               | 3       |          |         | EGG          |               |                 |
            4               | 4       |          |         | FURNITURE    |               | 100             | 5
            5               | 5       |          |         | FURNITURE    |               | 100             | 4
            """)));

    /// <summary>
    /// Cards 1 and 2 wait for each other, so each waits for itself in the end. Card 3 waits for
    /// card 1 without being in the ring and isn't told as waiting for itself. No card has an empty
    /// cell, so none is open from the start, which is a mistake of the whole table.
    /// </summary>
    [Fact]
    public void Cards_open_in_turn() => Assert.Equal([
        "CardCollectionData 1: The lottery needs a card that is open from the start.",
        "CardCollectionData 2: It waits for itself to be complete.",
        "CardCollectionData 3: It waits for itself to be complete.",
    ], Checking.Mistakes<CardCheck>(("CardCollection/CardCollectionData", """
        mCARD_ID | mAddCardCompleteCardId
        1        | 2
        2        | 1
        3        | 1
        """)));

    [Fact]
    public void Screens_offer_orders_that_they_know()
    {
        // No order is marked for mFlagList, so that screen would have none. On the catalog screen
        // CATALOG is known and DEFAULT isn't. The only filter selects WOOD.
        var mistakes = Checking.Mistakes<SortCheck>(
            ("SortFilter/SpiritSortCategoryData", """
                mSPIRIT_SORT_CATEGORY | mFlagList | mFlagCatalog
                DEFAULT               |           | yes
                CATALOG               |           | yes
                """),
            ("SortFilter/ItemShopFilterCategoryData", """
                mITEM_FILTER_CATEGORY | mItemCategory
                WOOD                  | WOOD
                """));
        // Only the first three messages are compared, because other categories without a filter
        // may follow STONE.
        Assert.Equal([
            "SpiritSortCategoryData 1: mFlagList needs a row.",
            "SpiritSortCategoryData 2: mFlagCatalog: the screen doesn't know this order.",
            "ItemShopFilterCategoryData 1: No filter selects STONE.",
        ], mistakes[..3]);
        // Not every category needs a filter: FANG has none here either, and that is no mistake.
        Assert.DoesNotContain("ItemShopFilterCategoryData 1: No filter selects FANG.", mistakes);
    }

    /// <summary>
    /// Row 2 has a width of 0 in place of the header's 1; it lacks a resource and a name too, but
    /// only row 3 has a catalogue number and so must have them. The landmark has both, and its
    /// colour mistake comes from the resource that it names, where a change to RED is written. It
    /// is told at the landmark's row, since other furniture may change colour.
    /// </summary>
    [Fact]
    public void Furniture_is_whole() => Assert.Equal([
        "LayoutObjectData 2: A piece covers at least one tile.",
        "LayoutObjectData 3: The picture book needs its resource and its name.",
        "LayoutObjectData 4: The shops need its reading and its description.",
        "LayoutObjectData 4: A landmark has one colour.",
        "LayoutObjectGimmickData 2: A train needs its rails, the straight one and the bend.",
    ], Checking.Mistakes<FurnitureCheck>(
        ("LayoutObject/LayoutObjectData", """
            mLAYOUT_OBJ_ID | mSizeX=1 | mSizeZ=1 | mCatalogNumber | mObjectCategory | mResourceId | mLayoutObjectNameId
            1              | 0        |          |                | DESK            |             |
            2              |          |          | 1              | DESK            |             |
            3              |          |          |                | LANDMARK        | 1           | 1
            """),
        ("LayoutObject/LayoutObjectResourceData", """
            mLAYOUT_OBJ_RESOURCE_ID | mObjectColorChange1
            1                       | RED
            """),
        ("LayoutObject/LayoutObjectGimmickData", """
            mLAYOUT_OBJ_GIMMICK_ID | mAlways | mLayoutObjectId
            1                      | TRAIN   | 3
            """)));
}
