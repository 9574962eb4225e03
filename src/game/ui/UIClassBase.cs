namespace Mossbell.Game;

/// <summary>
/// The manager of one screen: it brings the screen's template under a canvas and keeps its controller.
/// Screens are opened and closed through <see cref="UIManager"/> only.
/// </summary>
public abstract class UIClassBase
{
    /// <summary>Queues what the screen needs; also called when the screen is registered already.</summary>
    public abstract void Load();
    public abstract void Open();
    public abstract void Close();
    public abstract bool IsClosed();
}
