/*
 * Saves one picture of the trial scene after thirty steps.
 */
namespace Mossbell.Pictures;

public class ScenePictures
{
    [Fact] public void Trial() => PictureStage.Take("trial", () => Resources.Load<Template>("Scenes/Trial")!.Instantiate());
}
