/*
 * Blends clips into offsets from how each object rests and writes the sums to the scene. The first
 * Pull of a clip binds its tracks to entries in one shared list, so that clips driving the same
 * property add into one sum. Show writes the sums and clears the marks, so the Pull calls that
 * belong together must all come before it. A property not pulled since the last Show goes back to
 * rest once and is then left alone, but a pulled active state stays as it was set.
 */
using System.Numerics;

namespace Mossbell.Engine;

/// <summary>
/// Moves objects as clips say, as a change to how they stand by themselves. When the game moves one of them as well,
/// the motion goes on from the new place.
/// </summary>
sealed class Puppet(SceneObject root)
{
    readonly List<String> strings = [];
    /// <summary>
    /// One number for each track of the clip: an index into strings, or -1 where no object was
    /// found. Strings are only appended, so the indexes stay valid.
    /// </summary>
    readonly Dictionary<Clip, int[]> bindings = [];

    /// <summary>Adds a clip's values at a time, with a weight from 0 to 1. <see cref="Show"/> then moves the objects.</summary>
    public void Pull(Clip clip, float time, float weight)
    {
        if (!bindings.TryGetValue(clip, out var bound)) bindings[clip] = bound = Bind(clip);
        for (int i = 0; i < bound.Length; i++)
            if (bound[i] >= 0) strings[bound[i]].Pull(clip.Tracks[i], time, weight);
    }

    public void Show()
    {
        foreach (var pulled in strings) pulled.Show();
    }

    int[] Bind(Clip clip) => Array.ConvertAll(clip.Tracks, track =>
    {
        var target = track.Target == "." ? root : root.Find(track.Target) ?? root.FindDeep(track.Target);
        // The -1 is kept with the binding, so an object that appears later under this name isn't
        // picked up by a clip already bound.
        if (target is null) { Log.ErrorOnce($"{root}: the motion {clip.Name} finds no \"{track.Target}\"."); return -1; }
        int known = strings.FindIndex(s => s.Is(target, track));
        if (known >= 0) return known;
        strings.Add(new String(target, track));
        return strings.Count - 1;
    });

    /// <summary>One property of one object.</summary>
    sealed class String(SceneObject target, Track first)
    {
        readonly TrackKind kind = first.Kind;
        readonly string? parameter = first.Name;
        readonly Renderer? renderer = target.Get<Renderer>();
        readonly Graphic? graphic = target.Get<Graphic>();
        Vector3 sum;
        bool pulled, moved;
        Vector3 rest, written;
        Quaternion restTurn = target.Transform.LocalRotation, writtenTurn = target.Transform.LocalRotation;
        float lastActive = float.NaN;
        bool known;

        /// <summary>
        /// The axis is left out of the match, so the X, Y and Z tracks of one property share a sum.
        /// </summary>
        public bool Is(SceneObject other, Track track) => ReferenceEquals(other, target) && track.Kind == kind && track.Name == parameter;

        /// <summary>These multiply and rest at 1; all others add and rest at 0.</summary>
        bool IsFactor => kind is TrackKind.Scale or TrackKind.Alpha or TrackKind.Tint;

        public void Pull(Track track, float time, float weight)
        {
            float value = track.At(time);
            if (!pulled) { pulled = true; sum = Vector3.Zero; }
            // Factors are summed as their distance from 1: a scale of 1.2 at weight 0.5 adds 0.1,
            // and Show multiplies the rest by 1.1.
            if (IsFactor) value -= 1;
            // On and off can't be blended: the last pull before Show wins, whatever its weight.
            if (kind == TrackKind.Active) { sum.X = value; return; }
            sum[track.Axis] += value * weight;
        }

        public void Show()
        {
            if (target.IsDestroyed) return;
            if (!pulled)
            {
                if (!moved) return;
                sum = Vector3.Zero; // back to rest, once
                moved = false;
            }
            else moved = true;
            bool active = pulled;
            pulled = false;

            if (kind == TrackKind.Active)
            {
                // Only a change is written: the game may show and hide the object in between.
                if (!active) { lastActive = float.NaN; return; }
                // NaN equals nothing, so the first value after a pause is written even if it is
                // the same as before.
                if (sum.X == lastActive) return;
                lastActive = sum.X;
                target.SetActive(sum.X > 0.5f);
                return;
            }
            if (kind == TrackKind.Turn)
            {
                var now = target.Transform.LocalRotation;
                if (now != writtenTurn) restTurn = now;
                target.Transform.LocalRotation = writtenTurn = Quaternion.Normalize(restTurn * Angles.FromEuler(sum));
                // Read back because the comparison above is exact: had the transform stored a
                // slightly different value, the next Show would take its own result for a new rest
                // and the turn would drift.
                writtenTurn = target.Transform.LocalRotation;
                return;
            }
            var current = Read();
            // With rest 10 and sum 5, 15 is written. If the game then sets 20, that differs from
            // written and becomes the rest, and 25 is written.
            if (!known || current != written) { rest = current; known = true; }
            Write(IsFactor ? rest * (Vector3.One + sum) : rest + sum);
            written = Read();
        }

        Vector3 Read()
        {
            switch (kind)
            {
                case TrackKind.Move: return target.Rect is { } rect ? new(rect.AnchoredPosition, 0) : target.Transform.LocalPosition;
                case TrackKind.Scale: return target.Transform.LocalScale;
                case TrackKind.Size: return target.Rect is { } sized ? new(sized.SizeDelta, 0) : Vector3.Zero;
                case TrackKind.Alpha: return new(Group?.Alpha ?? renderer?.Material.Color.A ?? 1);
                case TrackKind.Tint: return graphic?.Color.Rgb ?? renderer?.Material.Color.Rgb ?? Vector3.One;
                case TrackKind.Offset: return new(Material?.GetOffset("_MainTex") ?? Vector2.Zero, 0);
                default: return new(Material?.GetFloat(parameter!) ?? 0);
            }
        }

        void Write(Vector3 value)
        {
            switch (kind)
            {
                case TrackKind.Move:
                    if (target.Rect is { } rect) rect.AnchoredPosition = new(value.X, value.Y); else target.Transform.LocalPosition = value;
                    break;
                case TrackKind.Scale: target.Transform.LocalScale = value; break;
                case TrackKind.Size: if (target.Rect is { } sized) sized.SizeDelta = new(value.X, value.Y); break;
                case TrackKind.Alpha:
                    if (Group is { } group) group.Alpha = value.X;
                    else if (renderer is not null) renderer.Material.Color = renderer.Material.Color.WithAlpha(value.X);
                    break;
                case TrackKind.Tint:
                    if (graphic is not null) graphic.Color = new(value.X, value.Y, value.Z, graphic.Color.A);
                    else if (renderer is not null) renderer.Material.Color = new(value.X, value.Y, value.Z, renderer.Material.Color.A);
                    break;
                case TrackKind.Offset: Material?.SetOffset("_MainTex", new(value.X, value.Y)); break;
                case TrackKind.Parameter: Material?.SetFloat(parameter!, value.X); break;
            }
        }

        /// <summary>
        /// Even a read adds the group to an object with a rectangle; without one, alpha falls to
        /// the renderer's material.
        /// </summary>
        CanvasGroup? Group => target.Rect is null ? null : target.GetOrAdd<CanvasGroup>();
        /// <summary>
        /// A graphic gives its own copy, so other widgets with the same material don't change.
        /// </summary>
        Material? Material => renderer?.Material ?? graphic?.OwnMaterial;
    }
}
