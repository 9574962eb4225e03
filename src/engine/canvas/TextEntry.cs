namespace Mossbell.Engine;

/// <summary>A field for a line of text. A press opens it for typing.</summary>
public sealed class TextEntry : Component, IPointerClick
{
    Typing? typing;
    string value = "";

    /// <summary>Shows the text.</summary>
    public Text? Label { get; set; }
    /// <summary>Shown while there is no text.</summary>
    public SceneObject? Hint { get; set; }
    /// <summary>The most letters, counted in units of 16 bits; 0 for any number.</summary>
    public int Limit { get; set; }
    public bool Interactable { get; set; } = true;

    public string Value { get => value; set => Show(this.value = value); }

    /// <summary>The player finished a text.</summary>
    public Listeners<string> Ended { get; } = new();

    protected internal override void OnCreate() => Show(value);

    public void OnPointerClick(PointerEvent e)
    {
        if (Interactable && typing is null) typing = Typing.Begin(this);
    }

    protected internal override void OnUpdate()
    {
        if (typing is not { } ended || !ended.IsDone && !ended.IsCancelled) return;
        typing = null;
        if (!ended.IsDone) return;
        Value = ended.Text;
        Ended.Invoke(value);
    }

    internal void Show(string text)
    {
        if (Label.Alive() is { } label) label.Value = TextLayout.Escape(text);
        Hint.Alive()?.SetActive(text.Length == 0);
    }
}
