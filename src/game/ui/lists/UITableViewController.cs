/*
 * Scrolls through many pieces of data with a handful of cells. Initialize measures the view and
 * the template and has to come before SetData, which makes the cells and places the content. From
 * then on Recycle, hooked to the scroll view's moves, carries cells from one end of mListCell to
 * the other; mFirstIndex is the data index of the first of them, and the rest count on from it,
 * modulo mDataNum. With mPaging a drag ends in Animate, whose curve OnUpdate plays.
 */
using System.Numerics;
using Mossbell.Engine;
using static Mossbell.Game.CCommonSoundDefine;

namespace Mossbell.Game;

/// <summary>
/// A list of equal cells that needs only as many as are seen, and one more: a cell that leaves at one end comes back
/// at the other with new data. It can go round without end, and snap to its cells like pages.
/// </summary>
public sealed class UITableViewController : UITableViewBase, IDragBegin, IDragEnd
{
    const float SCROLL_ANIMATION_DURATION = 0.25f;
    /// <summary>Canvas units that the last movement of a flick has at least.</summary>
    const float FLICK_MOVE = 4;

    public Button? mButtonArrowBack { get; set; }
    public Button? mButtonArrowFront { get; set; }
    public bool mLoop { get; set; }
    public bool mPaging { get; set; }
    /// <summary>Snapped cells stand in the middle of the view instead of at its beginning.</summary>
    public bool mCentering { get; set; }

    COMMON_SOUND_ENUM mScrollSound;
    ScrollMovement mDefaultScrollMovementType;
    bool mIsMoving, mLoopScroll, mIsAnimating;
    ScrollCurve mAnimationCurve;
    int mDragStartIndex;

    // ---- set-up ----

    public void Initialize()
    {
        mIsMoving = false;
        // BindScrollView uses mCellSize as the wheel step and sets mScrollRect, so the sizes come
        // before it and whatever touches the scroll view after it.
        mViewSize = LengthOf(Object.Rect!.Size, IsHorizontal);
        mCellSize = LengthOf(mCellBase!.Rect!.Size, IsHorizontal);
        BindScrollView();
        mDefaultScrollMovementType = mScrollRect.Movement;
        SetLoop(mLoop);
        if (mPaging && mButtonArrowBack is { } back) BindArrow(back, ScrollBack);
        if (mButtonArrowFront is { } front) BindArrow(front, mPaging ? ScrollFront : null);
        mScrollSound = COMMON_SOUND_ENUM.COMMON_SE_SOUND_NONE;
    }

    public void SetArrowButton(Button? arrow_back, Button? arrow_front)
    {
        (mButtonArrowBack, mButtonArrowFront) = (arrow_back, arrow_front);
        if (arrow_back is not null) BindArrow(arrow_back, ScrollBack);
        if (arrow_front is not null) BindArrow(arrow_front, ScrollFront);
    }

    static void BindArrow(Button arrow, Action? func)
    {
        var controller = arrow.Object.GetOrAdd<UIButtonController>();
        controller.Initialize();
        controller.RemoveAllListenersOnClick();
        controller.AddListenerOnClick(func);
    }

    public void SetLoop(bool loop)
    {
        // mLoop is the wish, mLoopScroll what holds now: SetData decides it anew, so a value given
        // here lasts until then.
        mLoopScroll = loop;
        mScrollRect.Movement = loop ? ScrollMovement.Free : mDefaultScrollMovementType;
    }

    /// <summary>Lets the player scroll, or not.</summary>
    public void ActiveScroll(bool is_active) { if (IsHorizontal) mScrollRect.Horizontal = is_active; else mScrollRect.Vertical = is_active; }

    public void SetScrollSound(COMMON_SOUND_ENUM sound_enum) => mScrollSound = sound_enum;

    public bool IsMoving() => mIsMoving || mIsAnimating;

    // ---- cells ----

    /// <summary>Shows so many pieces of data, beginning with one of them.</summary>
    public void SetData(int data_num, int init_index)
    {
        DestroyCells();
        mDataNum = data_num;
        // In a view of 300, three cells of 100 fit (200 < 300) and four don't. A list that fits
        // ignores init_index and never loops, since it has too few cells to fill the view and one
        // more.
        bool fits = (data_num - 1) * mCellSize < mViewSize;
        SetLoop(mLoop && !fits);
        mFirstIndex = fits ? 0 : init_index;
        mContentSize = mCellSize * data_num;
        float start = mCellSize * mFirstIndex, first = start;
        if (mCentering)
        {
            // Half of this room at each end lets the first and the last cell reach the middle.
            mContentSize += mViewSize - mCellSize;
            first += (mViewSize - mCellSize) / 2;
            if (!fits) first = GoBackToEdge(first);
        }
        for (int k = 0; k < data_num; k++)
        {
            var cell = CreateCell();
            // Ten pieces begun at 8 in that view, without loop or centring, give cells for 8, 9, 0
            // and 1. The last two are hidden but stay in the list, for Recycle to bring to the
            // front.
            cell.SetActive(mLoopScroll || mFirstIndex + k < data_num);
            cell.Rect!.AnchoredPosition = Along(first + k * mCellSize);
            int index = (mFirstIndex + k) % data_num;
            mCreateCellDelegate?.Invoke(index, cell);
            mUpdateCellDelegate?.Invoke(index, cell);
            if (k * mCellSize >= mViewSize) break;
        }
        SetContentLength(mContentSize);
        mScrollRect.StopMovement();
        // Both get the same value, so that the next TakeMove doesn't take this jump for scrolling.
        Content.AnchoredPosition = mPrevScrollPosition = Along(-start);
        mButtonArrowBack.Alive()?.Object.SetActive(data_num > 1);
        mButtonArrowFront.Alive()?.Object.SetActive(data_num > 1);
        UpdateArrows();
    }

    /// <summary>From a cell in the middle to the one just before the view's edge.</summary>
    float GoBackToEdge(float position)
    {
        // View 300, cells of 100, index 5: its place is 600 and the limit 450, so the loop steps
        // to 500 and 400, and mFirstIndex becomes 3. With the content at -500, cell 3 ends where
        // the view begins.
        float limit = position - mViewSize / 2;
        do
        {
            if (!mLoopScroll && mFirstIndex < 1) break;
            mFirstIndex = (mFirstIndex - 1 + mDataNum) % mDataNum;
            position -= mCellSize;
        }
        while (position >= limit);
        return position;
    }

    protected override void Recycle()
    {
        if (mListCell.Count < 2) return;
        float moved = TakeMove(), top = Top, bottom = top + mViewSize;
        if (moved > 0)
            while ((mLoopScroll || mFirstIndex + mListCell.Count < mDataNum) && top > PositionOf(mListCell.First!.Value) + mCellSize)
            {
                // Cells 0 to 3 of 100 each, scrolled to 101: cell 0 ends at 100, so it moves to
                // 300 + 100 = 400 and shows piece 1 + 4 - 1 = 4. The place is read before the move
                // changes which cell is last.
                float after = PositionOf(mListCell.Last!.Value) + mCellSize;
                mFirstIndex = (mFirstIndex + 1) % mDataNum;
                Refill(MoveFirstToEnd(), after, (mFirstIndex + mListCell.Count - 1) % mDataNum);
            }
        else if (moved < 0)
            while ((mLoopScroll || mFirstIndex >= 1) && bottom <= PositionOf(mListCell.Last!.Value))
            {
                float before = PositionOf(mListCell.First!.Value) - mCellSize;
                // mDataNum is added because % keeps the sign: from 0 among ten this gives 9, not
                // -1.
                mFirstIndex = (mFirstIndex - 1 + mDataNum) % mDataNum;
                Refill(MoveLastToBegin(), before, mFirstIndex);
            }
        UpdateArrows();
    }

    void Refill(SceneObject cell, float position, int index)
    {
        cell.Rect!.AnchoredPosition = Along(position);
        cell.SetActive(true);
        mUpdateCellDelegate?.Invoke(index, cell);
    }

    // ---- snapping; the position of the content falls from 0 as the list is scrolled ----

    float Position => -Top;

    /// <summary>The cell nearest to its place, and where the content stands when it is there.</summary>
    (int Index, float Target) Nearest()
    {
        // Centred cells of 100 in a view of 300 have a margin of 100, so a cell at 600 wants the
        // content at -500. Without cells the answer is index 0 and the present position.
        float position = Position, best = float.MaxValue, margin = mCentering ? (mViewSize - mCellSize) / 2 : 0;
        var nearest = (Index: 0, Target: position);
        int index = mFirstIndex;
        foreach (var cell in mListCell)
        {
            float target = margin - PositionOf(cell), distance = MathF.Abs(position - target);
            if (distance < best) (best, nearest) = (distance, (index, target));
            index = (index + 1) % mDataNum;
        }
        return nearest;
    }

    public int GetNearIndex() => Nearest().Index;
    public float GetNearCencterPos() => Nearest().Target - mCellSize / 2;

    public void OnDragBegin(PointerEvent e)
    {
        mIsMoving = true;
        mIsAnimating = false;
        mDragStartIndex = GetNearIndex();
    }

    public void OnDragEnd(PointerEvent e)
    {
        mIsMoving = false;
        if (!mPaging || !mScrollRect.Horizontal && !mScrollRect.Vertical) return;
        var (index, target) = Nearest();
        // A flick counts only while the drag is still nearest to its first cell, or it would skip
        // one. At -230, with cells of 100, a flick of -6 turns the target from -200 into -300, 70
        // away, and the sound plays; without it the distance is 30 and the content returns
        // silently.
        if (index == mDragStartIndex)
        {
            float flick = IsHorizontal ? e.Delta.X : -e.Delta.Y;
            if (MathF.Abs(flick) >= FLICK_MOVE) target += MathF.Sign(flick) * mCellSize;
            if (MathF.Abs(Position - target) < mCellSize / 2) { Animate(target); return; }
        }
        UIManager.PlaySE(mScrollSound);
        Animate(target);
    }

    public void ScrollBack() => ScrollBy(mCellSize);
    public void ScrollFront() => ScrollBy(-mCellSize);

    void ScrollBy(float distance)
    {
        // Counting from the nearest cell's place makes a press during a glide still end on a cell:
        // at -30 on the way from 0 to -100, ScrollFront aims at -100 again.
        Animate(Nearest().Target + distance);
        UIManager.PlaySE(mScrollSound);
    }

    void Animate(float target)
    {
        mScrollRect.StopMovement();
        // Without centring, ten cells of 100 stop between -900 and 0. Math.Min keeps the lower
        // bound from passing 0 when there is no data (100 - 0), where Math.Clamp would throw.
        if (!mLoopScroll) target = Math.Clamp(target, Math.Min(mCellSize - mContentSize, 0), 0);
        mAnimationCurve = new(Position, target, SCROLL_ANIMATION_DURATION);
        mIsAnimating = true;
    }

    protected override void OnUpdate()
    {
        if (!mIsAnimating) return;
        mIsAnimating = !mAnimationCurve.IsOver;
        Content.AnchoredPosition = Along(mAnimationCurve.Value);
    }

    void UpdateArrows()
    {
        float position = Position;
        // Ten cells of 100 in a view of 300: free scrolling ends at 300 - 1000 = -700, with the
        // last cell at the view's end; paging without centring ends at -900, with it at the
        // beginning.
        float bound = !mPaging ? mViewSize - mContentSize : mCentering ? 3.5f * mCellSize - mContentSize : mCellSize - mContentSize;
        if (mButtonArrowBack.Alive() is { } back) back.Interactable = mLoopScroll || position < 0;
        if (mButtonArrowFront.Alive() is { } front) front.Interactable = mLoopScroll || position <= 0 && position > bound;
    }
}
