using System.Numerics;

namespace Mossbell.Engine;

/// <summary>
/// The place of an object on a canvas: a rectangle hung on its parent's. x grows to the right and y upwards;
/// anchors and pivot are fractions of the rectangle, from its lower left corner.
/// </summary>
public sealed class RectTransform(SceneObject owner) : Transform(owner)
{
    Vector2 anchorMin = new(0.5f), anchorMax = new(0.5f), pivot = new(0.5f), anchoredPosition, sizeDelta;
    float depth;

    /// <summary>The part of the parent's rectangle that this one is tied to.</summary>
    public Vector2 AnchorMin { get => anchorMin; set { if (anchorMin == value) return; anchorMin = value; Changed(); } }
    public Vector2 AnchorMax { get => anchorMax; set { if (anchorMax == value) return; anchorMax = value; Changed(); } }
    public Vector2 Pivot { get => pivot; set { if (pivot == value) return; pivot = value; Changed(); } }
    /// <summary>From the anchor to the pivot.</summary>
    public Vector2 AnchoredPosition { get => anchoredPosition; set { if (anchoredPosition == value) return; anchoredPosition = value; Changed(); } }
    /// <summary>What the rectangle is larger than the distance of its anchors: its size, when they are one point.</summary>
    public Vector2 SizeDelta { get => sizeDelta; set { if (sizeDelta == value) return; sizeDelta = value; Changed(); } }

    Vector2 ParentSize => (Parent as RectTransform)?.Size ?? Vector2.Zero;

    public Vector2 Size
    {
        get => anchorMin == anchorMax ? sizeDelta : (anchorMax - anchorMin) * ParentSize + sizeDelta;
        set => SizeDelta = value - (anchorMax - anchorMin) * ParentSize;
    }

    public float Width { get => Size.X; set => Size = new(value, Size.Y); }
    public float Height { get => Size.Y; set => Size = new(Size.X, value); }

    /// <summary>The lower left corner in the object's own space, whose origin is the pivot.</summary>
    public Vector2 Min => -pivot * Size;

    Vector2 AnchorPoint => Parent is RectTransform above
        ? above.Min + (anchorMin + (anchorMax - anchorMin) * pivot) * above.Size
        : Vector2.Zero;

    public override Vector3 LocalPosition
    {
        get => new(AnchorPoint + anchoredPosition, depth);
        set
        {
            depth = value.Z;
            var moved = new Vector2(value.X, value.Y) - AnchorPoint;
            if (moved == anchoredPosition) Changed(); else AnchoredPosition = moved;
        }
    }

    internal override void TakeLocal(Transform from)
    {
        base.TakeLocal(from);
        if (from is not RectTransform rect) return;
        (AnchorMin, AnchorMax, Pivot, SizeDelta) = (rect.anchorMin, rect.anchorMax, rect.pivot, rect.sizeDelta);
        AnchoredPosition = rect.anchoredPosition;
    }

    /// <summary>Ties the rectangle to its parent's edges.</summary>
    public void Stretch(float left = 0, float top = 0, float right = 0, float bottom = 0)
    {
        anchorMin = Vector2.Zero; anchorMax = Vector2.One;
        sizeDelta = -new Vector2(left + right, top + bottom);
        anchoredPosition = new Vector2(left, bottom) + sizeDelta * pivot;
        Changed();
    }

    /// <summary>What lies under a screen point, in the rectangle's own space.</summary>
    public Vector2 FromScreen(Vector2 screen)
    {
        if (Object.GetAbove<Canvas>()?.Camera.Alive() is not { } camera) return Vector2.Zero;
        var local = ToLocal(camera.ScreenToWorld(new(screen, 1)));
        return new(local.X, local.Y);
    }

    public bool Contains(Vector3 world)
    {
        var local = ToLocal(world);
        var inside = new Vector2(local.X, local.Y) - Min;
        var size = Size;
        return inside.X >= 0 && inside.Y >= 0 && inside.X <= size.X && inside.Y <= size.Y;
    }
}
