namespace Mossbell.Builder;

/// <summary>Rows that name the next one: floors, evolutions, monsters that call others.</summary>
static class Chain
{
    /// <summary>True when following the rows comes back to the first.</summary>
    public static bool ComesBack(int first, Func<int, IEnumerable<int>> next)
    {
        var seen = new HashSet<int>();
        var open = new Stack<int>(next(first));
        while (open.TryPop(out int at))
        {
            if (at == first) return true;
            if (at >= 0 && seen.Add(at)) foreach (int further in next(at)) open.Push(further);
        }
        return false;
    }
}
