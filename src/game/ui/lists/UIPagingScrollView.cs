using System.Numerics;
using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>
/// Turns a scroll view into pages: after a drag its content glides to the nearest one, after a flick to the next. The
/// pages are the children of the content's grid, and a row of indicators under "Page_Control" can show which is seen.
/// </summary>
public abstract class UIPagingScrollView : Component, IDragBegin, IDragEnd
{
    const float SCROLL_ANIMATION_DURATION = 0.3f;
    /// <summary>Canvas units that the last movement of a flick exceeds.</summary>
    const float FLICK_MOVE = 4;

    ScrollView mScrollRect = null!;
    bool mIsAnimating;
    Vector2 mDestPosition, mInitialPosition;
    ScrollCurve mAnimationCurve;
    protected Grid mGridLayout = null!;
    /// <summary>The page before the last change: a flick counts only from there.</summary>
    int mPrevPageIndex;
    public int mPageIndex { get; private set; }
    SceneObject? mPageControl;
    List<Toggle> mListIndicator = [];

    public Toggle? mIndicatorBase { get; set; }

    /// <summary>From one page to the next along the way that the content takes: below 0 when it goes to the left.</summary>
    protected abstract float PageSize { get; }
    protected abstract float Along(Vector2 vector);
    protected abstract Vector2 With(Vector2 vector, float along);

    Vector2 Place { get => mScrollRect.Content!.Rect!.AnchoredPosition; set => mScrollRect.Content!.Rect!.AnchoredPosition = value; }

    public void Initialize()
    {
        mScrollRect = Object.Get<ScrollView>()!;
        mGridLayout = mScrollRect.Content!.Get<Grid>()!;
        mIsAnimating = false;
        mDestPosition = mInitialPosition = Vector2.Zero;
        mPrevPageIndex = mPageIndex = 0;
        mPageControl = Object.Find("Page_Control");
        mIndicatorBase.Alive()?.Object.SetActive(false);
        SetCurrentPage(0);
    }

    public int GetPageIndex() => mPageIndex;

    // ---- indicators ----

    public void SetNumberOfPages(int number)
    {
        while (mListIndicator.Count < number)
        {
            var indicator = mIndicatorBase!.Object.Copy(mPageControl);
            indicator.SetActive(true);
            mListIndicator.Add(indicator.Get<Toggle>()!);
            mListIndicator[^1].IsOn = false;
        }
        while (mListIndicator.Count > number)
        {
            mListIndicator[^1].Object.Destroy();
            mListIndicator.RemoveAt(mListIndicator.Count - 1);
        }
    }

    public void SetCurrentPage(int index) { if (index >= 0 && index < mListIndicator.Count) mListIndicator[index].IsOn = true; }

    // ---- pages ----

    /// <summary>At once. A glide that goes on takes the content back on its way.</summary>
    public virtual void SetPageIndex(int index)
    {
        mPageIndex = index;
        Place = With(Place, PageSize * index);
    }

    public void SetPageIndexWithAnimation(int index)
    {
        mPrevPageIndex = mPageIndex;
        mPageIndex = index;
        Glide();
    }

    public void OnDragBegin(PointerEvent e) => mIsAnimating = false;

    public void OnDragEnd(PointerEvent e)
    {
        mScrollRect.StopMovement();
        mPageIndex = (int)MathF.Round(Along(Place) / PageSize);
        float flick = Along(e.Delta);
        if (mPageIndex == mPrevPageIndex && MathF.Abs(flick) > FLICK_MOVE)
        {
            Place = With(Place, Along(Place) + flick);
            mPageIndex += flick * PageSize > 0 ? 1 : -1;
        }
        mPageIndex = Math.Clamp(mPageIndex, 0, Math.Max(0, mGridLayout.Object.Children.Count - 1));
        mPrevPageIndex = mPageIndex;
        Glide();
    }

    void Glide()
    {
        mInitialPosition = Place;
        mDestPosition = With(Place, PageSize * mPageIndex);
        mAnimationCurve = new(0, 1, SCROLL_ANIMATION_DURATION);
        mIsAnimating = true;
    }

    protected override void OnLateUpdate()
    {
        if (!mIsAnimating) return;
        Place = mInitialPosition + (mDestPosition - mInitialPosition) * mAnimationCurve.Value;
        mIsAnimating = !mAnimationCurve.IsOver;
    }
}

/// <summary>Pages side by side.</summary>
public sealed class UIPagingScrollViewControllerX : UIPagingScrollView
{
    protected override float PageSize => -(mGridLayout.CellSize.X + mGridLayout.Spacing.X);
    protected override float Along(Vector2 vector) => vector.X;
    protected override Vector2 With(Vector2 vector, float along) => vector with { X = along };
}

/// <summary>Pages one above the other, the first at the bottom.</summary>
public sealed class UIPagingScrollViewControllerY : UIPagingScrollView
{
    protected override float PageSize => -(mGridLayout.CellSize.Y + mGridLayout.Spacing.Y);
    protected override float Along(Vector2 vector) => vector.Y;
    protected override Vector2 With(Vector2 vector, float along) => vector with { Y = along };

    public override void SetPageIndex(int index)
    {
        base.SetPageIndex(index);
        SetCurrentPage(index);
    }
}
