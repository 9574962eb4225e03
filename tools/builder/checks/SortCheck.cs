/*
 * Compares the sort and filter tables with the orders and kinds that the code knows. Find lists
 * one call for each flag or filter column: Offers checks that a flag is set somewhere and only on
 * known orders, and Filters looks for enum members that no row selects. Both stay silent when the
 * table isn't there at all. A new order or kind therefore has to be entered in the arrays or
 * arguments here as well as in the tables.
 */
using System.Runtime.CompilerServices;
using Mossbell.Engine;
using Mossbell.Game;
using static Mossbell.Game.CFurnitureShopFilterCategoryData;
using static Mossbell.Game.CFurnitureShopSortCategoryData;
using static Mossbell.Game.CFurnitureShopSortCategoryData.FURNITURE_SORT_CATEGORY;
using static Mossbell.Game.CItemCategoryData;
using static Mossbell.Game.CItemShopFilterCategoryData;
using static Mossbell.Game.CItemShopSortCategoryData;
using static Mossbell.Game.CLayoutObjectCategoryData;
using static Mossbell.Game.CRecipeCategoryData;
using static Mossbell.Game.CRecipeFilterCategoryData;
using static Mossbell.Game.CRecipeSortCategoryData;
using static Mossbell.Game.CSpiritSortCategoryData;
using Items = Mossbell.Game.CItemShopSortCategoryData.ITEM_SORT_CATEGORY;
using Spirits = Mossbell.Game.CSpiritSortCategoryData.SPIRIT_SORT_CATEGORY;

namespace Mossbell.Builder;

/// <summary>A screen offers at least one order and none that it doesn't know. Every kind of thing has its filter, or lists leave it out.</summary>
public sealed class SortCheck : Check
{
    /// <summary>
    /// The orders accepted for the list, buy and sell flags; the smaller array below it serves
    /// presents and, with TIME added, the farm and the mine.
    /// </summary>
    static readonly Items[] shop = [Items.DEFAULT, Items.APPEAR, Items.GET, Items.PRICE, Items.NAME, Items.FAVORITE];
    static readonly Items[] present = [Items.DEFAULT, Items.GET, Items.NAME, Items.FAVORITE];
    static readonly FURNITURE_SORT_CATEGORY[] picker = [DEFAULT, GET, NAME, FAVORITE];
    /// <summary>
    /// Static fields are initialised from top to bottom, so picker must stand above this line:
    /// spreading it while it is still null would throw.
    /// </summary>
    static readonly FURNITURE_SORT_CATEGORY[] workshop = [.. picker, APPEAR, PRICE, MAKABLE];

    /// <summary>
    /// The lambdas name their parameter's type so that the compiler can infer the record, which
    /// also chooses the table.
    /// </summary>
    public override IEnumerable<TextMistake> Find(Tables tables) =>
    [
        .. Offers(tables, static (SItemShopSortCategoryData r) => r.mFlagList, shop),
        .. Offers(tables, static (SItemShopSortCategoryData r) => r.mFlagBuy, shop),
        .. Offers(tables, static (SItemShopSortCategoryData r) => r.mFlagSell, shop),
        .. Offers(tables, static (SItemShopSortCategoryData r) => r.mFlagPresent, present),
        .. Offers(tables, static (SItemShopSortCategoryData r) => r.mFlagFarm, [.. present, Items.TIME]),
        .. Offers(tables, static (SItemShopSortCategoryData r) => r.mFlagMine, [.. present, Items.TIME]),
        .. Offers(tables, static (SItemShopSortCategoryData r) => r.mFlagCatalog, [Items.CATALOG, Items.NAME]),
        .. Offers(tables, static (SFurnitureShopSortCategoryData r) => r.mFlagBuy, workshop),
        .. Offers(tables, static (SFurnitureShopSortCategoryData r) => r.mFlagSell, workshop),
        .. Offers(tables, static (SFurnitureShopSortCategoryData r) => r.mFlagColor, workshop),
        .. Offers(tables, static (SFurnitureShopSortCategoryData r) => r.mFlagSet, picker),
        .. Offers(tables, static (SFurnitureShopSortCategoryData r) => r.mFlagCatalog, [CATALOG, NAME]),
        .. Offers(tables, static (SRecipeSortCategoryData r) => r.mFlagHokora, [.. Enum.GetValues<RECIPE_SORT_CATEGORY>().Except([RECIPE_SORT_CATEGORY.CATALOG])]),
        .. Offers(tables, static (SRecipeSortCategoryData r) => r.mFlagCatalog, [RECIPE_SORT_CATEGORY.CATALOG, RECIPE_SORT_CATEGORY.NAME]),
        .. Offers(tables, static (SSpiritSortCategoryData r) => r.mFlagList, Enum.GetValues<Spirits>()),
        .. Offers(tables, static (SSpiritSortCategoryData r) => r.mFlagCatalog, [Spirits.CATALOG, Spirits.EVOLUTION_LEVEL, Spirits.COST, Spirits.NAME]),
        .. Filters(tables, static (SItemShopFilterCategoryData r) => r.mItemCategory, ITEM_CATEGORY.EVENT_ITEM, ITEM_CATEGORY.FANG, ITEM_CATEGORY.RACER, ITEM_CATEGORY.CAPACITY),
        .. Filters(tables, static (SFurnitureShopFilterCategoryData r) => r.mObjectCategory, LAYOUT_OBJ_CATEGORY.LANDMARK),
        .. Filters(tables, static (SRecipeFilterCategoryData r) => r.mRecipeCategory, Array.Empty<RECIPE_CATEGORY>()),
    ];

    /// <summary>
    /// The caller leaves out the last argument: the compiler fills it with the source text of the
    /// lambda, which gives the message its column name.
    /// </summary>
    static IEnumerable<TextMistake> Offers<TRecord, TOrder>(Tables tables, Func<TRecord, bool> isOffered, TOrder[] known, [CallerArgumentExpression(nameof(isOffered))] string flag = "")
        where TRecord : struct where TOrder : struct, Enum
    {
        // Keeps what follows the last dot: "static (SItemShopSortCategoryData r) => r.mFlagBuy"
        // becomes "mFlagBuy". The lambdas must therefore end with the plain column name.
        flag = flag[(flag.LastIndexOf('.') + 1)..];
        var offered = tables.Rows<TRecord>().Where(r => isOffered(r.Value)).ToList();
        // Has must be asked first, because Mistake takes the table's first file and would throw
        // without one.
        if (tables.Has<TRecord>() && offered.Count == 0) yield return tables.Mistake<TRecord>($"{flag} needs a row.");
        // The row's key is the number of the order. The cast by way of object turns the boxed int
        // into the enum, which works only for enums based on int.
        foreach (var row in offered)
            if (!known.Contains((TOrder)(object)row.Key)) yield return row.Mistake($"{flag}: the screen doesn't know this order.");
    }

    /// <summary>
    /// Starts from the enum's values and takes away the unlisted ones and those that some row
    /// selects; what remains has no filter. MAX is left out by its name, since a generic enum type
    /// has no members to refer to.
    /// </summary>
    static IEnumerable<TextMistake> Filters<TRecord, TKind>(Tables tables, Func<TRecord, TKind> selected, params TKind[] unlisted)
        where TRecord : struct where TKind : struct, Enum =>
        from kind in Enum.GetValues<TKind>().Except(unlisted).Except(tables.Rows<TRecord>().Select(r => selected(r.Value)))
        where kind.ToString() != "MAX" && tables.Has<TRecord>() select tables.Mistake<TRecord>($"No filter selects {kind}.");
}
