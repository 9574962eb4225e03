/*
 * Sorts all children of the parent by mSiblingIndex, once at the start and again when this
 * object's number changes.
 */
using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>Keeps an object and its siblings in the order of their numbers, also when one of them changes.</summary>
public sealed class UISiblingIndex : Component
{
    int mSiblingIndexPre;

    public int mSiblingIndex { get; set; }

    protected override void OnStart()
    {
        mSiblingIndexPre = mSiblingIndex;
        SortProcess();
    }

    protected override void OnUpdate()
    {
        if (mSiblingIndex == mSiblingIndexPre) return;
        mSiblingIndexPre = mSiblingIndex;
        SortProcess();
    }

    public void SortProcess()
    {
        if (Object.Parent is not { } parent) return;
        var siblings = new List<(SceneObject Object, int Index)>();
        foreach (var child in parent.Children)
        {
            // One sibling without a number ends the sort before anything is moved.
            if (child.Get<UISiblingIndex>() is not { } own)
            {
                SystemLog.OutputLogError(child.Name + ": Sibling Index が設定されていません.");
                return;
            }
            siblings.Add((child, own.mSiblingIndex));
        }
        // Moving each to the end in rising order leaves them sorted; OrderBy is stable, so equal
        // numbers keep their present order.
        foreach (var (sibling, _) in siblings.OrderBy(static s => s.Index)) sibling.SetAsLastSibling();
    }
}
