using System.Numerics;
using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>Keeps a camera's picture in the largest centred part of the window that has its proportions.</summary>
public sealed class CameraAspectRatioController : Component
{
    Camera _camera = null!;

    public Vector2 aspect { get; set; } = new(16, 9);
    float aspectRate => aspect.X / aspect.Y;

    protected override void OnCreate()
    {
        _camera = Object.Get<Camera>()!;
        UpdateScreenRate();
    }

    protected override void OnUpdate() { if (!IsChangeAspect()) UpdateScreenRate(); }

    /// <summary>True when there is nothing to do.</summary>
    public bool IsChangeAspect() => _camera.Aspect == aspectRate;

    public void UpdateScreenRate() => Fit(Screen.Width, Screen.Height);

    /// <summary>For a camera that draws into a texture.</summary>
    public void SetRenderTextureRate() { if (_camera.Target is { } target) Fit(target.Width, target.Height); }

    void Fit(float width, float height)
    {
        _camera.Viewport = Viewport.Fit(width, height, aspectRate);
        _camera.ResetAspect();
    }
}
