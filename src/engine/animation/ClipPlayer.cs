namespace Mossbell.Engine;

/// <summary>A clip in a player, with its own time and speed.</summary>
public sealed class ClipState(string name, Clip clip)
{
    public string Name { get; } = name;
    public Clip Clip { get; internal set; } = clip;
    public float Length => Clip.Length;
    public float Time { get; set; }
    public float NormalizedTime { get => Time / Length; set => Time = value * Length; }
    public float Speed { get; set; } = 1;
    public WrapMode Wrap { get; set; } = clip.Wrap;
    public bool IsPlaying { get; internal set; }

    internal float Weight, WeightGoal, WeightSpeed;
}

/// <summary>Plays a model's clips by their names, and can fade from one to the next.</summary>
public sealed class ClipPlayer : Component
{
    readonly List<ClipState> states = [];
    Puppet? puppet;

    /// <summary>Clips that the template brings; the first is the default.</summary>
    [Body] public ClipSet? Clips { get; set; }
    public bool PlayAutomatically { get; set; }

    /// <summary>In the order in which the clips were added.</summary>
    public IReadOnlyList<ClipState> States => states;
    public ClipState? this[string name] => states.Find(s => s.Name == name);
    public bool IsPlaying => states.Exists(static s => s.IsPlaying && s.WeightGoal > 0);

    protected internal override void OnCreate()
    {
        foreach (var clip in Clips?.Clips ?? []) AddClip(clip, clip.Name);
        if (PlayAutomatically) Play();
    }

    /// <summary>Takes the place of a clip of the same name.</summary>
    public ClipState AddClip(Clip clip, string name)
    {
        if (this[name] is { } known) { known.Clip = clip; known.Wrap = clip.Wrap; return known; }
        var state = new ClipState(name, clip);
        states.Add(state);
        return state;
    }

    public bool Play() => states.Count > 0 && Play(states[0].Name);

    /// <summary>From the beginning; every other clip stops.</summary>
    public bool Play(string name) => CrossFade(name, 0);

    /// <summary>Fades over from whatever plays, also from the same clip.</summary>
    public bool CrossFade(string name, float seconds)
    {
        if (this[name] is not { } next) { Log.ErrorOnce($"{Object} has no clip \"{name}\"."); return false; }
        foreach (var state in states)
        {
            if (state == next) continue;
            state.WeightGoal = 0;
            state.WeightSpeed = seconds > 0 ? 1 / seconds : float.PositiveInfinity;
            if (seconds <= 0) End(state);
        }
        next.Time = 0;
        next.IsPlaying = true;
        next.WeightGoal = 1;
        next.WeightSpeed = seconds > 0 ? 1 / seconds : float.PositiveInfinity;
        if (seconds <= 0 || !states.Exists(s => s != next && s.IsPlaying)) next.Weight = 1;
        Show();
        return true;
    }

    public void Stop() { foreach (var state in states) End(state); }
    public void Stop(string name) { if (this[name] is { } state) End(state); }

    static void End(ClipState state)
    {
        state.IsPlaying = false;
        state.Time = 0;
        state.Weight = state.WeightGoal = 0;
    }

    protected internal override void OnAnimate()
    {
        for (int i = 0; i < states.Count; i++)
        {
            var state = states[i];
            if (!state.IsPlaying) continue;
            state.Time += Clock.Delta * state.Speed;
            float step = Clock.Delta * state.WeightSpeed;
            state.Weight = state.Weight < state.WeightGoal ? MathF.Min(state.WeightGoal, state.Weight + step) : MathF.Max(state.WeightGoal, state.Weight - step);
            // A clip that holds its last frame still counts as playing.
            if (state.Weight <= 0 && state.WeightGoal <= 0 || state.Wrap == WrapMode.Once && state.Time >= state.Length) End(state);
        }
        Show();
    }

    void Show()
    {
        puppet ??= new Puppet(Object);
        for (int i = 0; i < states.Count; i++)
        {
            var state = states[i];
            if (!state.IsPlaying || state.Weight <= 0) continue;
            float time = state.Wrap == WrapMode.Loop ? state.Time % state.Length : Math.Clamp(state.Time, 0, state.Length);
            puppet.Pull(state.Clip, time < 0 ? time + state.Length : time, state.Weight);
        }
        puppet.Show();
    }
}
