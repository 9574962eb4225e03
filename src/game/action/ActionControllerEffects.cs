/*
 * Starts the effects of the running action when their time comes, and shows effects and a sound on
 * targets at a caller's request. Both ways fill the one shared effectState and then go through
 * Draw, which places the effect and enters it in effectList. So the state must be filled just
 * before drawing, and each new filling overwrites the last. Sweeping that list by elapsedTime
 * drops effects whose object is gone and stops loops that are over.
 */
using System.Numerics;
using Mossbell.Engine;

namespace Mossbell.Game;

// Effects and sounds: on the character, and on the targets of an action.
public sealed partial class ActionController
{
    /// <summary>An effect that the action has started.</summary>
    public sealed class ActionControllerEffect
    {
        public SceneObject? effect;
        public float endTime; // from then on an effect that loops is stopped; the others end by themselves
        public bool isStop;
        /// <summary>
        /// What EffectManager.Play handed out for this effect; stopping it needs this number, not
        /// the object.
        /// </summary>
        public int index;
    }

    /// <summary>How an effect is to be shown on a target.</summary>
    public sealed class ActionEffectState
    {
        public string? path;
        public int effectId, attach;
        public Vector3 pos, rot;
        public float startSize, animationSpeed;
        public bool isUseLayer;
        public int layer;
        public bool colorUse;
        public int colorNum;
    }

    readonly List<ActionControllerEffect> effectList = [];
    readonly ActionEffectState effectState = new();

    void StepEffects(ActionTimeData action)
    {
        // Entries aren't marked as played here, so those already due can still start if the level
        // drops while the action runs.
        if (effectSuppressionLevel > 0) return;
        foreach (var entry in action.effectFileData)
        {
            // AddActionData turns use off for random entries, so isRandom has to let them through.
            // IsChosen is asked last, only once the entry is due.
            if (!entry.use && !entry.isRandom || entry.played || elapsedTime < entry.targetTime || !IsChosen(action.effectFileData, entry)) continue;
            var path = ActionResources.Effect(entry.id);
            // Marked as played, so that an entry without a path isn't looked up again in each
            // step.
            if (string.IsNullOrEmpty(path)) { entry.played = true; continue; }
            // Until all are loaded, and until there are targets, the effect waits.
            if (!EffectResourceManager.isLoadEnd() || !entry.isMyself && targetObjList.Count == 0) continue;
            SetActionEffectState(path, entry.id, entry.flag, new(entry.pos_x, entry.pos_y, entry.pos_z), new(entry.rot_x, entry.rot_y, entry.rot_z),
                entry.startSize, entry.animationSpeed, entry.isUseLayer, entry.layer, entry.colorUse, entry.colorNum);
            // The character's own X scale counts for targets too: at 0.5, a startSize of 2 becomes
            // 1 and the offset is halved.
            foreach (var on in entry.isMyself ? [Object] : targetObjList)
                if (on != null) Draw(effectState, on!, Transform.LocalScale.X, entry.endTime, entry.isFollowParent, entry.ignoreNodeRotate);
            entry.isRandomDraw = false;
            entry.played = true;
        }
    }

    void SweepEffects()
    {
        effectList.RemoveAll(static e => e.effect == null);
        // A stopped effect stays listed until its object is gone; isStop keeps it from being
        // stopped again.
        foreach (var running in effectList) if (running.endTime <= elapsedTime) StopLooping(running);
    }

    static void StopLooping(ActionControllerEffect running)
    {
        if (running.isStop || running.effect == null || !EffectManager.IsLoop(running.effect!)) return;
        running.isStop = true;
        EffectManager.Stop(running.index);
    }

    /// <summary>Those that end by themselves are left to it.</summary>
    public void StopEffectAll()
    {
        effectList.ForEach(StopLooping);
        effectList.Clear();
    }

    public void ActionPlaySe(string? se_path)
    {
        if (!string.IsNullOrEmpty(se_path) && EffectResourceManager.isLoadEnd()) seList.Add(SoundManager.PlaySE(se_path));
    }

    // ---- on targets ----

    void ShowOnTargets(ActionTargetEntry entry, List<SceneObject?> targets)
    {
        // A false from the first effect skips the second and the sound; a false from the second
        // skips just the sound.
        if (Show(entry.First, PathOf(entry.First), targets) && Show(entry.Second, PathOf(entry.Second), targets)) ActionPlaySe(entry.Sound?.Path);

        static string? PathOf(in TargetEffect effect) => effect is { IsOn: true, Id: > 0 } ? ActionResources.Effect(effect.Id) : null;
    }

    /// <returns>False when the rest of the entry is left out as well.</returns>
    bool Show(in TargetEffect effect, string? path, List<SceneObject?> targets)
    {
        // An effect that is switched off doesn't hold up the rest, whereas one that is on but
        // can't be shown does.
        if (!effect.IsOn) return true;
        if (effect.Id < 1 || effectSuppressionLevel > 0 || string.IsNullOrEmpty(path)) return false;
        // Left out, not put off as in StepEffects, yet the rest of the entry goes on.
        if (!EffectResourceManager.isLoadEnd()) return true;
        if (targets.Count == 0) return false;
        SetActionEffectState(path, effect.Id, effect.Attach, effect.Position, effect.Turn, effect.Size, effect.Speed, effect.HasLayer, effect.Layer, effect.HasColor, effect.Color);
        foreach (var target in targets) if (target != null) ActionDrawEffect(effectState, target!);
        return true;
    }

    public void ActionDrawEffect(ActionAddStatusData data, SceneObject? target) => ActionDrawEffect(data, [target]);

    public void ActionDrawEffect(ActionAddStatusData data, IEnumerable<SceneObject?> targets)
    {
        // Listed once, because both effects go through the targets.
        var on = targets.ToList();
        if (Show(data.First, ActionManager.GetLoadPath(data.effectPath), on) && Show(data.Second, ActionManager.GetLoadPath(data.effectPath_2), on)) ActionPlaySe(data.Sound?.Path);
    }

    // ---- one effect ----

    public void SetActionEffectState(string _path, int _effectId, int _attach, Vector3 _pos, Vector3 _rot, float _startSize, float _animationSpeed, bool _isUseLayer, int _layer, bool _colorUse, int _colorNum)
    {
        (effectState.path, effectState.effectId, effectState.attach) = (_path, _effectId, _attach);
        (effectState.pos, effectState.rot, effectState.startSize, effectState.animationSpeed) = (_pos, _rot, _startSize, _animationSpeed);
        (effectState.isUseLayer, effectState.layer, effectState.colorUse, effectState.colorNum) = (_isUseLayer, _layer, _colorUse, _colorNum);
    }

    /// <summary>
    /// With an end time of 0, a looping effect is stopped by the first sweep at which elapsedTime
    /// is 0 or more.
    /// </summary>
    public void ActionDrawEffect(ActionEffectState data, SceneObject target) => Draw(data, target, 1, 0, false, false);

    /// <param name="scale">Effects on somebody small are small.</param>
    /// <param name="follows">It moves along with its attach point.</param>
    /// <param name="keepsTurn">It doesn't turn as the character has turned.</param>
    void Draw(ActionEffectState data, SceneObject on, float scale, float endTime, bool follows, bool keepsTurn)
    {
        if (EffectManager.Play(data.path, data.isUseLayer ? Layers.NameOf(data.layer) : null, out int index) is not { } effect) return;
        // Entered before it is placed, so that the early return below still leaves it to be swept
        // and stopped.
        effectList.Add(new() { effect = effect, endTime = endTime, index = index });

        var scaling = effect.GetBelow<EffectScriptScaling_StartSize>() ?? effect.Add<EffectScriptScaling_StartSize>();
        var color = data.colorUse ? ActionResources.Color(data.colorNum) : Color.White;
        scaling.setStartSize(data.startSize * scale);
        scaling.setAnimationSpeed(data.animationSpeed);
        scaling.setStartColor(color.R, color.G, color.B, data.colorUse);

        var place = effect.Transform;
        (place.LocalPosition, place.LocalEulerAngles, place.LocalScale) = (data.pos * scale, data.rot, new(data.startSize * scale));
        // Without attach points the target's position is simply added: the offset isn't turned,
        // and follows has no effect.
        if (on.Get<ActionNodesData>() is not { } points) { place.LocalPosition += on.Transform.LocalPosition; return; }
        var node = points.GetNode(data.attach);
        // As a child it keeps the local values set above, which now count from the node.
        if (follows) effect.SetParent(node?.Object, keepWorld: false);
        else if (node is not null)
        {
            var offset = place.LocalPosition;
            // The offset, already scaled, turns with the target: (0, 0, 1) on one turned 90
            // degrees about Y becomes (1, 0, 0).
            place.LocalPosition = node.Position + (keepsTurn ? offset : Vector3.Transform(offset, on.Transform.Rotation));
            if (!keepsTurn) place.LocalEulerAngles = on.Transform.EulerAngles + data.rot;
        }
    }
}
