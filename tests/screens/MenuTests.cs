/*
 * Works the menu bar, the sort and filter window, the item hint, the notice and the picture viewer
 * as a player would. Windows are opened through UIManager, their controllers are set up with data
 * and callbacks, and then buttons are tapped by path or by their order below the controller.
 * Results come back through callbacks into local variables, or are read from the scene itself. The
 * steps between taps let the windows settle before the next touch.
 */
using Mossbell.Game;
using static Mossbell.Game.DefineUI.UI_CALL_DEFINITION;

namespace Mossbell.Tests;

public class MenuTests : ScreenStage
{
    [Fact]
    public void A_page_of_the_menu_bar_holds_the_scene_until_it_closes()
    {
        var calls = new List<string>();
        var bar = UIMenuBarController.Create();
        bar.Initialize(() => calls.Add("open"), () => calls.Add("close"), null, null, null, false);
        Tap(bar.Object.Find("Controller/Button_Menu")!);
        Step(30);
        // The fourth icon leads to the player's status. The page opens some steps later, so it is
        // waited for.
        Tap(bar.Object.GetAllBelow<UIButtonMenuController>()[3].Object);
        StepUntil(static () => IsOpen(PLAYER_STATUS), 100);
        // The scene is told to hold once, and hears "close" only when the page is left, so the two
        // calls must stay in pairs.
        Assert.Equal(["open"], calls);
        Step(20);
        Tap("UI_Window_Menu_02/Controller/Button_Return");
        Assert.False(IsOpen(PLAYER_STATUS));
        Assert.Equal(["open", "close"], calls);
        Step(5);
        Tap(bar.Object.Find("Controller/Button_Menu")!);
        Step(30);
        // The bar was still unfolded behind the page, so this second press folds it, and no icon
        // is left below it.
        Assert.Empty(bar.Object.GetAllBelow<UIButtonMenuController>());
    }

    [Fact]
    public void An_order_is_chosen_with_its_direction()
    {
        (int, bool)? answer = null;
        var screen = ((UISortFilterManager)UIManager.Open(SORT_FILTER)!).GetSortFilterController()!;
        // The answer gives the place in the list, not its content: the third button yields 2, not
        // 9. The direction starts as false and is turned by the second toggle.
        screen.SetSort((index, isDown) => answer = (index, isDown), [7, 8, 9], 0, false);
        Step(20);
        Tap(screen.Object.GetAllBelow<UIButtonSortController>()[2].Object);
        Tap("UI_Sort_Filter/Controller/Sequence/Toggle_02");
        Tap("UI_Sort_Filter/Controller/Button_OK");
        Assert.Equal((2, true), answer);
        Assert.False(IsOpen(SORT_FILTER));
    }

    /// <summary>The first toggle stands for the last colour.</summary>
    [Fact]
    public void Kinds_and_colours_are_chosen_together()
    {
        (string, string) answer = default;
        // Offers three kinds with kind 1 chosen, and colours with 9 chosen. Each call passes these
        // again, so nothing is carried over from the answer before.
        void Open() => ((UISortFilterManager)UIManager.Open(SORT_FILTER)!).GetSortFilterController()!
            .SetFilterColor((kinds, colors) => answer = (string.Join(',', kinds), string.Join(',', colors)), 3, [1], [9]);
        Open();
        Step(20);
        Tap("UI_Sort_Filter/Controller/Button_OK");
        // Confirming without a touch returns the choice just as it was given.
        Assert.Equal(("1", "9"), answer);
        Open();
        Step(20);
        // The first toggle takes colour 9 away and the second adds colour 0, which leaves "0"
        // alone.
        Tap("UI_Sort_Filter/Controller/List_Color/Toggle_01");
        Tap("UI_Sort_Filter/Controller/List_Color/Toggle_02");
        Tap("UI_Sort_Filter/Controller/Button_OK");
        Assert.Equal(("1", "0"), answer);
        Open();
        Step(20);
        // One button chooses everything in both groups: kinds 0 to 2 and colours 0 to 9.
        Tap("UI_Sort_Filter/Controller/Switching/Button_All");
        Tap("UI_Sort_Filter/Controller/Button_OK");
        Assert.Equal(("0,1,2", "0,1,2,3,4,5,6,7,8,9"), answer);
    }

    /// <summary>Places that the player hasn't discovered stay a secret.</summary>
    [Fact]
    public void A_hint_tells_every_known_place_and_how_hard_it_is()
    {
        // Any item that is first found at stage 1011 serves, so the test follows the game's data
        // instead of a fixed item number.
        int onion = CItemData.mItemDataStructDic!.First(static item => item.Value.mCollectingStageId1 == 1011).Key;
        // With no land discovered the list is empty. With the land of stage 1011 known, it has one
        // entry for each of the item's stages from 1000 to 1999.
        foreach (var (isKnown, expected) in new[] { (false, 0), (true, CItemData.GetData(onion).CollectingStageIds.Count(static stage => stage is >= 1000 and < 2000)) })
        {
            if (isKnown) Player.GetPlayerData().mListDiscoveredLand.Add(CFieldData.GetData(CFieldStageData.GetData(1011).mParentFieldId).mParentLandId);
            else Player.GetPlayerData().mListDiscoveredLand.Clear();
            ((UIItemHintManager)UIManager.Open(ITEM_HINT)!).GetItemHintController()!.SetupItem(null, onion);
            Step();
            var places = Find("UI_ItemHint/Controller/List/Scroll_View/Scroll_Contents").Children;
            Assert.Equal(expected, places.Count);
            Assert.All(places, static place => Assert.NotEmpty(place.Find("Controller/Difficulty/Text_Difficulty")!.Get<Text>()!.Value));
        }
    }

    [Fact]
    public void A_notice_stays_until_the_player_touches_the_screen()
    {
        var notice = ((UIInformationManager)UIManager.Open(INFORMATION)!).GetInformationController()!;
        notice.SetMessage("Rain tomorrow.");
        // Long enough to show that the notice doesn't leave by itself.
        Step(300);
        Assert.True(IsOpen(INFORMATION));
        Tap(Middle);
        Step(30);
        Assert.False(IsOpen(INFORMATION));
    }

    /// <summary>As two fingers do.</summary>
    [Fact]
    public void The_wheel_makes_a_picture_larger_and_small_again()
    {
        ((UI2DWatchManager)UIManager.Open(WATCH_2D)!).GetUI2DWatchController()!.SetCharacterImage(1);
        var picture = Find("UI_2DWatch/Controller/Scroll_View/Character/Icon_Character").Transform;
        // The size stays between its limits: five clicks up reach 2, and eight down stop at 1. If
        // they went on below 1, the last five could not reach 2 again.
        foreach (var (clicks, size) in new[] { (5, 2), (-8, 1), (5, 2) })
        {
            World.Touches.Wheel(clicks, Middle);
            Step(60);
            Assert.Equal(size, picture.LocalScale.X, 0.01f);
        }
        Tap("UI_2DWatch/Controller/Button_Close");
        Assert.False(IsOpen(WATCH_2D));
    }
}
