/*
 * Checks items, then what villagers give back for treasures, then item categories, each in its own
 * pass over one table. Whether an item needs a growth row depends on its category being in
 * growing, and each trade is asked for every category in returned. A growth or trade id below 0
 * means that no row is named.
 */
using Mossbell.Engine;
using Mossbell.Game;
using static Mossbell.Game.CItemCategoryData.ITEM_CATEGORY;
using static Mossbell.Game.CItemCategoryData;
using static Mossbell.Game.CItemData;
using static Mossbell.Game.CItemTreasureTradeData;

namespace Mossbell.Builder;

public sealed class ItemCheck : Check
{
    static readonly CItemCategoryData.ITEM_CATEGORY[] growing = [BUD, SEED, POTATO, JEWEL];
    static readonly CItemCategoryData.ITEM_CATEGORY[] returned = [WOOD, STONE, FLOAT, VEGETABLE, BUD, SEED, POTATO, JEWEL, SEAFOOD, MEAT];

    public override IEnumerable<TextMistake> Find(Tables tables)
    {
        foreach (var item in tables.Rows<SItemData>())
        {
            if (item.Key < 1) yield return item.Mistake("Items are numbered from 1: 0 stands for none in some places.");
            if (item.Value.mItemRankId is < 0 or > 2) yield return item.Mistake("An item's rank is 0, 1 or 2.");
            if (item.Value is { mItemCategory: TREASURE, mItemTreasureTradeId: < 0 })
                yield return item.Mistake("Villagers must have something to give back for a treasure.");
            if (growing.Contains(item.Value.mItemCategory) && item.Value.mItemGrowthId < 0)
                yield return item.Mistake("It needs the row of its growth.");
        }
        // Any stops at the first bad entry, so a trade gets at most one mistake for each kind,
        // even if several of its entries lack an item or a number.
        foreach (var trade in tables.Rows<SItemTreasureTradeData>())
            foreach (var kind in returned)
                if (trade.Value.Returns(kind).Any(static r => r.Item < 1 || r.Num < 1))
                    yield return trade.Mistake($"All three {kind} must be there, with their numbers.");

        foreach (var category in tables.Rows<SItemCategoryData>())
        {
            if (category.Value.mItemCategoryNameId != category.Key) yield return category.Mistake("A category's name has the category's number.");
            // BUD, POTATO, SEED and JEWEL have a fixed tab; other categories fall back to their
            // own value, so the comparison below can't fail for them. A SEED under HARVEST is
            // reported, as MINING is expected.
            var tab = category.Value.mITEM_CATEGORY switch
            {
                BUD or POTATO => CItemTabCategoryData.ITEM_TAB_CATEGORY.HARVEST,
                SEED or JEWEL => CItemTabCategoryData.ITEM_TAB_CATEGORY.MINING,
                _ => category.Value.mItemTabCategory,
            };
            if (category.Value.mItemTabCategory != tab) yield return category.Mistake($"The picture book looks for it under {tab}.");
        }
    }
}
