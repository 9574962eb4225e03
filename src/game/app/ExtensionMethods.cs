using System.Globalization;
using System.Numerics;
using Mossbell.Engine;

namespace Mossbell.Game;

public static class ExtensionMethods
{
    /// <summary>
    /// Draws one by percentages. What they leave short of 100 falls to the first one.
    /// </summary>
    public static T GetByProbability<T>(this IReadOnlyList<T> list, IReadOnlyList<int> percentages)
    {
        if (list.Count != percentages.Count)
        {
            SystemLog.OutputLogError("確率分布の要素数が不正です.");
            return list[0];
        }
        int draw = Chance.Int(0, 100), sum = 0;
        for (int i = 0; i < list.Count; i++) if (draw < (sum += percentages[i])) return list[i];
        return list[0];
    }

    public static T GetComponentWithCheck<T>(this SceneObject thing) where T : Component, new() => thing.GetOrAdd<T>();

    // ---- local places ----

    public static void SetPosition(this Transform transform, float x, float y, float z) => transform.LocalPosition = new(x, y, z);
    public static void MovePosition(this Transform transform, float x, float y, float z) => transform.LocalPosition += new Vector3(x, y, z);
    public static void SetScale(this Transform transform, float x, float y, float z) => transform.LocalScale = new(x, y, z);
    public static void AddScale(this Transform transform, float x, float y, float z) => transform.LocalScale += new Vector3(x, y, z);
    public static void SetRotationByEulerAngle(this Transform transform, float x, float y, float z) => transform.LocalEulerAngles = new(x, y, z);
    public static void RotateByEulerAngle(this Transform transform, float x, float y, float z) => transform.LocalRotation *= Angles.FromEuler(new(x, y, z));

    // ---- points of the world, the screen and the main canvas ----

    /// <summary>From -1 to 1 across the camera's picture; z is twice the distance.</summary>
    public static Vector3 WorldToViewportPointCenter(this Camera camera, Vector3 position) => camera.WorldToViewport(position) * 2 - new Vector3(1, 1, 0);
    public static Vector2 WorldToViewportPointCenterVector2(this Camera camera, Vector3 position)
    {
        var point = camera.WorldToViewportPointCenter(position);
        return new(point.X, point.Y);
    }

    /// <summary>Where on the canvas a point of the world is seen, from the canvas's middle.</summary>
    public static Vector3 WorldToCanvasPoint(this Camera camera, Vector3 position) => ScreenToCanvasPoint(camera.WorldToScreen(position));

    /// <summary>The same as a point of the world that the canvas stands in.</summary>
    public static Vector3 CanvasToWorldPoint(this Camera camera, Vector3 position) =>
        MainCanvas is { } canvas ? canvas.Transform.ToWorld(camera.WorldToCanvasPoint(position)) * canvas.Transform.LocalScale.X : Vector3.Zero;

    public static Vector3 ScreenToCanvasPoint(Vector3 position) =>
        MainCanvas is { } canvas ? new(canvas.FromScreen(new(position.X, position.Y)), 0) : Vector3.Zero;

    /// <summary>From canvas units about its middle to device pixels.</summary>
    public static Vector2 CanvasToScreenPoint(Vector2 position) =>
        ScreenManager.GetUIScreenSize(position) + new Vector2(Screen.Width, Screen.Height) / 2;

    static Canvas? MainCanvas => UIManager.GetCanvas().Alive()?.Get<Canvas>();

    // ---- texts ----

    public static string ToStringMoney(this int number) => number.ToString("#,0");
    public static string ToStringPercent(this float rate) => rate.ToString("P0");

    /// <summary>The day of a "yyyyMMdd" text; the first of all days when it is none.</summary>
    public static DateTime ToDateTimeYyyyMmDd(this string text) =>
        DateTime.TryParseExact(text, "yyyyMMdd", CultureInfo.InvariantCulture, DateTimeStyles.None, out var day) ? day : default;
}
