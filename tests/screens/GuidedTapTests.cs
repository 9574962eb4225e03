/*
 * Checks that the open place in a lesson's cover lies on the control that the lesson asks for.
 * Show builds one control in its usual surroundings and ties its press to a counter, then the test
 * lays the cover over the screen. Taps just outside the open place must do nothing, and taps
 * inside must each press once. All places are in canvas units from the middle of the screen, so
 * moving a control in its layout means changing its numbers here too.
 */
using Mossbell.Game;
using static Mossbell.Game.DefineUI.UI_CALL_DEFINITION;

namespace Mossbell.Tests;

/// <summary>Lessons cover everything but a fixed place. If the control stood elsewhere, the game would end there.</summary>
public class GuidedTapTests : ScreenStage
{
    public GuidedTapTests()
    {
        // Both panels are loaded before a test begins, because Show fetches them without waiting.
        foreach (var panel in (string[])["Window_Menu_03", "Button_World"]) ResourceLoader.Load("Prefabs/UI/Common/UI_" + panel, DefineResource.RESOURCE_CATEGORY.UI);
        StepUntil(ResourceLoader.IsEndAll);
    }

    /// <summary>
    /// Name of the control, then the middle of the open place (x, y), then its width and height.
    /// </summary>
    public static TheoryData<string, float, float, float, float> Places => new()
    {
        { "return", -450, 185, 55, 55 },
        { "plant", 260, -110, 190, 75 },
        { "first thing", -375, 68, 163, 163 },
        { "spirits", 62, -203, 105, 105 },
        { "world", 420, 165, 100, 90 },
    };

    static void Show(string control, Action pressed)
    {
        switch (control)
        {
            case "return":
                var menu = UIManager.GetWindowMenu(3);
                menu.SetActive(true);
                menu.Get<UIWindowMenuController>()!.SetFuncReturn(pressed);
                break;
            case "plant":
                // Any item that can grow will do, so the first with a growth number of 0 or more
                // is taken.
                int seed = CItemData.mItemDataStructDic!.First(static item => item.Value.mItemGrowthId >= 0).Key;
                ((UIConfirmationManager)UIManager.Open(ITEM_CONFIRMATION)!).GetConfirmationController()!.SetupSeed(seed, DefineSanctuary.SANCTUARY_DISTRICT.FARM, _ => pressed());
                break;
            case "first thing":
                UIManager.GetWindowMenu(3).SetActive(true);
                var list = ResourceLoader.GetDataAsSceneObject("Prefabs/UI/Common/UI_ItemList_Common")!.Instantiate(UIManager.GetMaskPanel()).Add<UIItemListCommonAccessor>();
                list.mAnimator.Play("UI_ItemList_Common_Controller_Sort_Filter");
                list.mUITableViewMultiController.Initialize();
                list.mUITableViewMultiController.Setup(static (_, cell) => cell.Add<UIItemListCommonContentController>().Initialize(),
                    (index, cell) => cell.Get<UIItemListCommonContentController>()!.SetButtonEventListener(() => { if (index == 0) pressed(); }));
                list.mUITableViewMultiController.SetData(100, 0);
                break;
            case "world":
                var world = UIManager.GetButtonWorld().Find("Controller/Button")!.GetOrAdd<UIButtonController>();
                world.Initialize();
                world.SetListenerOnClick(pressed);
                break;
            // This is "spirits", the fifth icon of the opened menu bar. The icons exist only after
            // the menu has been pressed and given time, and this one is made interactable whatever
            // the player's progress.
            default:
                var bar = UIMenuBarController.Create();
                bar.Initialize(null, null, null, null, null, false);
                bar.OnClickMenu();
                Step(30);
                var icon = bar.Object.GetAllBelow<UIButtonMenuController>()[4];
                icon.SetButtonInteractable(true);
                icon.SetFuncButton(pressed);
                break;
        }
    }

    [Theory, MemberData(nameof(Places))]
    public void The_control_stands_where_the_cover_leaves_it_open(string control, float x, float y, float width, float height)
    {
        int pressed = 0;
        Show(control, () => pressed++);
        Step(30);
        var tutorial = new TutorialManager();
        tutorial.CreateCover(x, y, width, height);
        tutorial.CreateArrow(x, y - height / 2 + 5, 1, 1);
        Step();
        // Twelve units beyond two of the edges. For "return" these are (-410.5, 185) and (-450,
        // 145.5).
        TapAt(x + width / 2 + 12, y);
        TapAt(x, y - height / 2 - 12);
        Assert.Equal(0, pressed);
        // Parts of the width and height, where 0.5 would be the edge. For "return" the second tap
        // falls on (-466.5, 168.5). The arrow lies near the lower edge and must not catch these
        // taps.
        foreach (var (dx, dy) in new[] { (0, 0), (-0.3f, -0.3f), (0.3f, -0.3f) })
        {
            pressed = 0;
            TapAt(x + width * dx, y + height * dy);
            Assert.Equal(1, pressed);
            Step(10);
        }
    }
}
