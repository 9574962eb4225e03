using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>Keeps touches on its object, and on what is inside, from also reaching the scene behind.</summary>
[UpdateOrder(UpdateOrderAttribute.Early - 1)] // before whoever asks for it
public sealed class UIPreventTouch : Component
{
    HashSet<SceneObject> mArrayChildrenTransforms = [];
    readonly List<SceneObject> hits = [];

    protected override void OnStart() => Collect(Object);

    void Collect(SceneObject thing)
    {
        mArrayChildrenTransforms.Add(thing);
        foreach (var child in thing.Children) if (child.IsActive) Collect(child);
    }

    protected override void OnUpdate()
    {
        foreach (var touch in World.Current.Touches.Now)
        {
            if (touch.Finger != 0) continue;
            World.Current.Pointer.Under(touch.Position, hits);
            if (hits.Exists(mArrayChildrenTransforms.Contains)) UIManager.SetPreventRaycastUiDown(true);
        }
    }
}
