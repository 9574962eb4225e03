namespace Mossbell.Game;

/// <summary>So many of an item, as recipes, furniture and evolutions ask for them.</summary>
public readonly record struct Need(int ItemId, int Num)
{
    /// <summary>A row's slots without the empty ones.</summary>
    public static Need[] Of(params ReadOnlySpan<(int ItemId, int Num)> slots)
    {
        var needs = new List<Need>();
        foreach (var (item, num) in slots) if (item > 0) needs.Add(new(item, num));
        return [.. needs];
    }
}
