/*
 * Plays actions on an actor step by step and checks what others get to see of them: hits, the end,
 * effects and camera shakes. Tests of hits use two readers that ask the actor at different points
 * of a step and must agree. Tests of effects look into EffectManager's shared list, which the
 * stage's managers keep up to date. Times are turned into steps at 30 a second, so a hit at 0.1 is
 * due by the third step, and most numbers passed to Step lie just before or after such a moment.
 */
using System.Numerics;
using Mossbell.Game;

namespace Mossbell.Tests;

public class ActionPlayingTests : ActionStage
{
    /// <summary>Reads the hits once a step, as the field does: with the scene, or in its own update.</summary>
    abstract class Reader : Component
    {
        public ActionController Actor = null!;
        public List<ActionCollisionData> Seen { get; } = [];
        public int Ends { get; private set; }
        public Action<int>? Hides;

        protected override void OnUpdate()
        {
            Seen.AddRange(Actor.GetListAttackCollisionData());
            // The end must never be told in the same step as a hit, or whoever stops listening at
            // the end would miss the last one. Ends counts the steps in which this reader found
            // the action ended.
            if (Actor.IsActionEnd()) { Ends++; Assert.Empty(Actor.GetListAttackCollisionData()); }
            // Called after reading, with the number of hits seen so far, so a test can change the
            // actor in the middle of a step.
            Hides?.Invoke(Seen.Count);
        }
    }

    /// <summary>
    /// One place below the order of the stage's managers, while OwnReader has no order given; the
    /// tests expect the same hits for both.
    /// </summary>
    [UpdateOrder(UpdateOrderAttribute.MainLoop - 1)] sealed class SceneReader : Reader;
    sealed class OwnReader : Reader;

    static Reader[] Readers(ActionController actor) =>
        [(Reader)new SceneObject("Scene").Add(new SceneReader { Actor = actor }), (Reader)new SceneObject("Own").Add(new OwnReader { Actor = actor })];

    [Theory]
    [InlineData(1), InlineData(0.1f), InlineData(1.5f), InlineData(6)]
    public void Everybody_sees_each_hit_once_and_the_end_later(float pace)
    {
        var actor = Actor(("Hit", Action(1, 0, 0.3f, 0.31f, 0.98f)));
        var readers = Readers(actor);
        for (int i = 0; i < 2; i++)
        {
            actor.Play("Hit");
            // Every third step stands still and must neither repeat nor swallow a hit. At pace 6 a
            // step covers 0.2 seconds, so 0.3 and 0.31 fall into one step, and 0.98 into the same
            // step as the end at 1.
            for (int steps = 0; actor.IsPlayingAction("Hit"); steps++) { Clock.Scale = steps % 3 == 2 ? 0 : pace; Step(); }
        }
        Step(3);
        // Four hits in each of two rounds make eight; the three steps before would bring out a hit
        // told twice.
        foreach (var reader in readers) Assert.Equal(8, reader.Seen.Count);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_model_that_is_hidden_after_a_hit_tells_it_no_more(bool byTheScene)
    {
        var actor = Actor(("Hit", Action(1, 0.3f, 0.6f)));
        var readers = Readers(actor);
        actor.Play("Hit");
        // Hides the model when this reader has seen one hit, perhaps before the other reader had
        // its turn; both must still get that hit.
        readers[byTheScene ? 0 : 1].Hides = seen => actor.Object.SetActive(seen != 1);
        Step(20);
        // Twenty steps are 0.67 seconds, past the second hit at 0.6, so a single hit shows that a
        // hidden model's action stands still.
        foreach (var reader in readers) Assert.Single(reader.Seen);
        // Without this the next call, still with one hit seen, would hide the model again.
        readers[0].Hides = readers[1].Hides = null;
        actor.Object.SetActive(true);
        Step(30);
        // Holds the very entries of the action, in order: the first hit wasn't told again and the
        // second came after the model was shown.
        foreach (var reader in readers) Assert.Equal(actor.GetActionData("Hit")!.collisionData, reader.Seen);
    }

    [Fact]
    public void An_action_that_begins_anew_hits_anew()
    {
        var actor = Actor(("Hit", Action(1, 0.3f)), ("Other", Action(1, 0.5f)));
        var readers = Readers(actor);
        actor.Play("Hit");
        Step(10); // the hit falls in the last of them
        actor.Play("Hit");
        Step(10);
        actor.Play("Other");
        // Takes away the actions while Other is running, so its hit at 0.5 never comes and the
        // count stays at the two of Hit.
        actor.ClearActionData();
        Step(40);
        foreach (var reader in readers) Assert.Equal(2, reader.Seen.Count);
    }

    [Fact]
    public void An_action_ends_once_and_a_loop_goes_on()
    {
        var loop = Action(0.5f, 0.1f);
        loop.isLoop = true;
        var actor = Actor(("Once", Action(0.5f)), ("Loop", loop));
        var reader = Readers(actor)[1];
        actor.Play("Once");
        Assert.Equal("Motions/Act/hit", actor.GetPlayingAnimationClip()!.Name); // at once, for those who ask for its length
        // Fourteen steps are 0.47 seconds, just short of the length of 0.5; the fifteenth reaches
        // it.
        Step(14);
        Assert.Equal((false, "Once", 0), (actor.IsActionEnd(), actor.GetActionName(), reader.Ends));
        Step();
        // After the end the name is empty, whereas an actor that has never played anything has
        // null.
        Assert.Equal((true, "", 1), (actor.IsActionEnd(), actor.GetActionName(), reader.Ends));

        actor.Play("Loop");
        actor.SetTargetData(actor.Object);
        Assert.True(actor.IsActionEnd()); // until the first step
        Step(45);
        // 45 steps are 1.5 seconds, three rounds of 0.5 with one hit and one end each; the fourth
        // end is that of Once.
        Assert.Equal((3 + 1, 3, "Loop"), (reader.Ends, reader.Seen.Count, actor.GetActionName()));
        // The stage's clip isn't marked as a loop itself, so it is the action that keeps it going.
        Assert.True(actor.GetPlayingAnimationClip()!.IsPlaying);
    }

    [Fact]
    public void Nothing_starts_while_somebody_is_paused()
    {
        var actor = Actor(("Hit", Action(1, 0.31f)), ("Other", Action(1)));
        actor.Play("Nothing");
        Assert.Null(actor.GetActionName());
        actor.Play("Hit", null, 0.5f);
        Step(10);
        actor.Pause(true);
        // A request during the pause is dropped and not kept for later: Hit is still the action
        // afterwards, with its hit outstanding.
        actor.Play("Other");
        Step(60);
        Assert.Equal(("Hit", 1), (actor.GetActionName(), actor.GetUnfinishedAttackCollisionData().Count));
        actor.Pause(false);
        // Going on sets the speed to 1 and not back to 0.5. Ten steps at half speed gave 0.17
        // seconds and five full ones add as much, which passes the hit at 0.31; at half speed it
        // would only be 0.25.
        Assert.Equal(1, actor.GetPlayingAnimationClip()!.Speed);
        Step(5);
        Assert.Single(actor.GetListAttackCollisionData());
    }

    // ---- effects ----

    static List<string> Effects => EffectManager.mEffectList.ConvertAll(static e => e.mFilePath);

    /// <summary>
    /// Changes the hit it is given and returns the same one.
    /// </summary>
    static ActionCollisionData Showing(ActionCollisionData hit, int effect) { (hit.isSpEffect, hit.effectId, hit.attach) = (true, effect, (int)ActionNodesData.ACT_EFF_POS.ACT_EFF_POS_TOP); return hit; }

    [Fact]
    public void Hits_show_on_each_target_unless_they_miss()
    {
        var action = Action(1, 0.1f, 0.2f, 0.3f);
        foreach (var hit in action.collisionData) Showing(hit, 1);
        var (actor, target) = (Actor(("Hit", action)), Actor());
        target.Transform.LocalPosition = new(3, 0, 0);
        target.Object.Find("Top")!.Transform.LocalPosition = new(0, 2, 0);
        // The list says for each hit in turn whether it shows: the second misses and makes no
        // effect but is still reported as a hit. The third lies beyond the list and counts as not
        // missed.
        actor.Play("Hit", [false, true], 1);
        // The null is passed over, and a target named twice gets two effects for each hit.
        actor.SetTargetData([target.Object, null, target.Object]);
        Step(3);
        Assert.Equal(["Effect/Spark", "Effect/Spark"], Effects);
        Assert.Equal(new(3, 2, 0), EffectManager.mEffectList[0].mEffect.Transform.Position);
        Step(3);
        Assert.Equal(2, Effects.Count);
        Assert.Single(actor.GetListAttackCollisionData());
        Step(3);
        Assert.Equal(4, Effects.Count);
    }

    [Fact]
    public void An_effect_is_placed_sized_and_tinted()
    {
        var action = Action(1);
        action.effectDataAdd();
        var entry = action.effectFileData[0];
        (entry.id, entry.flag, entry.pos_z, entry.startSize, entry.colorUse, entry.colorNum) = (1, (int)ActionNodesData.ACT_EFF_POS.ACT_EFF_POS_TOP, 1, 2, true, 1);
        var actor = Actor(("Hit", action));
        actor.Transform.LocalScale = new(0.5f);
        actor.Transform.LocalEulerAngles = new(0, 90, 0);
        actor.Object.Find("Top")!.Transform.LocalPosition = new(0, 2, 0);
        actor.Play("Hit");
        Step();
        var effect = EffectManager.mEffectList[0].mEffect;
        // Top stands at height 2 in an actor of half size, so at 1. The entry's pos_z of 1 shrinks
        // to 0.5 and, with the quarter turn about Y, points along X.
        Assert.True(Vector3.Distance(new(0.5f, 1, 0), effect.Transform.Position) < 0.001f, $"{effect.Transform.Position}");
        Assert.Equal(90, effect.Transform.EulerAngles.Y, 2);
        Step();
        var bits = effect.GetBelow<ParticleSystem>()!;
        // The template's size 0.5 times startSize 2 times the actor's scale 0.5 gives 0.5; the
        // colour row has red 255, which becomes 1.
        Assert.Equal((0.5f, new Color(1, 0, 0)), (bits.Particles[0].Size, bits.StartColor));
    }

    [Fact]
    public void An_effect_that_loops_stops_at_its_time_also_behind_one_that_is_gone()
    {
        var action = Action(2);
        for (int i = 0; i < 2; i++)
        {
            action.effectDataAdd();
            (action.effectFileData[i].id, action.effectFileData[i].endTime, action.effectFileData[i].isFollowParent) = (2, 0.5f, true);
        }
        var actor = Actor(("Glow", action));
        actor.Play("Glow");
        Step(3);
        var last = EffectManager.mEffectList[1].mEffect.GetBelow<ParticleSystem>()!;
        // Destroyed behind the actor's back; the second effect must still be found and stopped at
        // its time.
        EffectManager.mEffectList[0].mEffect.Destroy();
        // Following the parent means hanging below the actor's node: the particles' parent is the
        // effect, and its parent is Reference.
        Assert.Equal("Reference", last.Object.Parent!.Parent!.Name);
        Step(10);
        // Thirteen steps are 0.43 seconds, before the endTime of 0.5; three more make 0.53.
        Assert.True(last.Emits);
        Step(3);
        Assert.False(last.Emits);
    }

    [Theory, InlineData(0, 1), InlineData(1, 1), InlineData(2, 0)]
    public void Of_a_group_one_effect_is_chosen(int number, int shown)
    {
        var action = Action(1);
        for (int i = 0; i < 2; i++)
        {
            action.effectDataAdd();
            (action.effectFileData[i].id, action.effectFileData[i].isRandom, action.effectFileData[i].targetTime) = (i + 1, true, i * 0.1f);
        }
        var actor = Actor(("Hit", action));
        // The number picks an entry by its place among the random ones. With two of them, 2 picks
        // none, though six steps are enough for both to have started.
        actor.SetRandomEffectNum(number);
        actor.Play("Hit");
        Step(6);
        Assert.Equal(shown, Effects.Count);
    }

    [Fact]
    public void Beginning_anew_ends_what_would_never_end()
    {
        var camera = new SceneObject("Main Camera").Add<Camera>();
        var action = Action(1);
        action.cameraDataAdd();
        action.cameraData[0].pos_x = 1;
        action.effectDataAdd();
        (action.effectFileData[0].id, action.effectFileData[0].endTime) = (2, 0.9f);
        var actor = Actor(("Shake", action));
        actor.Play("Shake");
        Step(5);
        Assert.True(actor.IsCameraShake());
        // Comes in the middle of the shake and well before the effect's end at 0.9. Init has to
        // end both at once and put the camera back, since nothing would do so later.
        actor.Init();
        Assert.False(actor.IsCameraShake());
        Assert.Equal(Vector3.Zero, camera.Transform.LocalPosition);
        Assert.True(EffectManager.mEffectList[0].mIsDestory);
    }

    [Fact]
    public void Numbers_without_a_row_are_told_once_and_hold_nothing_up()
    {
        var action = Action(0.5f, 0.1f);
        action.animationData[0].id = 71;
        action.effectDataAdd();
        action.effectFileData[0].id = 72;
        Showing(action.collisionData[0], 73);
        var actor = Actor(("Odd", action));
        Step(1);
        for (int i = 0; i < 3; i++) { actor.Play("Odd"); actor.SetTargetData(actor.Object); Step(20); }
        Assert.True(actor.IsActionEnd());
        // One for each number, 71, 72 and 73, although the action was played three times.
        Assert.Equal(3, TakeErrors().Count);
    }
}
