using System.Numerics;
using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>Says over which of several places a picked icon hovers.</summary>
public class UIDropManagerBase : Component
{
    /// <param name="mDropAreaObject">Its rectangle catches the icon.</param>
    public readonly record struct DropParameter(UIDropControllerBase mUIDropController, SceneObject mDropAreaObject);

    protected List<DropParameter> mListDropParam = [];
    protected int mSelectedIndex;

    public void Initialize() => mSelectedIndex = -1;
    public void AddListDropController(UIDropControllerBase controller, SceneObject drop_area) => mListDropParam.Add(new(controller, drop_area));
    public void ClearListDropController() => mListDropParam.Clear();

    /// <summary>-1 for none.</summary>
    public int GetSelectedIndex() => mSelectedIndex;

    public void ResetSelected()
    {
        mSelectedIndex = -1;
        foreach (var (controller, _) in mListDropParam) controller.SetWait();
    }

    /// <summary>For each frame in which an icon is picked. The first place that is hit counts; one that is switched off keeps its state.</summary>
    public void CheckSelected()
    {
        var icon = UIDragControllerBase.DraggedPosition;
        mSelectedIndex = -1;
        for (int i = 0; i < mListDropParam.Count; i++)
        {
            var (controller, area) = mListDropParam[i];
            if (!controller.Enabled) continue;
            if (mSelectedIndex < 0 && IsHit(area, new(icon.X, icon.Y)))
            {
                mSelectedIndex = i;
                controller.SetSelected();
            }
            else controller.SetWait();
        }
    }

    static bool IsHit(SceneObject area, Vector2 point)
    {
        var rect = area.Rect!;
        var away = Vector2.Abs(point - UIManager.GetCanvasPosition(0, area));
        var reach = rect.Size * new Vector2(rect.LocalScale.X, rect.LocalScale.Y) / 2;
        return away.X <= reach.X && away.Y <= reach.Y;
    }
}
