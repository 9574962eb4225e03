namespace Mossbell.Pictures;

/// <summary>The scenes that show how the world is meant to look. Open their pictures after every change of light or clay.</summary>
public class GalleryPictures
{
    [Theory]
    [InlineData("BoardMeadow")]
    [InlineData("LandWood")]
    [InlineData("LandCoast")]
    [InlineData("LandHollow")]
    [InlineData("LandCanyon")]
    [InlineData("LandRidge")]
    [InlineData("LandGarden")]
    [InlineData("TownEvening")]
    [InlineData("RoomParty")]
    public void Scene(string name) => PictureStage.Take(name, () => Resources.Load<Template>("Scenes/Gallery/" + name)!.Instantiate(), 150);

    /// <summary>One place through the day. The mood that was made last holds.</summary>
    [Theory]
    [InlineData("Morning")]
    [InlineData("Noon")]
    [InlineData("Night")]
    public void Town(string mood) => PictureStage.Take("Town" + mood, () =>
    {
        Resources.Load<Template>("Scenes/Gallery/TownEvening")!.Instantiate();
        Resources.Load<Template>("Moods/" + mood)!.Instantiate();
    }, 90);

    /// <summary>As it waits for a tap.</summary>
    [Fact] public void Title() => PictureStage.Take("Title", () =>
    {
        var scene = Resources.Load<Template>("Scenes/Gallery/Title")!.Instantiate();
        scene.FindDeep("Text_Start")!.Get<Text>()!.Value = "Tap to start";
        scene.FindDeep("Controller")!.Get<Animator>()!.Play("UI_Title_Controller_Loop");
    }, 150, mostTriangles: 100_000);
}
