/*
 * Recycles a whole line of mStages cells at a time, so mFirstIndex stays the index of a line's
 * first cell. Initialize measures the scaled template, SetData builds lines until the view is
 * filled, and Recycle refills the line that has left the view at one end and puts it at the other.
 * Where the data stops in the middle of such a line, the remaining cells are hidden.
 */
using System.Numerics;
using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>A recycling list whose lines hold several cells.</summary>
public sealed class UITableViewMultiController : UITableViewBase
{
    /// <summary>Cells in a line.</summary>
    public int mStages { get; set; } = 1;

    /// <summary>From one cell to the next across the list.</summary>
    float mCellSizeAnoter;

    float Scale => LengthOf(new(Content.LocalScale.X, Content.LocalScale.Y), IsHorizontal);

    public void Initialize()
    {
        mViewSize = LengthOf(Object.Rect!.Size, IsHorizontal);
        var cell = mCellBase!.Rect!.Size * new Vector2(mCellBase.Rect.LocalScale.X, mCellBase.Rect.LocalScale.Y);
        mCellSize = LengthOf(cell, IsHorizontal);
        mCellSizeAnoter = LengthOf(cell, !IsHorizontal);
        mStages = Math.Max(1, mStages);
        BindScrollView();
    }

    /// <summary>Shows so many pieces of data, beginning with the line of one of them; below 0 with the line that is first now.</summary>
    public void SetData(int data_num, int init_index)
    {
        DestroyCells();
        mDataNum = data_num;
        SetFirstIndex(init_index);
        SetContentSize(data_num);
        float start = mCellSize * (mFirstIndex / mStages);
        // Three cells a line, lines of 100, view 300: 11 pieces have three full lines, and (3 - 1)
        // * 100 < 300, so the list begins at 0 whatever init_index says.
        if (!Overflows) { mFirstIndex = 0; start = 0; }
        for (int i = 0; i < data_num; i++)
        {
            int line = i / mStages, index = (mFirstIndex + i) % data_num;
            var cell = CreateCell();
            Place(cell, start + line * mCellSize, i % mStages);
            cell.SetActive(mFirstIndex + i < data_num);
            mCreateCellDelegate?.Invoke(index, cell);
            mUpdateCellDelegate?.Invoke(index, cell);
            // Recycle takes mStages cells from one end as one line, so the building may stop early
            // only after a full line.
            bool isLineFull = (i + 1) % mStages == 0;
            if (isLineFull && line * mCellSize * Scale >= mViewSize) break;
        }
        SetContentLength(mContentSize);
        mScrollRect.StopMovement();
        Content.AnchoredPosition = mPrevScrollPosition = Along(-start);
    }

    /// <summary>Only full lines count.</summary>
    bool Overflows => mDataNum >= mStages && (mDataNum / mStages - 1) * mCellSize >= mViewSize;

    /// <summary>
    /// Index 7 with three cells a line becomes 6.
    /// </summary>
    public void SetFirstIndex(int index) { if (index >= 0) mFirstIndex = index - index % mStages; }
    public void SetContentSize(int data_num) => mContentSize = mCellSize * ((data_num + mStages - 1) / mStages);

    /// <summary>Brings the line at the view's edge to its middle.</summary>
    public void SetPosSelectDataCenter(int index)
    {
        // This only shifts the content, so SetData must first have put the line at the edge; index
        // is just checked for its range.
        if (index >= 0 && index < mDataNum) Content.AnchoredPosition += Along((mViewSize - mCellSize) / 2);
    }

    void Place(SceneObject cell, float position, int slot)
    {
        float across = slot * mCellSizeAnoter;
        cell.Rect!.AnchoredPosition = Along(position) + (IsHorizontal ? new Vector2(0, -across) : new Vector2(across, 0));
    }

    protected override void Recycle()
    {
        if (mListCell.Count < mStages + 1) return;
        // Cell positions are in the content's own units, top and bottom are not, hence the factor:
        // at scale 0.5 a cell of 100 at 0 ends at 50.
        float moved = TakeMove(), top = Top, bottom = top + mViewSize, scale = Scale;
        if (moved > 0)
            while (mFirstIndex + mListCell.Count < mDataNum && top > scale * (mCellSize + PositionOf(mListCell.First!.Value)))
            {
                // Read once, before the first moved cell becomes the last. With twelve cells from
                // 0 and three a line, the loop hands out 12, 13 and 14 and leaves mFirstIndex at
                // 3.
                float after = PositionOf(mListCell.Last!.Value) + mCellSize;
                for (int slot = 0; slot < mStages; slot++) Refill(MoveFirstToEnd(), after, slot, mFirstIndex++ + mListCell.Count);
            }
        else if (moved < 0)
            while (mFirstIndex > 0 && bottom <= scale * PositionOf(mListCell.Last!.Value))
            {
                float before = PositionOf(mListCell.First!.Value) - mCellSize;
                // Slots run backwards because each cell goes in front of the one moved before it,
                // which leaves the line in order.
                for (int slot = mStages - 1; slot >= 0; slot--) Refill(MoveLastToBegin(), before, slot, --mFirstIndex);
            }
    }

    /// <summary>A cell beyond the last piece of data fills up its line, unseen.</summary>
    void Refill(SceneObject cell, float position, int slot, int index)
    {
        Place(cell, position, slot);
        cell.SetActive(true);
        mUpdateCellDelegate?.Invoke(index % mDataNum, cell);
        if (index >= mDataNum) cell.SetActive(false);
    }
}
