/*
 * Sets pieces of the interface on canvases and saves a picture of each arrangement. Each test
 * hands PictureStage.Take a build action for a fresh world. In it, Show places a template and
 * returns it, and the test may then fill in texts, gauges or materials before Take plays on and
 * draws.
 */
using Mossbell.Game;

namespace Mossbell.Pictures;

public class InterfacePictures
{
    [Theory, InlineData("Style"), InlineData("StyleJapanese")]
    public void All_pieces_side_by_side(string page) => PictureStage.Take("interface " + page, () => Show("Pieces/" + page));

    [Fact]
    public void All_widgets_on_one_page() => PictureStage.Take("interface widgets", () =>
    {
        var page = Show("Scenes/Widgets");
        Typing.Begin(page.Find("Typing/Composed")!.Get<TextEntry>()!);
        // Home gets a step to itself, so the key press is over before the unfinished text appears.
        Keyboard.Press(Key.Home);
        World.Current.Step();
        Keyboard.Composing = "すず";
    }, steps: 10);

    [Fact]
    public void Shared_panels_over_a_scene() => PictureStage.Take("interface panels", () =>
    {
        Resources.Load<Template>("Scenes/Trial")!.Instantiate().Find("Canvas")!.Destroy();
        var bar = Show("Prefabs/UI/Common/UI_StatusBar").Find("Controller")!;
        bar.Find("Level/Text_Level")!.Get<Text>()!.Value = "Lv. 150";
        bar.Find("Level/Base_ExpGauge/Text_ExperiencePoint")!.Get<Text>()!.Value = "あと 128,450";
        bar.Find("Level/Base_ExpGauge/Gauge_Exp")!.Get<Image>()!.FillAmount = 0.6f;
        bar.Find("Money/Text_Money")!.Get<Text>()!.Value = "999,999,999";
        // Show runs once per button, so each lies on a canvas with a camera of its own; Photo gets
        // an empty text.
        foreach (var (button, text) in new[] { ("World", "せかい"), ("Return", "Back to town"), ("Photo", ""), ("Skip", "Skip") })
            Show("Prefabs/UI/Common/UI_Button_" + button).Find("Controller/Button/Text_Button")!.Get<Text>()!.Value = text;
        Show("Prefabs/UI/Common/UI_Connecting").Find("Controller/Text_Connecting")!.Get<Text>()!.Value = "Connecting...";
    });

    [Fact]
    public void The_frame_of_the_menu_pages() => PictureStage.Take("interface menu", () =>
    {
        Show("Prefabs/UI/Common/UI_Window_BG");
        Show("Prefabs/UI/Common/UI_StatusBar");
        Show("Prefabs/UI/Common/UI_Window_Menu_02");
    });

    [Fact]
    public void Leaves_cover_the_picture_between_two_scenes() => PictureStage.Take("interface transition", () =>
    {
        Resources.Load<Template>("Scenes/Trial")!.Instantiate();
        Show("Prefabs/UI/Common/UI_Transition_01").Find("Image_Mask")!.Get<Image>()!.OwnMaterial.SetFloat("_Range", 0.45f);
    });

    /// <summary>
    /// Makes a new camera and canvas on each call, ties them together and hangs the template below
    /// MaskPanel. It returns the template's instance, so the paths that callers give to Find start
    /// there and not at the canvas.
    /// </summary>
    static SceneObject Show(string template)
    {
        var camera = Resources.Load<Template>("Prefabs/Common/Camera/UI Camera")!.Instantiate().Get<Camera>();
        var canvas = Resources.Load<Template>("Prefabs/UI/Canvas")!.Instantiate();
        canvas.Get<Canvas>()!.Camera = camera;
        return Resources.Load<Template>(template)!.Instantiate(canvas.Find("MaskPanel"));
    }
}
