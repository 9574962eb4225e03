/*
 * Holds the templates of a screen against the nodes and components that its controller needs, with
 * one complete template and one whose component and node name differ.
 */
using Mossbell.Builder;

namespace Mossbell.Tests;

public class ScreenCheckTests : Stage
{
    [Fact]
    public void What_a_screen_lacks_is_told_before_anybody_opens_it()
    {
        SmallContent.Open(
            ("Prefabs/UI/Common/UI_Information.template", "Notice\n  Controller | animator\n    Text_Information | text"),
            ("Prefabs/UI/Common/UI_Information_en.template", "Notice\n  Controller | image\n    Text | text"));

        var mistakes = Checking.Mistakes<ScreenCheck>();

        // Screens without an opened template add messages of their own, so the list is filtered;
        // the complete template must add none.
        Assert.Equal([
            "UI_Information_en 1: UIInformationController needs Animator on \"Controller\" in Notice.",
            "UI_Information_en 1: UIInformationController needs a \"Controller/Text_Information\" in Notice.",
        ], mistakes.Where(static m => m.StartsWith("UI_Information")));
        Assert.Contains("UI_Window_Dialog_02 1: UIWindowDialog02Controller has no template.", mistakes);
    }
}
