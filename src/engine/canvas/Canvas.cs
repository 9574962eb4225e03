using System.Numerics;

namespace Mossbell.Engine;

/// <summary>
/// A sheet that widgets lie on: 960 by 540 units with the origin in its middle, drawn by an orthographic camera
/// that sees exactly that. One unit of the canvas is one unit of the world that it stands in.
/// </summary>
public sealed class Canvas : Component
{
    public static readonly Vector2 Resolution = new(960, 540);

    public Camera? Camera { get; set; }
    /// <summary>What stands in front of what: see <see cref="SortingLayers"/>.</summary>
    public string SortingLayer { get; set; } = "UI_CANVAS_04";

    protected internal override void OnCreate()
    {
        if (Object.Rect is { } rect && rect.SizeDelta != Resolution) rect.Size = Resolution;
    }

    /// <summary>The point of the canvas under a screen point, in units from the canvas's middle.</summary>
    public Vector2 FromScreen(Vector2 point) => Object.Rect!.FromScreen(point);

    public Vector2 ToScreen(Vector2 point)
    {
        if (Camera.Alive() is not { } camera) return Vector2.Zero;
        var screen = camera.WorldToScreen(Transform.ToWorld(new(point, 0)));
        return new(screen.X, screen.Y);
    }
}

/// <summary>The order in which canvases, and the effects and models between them, are drawn.</summary>
public static class SortingLayers
{
    static readonly string[] order =
    [
        "Default",
        "UI_CANVAS_05", "UI_CANVAS_05_EFFECT", "UI_CANVAS_05_3D",
        "UI_CANVAS_04", "UI_CANVAS_04_EFFECT",
        "UI_CANVAS_03", "UI_CANVAS_03_EFFECT",
        "UI_CANVAS_02", "UI_CANVAS_02_EFFECT",
        "UI_CANVAS_01", "UI_CANVAS_01_EFFECT",
    ];

    /// <summary>The layers between a canvas and the next one.</summary>
    public static ReadOnlySpan<string> After(string canvas)
    {
        int from = Array.IndexOf(order, canvas) + 1, to = from;
        while (to < order.Length && order[to].StartsWith(canvas, StringComparison.Ordinal)) to++;
        return order.AsSpan(from, to - from);
    }

    public static int Rank(string? layer)
    {
        int rank = layer is null ? 0 : Array.IndexOf(order, layer);
        if (rank < 0) Log.ErrorOnce($"No sorting layer is called \"{layer}\".");
        return Math.Max(rank, 0);
    }
}

/// <summary>Fades everything below it, and can keep touches from it.</summary>
public sealed class CanvasGroup : Component, ITouchFilter
{
    public float Alpha { get; set; } = 1;
    public bool TakesTouches { get; set; } = true;
}

/// <summary>Cuts off what lies outside its rectangle.</summary>
public sealed class Mask : Component;
