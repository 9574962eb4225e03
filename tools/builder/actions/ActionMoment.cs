using System.Numerics;
using Mossbell.Engine;
using Mossbell.Game;

namespace Mossbell.Builder;

/// <summary>
/// What happens at one moment of an action:
/// <list type="bullet">
/// <item>"play=Step" is a sound of Sound/SE.</item>
/// <item>"show=Step/Dust" is an effect of Effect: "on" a node of the model, "size", "speed", "color" by its name in the
/// table of colours, moved by "pos" and turned by "turn". It stays where it began, unless it is to "follow"; "upright" it
/// doesn't turn with the character. What goes on for ever needs "until". "targets" shows it on each of them.</item>
/// <item>"hit" strikes the targets: sound and effect are theirs, and "also" is a second one. They flinch, unless it is "gentle".</item>
/// <item>"shake=0.05" is how far the camera swings, "for" so many seconds. "zoom=30" is a field of view, reached "in" a
/// time, kept "for" a while and left as fast.</item>
/// <item>"clip=land" is another motion, which may end "until" a time.</item>
/// </list>
/// </summary>
sealed class ActionMoment(TemplateComponent moment, ActionTimeData action, string motions, ActionNames names)
{
    /// <summary>Whoever waits for the end of an action must have seen its last hit.</summary>
    const float LastHit = 0.1f;

    readonly Settings words = new(moment.Settings, moment.File, moment.Row);
    readonly float time = float.TryParse(moment.Type, System.Globalization.CultureInfo.InvariantCulture, out float at) && at >= 0 ? at : throw moment.Mistake($"\"{moment.Type}\" should be a time in seconds.");

    public void Write()
    {
        if (time >= action.actionLength) throw moment.Mistake($"The action has ended after {action.actionLength} s.");
        if (words.Flag("hit", false)) WriteHit();
        else
        {
            if (words.Text("play") is { } sound) WriteSound(sound);
            if (words.Text("show") is { } effect) WriteEffect(effect);
        }
        if (words.Text("clip") is { } clip) WriteClip(clip);
        if (words.Number("shake", 0) is > 0 and var shake) WriteShake(shake);
        if (words.Number("zoom", 0) is > 0 and var zoom) WriteZoom(zoom);
        words.End();
    }

    void WriteHit()
    {
        if (time > action.actionLength - LastHit) throw moment.Mistake($"The last hit falls {LastHit} s before the end or earlier.");
        if (action.isLoop) throw moment.Mistake("An action that loops forgets its targets, so it can't hit them.");
        action.collisionDataAdd();
        var hit = action.collisionData[^1];
        hit.targetTime = time;
        hit.isDamageMotion = !words.Flag("gentle", false);
        if (words.Text("play") is { } sound) (hit.isSpSe, (hit.sePath, hit.seId)) = (true, Sound(sound));
        if (words.Text("show") is { } effect)
        {
            (hit.isSpEffect, (hit.effectPath, hit.effectId)) = (true, EndingEffect(effect));
            (hit.attach, hit.startSize, hit.animationSpeed) = (Node(), words.Number("size", 1), words.Number("speed", 1));
            (hit.colorUse, hit.colorNum) = Color();
        }
        if (words.Text("also") is not { } second) return;
        (hit.isSpEffect_2, (hit.effectPath_2, hit.effectId_2)) = (true, EndingEffect(second));
        (hit.attach_2, hit.startSize_2, hit.animationSpeed_2, hit.colorUse_2, hit.colorNum_2) = (hit.attach, hit.startSize, hit.animationSpeed, hit.colorUse, hit.colorNum);
    }

    (string, int) EndingEffect(string effect) => names.IsEndless("Effect/" + effect) ? throw moment.Mistake($"{effect} goes on for ever; a hit can't stop it.") : Effect(effect);

    void WriteSound(string sound)
    {
        action.seDataAdd();
        var entry = action.seFileData[^1];
        (entry.targetTime, (entry.path, entry.id)) = (time, Sound(sound));
    }

    void WriteEffect(string effect)
    {
        action.effectDataAdd();
        var entry = action.effectFileData[^1];
        (entry.targetTime, (entry.path, entry.id), entry.flag) = (time, Effect(effect), Node());
        (entry.startSize, entry.animationSpeed) = (words.Number("size", 1), words.Number("speed", 1));
        (entry.colorUse, entry.colorNum) = Color();
        var (pos, turn) = (Vector("pos"), Vector("turn"));
        (entry.pos_x, entry.pos_y, entry.pos_z, entry.rot_x, entry.rot_y, entry.rot_z) = (pos.X, pos.Y, pos.Z, turn.X, turn.Y, turn.Z);
        (entry.isFollowParent, entry.ignoreNodeRotate, entry.isMyself) = (words.Flag("follow", false), words.Flag("upright", false), !words.Flag("targets", false));
        entry.endTime = words.Number("until", -1);
        if (names.IsEndless("Effect/" + effect) && (entry.endTime <= time || entry.endTime > action.actionLength - LastHit)) throw moment.Mistake($"{effect} goes on for ever: until= tells when it ends, {LastHit} s before the action or earlier.");
        if (!entry.isMyself && action.isLoop) throw moment.Mistake("An action that loops forgets its targets.");
    }

    void WriteClip(string clip)
    {
        action.animationDataAdd();
        (action.animationData[^1].targetTime, action.animationData[^1].endTime) = (time, words.Number("until", -1));
        action.animationData[^1].id = names.Motion($"{motions}/{clip}", moment.Mistake).Id;
    }

    /// <summary>It dies away in its time.</summary>
    void WriteShake(float far)
    {
        float seconds = words.Number("for", 0.3f), less = far / (seconds * Clock.StepsPerSecond);
        var camera = CameraEntry();
        (camera.endTime, camera.pos_x, camera.pos_y, camera.AttenuationPos) = (time + seconds, far, far, less);
    }

    void WriteZoom(float view)
    {
        float reach = words.Number("in", 0.2f);
        var camera = CameraEntry();
        (camera.fovUse, camera.fovTargetTime, camera.fov, camera.fovApproach, camera.fovKeep, camera.fovReturn) = (true, time, view, reach, words.Number("for", 0.3f), reach);
    }

    ActionCameraShakeData CameraEntry()
    {
        action.cameraDataAdd();
        action.cameraData[^1].targetTime = time;
        return action.cameraData[^1];
    }

    // ---- words ----

    int Node() => words.Read("on", (int)ActionNodesData.ACT_EFF_POS.ACT_EFF_POS_MIDDLE, static name =>
        Enumerable.Range(0, (int)ActionNodesData.ACT_EFF_POS.ACT_EFF_POS_NUM).Where(i => ActionNodesData.GetNodeName(i) == name).DefaultIfEmpty(-1).First() is >= 0 and var node ? node : throw new FormatException($"no model has a node {name}."));

    (bool, int) Color() => words.Read("color", (false, 0), name => (true, names.Color(name)));
    Vector3 Vector(string key) => words.Read(key, Vector3.Zero, static text => (Vector3)Values.Read(typeof(Vector3), text)!);

    (string, int) Sound(string name) => Find(names.Sound, "Sound/SE/" + name);
    (string, int) Effect(string name) => Find(names.Effect, "Effect/" + name);

    (string, int) Find(Func<string, int> numberOf, string path)
    {
        if (path.Contains("Resources") || path.Contains("special")) throw moment.Mistake("A name with \"Resources\" or \"special\" would be read as something else.");
        try { return (path, numberOf(path)); }
        catch (FormatException e) { throw moment.Mistake(e.Message); }
    }
}
