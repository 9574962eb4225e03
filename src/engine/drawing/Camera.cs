using System.Numerics;

namespace Mossbell.Engine;

public enum ClearMode { Sky, Color, DepthOnly, Nothing }

/// <summary>Looks along its object's forward axis and draws the layers of its mask.</summary>
public sealed class Camera : Component
{
    /// <summary>Cameras draw in the order of their depth, the lowest first.</summary>
    public float Depth { get; set; }
    public bool Orthographic { get; set; }
    /// <summary>Half the height that an orthographic camera sees.</summary>
    public float OrthographicSize { get; set; } = 5;
    /// <summary>From the lower to the upper edge, in degrees.</summary>
    public float FieldOfView { get; set; } = 40;
    public float Near { get; set; } = 0.3f;
    public float Far { get; set; } = 300;
    public ClearMode Clear { get; set; } = ClearMode.Sky;
    public Color Background { get; set; } = Color.Black;
    /// <summary>The layers it draws, a bit each.</summary>
    public int Mask { get; set; } = Layers.All & ~Layers.Mask(Layers.UI, Layers.UIFront, Layers.UI3D);
    public Viewport Viewport { get; set; } = Viewport.Full;
    /// <summary>Draws into a texture instead of the window.</summary>
    public RenderTexture? Target { get; set; }

    float? aspect;

    public Vector2 PictureSize => Target is { } t ? new(t.Width, t.Height) : new(Screen.Width, Screen.Height);

    /// <summary>Width by height: that of the viewport, until another is set.</summary>
    public float Aspect
    {
        get => aspect ?? Viewport.Width * PictureSize.X / (Viewport.Height * PictureSize.Y);
        set => aspect = value;
    }

    public void ResetAspect() => aspect = null;

    /// <summary>The scene's main camera: the one called "Main Camera", else the first that is on.</summary>
    public static Camera? Main
    {
        get
        {
            Camera? first = null;
            var all = World.Current.Every<Camera>();
            for (int i = 0; i < all.Count; i++)
            {
                if (!all[i].IsRunning) continue;
                if (all[i].Name == "Main Camera") return all[i];
                first ??= all[i];
            }
            return first;
        }
    }

    public Matrix4x4 View => Matrix4x4.Invert(
        Matrix4x4.CreateFromQuaternion(Transform.Rotation) * Matrix4x4.CreateTranslation(Transform.Position), out var view) ? view : Matrix4x4.Identity;

    /// <summary>Depth runs from 0 to 1.</summary>
    public Matrix4x4 Projection => Orthographic
        ? Matrix4x4.CreateOrthographicLeftHanded(OrthographicSize * 2 * Aspect, OrthographicSize * 2, Near, Far)
        : Matrix4x4.CreatePerspectiveFieldOfViewLeftHanded(Angles.Radians(Math.Clamp(FieldOfView, 0.1f, 179)), Aspect, Near, Far);

    /// <summary>x and y from 0 to 1 across the viewport, z the distance along the camera's axis.</summary>
    public Vector3 WorldToViewport(Vector3 world)
    {
        var seen = Vector3.Transform(world, View);
        var clip = Vector4.Transform(new Vector4(seen, 1), Projection);
        float w = Orthographic ? 1 : MathF.Abs(clip.W) < 1e-6f ? 1e-6f : clip.W;
        return new(clip.X / w * 0.5f + 0.5f, clip.Y / w * 0.5f + 0.5f, seen.Z);
    }

    public Vector3 ViewportToWorld(Vector3 point)
    {
        float halfHeight = Orthographic ? OrthographicSize : MathF.Tan(Angles.Radians(FieldOfView) / 2) * point.Z;
        var seen = new Vector3((point.X * 2 - 1) * halfHeight * Aspect, (point.Y * 2 - 1) * halfHeight, point.Z);
        return Transform.Position + Vector3.Transform(seen, Transform.Rotation);
    }

    /// <summary>Screen points are device pixels from the lower left corner; z is the distance along the camera's axis.</summary>
    public Vector3 WorldToScreen(Vector3 world)
    {
        var v = WorldToViewport(world);
        return new((Viewport.X + v.X * Viewport.Width) * PictureSize.X, (Viewport.Y + v.Y * Viewport.Height) * PictureSize.Y, v.Z);
    }

    public Vector3 ScreenToViewport(Vector3 point) => new(
        (point.X / PictureSize.X - Viewport.X) / Viewport.Width, (point.Y / PictureSize.Y - Viewport.Y) / Viewport.Height, point.Z);

    public Vector3 ScreenToWorld(Vector3 point) => ViewportToWorld(ScreenToViewport(point));

    public Ray ScreenToRay(Vector2 point)
    {
        var near = ScreenToWorld(new(point, Near));
        var direction = Orthographic ? Transform.Forward : near - Transform.Position;
        return new(near, Vector3.Normalize(direction));
    }
}

public readonly record struct Ray(Vector3 Origin, Vector3 Direction)
{
    public Vector3 At(float distance) => Origin + Direction * distance;
}
