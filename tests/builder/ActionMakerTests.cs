/*
 * Writes a small project of motions, effects, tables and actions into a temporary folder, runs
 * ActionMaker on it and checks what comes out. Make puts the given lines into Actions/Folk.actions
 * and reads the products back with ActionDataSaveManager. One test compares the fields of good
 * actions, the other the messages and places of mistakes. The ids and lengths they expect come
 * from the texts in Make, so both must be changed together.
 */
using Mossbell.Builder;
using Mossbell.Game;

namespace Mossbell.Tests;

public class ActionMakerTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("mossbell-actions-").FullName;

    /// <summary>
    /// xUnit makes a new instance for each case, so each has a folder of its own to delete.
    /// </summary>
    public void Dispose() => Directory.Delete(folder, true);

    /// <summary>
    /// The result is keyed by file name without extension, which is the name of the action; Blow
    /// comes along from the blows file.
    /// </summary>
    Dictionary<string, ActionTimeData> Make(params string[] lines)
    {
        Write("Motions/Folk.motions", "walk 0.8 loop: bob . 1\nhit 0.7: bob . 1");
        // Spark ends by itself through loop=no, while Glow goes on for ever; the refusals below
        // depend on that difference.
        Write("Effect/Spark.template", "Spark\n  Bits | particleSystem loop=no");
        Write("Effect/Glow.template", "Glow\n  Light | particleSystem");
        // The range and the braces are matched in order: 11 is walk and 12 is hit.
        Write("Binary/Character/CharacterMotionResourceData.table", "mCHARACTER_MOTION_RESOURCE_ID | mResourcePath\n11..12 | Motions/Folk/{walk,hit}");
        Write("Binary/Effect/EffectResourceData.table", "mEFFECT_RESOURCE_ID | mResourcePath\n21 | Effect/Spark\n22 | Effect/Glow");
        Write("Binary/Effect/EffectColorData.table", "mEFFECT_COLOR_ID | mName\n3 | Blue");
        // Two ids share the path of Bump; the test expects the first, 32.
        Write("Binary/Sound/SoundSeResourceData.table", "mSOUND_SE_RESOURCE_ID | mResourcePath\n31 | Sound/SE/Step\n32 | Sound/SE/Bump\n33 | Sound/SE/Bump");
        Write("Actions/blows.actions", "blows $cry=Step\n  Blow clip=hit | 0.3 hit play=$cry");
        Write("Actions/Folk.actions", string.Join("\n  ", ["Folk use=Actions/blows motions=Motions/Folk", .. lines]));
        var products = new Products(folder, folder);
        new ActionMaker().Make(new("Actions/Folk.actions", Path.Combine(folder, "Actions/Folk.actions")), products);
        var reader = new ActionDataSaveManager();
        return products.Written.ToDictionary(static path => Path.GetFileNameWithoutExtension(path), path => reader.ActionEditorLoadFuncBinary(Path.Combine(folder, path))!);

        void Write(string path, string text)
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.Combine(folder, path))!);
            File.WriteAllText(Path.Combine(folder, path), text);
        }
    }

    [Fact]
    public void A_line_says_what_happens_when()
    {
        // length=1.2 replaces the 0.7 s of the motion, which makes room for the moments at 0.8.
        var all = Make(
            "Walk clip=walk | 0.1 play=Step show=Spark on=Shadow_loc color=Blue",
            "Hit clip=hit length=1.2 | 0 show=Glow until=1 follow | 0.3 hit show=Spark play=Bump shake=0.1 | 0.5 clip=hit | 0.8 hit gentle | 0.8 zoom=30");
        var (walk, hit, blow) = (all["Walk"], all["Hit"], all["Blow"]);

        Assert.Equal((0, true, 0.8f, 11), (walk.type, walk.isLoop, walk.actionLength, walk.animationData[0].id));
        Assert.Equal((31, "Sound/SE/Step", 0.1f), (walk.seFileData[0].id, walk.seFileData[0].path, walk.seFileData[0].targetTime));
        Assert.Equal((21, 8, true, 3), (walk.effectFileData[0].id, walk.effectFileData[0].flag, walk.effectFileData[0].colorUse, walk.effectFileData[0].colorNum));

        // Two hits, the action's clip and the one at 0.5, Glow, then shake and zoom. Spark isn't
        // counted among the effects, since it belongs to the hit and is found in its collision
        // data.
        Assert.Equal((false, 1.2f, 2, 2, 1, 2), (hit.isLoop, hit.actionLength, hit.collisionDataCnt, hit.animationDataCnt, hit.effectFileDataCnt, hit.cameraDataCnt));
        Assert.Equal((true, 32, "Sound/SE/Bump", 21, true, true), (hit.collisionData[0].isSpSe, hit.collisionData[0].seId, hit.collisionData[0].sePath, hit.collisionData[0].effectId, hit.collisionData[0].isDamageMotion, hit.collisionData[0].use));
        Assert.False(hit.collisionData[1].isDamageMotion);
        Assert.Equal((true, 30f, 0.8f), (hit.cameraData[1].fovUse, hit.cameraData[1].fov, hit.cameraData[1].fovTargetTime));
        // Nothing sets $cry, so the Step given in the blows file holds.
        Assert.Equal("Sound/SE/Step", blow.collisionData[0].sePath);
    }

    /// <summary>
    /// The motion hit lasts 0.7 s, so a hit must fall at 0.6 or earlier and 0.65 is refused.
    /// Mistakes of the action as a whole are told at column 1, the others at the word or the time
    /// where they stand.
    /// </summary>
    [Theory]
    [InlineData("Hit clip=punch", "(2,1): Hit: There is no motion Motions/Folk/punch.")]
    [InlineData("Hit", "(2,1): Hit: clip= is missing.")]
    [InlineData("Hit clip=hit length=0", "(2,1): Hit: It needs a length, or would never end.")]
    [InlineData("Hit clip=hit loud", "(2,16): \"loud\" can't be set here.")]
    [InlineData("Hit clip=hit | soon hit", "(2,18): \"soon\" should be a time in seconds.")]
    [InlineData("Hit clip=hit | 0.65 hit", "(2,18): The last hit falls 0.1 s before the end or earlier.")]
    [InlineData("Hit clip=hit | 0.9 play=Step", "(2,18): The action has ended after 0.7 s.")]
    [InlineData("Hit clip=hit | 0.3 play=Clang", "(2,18): there is no Sound/SE/Clang in Sound/SoundSeResourceData.")]
    [InlineData("Hit clip=hit | 0.3 hit show=Glow", "(2,18): Glow goes on for ever; a hit can't stop it.")]
    [InlineData("Hit clip=hit | 0.3 show=Glow", "(2,18): Glow goes on for ever: until= tells when it ends, 0.1 s before the action or earlier.")]
    [InlineData("Walk clip=walk | 0.3 hit", "(2,20): An action that loops forgets its targets, so it can't hit them.")]
    [InlineData("Walk clip=walk | 0.3 show=Spark targets", "(2,20): An action that loops forgets its targets.")]
    [InlineData("Hit clip=hit | 0.3 show=Spark on=Nose", "(2,33): on: no model has a node Nose.")]
    public void What_would_stop_the_game_is_refused(string line, string mistake) =>
        Assert.Equal("Actions/Folk.actions" + mistake, Assert.Throws<TextMistake>(() => Make(line)).Message);
}
