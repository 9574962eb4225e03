using System.Globalization;
using System.Numerics;

namespace Mossbell.Engine;

/// <summary>
/// A line of text that the player is typing, shown in its field. It ends with the enter key or a press elsewhere, and
/// is given up with escape. There is one at a time. The field keeps its value until somebody gives it the new one.
/// </summary>
public sealed class Typing
{
    readonly TextEntry field;
    readonly TypingMarks marks;

    public static Typing? Current => World.Current.Typing;

    /// <summary>What was typed so far, without what the input method is still composing.</summary>
    public string Text { get; private set; }
    public bool IsDone { get; private set; }
    public bool IsCancelled { get; private set; }

    /// <summary>Where the next letter goes, and where the chosen part of the text began.</summary>
    public int Caret { get; private set; }
    public int Anchor { get; private set; }

    public static Typing Begin(TextEntry field)
    {
        Current?.End();
        return World.Current.Typing = new Typing(field);
    }

    Typing(TextEntry field)
    {
        this.field = field;
        Text = field.Value;
        Caret = Anchor = Text.Length;
        marks = (TypingMarks)field.Label!.Object.Add(new TypingMarks { Typing = this, Label = field.Label, Field = field.Object });
        Device.Current.BeginTextEntry(marks.Place);
        Show();
    }

    /// <summary>Takes the text as it is.</summary>
    public void End()
    {
        if (IsDone || IsCancelled) return;
        IsDone = true;
        Close();
    }

    public void Cancel()
    {
        if (IsDone || IsCancelled) return;
        IsCancelled = true;
        Close();
    }

    void Close()
    {
        World.Current.Typing = null;
        Keyboard.Composing = "";
        Device.Current.EndTextEntry();
        marks.Destroy();
        if (!field.IsDestroyed) field.Show(field.Value);
    }

    internal void Step()
    {
        var strokes = Keyboard.Strokes;
        for (int i = 0; i < strokes.Count && !IsDone && !IsCancelled; i++)
            if (strokes[i].Key is { } key) Press(key); else Insert(strokes[i].Text);
        if (!IsDone && !IsCancelled) Show();
    }

    void Press(Key key)
    {
        if (Keyboard.Composing.Length > 0) return; // the input method has the keys
        if (Keyboard.IsHeld(Key.Control)) { Command(key); return; }
        switch (key)
        {
            case Key.Enter: End(); break;
            case Key.Escape: Cancel(); break;
            case Key.Left: Go(Chosen.Length > 0 && !Keyboard.IsHeld(Key.Shift) ? From : Before(Caret)); break;
            case Key.Right: Go(Chosen.Length > 0 && !Keyboard.IsHeld(Key.Shift) ? To : After(Caret)); break;
            case Key.Home or Key.Up: Go(0); break;
            case Key.End or Key.Down: Go(Text.Length); break;
            case Key.Backspace: if (Chosen.Length == 0) Anchor = Before(Caret); Insert(""); break;
            case Key.Delete: if (Chosen.Length == 0) Anchor = After(Caret); Insert(""); break;
        }
    }

    void Command(Key key)
    {
        switch (key)
        {
            case Key.A: Anchor = 0; Caret = Text.Length; break;
            case Key.C or Key.X when Chosen.Length > 0:
                Device.Current.Clipboard = Chosen;
                if (key == Key.X) Insert("");
                break;
            case Key.V: Insert(Device.Current.Clipboard); break;
        }
    }

    int From => Math.Min(Caret, Anchor);
    int To => Math.Max(Caret, Anchor);
    string Chosen => Text[From..To];

    internal void Go(int to, bool choose = false)
    {
        Caret = to;
        if (!choose && !Keyboard.IsHeld(Key.Shift)) Anchor = to;
    }

    // Whole letters, also those made of several parts.
    int After(int at) => at + StringInfo.GetNextTextElementLength(Text, at);
    int Before(int at)
    {
        int before = 0;
        for (int next = 0; next < at; next = After(next)) before = next;
        return before;
    }

    /// <summary>In place of the chosen part. What goes beyond the limit is dropped.</summary>
    void Insert(string added)
    {
        var (head, tail) = (Text[..From], Text[To..]);
        added = string.Concat(added.Where(static c => !char.IsControl(c)));
        int room = field.Limit > 0 ? Math.Max(0, field.Limit - head.Length - tail.Length) : added.Length;
        int kept = 0;
        while (kept < added.Length && kept + StringInfo.GetNextTextElementLength(added, kept) <= room) kept += StringInfo.GetNextTextElementLength(added, kept);
        Text = head + added[..kept] + tail;
        Caret = Anchor = head.Length + kept;
    }

    void Show() => field.Show(Text.Insert(Caret, Keyboard.Composing));
}

/// <summary>The caret, the chosen part and the line under what is being composed; they lie over the letters.</summary>
sealed class TypingMarks : Graphic, IPointerDown, IDrag
{
    const int Blink = 15; // steps

    public required Typing Typing { get; init; }
    public required Text Label { get; init; }
    public required SceneObject Field { get; init; }
    int since;

    /// <summary>The letters' part of the window, for the input method's own window.</summary>
    public Viewport Place
    {
        get
        {
            if (Object.GetAbove<Canvas>()?.Camera.Alive() is not { } camera) return Viewport.Full;
            var (low, high) = (camera.WorldToScreen(Rect.ToWorld(new(Rect.Min, 0))), camera.WorldToScreen(Rect.ToWorld(new(Rect.Min + Rect.Size, 0))));
            return new(low.X / Screen.Width, low.Y / Screen.Height, (high.X - low.X) / Screen.Width, (high.Y - low.Y) / Screen.Height);
        }
    }

    protected internal override void OnUpdate()
    {
        if (Keyboard.Strokes.Count > 0) since = 0; else since++;
        Typing.Step();
        foreach (var touch in World.Current.Touches.Now)
            if (touch.Phase == TouchPhase.Began && !Inside(touch.Position)) { Typing.End(); return; }
    }

    bool Inside(Vector2 screen)
    {
        var inside = Field.Rect!.FromScreen(screen) - Field.Rect.Min;
        return inside.X >= 0 && inside.Y >= 0 && inside.X <= Field.Rect.Width && inside.Y <= Field.Rect.Height;
    }

    protected internal override void OnDisable() => Typing.End();

    public void OnPointerDown(PointerEvent e) { Typing.Go(LetterAt(e.Position)); since = 0; }
    public void OnDrag(PointerEvent e) => Typing.Go(LetterAt(e.Position), true);

    int LetterAt(Vector2 screen)
    {
        float x = Rect.FromScreen(screen).X;
        int best = 0;
        for (int i = 1; i <= Typing.Text.Length; i++)
            if (MathF.Abs(EdgeOf(i) - x) < MathF.Abs(EdgeOf(best) - x) && !(i < Typing.Text.Length && char.IsLowSurrogate(Typing.Text[i]))) best = i;
        return best;
    }

    /// <summary>The left edge of the letter at a place in the text that is shown.</summary>
    float EdgeOf(int index)
    {
        var letters = Label.Layout.Letters;
        int at = 0;
        foreach (var rune in Label.Value.AsSpan(0, Math.Min(index, Label.Value.Length)).EnumerateRunes()) at++;
        float left = Label.Corner.X;
        if (at < letters.Count) return left + letters[at].X;
        return letters.Count == 0 ? left : left + letters[^1].X + letters[^1].Face.Advance(letters[^1].Letter) * letters[^1].Size;
    }

    protected internal override void Paint(Painter painter)
    {
        painter.Use(Texture.White);
        float height = Label.ShownSize * 1.15f, top = Label.Layout.Letters.Count > 0 ? Label.Corner.Y - Label.Layout.Height / 2 + height / 2 : Rect.Min.Y + Rect.Height / 2 + height / 2;
        int composed = Keyboard.Composing.Length;
        int from = Math.Min(Typing.Caret, Typing.Anchor), to = Math.Max(Typing.Caret, Typing.Anchor);
        if (from < to && composed == 0) Bar(EdgeOf(from), EdgeOf(to), top - height, top, Color.Palette["sky"].WithAlpha(0.45f));
        if (composed > 0) Bar(EdgeOf(Typing.Caret), EdgeOf(Typing.Caret + composed), top - height - 1, top - height + 0.5f, Label.Color);
        if (since / Blink % 2 != 0) return;
        float caret = EdgeOf(Typing.Caret + composed);
        Bar(caret - 0.75f, caret + 0.75f, top - height, top, Label.Color);

        void Bar(float left, float right, float bottom, float top, Color color) =>
            painter.Quad(new(left, bottom), new(right, top), Vector2.Zero, Vector2.One, color);
    }
}
