/*
 * Checks how actions get from bytes into memory and how long they stay there. The first tests
 * write, read and copy an action directly; the middle ones go through ActionManager and
 * ResourceLoader, stepping the stage until loading ends, and look at what an action brings along
 * and when it is released. The last test builds the nameless binary form by hand, value by value,
 * and reads it both from a file and from a resource.
 */
using System.Text;
using System.Text.Json;
using Mossbell.Game;
using static Mossbell.Game.DefineResource.RESOURCE_CATEGORY;

namespace Mossbell.Tests;

/// <summary>
/// Hit is the good file: animation 2 and effect 1 have rows in the stage's tables and lead to
/// Motions/Act/hit and Effect/Spark. Odd can be read, but its numbers 81 and 82 have no row. Wrong
/// has text where the length should be a number. These files are handed to the stage's constructor,
/// so they exist before the loader starts.
/// </summary>
public class ActionFileTests() : ActionStage(
    ("Actions/Hit.bytes", FileOf("""{"actionLength":1.5,"animationDataCnt":1,"animationData":[{"id":2,"use":true}],"effectFileDataCnt":1,"effectFileData":[{"id":1}]}""")),
    ("Actions/Odd.bytes", FileOf("""{"animationDataCnt":1,"animationData":[{"id":81}],"seFileDataCnt":1,"seFileData":[{"id":82}],"camAnimUse":true,"camAnimPath":"Motions/Act/turn"}""")),
    ("Actions/Torn.bytes", new byte[] { 90, 123 }), ("Actions/Wrong.bytes", FileOf("""{"actionLength":"long"}""")), ("Actions/Empty.bytes", new byte[] { 0 }))
{
    static readonly ActionDataSaveManager reader = new();

    [Fact]
    public void An_action_is_read_as_it_was_written()
    {
        var action = Action(0.1f, 0.07f);
        // A third has no exact float, so the equality below fails if the value is rounded on its
        // way through the file.
        action.collisionData[0].startSize_2 = 1 / 3f;
        action.uniqueEffectDataAdd();
        // Three stray bytes follow the action; the reader has to stop at the end of what was
        // written and ignore them.
        var file = new TextResource("", [.. ActionDataSaveManager.Write(action), 1, 2, 3]);
        var read = reader.ActionEditorLoadFuncBinary(file)!;
        Assert.Equivalent(action, read, strict: true);
        Assert.Equal((0.07f, 1 / 3f, -1, (short)1), (read.collisionData[0].targetTime, read.collisionData[0].startSize_2, read.uniqueEffectData[0].effectId, read.uniqueEffectDataCnt));
    }

    [Fact]
    public void A_copy_shares_nothing()
    {
        var action = Action(1, 0.5f);
        // Marks a hit as played, so that the comparison shows that a clone carries the state of
        // playing too.
        action.collisionData[0].played = true;
        var copy = action.Clone();
        Assert.Equivalent(action, copy, strict: true);
        copy.collisionDataRemove(0);
        copy.animationData[0].played = true;
        // Removing the copy's hit leaves the action's count at 1, and the played mark on the
        // copy's animation doesn't show in the action: lists and entries are both separate.
        Assert.Equal((1, false, 0), (action.collisionDataCnt, action.animationData[0].played, copy.collisionDataCnt));
        var entry = new ActionCollisionData();
        action.setCollisionData(0, entry);
        // The list has one entry, so index 1 lies past its end: the call changes nothing and adds
        // nothing, while index 0 above took the very object it was given.
        action.setCollisionData(1, new());
        Assert.Same(entry, Assert.Single(action.collisionData));
    }

    [Fact]
    public void Actions_bring_what_they_need_and_bad_ones_hold_nothing_up()
    {
        ActionManager.Load(["Actions/Hit", "Actions/Odd", "Actions/Torn", "Actions/Wrong", "Actions/Empty", "Actions/Gone", "", null]);
        // The limit turns a load that never ends into a failed test instead of an endless loop.
        for (int steps = 0; !ResourceLoader.IsEndAll(); steps++) { Assert.True(steps < 100); Step(); }
        // Nobody asked for the clip or the effect by name; they were loaded because Hit refers to
        // their numbers.
        Assert.IsType<Clip>(ResourceLoader.GetData("Motions/Act/hit"));
        Assert.IsType<Template>(ResourceLoader.GetData("Effect/Spark"));
        Assert.Equal(1.5f, ActionManager.GetData("Actions/Hit")!.actionLength);
        // Each request gives a new object, so what one actor marks as played doesn't reach
        // another.
        Assert.NotSame(ActionManager.GetData("Actions/Hit"), ActionManager.GetData("Actions/Hit"));
        foreach (var bad in (string[])["Torn", "Wrong", "Empty", "Gone"]) Assert.Null(ActionManager.GetData("Actions/" + bad));
        Assert.Equal(4, TakeErrors().Count); // two files, two numbers
    }

    [Fact]
    public void Nobody_waits_for_an_effect_that_was_let_go()
    {
        ActionManager.Load("Actions/Hit");
        while (ResourceLoader.SearchInfoFromList("Effect/Spark") is null) Step();
        // By now the action has been read and its effect requested, but loading may still be under
        // way. Releasing the effect at this point must not leave the action waiting for it, which
        // the limited loop below checks.
        EffectResourceManager.Release("Effect/Spark");
        for (int steps = 0; !ResourceLoader.IsEndAll(); steps++) { Assert.True(steps < 100); Step(); }
    }

    [Fact]
    public void A_scene_s_actions_go_at_the_second_change_unless_somebody_asks_again()
    {
        ActionManager.Load("Actions/Hit");
        ActionManager.Load("Actions/Empty", COMMON);
        while (!ResourceLoader.IsEndAll()) Step();
        ChangeScene();
        Assert.NotNull(ActionManager.GetData("Actions/Hit"));
        // Asking again makes the action count as new: without it the second change would drop it,
        // with it the third one does.
        ActionManager.Load("Actions/Hit");
        // The action can still be fetched, yet the new request has to run through the loader
        // before loading counts as ended.
        Assert.False(ActionManager.IsLoadEnd());
        while (!ResourceLoader.IsEndAll()) Step();
        ChangeScene();
        Assert.NotNull(ActionManager.GetData("Actions/Hit"));
        Assert.NotNull(ResourceLoader.GetData("Motions/Act/hit"));
        Assert.NotNull(ResourceLoader.GetData("Effect/Spark"));
        ChangeScene();
        Assert.Null(ActionManager.GetData("Actions/Hit"));
        // Asks the loader and not ActionManager, which has no action for this unreadable file; the
        // bytes themselves stay because they were loaded as COMMON.
        Assert.NotNull(ResourceLoader.GetData("Actions/Empty"));

        static void ChangeScene() { ResourceLoader.CheckOldTempResource(); ResourceLoader.ReleaseByCategory(TEMP_RELEASE); }
    }

    // Only a path with Resources in it is cut, at both ends: the folder before and the extension
    // behind. The last case has no such folder, so its .01 stays part of the name.
    [Theory]
    [InlineData("Content/Resources/Effect/Hit01.dat", "Effect/Hit01")]
    [InlineData("Content/Resources/Effect", "Effect")]
    [InlineData("Effect/Hit.01", "Effect/Hit.01")]
    public void Paths_begin_after_Resources(string path, string loaded) => Assert.Equal(loaded, ActionManager.GetLoadPath(path));

    // ---- the form without names ----

    [Fact]
    public void The_short_form_holds_what_comes_in_the_order_of_the_records()
    {
        var bytes = new MemoryStream();
        using var writer = new BinaryWriter(bytes, Encoding.UTF8);
        Write(7, 0, 1, 0, 2f, 0f, true);
        // The counts stand together ahead of the records. The three ones belong to the hit, the
        // camera entry and the time entry written below; a count of -1 brings no entries, just as
        // 0 does.
        foreach (short count in (short[])[-1, 0, 0, 1, 0, 1, 1, 0]) writer.Write(count);
        Write("Wave", 0f, true, 0f, true, "", (short)-1, false, false, 0f);
        Write(0.125f, 5); // a hit: its time and attribute, two effects and a sound
        foreach (int effect in (int[])[21, 22])
        {
            Write(true, "Spark", effect, 6);
            // Rising quarters tell the fields apart by position: startSize is expected to be 1.5,
            // which is 6 / 4, the seventh of these.
            for (int i = 0; i < 8; i++) writer.Write(i / 4f);
            Write(0, false, 0, 0f, 0f, 0f);
        }
        Write(true, 31, true, false, true, false, false, false, true);
        Write(0.25f, 0.5f, 3); // the camera: its times and flag
        // Again by position: pos_y is the second value, 0.25, and coordinateReturn the twentieth,
        // 19 / 4 = 4.75.
        for (int i = 0; i < 20; i++) writer.Write(i / 4f);
        Write(false, true, false, false, false, false, false, false);
        Write(0.75f, -1f, 0, 0.5f, true, false);
        var file = Path.Combine(Machine.DataFolder, "wave");
        // BinaryWriter hands its values straight to the stream, so the array is complete without a
        // flush.
        File.WriteAllBytes(file, bytes.ToArray());

        var action = reader.ActionLoadFuncBinaryStream(file);
        Assert.Equal((7, "Wave", -1, 2f, 0), (action.version, action.name, action.camAnimId, action.actionLength, action.animationData.Count));
        var hit = Assert.Single(action.collisionData);
        Assert.Equal((0.125f, 5, 21, 1.5f, 22, 31), (hit.targetTime, hit.attribute, hit.effectId, hit.startSize, hit.effectId_2, hit.seId));
        Assert.Equal((true, false, true, false, true), (hit.isDamageMotion, hit.isAddStatus, hit.use, hit.isUseLayer, hit.isUseLayer_2));
        var camera = Assert.Single(action.cameraData);
        Assert.Equal((0.25f, 0.25f, 4.75f, true, false), (camera.targetTime, camera.pos_y, camera.coordinateReturn, camera.use, camera.isReturnOriginalPosition));
        Assert.Equal((0.75f, 0.5f, true), (action.timeControllData[0].targetTime, action.timeControllData[0].timeScale, action.timeControllData[0].use));

        // Of a resource the camera entry is a byte shorter, which that byte here belongs to.
        Assert.True(reader.ActionLoadFuncBinaryStream(new TextResource("", bytes.ToArray())).cameraData[0].isReturnOriginalPosition);
        // Two bytes have to go: a resource is read with one byte fewer than was written here, so
        // cutting a single one would still leave enough.
        Assert.Throws<EndOfStreamException>(() => reader.ActionLoadFuncBinaryStream(new TextResource("", bytes.ToArray()[..^2])));

        // The type of each argument decides how many bytes are written, so 0, 0f and (short)0 are
        // not interchangeable in the calls above: an int or float takes four, a short two, a bool
        // one. A value of another type writes nothing.
        void Write(params object[] values)
        {
            foreach (var value in values)
                switch (value)
                {
                    case int number: writer.Write(number); break;
                    case short number: writer.Write(number); break;
                    case float number: writer.Write(number); break;
                    case bool truth: writer.Write(truth); break;
                    case string text: writer.Write(text); break;
                }
        }
    }
}
