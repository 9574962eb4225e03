/*
 * Keeps callbacks, with or without a value, and runs them one by one inside Invoke; an exception
 * from one stops those after it.
 */
namespace Mossbell.Engine;

/// <summary>Things to do when something happens, in the order in which they were added.</summary>
public sealed class Listeners
{
    readonly List<Action> actions = [];

    public int Count => actions.Count;
    public void Add(Action action) => actions.Add(action);
    public void Remove(Action action) => actions.Remove(action);
    public void Clear() => actions.Clear();
    /// <summary>
    /// Walks a copy, so a callback may add or remove listeners; such changes count from the next
    /// Invoke.
    /// </summary>
    public void Invoke() { foreach (var action in actions.ToArray()) action(); }
}

public sealed class Listeners<T>
{
    readonly List<Action<T>> actions = [];

    public int Count => actions.Count;
    public void Add(Action<T> action) => actions.Add(action);
    public void Remove(Action<T> action) => actions.Remove(action);
    public void Clear() => actions.Clear();
    public void Invoke(T value) { foreach (var action in actions.ToArray()) action(value); }
}
