/*
 * Finds by reflection which hooks a component class overrides, and runs hooks over components in a
 * fixed order. Hooks.Of keeps its answer per class. ComponentList holds newcomers apart until the
 * next Run merges them, so adding during a run doesn't disturb the loop.
 */
using System.Reflection;

namespace Mossbell.Engine;

/// <summary>Which hooks a component class overrides, so that the world calls no empty ones.</summary>
sealed record Hooks(bool Start, bool Update, bool Animate, bool LateUpdate, int Order)
{
    static readonly Dictionary<Type, Hooks> known = [];

    public static Hooks Of(Type type)
    {
        if (known.TryGetValue(type, out var hooks)) return hooks;
        return known[type] = new(
            Overrides(nameof(Component.OnStart)), Overrides(nameof(Component.OnUpdate)),
            Overrides(nameof(Component.OnAnimate)), Overrides(nameof(Component.OnLateUpdate)),
            type.GetCustomAttribute<UpdateOrderAttribute>()?.Order ?? UpdateOrderAttribute.Normal);

        // The method found is the most derived one, so an override in a class between counts as
        // well.
        bool Overrides(string hook) =>
            type.GetMethod(hook, BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public)!.DeclaringType != typeof(Component);
    }
}

/// <summary>Components in the order in which they run: by order number, then by creation.</summary>
sealed class ComponentList
{
    readonly List<(int Order, Component Component)> items = [], added = [];

    public void Add(Component component, int order) => added.Add((order, component));

    public void Run(Action<Component> hook)
    {
        Merge();
        for (int i = 0; i < items.Count; i++)
        {
            var component = items[i].Component;
            if (!component.Started || !component.IsRunning) continue;
            // A failing component is logged and the others still get their turn.
            try { hook(component); }
            catch (Exception e) { Log.Failure(component, e); }
        }
    }

    void Merge()
    {
        if (added.Count == 0) return;
        items.AddRange(added);
        added.Clear();
        // The sort isn't stable, so the id settles equal orders: (0, id 9), (-100, id 12), (0, id
        // 4) run as 12, 4, 9.
        items.Sort(static (a, b) => a.Order != b.Order ? a.Order.CompareTo(b.Order) : a.Component.Id.CompareTo(b.Component.Id));
    }

    /// <summary>
    /// Not for use inside Run: removing items would shift those that its index has yet to reach.
    /// </summary>
    public void Forget()
    {
        items.RemoveAll(static x => x.Component.IsDestroyed);
        added.RemoveAll(static x => x.Component.IsDestroyed);
    }
}
