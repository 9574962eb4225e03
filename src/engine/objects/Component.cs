using System.Collections;

namespace Mossbell.Engine;

/// <summary>
/// A piece of behaviour on a scene object. Override only the hooks that are needed: the world calls no others.
/// </summary>
public abstract class Component : Living
{
    bool enabled = true;
    internal bool Shown;      // OnEnable has run and OnDisable has not
    internal bool Started;
    internal bool Created;

    public SceneObject Object { get; internal set; } = null!;
    public Transform Transform => Object.Transform;
    public string Name => Object.Name;

    /// <summary>The component's own switch; its object must be active as well before it runs.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value) return;
            enabled = value;
            RefreshShown();
        }
    }

    public bool IsRunning => enabled && !IsDestroyed && Object.IsActiveInScene;

    /// <summary>Runs inside the call that adds the component, also when it is disabled or its object hidden.</summary>
    protected internal virtual void OnCreate() { }
    /// <summary>Runs each time the component begins to run: after creation, and whenever it is shown again.</summary>
    protected internal virtual void OnEnable() { }
    protected internal virtual void OnDisable() { }
    /// <summary>Runs once, before the first update.</summary>
    protected internal virtual void OnStart() { }
    protected internal virtual void OnUpdate() { }
    /// <summary>For what plays by time: clips, animators, particles.</summary>
    protected internal virtual void OnAnimate() { }
    /// <summary>For what follows others: tracking cameras, gauges over heads.</summary>
    protected internal virtual void OnLateUpdate() { }
    protected internal virtual void OnDestroy() { }
    /// <summary>The window came back to the front, or left it.</summary>
    protected internal virtual void OnFocus(bool hasFocus) { }
    /// <summary>The player closes the game.</summary>
    protected internal virtual void OnClose() { }

    /// <summary>Runs the routine up to its first yield now, then one piece a step, for as long as this component lives.</summary>
    public Routine StartRoutine(IEnumerator steps) => World.Current.Routines.Start(this, steps);

    internal void RefreshShown()
    {
        bool shown = Created && IsRunning;
        if (shown == Shown) return;
        Shown = shown;
        if (shown) OnEnable(); else OnDisable();
    }

    public void Destroy() => World.Current.Destroy(this);
}

/// <summary>Says when a component's update runs within the step. The default is <see cref="Normal"/>.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class UpdateOrderAttribute(int order) : Attribute
{
    /// <summary>Cameras that read the touch guard before the scene clears it.</summary>
    public const int Early = -200;
    public const int MainLoop = -100;
    public const int Normal = 0;
    /// <summary>Drag controllers: on release they empty what all others must have read before.</summary>
    public const int Last = 100;

    public int Order { get; } = order;
}
