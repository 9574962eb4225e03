/*
 * Works the confirmation screen for buying, selling and furniture through its controller and
 * through simulated touches. A test sets the player's stock and gold, opens the screen, sets up a
 * deal, changes the amount and reads the shown text or the number passed to the callback. Taps on
 * the button come after Step(20), which lets the screen run on first.
 */
using Mossbell.Game;
using static Mossbell.Game.DefineUI.UI_CALL_DEFINITION;
using static Mossbell.Game.UIItemShoppingController.ITEM_SHOP_TYPE;

namespace Mossbell.Tests;

public class ConfirmationTests : ScreenStage
{
    const string SCREEN = "UI_Confirmation/Controller/";

    static UIConfirmationController Open() => ((UIConfirmationManager)UIManager.Open(ITEM_CONFIRMATION)!).GetConfirmationController()!;

    /// <summary>
    /// Brings stock and gold to exact values whatever was there before, which the loop below needs
    /// for each row. Taking GOLD_MAX away relies on gold stopping at zero.
    /// </summary>
    static void Own(int item, int stock, int gold)
    {
        Player.RemoveItem(item, Player.GetItemParamById(item).mCount);
        Player.AddItemList([new() { item_id = item, num = stock }]);
        Player.DecreaseGold(DefineCommon.GOLD_MAX);
        Player.IncreaseGold(gold);
    }

    /// <summary>Item 1001 costs 40 and is bought back for 8.</summary>
    [Fact]
    public void Nobody_buys_more_than_they_can_pay_and_carry_or_sells_more_than_they_have()
    {
        // The amount starts at 1. A purchase may be dialled past what is affordable, as 3 × 40 =
        // 120 against 100 gold, but the button then decides nothing; 9989 + 11 likewise passes the
        // stock limit of 9999. A sale is held between 1 and the stock instead. The first row
        // spells out new[] because the bare lists need it for their type.
        foreach (var (deal, stock, gold, steps, chosen, money, isPossible) in new[]
        {
            (ITEM_BUY, 5, 100, new[] { 1 }, 2, "80", true),
            (ITEM_BUY, 5, 100, [1, 1], 3, "120", false),
            (ITEM_BUY, 9989, 999999999, [9], 10, "400", true),
            (ITEM_BUY, 9989, 999999999, [10], 11, "440", false),
            (ITEM_BUY, 0, 999999999, [10000], 9999, "399,960", true),
            (ITEM_SELL, 5, 0, [1, 10], 5, "40", true),
            (ITEM_SELL, 5, 0, [1, -10], 1, "8", true),
        })
        {
            Own(1001, stock, gold);
            int decided = 0;
            var screen = Open();
            screen.SetupItemShop(1001, deal, num => decided = num, null);
            foreach (int step in steps) screen.OnClickChangeItemNum(step);
            Assert.Equal(money, TextOf(SCREEN + "Above/Money/Text_Money"));
            Step(20);
            Tap(SCREEN + "Below/Button_Buy");
            Assert.Equal(isPossible ? chosen : 0, decided);
            UIManager.Close(ITEM_CONFIRMATION);
        }
    }

    [Fact]
    public void The_price_of_many_dear_things_is_no_debt()
    {
        var screen = Open();
        int dear = CItemData.mItemDataStructDic!.MaxBy(static item => item.Value.mShopPrice).Key;
        Own(dear, 0, DefineCommon.GOLD_MAX);
        screen.SetupItemShop(dear, ITEM_BUY, null, null);
        screen.OnClickChangeItemNum(DefineCommon.ITEM_MAX);
        // The cast keeps the expected product out of int range trouble: with 9999 pieces, a price
        // of 214,770 or more exceeds int.MaxValue and would turn negative.
        Assert.Equal(((long)CItemData.GetData(dear).mShopPrice * DefineCommon.ITEM_MAX).ToString("#,0"), TextOf(SCREEN + "Above/Money/Text_Money"));
    }

    [Fact]
    public void Furniture_that_stands_in_the_house_is_not_sold()
    {
        int decided = 0, chair = CLayoutObjectData.mLayoutObjectDataStructDic!.Keys.First();
        var screen = Open();
        screen.SetupFurniture(chair, 0, num => decided = num);
        Step(20);
        // None of this furniture is in stock yet, so the tap must not report a number.
        Tap(SCREEN + "Below/Button_Buy");
        Assert.Equal(0, decided);
        Player.AddLayoutObject(chair, 0, 3);
        screen.SetupFurniture(chair, 0, num => decided = num);
        // Asking for 11 is cut to the 3 now in stock.
        screen.OnClickChangeItemNum(10);
        Step(20);
        Tap(SCREEN + "Below/Button_Buy");
        Assert.Equal(3, decided);
    }

    /// <summary>A held button counts on in tens.</summary>
    [Fact]
    public void A_tap_counts_by_one_and_a_held_button_by_ten()
    {
        // A stock of 500 keeps the selling limit out of the way of the count.
        Own(1001, 500, 0);
        Open().SetupItemShop(1001, ITEM_SELL, null, null);
        Step(20);
        Tap(SCREEN + "Below/Count/Button_Up");
        Assert.Equal("×2", TextOf(SCREEN + "Below/Count/Text_Volume"));
        var button = Find(SCREEN + "Below/Count/Button_Up");
        var place = PlaceOf(button);
        World.Touches.Press(0, place);
        Step(Clock.StepsPerSecond);
        World.Touches.Release(0, place);
        Step();
        // The count stands at 2 after the tap, so 22 means at least two jumps of ten within the
        // second held. The range leaves room for small timing differences, and the slice drops the
        // × sign.
        Assert.InRange(int.Parse(TextOf(SCREEN + "Below/Count/Text_Volume")[1..]), 22, 50);
    }
}
