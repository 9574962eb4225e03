namespace Mossbell.Engine;

/// <summary>
/// Plays named states, one at a time: screens open, wait and close by them. It starts with the first state, and
/// again each time its object is shown.
/// </summary>
public sealed class Animator : Component
{
    Puppet? puppet;
    Clip? current;
    float time;
    bool wasHidden;

    [Body] public ClipSet? States { get; set; }
    public float Speed { get; set; } = 1;

    public string State => current?.Name ?? "";
    public float Length => current?.Length ?? 0;
    /// <summary>1 when the state has played through; it runs on past that and never stops there.</summary>
    public float NormalizedTime => current is null ? 0 : time / current.Length;

    protected internal override void OnCreate()
    {
        if (current is null) BeginAnew(); // else a creation hook has already chosen a state
    }

    protected internal override void OnEnable()
    {
        if (wasHidden) BeginAnew();
        wasHidden = false;
    }

    /// <summary>Switched off by itself it only stands still, and goes on from there.</summary>
    protected internal override void OnDisable() => wasHidden = !Object.IsActiveInScene;

    void BeginAnew() => Begin(States is { Clips.Count: > 0 } states ? states.Clips[0] : null, 0);

    /// <summary>Takes effect at once, from the beginning. The state that is current already goes on.</summary>
    public void Play(string state)
    {
        if (current?.Name != state) Play(state, 0);
    }

    /// <summary>From a time of its own: 0 for the beginning, 1 for the end; a negative one counts back from the end.</summary>
    public void Play(string state, float normalizedTime)
    {
        if (States?[state] is { } clip) Begin(clip, (normalizedTime < 0 ? normalizedTime - MathF.Floor(normalizedTime) : normalizedTime) * clip.Length);
        else Log.ErrorOnce($"{Object} has no state \"{state}\".");
    }

    /// <summary>Goes on by seconds now, also while the speed is 0.</summary>
    public void Advance(float seconds)
    {
        if (current is null) return;
        time += seconds;
        if (time >= current.Length && current.Then is { } next && States?[next] is { } clip) { Begin(clip, time - current.Length); return; }
        Show();
    }

    void Begin(Clip? clip, float at)
    {
        current = clip;
        time = at;
        Show();
    }

    protected internal override void OnAnimate() => Advance(Clock.Delta * Speed);

    void Show()
    {
        if (current is null) return;
        puppet ??= new Puppet(Object);
        puppet.Pull(current, current.Wrap == WrapMode.Loop ? time % current.Length : MathF.Min(time, current.Length), 1);
        puppet.Show();
    }
}
