using System.Numerics;

namespace Mossbell.Engine;

/// <summary>
/// All scene objects of a run and the order in which a step of the game goes. The desktop program calls
/// <see cref="Step"/> thirty times a second and draws after it; tests call it as fast as they like.
/// </summary>
public sealed class World
{
    public static World Current { get; private set; } = new();

    /// <summary>Forgets everything and begins anew. What is still held of the old world reads as none.</summary>
    public static World Begin()
    {
        Forget(Current.roots);
        Clock.Reset();
        Log.Forget();
        Mixer.Silence();
        return Current = new World();

        static void Forget(IReadOnlyList<SceneObject> things)
        {
            foreach (var thing in things)
            {
                thing.IsDestroyed = true;
                foreach (var component in thing.Components) component.IsDestroyed = true;
                Forget(thing.Children);
            }
        }
    }

    readonly List<SceneObject> roots = [];
    readonly List<Component> all = [];
    readonly List<Component> starting = [];
    readonly ComponentList updates = new(), animations = new(), lates = new();
    readonly Dictionary<Type, ITracked> tracked = [];
    bool somethingEnded;

    internal List<SceneObject> RootList => roots;
    public IReadOnlyList<SceneObject> Roots => roots;
    /// <summary>Every live component, in the order of creation.</summary>
    public IReadOnlyList<Component> Components => all;

    public Routines Routines { get; } = new();
    public Touches Touches { get; } = new();
    public Pointer Pointer { get; } = new();
    internal Typing? Typing;

    /// <summary>One thirtieth of a second of the game. Each line relies on those above it.</summary>
    public void Step(Action? draw = null)
    {
        Clock.Advance();
        Keyboard.Step();
        Touches.Step();
        Pointer.Step();        // buttons first: the scene must know of a press in the same step
        Start();
        updates.Run(static c => c.OnUpdate());
        Routines.Step();
        animations.Run(static c => c.OnAnimate());
        lates.Run(static c => c.OnLateUpdate());
        Mixer.Step();
        draw?.Invoke();
        Bury();
    }

    void Start()
    {
        // What a start hook adds starts in the same pass.
        for (int i = 0; i < starting.Count; i++)
        {
            var component = starting[i];
            if (component.IsDestroyed || component.Started) { starting.RemoveAt(i--); continue; }
            if (!component.IsRunning) continue;
            component.Started = true;
            starting.RemoveAt(i--);
            try { component.OnStart(); }
            catch (Exception e) { Log.Failure(component, e); }
        }
    }

    /// <summary>The window came to the front or left it.</summary>
    public void Focus(bool hasFocus) => Tell(hasFocus ? static c => c.OnFocus(true) : static c => c.OnFocus(false));

    /// <summary>The player closes the window: the last moment to keep something.</summary>
    public void Close() => Tell(static c => c.OnClose());

    void Tell(Action<Component> hook)
    {
        for (int i = 0; i < all.Count; i++)
        {
            if (!all[i].Started || all[i].IsDestroyed) continue;
            try { hook(all[i]); }
            catch (Exception e) { Log.Failure(all[i], e); }
        }
    }

    // ---- finding ----

    /// <summary>An object by its name, anywhere: active ones first, then hidden ones.</summary>
    public static SceneObject? Find(string name)
    {
        var roots = Current.roots;
        return Search(roots, name, true) ?? Search(roots, name, false);

        static SceneObject? Search(IReadOnlyList<SceneObject> among, string name, bool activeOnly)
        {
            for (int i = 0; i < among.Count; i++)
            {
                var one = among[i];
                if (activeOnly && !one.IsActive) continue;
                if (one.Name == name) return one;
                if (Search(one.Children, name, activeOnly) is { } below) return below;
            }
            return null;
        }
    }

    /// <summary>The first live component of a type whose object is active.</summary>
    public static T? FindComponent<T>() where T : class
    {
        var all = Current.all;
        for (int i = 0; i < all.Count; i++) if (all[i] is T found && !all[i].IsDestroyed && all[i].Object.IsActiveInScene) return found;
        return null;
    }

    /// <summary>All components of a type, in the order of creation, kept up to date. Hidden ones count; those destroyed in this step may still be there.</summary>
    public IReadOnlyList<T> Every<T>() where T : Component
    {
        if (tracked.TryGetValue(typeof(T), out var known)) return ((Tracked<T>)known).Items;
        var fresh = new Tracked<T>();
        foreach (var component in all) fresh.Consider(component);
        tracked[typeof(T)] = fresh;
        return fresh.Items;
    }

    public static IEnumerable<SceneObject> FindTagged(string tag)
    {
        foreach (var root in Current.roots)
            foreach (var found in Below(root)) yield return found;

        IEnumerable<SceneObject> Below(SceneObject one)
        {
            if (!one.IsActive) yield break;
            if (one.Tag == tag) yield return one;
            foreach (var child in one.Children)
                foreach (var found in Below(child)) yield return found;
        }
    }

    // ---- birth and end ----

    internal void AddRoot(SceneObject root) => roots.Add(root);
    internal void RemoveRoot(SceneObject root) => roots.Remove(root);

    internal void Register(Component component)
    {
        all.Add(component);
        foreach (var list in tracked.Values) list.Consider(component);
        var hooks = Hooks.Of(component.GetType());
        if (hooks.Start) starting.Add(component); else component.Started = true;
        if (hooks.Update) updates.Add(component, hooks.Order);
        if (hooks.Animate) animations.Add(component, hooks.Order);
        if (hooks.LateUpdate) lates.Add(component, hooks.Order);
    }

    internal void Destroy(Component component)
    {
        if (component.IsDestroyed) return;
        End(component);
        component.Object.Detach(component);
        somethingEnded = true;
    }

    /// <summary>
    /// The object and all below it read as none at once: child lists, searches and updates forget them.
    /// The world's own lists let go of them at the end of the step.
    /// </summary>
    internal void Destroy(SceneObject thing)
    {
        if (thing.IsDestroyed) return;
        End(thing);
        thing.Detach();
        somethingEnded = true;
    }

    // Plain loops: a hook may destroy a neighbour.
    static void End(SceneObject thing)
    {
        for (int i = thing.Children.Count - 1; i >= 0 && i < thing.Children.Count; i--) End(thing.Children[i]);
        for (int i = thing.Components.Count - 1; i >= 0 && i < thing.Components.Count; i--) End(thing.Components[i]);
        thing.IsDestroyed = true;
    }

    static void End(Component component)
    {
        if (component.IsDestroyed) return;
        if (component.Shown) { component.Shown = false; component.OnDisable(); }
        component.OnDestroy();
        component.IsDestroyed = true;
    }

    void Bury()
    {
        if (!somethingEnded) return;
        somethingEnded = false;
        all.RemoveAll(static c => c.IsDestroyed);
        starting.RemoveAll(static c => c.IsDestroyed);
        foreach (var list in tracked.Values) list.Forget();
        updates.Forget(); animations.Forget(); lates.Forget();
    }
}
