namespace Mossbell.Engine;

/// <summary>Keeps the live components of one type in a list, so that the renderer and the rays needn't search the scene in each step.</summary>
interface ITracked
{
    void Consider(Component component);
    void Forget();
}

sealed class Tracked<T> : ITracked where T : Component
{
    public readonly List<T> Items = [];
    public void Consider(Component component) { if (component is T item) Items.Add(item); }
    public void Forget() => Items.RemoveAll(static c => c.IsDestroyed);
}
