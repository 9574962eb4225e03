/*
 * Builds the small world that the action tests run in. The constructor opens a made-up content
 * folder, fills the tables that lead from numbers to paths, starts the loader and the effects, and
 * adds a component that updates the managers in each step, so Step alone moves loading and playing
 * forward. Action makes the data and Actor makes somebody to play it, with all clips and effects
 * loaded beforehand.
 */
using System.Text;
using Mossbell.Game;

namespace Mossbell.Tests;

/// <summary>Somebody with two motions, an effect and a sound, and the managers that actions need.</summary>
public class ActionStage : Stage
{
    protected const float Frame = 1f / Clock.StepsPerSecond;

    [UpdateOrder(UpdateOrderAttribute.MainLoop)]
    sealed class Managers : Component
    {
        protected override void OnUpdate()
        {
            ResourceLoader.Update();
            EffectResourceManager.Update();
            EffectManager.Update();
            ActionManager.Update();
        }
    }

    protected ActionStage(params (string, object)[] files)
    {
        SmallContent.Open(
        [
            .. files,
            ("Motions/Act.motions", "wait 1 loop: bob . 0.1\nhit 0.5: swing . 20"),
            ("Effect/Spark.template", "Spark\n  Bits_color | particleSystem loop=no duration=0.1 size=0.5 speed=2 life=1 rate=0 burst=1"),
            ("Effect/Glow.template", "Glow\n  Light | particleSystem loop=yes rate=30"),
        ]);
        // The first line names the columns and each further line is a row. Number 2 is the clip
        // that Action uses, and a number without a row stands for a bad reference in the tests.
        GameTables.Fill("Character/CharacterMotionResourceData", "mCHARACTER_MOTION_RESOURCE_ID | mResourcePath\n1 | Motions/Act/wait\n2 | Motions/Act/hit");
        GameTables.Fill("Monster/MonsterMotionResourceData", "mMONSTER_MOTION_RESOURCE_ID\n1");
        GameTables.Fill("Effect/EffectResourceData", "mEFFECT_RESOURCE_ID | mResourcePath\n1 | Effect/Spark\n2 | Effect/Glow");
        GameTables.Fill("Effect/EffectColorData", "mEFFECT_COLOR_ID | mName | mRed\n1 | Red | 255");
        GameTables.Fill("Sound/SoundSeResourceData", "mSOUND_SE_RESOURCE_ID | mResourcePath\n1 | Sound/Bump");
        ResourceLoader.Initialize();
        EffectManager.LoadResource();
        EffectManager.Initialize();
        new SceneObject("Managers").Add<Managers>();
    }

    protected static void Load(params string[] paths)
    {
        foreach (var path in paths) ResourceLoader.Load(path);
        while (!ResourceLoader.IsEndAll()) Step();
    }

    /// <summary>
    /// Puts the length in front, seven bits to a byte with the high bit meaning that more follows:
    /// 150 characters give 150 and 1. It always takes two bytes, which holds up to 16383, and
    /// counts characters, so the text has to be plain ASCII.
    /// </summary>
    protected static byte[] FileOf(string json) => [(byte)(json.Length & 127 | 128), (byte)(json.Length >> 7), .. Encoding.UTF8.GetBytes(json)];

    /// <summary>An action with a clip, and a hit at each time.</summary>
    protected static ActionTimeData Action(float length, params float[] hits)
    {
        var action = new ActionTimeData { actionLength = length };
        action.animationDataAdd();
        action.animationData[0].id = 2;
        foreach (float time in hits)
        {
            action.collisionDataAdd();
            action.collisionData[^1].targetTime = time;
        }
        return action;
    }

    protected static ActionController Actor(params (string Name, ActionTimeData Action)[] actions)
    {
        Load("Motions/Act/wait", "Motions/Act/hit", "Effect/Spark", "Effect/Glow");
        var actor = new SceneObject("Actor");
        // The nodes that effects are attached to; they exist before Init runs.
        foreach (var node in (string[])["Reference", "Middle", "Top"]) new SceneObject(node, actor);
        var controller = actor.Add<ActionController>();
        controller.Init();
        foreach (var (name, action) in actions) controller.AddActionData(action, name);
        return controller;
    }
}
