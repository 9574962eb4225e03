using System.Numerics;

namespace Mossbell.Engine;

/// <summary>
/// Puts the active children of its object in their places, again whenever one comes, goes or changes its size.
/// A child that is moved afterwards, by an animation or the game, stays where it was moved to.
/// </summary>
public abstract class Layout : Component
{
    readonly Dictionary<SceneObject, (Vector2 Corner, Vector2 Size)> placed = [];
    readonly List<SceneObject> seen = [], gone = [];

    /// <summary>Left, bottom, right and top.</summary>
    public Vector4 Padding { get; set; }
    /// <summary>The object takes the size that its children need.</summary>
    public bool Fit { get; set; }

    protected internal override void OnEnable() => Arrange();
    protected internal override void OnLateUpdate() => Arrange();

    /// <summary>Runs by itself in each step; call it to know the places at once.</summary>
    public void Arrange()
    {
        seen.Clear();
        for (int i = 0; i < Object.Children.Count; i++)
            if (Object.Children[i] is { IsActive: true, Rect: not null } child) seen.Add(child);
        gone.Clear();
        foreach (var child in placed.Keys) if (!seen.Contains(child)) gone.Add(child);
        foreach (var child in gone) placed.Remove(child);
        Arrange(seen);
    }

    private protected abstract void Arrange(List<SceneObject> children);

    /// <summary>Brings a child's upper left corner to a distance from the layout's own, along one axis or both.</summary>
    private protected void Place(SceneObject child, Vector2 corner, Vector2 size, bool x = true, bool y = true)
    {
        if (placed.TryGetValue(child, out var before) && before == (corner, size)) return;
        placed[child] = (corner, size);
        var rect = child.Rect!;
        var at = rect.AnchoredPosition;
        if (x) { rect.AnchorMin = rect.AnchorMin with { X = 0 }; rect.AnchorMax = rect.AnchorMax with { X = 0 }; }
        if (y) { rect.AnchorMin = rect.AnchorMin with { Y = 1 }; rect.AnchorMax = rect.AnchorMax with { Y = 1 }; }
        rect.Size = size;
        rect.AnchoredPosition = new(x ? corner.X + rect.Pivot.X * size.X : at.X, y ? -corner.Y - (1 - rect.Pivot.Y) * size.Y : at.Y);
    }
}

/// <summary>Where a line of children stands when there is room to spare.</summary>
public enum LineAlign { Begin, Middle, End, Spread }

/// <summary>Children one after another; across the line each stays where its own settings put it.</summary>
public abstract class Line(bool upright) : Layout
{
    public float Spacing { get; set; }
    public LineAlign Align { get; set; }

    private protected override void Arrange(List<SceneObject> children)
    {
        var own = Object.Rect!;
        float length = Spacing * Math.Max(0, children.Count - 1) + (upright ? Padding.W + Padding.Y : Padding.X + Padding.Z);
        foreach (var child in children) length += LengthOf(child);
        if (Fit) { if (upright) own.Height = length; else own.Width = length; }

        float spare = (upright ? own.Height : own.Width) - length;
        float at = (upright ? Padding.W : Padding.X) + (Align == LineAlign.Middle ? spare / 2 : Align == LineAlign.End ? spare : 0);
        float gap = Spacing + (Align == LineAlign.Spread && children.Count > 1 ? spare / (children.Count - 1) : 0);
        foreach (var child in children)
        {
            Place(child, upright ? new(0, at) : new(at, 0), child.Rect!.Size, !upright, upright);
            at += LengthOf(child) + gap;
        }
    }

    float LengthOf(SceneObject child) => upright ? child.Rect!.Height : child.Rect!.Width;
}

public sealed class Row() : Line(false);

public sealed class Column() : Line(true);

/// <summary>Children in equal cells, row after row from the upper left.</summary>
public sealed class Grid : Layout
{
    public Vector2 CellSize { get; set; } = new(100, 100);
    public Vector2 Spacing { get; set; }
    /// <summary>Cells in a row; 0 for as many as there is room for.</summary>
    public int Columns { get; set; }
    /// <summary>Begins with the lowest row.</summary>
    public bool Upwards { get; set; }

    private protected override void Arrange(List<SceneObject> children)
    {
        var own = Object.Rect!;
        var pitch = CellSize + Spacing;
        int columns = Columns > 0 ? Columns : Math.Max(1, (int)((own.Width - Padding.X - Padding.Z + Spacing.X + 0.01f) / MathF.Max(pitch.X, 1)));
        int rows = (children.Count + columns - 1) / columns;
        if (Fit)
        {
            if (Columns > 0) own.Width = Padding.X + Padding.Z + Math.Max(0, Math.Min(columns, children.Count) * pitch.X - Spacing.X);
            own.Height = Padding.Y + Padding.W + Math.Max(0, rows * pitch.Y - Spacing.Y);
        }
        for (int i = 0; i < children.Count; i++)
        {
            int row = Upwards ? rows - 1 - i / columns : i / columns;
            Place(children[i], new(Padding.X + i % columns * pitch.X, Padding.W + row * pitch.Y), CellSize);
        }
    }
}

/// <summary>Makes its object as high as the text on it, so that a long one can be scrolled.</summary>
public sealed class TextHeight : Component
{
    protected internal override void OnEnable() => Fit();
    protected internal override void OnLateUpdate() => Fit();

    void Fit()
    {
        if (Object.Get<Text>() is { } text && text.Layout.Height is var height && height != text.Rect.Height) text.Rect.Height = height;
    }
}
