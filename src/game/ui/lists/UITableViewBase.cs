using System.Numerics;
using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>
/// What the recycling lists share. Positions along the list grow towards its end: to the right in a horizontal list,
/// downwards in a vertical one.
/// </summary>
public abstract class UITableViewBase : Component
{
    public enum DIRECTION { VERTICAL, HORIZONTAL }

    /// <summary>Makes or refills the cell of one piece of data.</summary>
    public delegate void CellDelegate(int index, SceneObject cell);

    /// <summary>The hidden template of all cells.</summary>
    public SceneObject? mCellBase { get; set; }
    public DIRECTION mDirection { get; set; }

    protected ScrollView mScrollRect = null!;
    protected int mDataNum, mFirstIndex;
    protected float mViewSize, mCellSize, mContentSize;
    protected LinkedList<SceneObject> mListCell = [];
    protected Vector2 mPrevScrollPosition;
    protected CellDelegate? mCreateCellDelegate, mUpdateCellDelegate;

    protected bool IsHorizontal => mDirection == DIRECTION.HORIZONTAL;
    protected RectTransform Content => mScrollRect.Content!.Rect!;

    protected override void OnEnable() => mCellBase.Alive()?.SetActive(false);

    public void SetCellBase(SceneObject cell_base) => mCellBase = cell_base;

    public void Setup(CellDelegate? create_cell_func, CellDelegate? update_cell_func)
    {
        mCreateCellDelegate = create_cell_func;
        mUpdateCellDelegate = update_cell_func;
    }

    /// <summary>Binds the scroll view of the same object and removes the cells of an earlier life.</summary>
    protected void BindScrollView()
    {
        mScrollRect = Object.Get<ScrollView>()!;
        mScrollRect.Horizontal = IsHorizontal;
        mScrollRect.Vertical = !IsHorizontal;
        mScrollRect.WheelStep = mCellSize;
        mScrollRect.Moved.Clear();
        mScrollRect.Moved.Add(Recycle);
        DestroyCells();
        mCellBase.Alive()?.SetActive(false);
    }

    protected void DestroyCells()
    {
        foreach (var cell in mListCell) cell.Destroy();
        mListCell.Clear();
    }

    protected SceneObject CreateCell()
    {
        var cell = mCellBase!.Copy(mScrollRect.Content);
        cell.SetActive(true);
        mListCell.AddLast(cell);
        return cell;
    }

    /// <summary>The content's own coordinate along the list, as screens keep it to come back to the same place.</summary>
    public float GetScrollPos() => IsHorizontal ? Content.AnchoredPosition.X : Content.AnchoredPosition.Y;

    public void SetScrollPos(float position)
    {
        var at = Content.AnchoredPosition;
        Content.AnchoredPosition = IsHorizontal ? at with { X = position } : at with { Y = position };
        Recycle();
    }

    protected abstract void Recycle();

    protected SceneObject MoveFirstToEnd()
    {
        var node = mListCell.First!;
        mListCell.Remove(node);
        mListCell.AddLast(node);
        return node.Value;
    }

    protected SceneObject MoveLastToBegin()
    {
        var node = mListCell.Last!;
        mListCell.Remove(node);
        mListCell.AddFirst(node);
        return node.Value;
    }

    /// <summary>How far the list is scrolled.</summary>
    protected float Top => IsHorizontal ? -Content.AnchoredPosition.X : Content.AnchoredPosition.Y;

    /// <summary>How far the content moved towards the list's end since the last time.</summary>
    protected float TakeMove()
    {
        var (before, now) = (mPrevScrollPosition, Content.AnchoredPosition);
        mPrevScrollPosition = now;
        return IsHorizontal ? before.X - now.X : now.Y - before.Y;
    }

    protected float PositionOf(SceneObject cell) => IsHorizontal ? cell.Rect!.AnchoredPosition.X : -cell.Rect!.AnchoredPosition.Y;

    protected Vector2 Along(float position) => IsHorizontal ? new(position, 0) : new(0, -position);

    protected static float LengthOf(Vector2 size, bool is_horizontal) => is_horizontal ? size.X : size.Y;

    protected void SetContentLength(float length)
    {
        if (IsHorizontal) Content.Width = length; else Content.Height = length;
    }
}
