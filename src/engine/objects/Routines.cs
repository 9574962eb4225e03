/*
 * Runs enumerators piece by piece, one advance a step. A Routine keeps a stack of them with the
 * innermost on top, and is done when the stack is empty. Routines holds the unfinished ones and
 * pauses those whose owner isn't running.
 */
using System.Collections;

namespace Mossbell.Engine;

/// <summary>Work that spans steps. Yielding null waits for the next step; yielding another enumerator runs it to its end first.</summary>
public sealed class Routine
{
    internal readonly Component Owner;
    internal readonly int Since = Clock.Frame;
    readonly Stack<IEnumerator> steps = new();

    internal Routine(Component owner, IEnumerator first) { Owner = owner; steps.Push(first); }

    public bool IsDone => steps.Count == 0;
    public void Stop() => steps.Clear();

    internal void Advance()
    {
        while (steps.TryPeek(out var current))
        {
            // The enumerator may have stopped its own routine while it ran, so it is popped only
            // if it is still on top.
            if (!current.MoveNext()) { if (steps.Count > 0 && ReferenceEquals(steps.Peek(), current)) steps.Pop(); continue; }
            if (current.Current is IEnumerator inner) { steps.Push(inner); continue; }
            return;
        }
    }
}

public sealed class Routines
{
    readonly List<Routine> running = [];

    internal Routine Start(Component owner, IEnumerator steps)
    {
        var routine = new Routine(owner, steps);
        // The first piece runs in the caller's own call, so an exception from it goes to the
        // caller, while later ones are logged.
        routine.Advance();
        if (!routine.IsDone) running.Add(routine);
        return routine;
    }

    internal void Step()
    {
        for (int i = 0; i < running.Count; i++)
            if (running[i].Since == Clock.Frame) continue; // it goes on in the next step
            else if (running[i].Owner.IsDestroyed) running[i].Stop();
            else if (running[i].Owner.IsRunning) Advance(running[i]);
        // Removed after the loop, so that the indices hold while routines run and start others.
        running.RemoveAll(static r => r.IsDone);
    }

    static void Advance(Routine routine)
    {
        try { routine.Advance(); }
        catch (Exception e) { Log.Failure(routine.Owner, e); routine.Stop(); }
    }
}
