using Mossbell.Game;
using Mossbell.Tests;

namespace Mossbell.Pictures;

public class PhotoPictures
{
    /// <summary>A photo of the board, taken in the middle of a step, in a frame on a canvas that isn't in it.</summary>
    [Fact]
    public void A_photo_shows_what_its_cameras_see_whatever_lies_over_them() => PictureStage.Take("photo", static () =>
    {
        Resources.Load<Template>("Scenes/Gallery/BoardMeadow")!.Instantiate();
        var screen = Resources.Load<Template>("Scenes/BoardHud")!.Instantiate().Find("Canvas")!;
        for (int i = 0; i < 60; i++) World.Current.Step();

        var photo = Device.Current.TakePicture(1024, 576, Camera.Main!);
        Assert.Equal((1024, 576), (photo.Width, photo.Height));
        var file = Path.Combine(Device.Current.PictureFolder, "photo.png");
        Assert.True(Device.Current.SavePicture(photo, file));
        Assert.True(new FileInfo(file).Length > 100_000);

        var frame = new SceneObject("Photo", screen, onCanvas: true);
        frame.Rect!.Size = new(640, 360);
        frame.Rect.LocalEulerAngles = new(0, 0, 4);
        frame.Add<RawImage>().Texture = photo;
    }, 2);

    /// <summary>The frame with its name and date, and nothing else of the screen.</summary>
    [Fact]
    public void What_the_player_keeps_is_the_framed_photo() => PictureStage.Play(static () =>
    {
        FilledScreens.Begin();
        UIManager.GetStatusBar().SetActive(true);
        new PlayerPhotoWindowManager().Open(true, false);
        for (int i = 0; i < 30; i++) World.Current.Step();
        World.Find("UI_Photo")!.Find("Controller/Button/Button_Save")!.Get<UIButtonController>()!.ButtonFunc();
        File.Move(Directory.GetFiles(Device.Current.PictureFolder, "MIVANE_*.png").Single(), PictureStage.FileOf("photo framed"), true);
    });
}
