using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>Lays a colour over the scene.</summary>
public sealed class UIFullScreenManager() : UIScreen<UIFullScreenController>()
{
    public UIFullScreenController? GetUIFullScreenController() => Controller;
}

/// <summary>Set the colour and the time; then start. Each way needs its time anew.</summary>
[Template(DefineResource.PATH_PREFAB_UI_COMMON + "UI_FullScreen")]
public sealed class UIFullScreenController : UIPart
{
    public enum FILTER_STATE { WAIT, MOVE, STOP_FILTER }

    [At("Screen")] Image mImageScreen = null!;
    Color mTargetColor;
    /// <summary>Seconds of the whole way, and those that have passed.</summary>
    float mTargetTimeFade, mWaitTimeFade;
    bool mIsMove;
    StateManager<FILTER_STATE> mStateManager = new();

    protected override void OnCreate()
    {
        base.OnCreate();
        mStateManager.Initialize();
        mStateManager.RegistState(FILTER_STATE.WAIT, static () => { });
        mStateManager.RegistState(FILTER_STATE.MOVE, ProcessMove);
        mStateManager.RegistState(FILTER_STATE.STOP_FILTER, ProcessStopFilter);
        mStateManager.SetInitState(FILTER_STATE.WAIT);
    }

    protected override void OnUpdate() => mStateManager.Update();

    public override void Initialize() => mImageScreen.Color = mTargetColor;

    public void SetColor(float r, float g, float b, float a) => mTargetColor = new(r, g, b, a);
    public void SetTimeFade(float time) => mTargetTimeFade = time;
    public bool IsMoving() => mIsMove;

    public void SetStateMove() => Start(FILTER_STATE.MOVE);
    /// <summary>Fades out, and closes the screen.</summary>
    public void SetStateStopFilter() => Start(FILTER_STATE.STOP_FILTER);

    void Start(FILTER_STATE state)
    {
        mIsMove = true;
        mWaitTimeFade = 0;
        mStateManager.SetNextState(state);
    }

    public void SetStateWait()
    {
        mIsMove = false;
        mTargetTimeFade = mWaitTimeFade = 0;
        mStateManager.SetNextState(FILTER_STATE.WAIT);
    }

    /// <summary>The part of the time that has passed.</summary>
    float Advance()
    {
        mWaitTimeFade += Clock.Delta;
        return mTargetTimeFade > 0 ? MathF.Min(mWaitTimeFade / mTargetTimeFade, 1) : 1;
    }

    /// <summary>Each step goes that part of the way that is left, so that it begins gently and arrives early.</summary>
    void ProcessMove()
    {
        mImageScreen.Color = Color.Lerp(mImageScreen.Color, mTargetColor, Advance());
        if (mWaitTimeFade > mTargetTimeFade) SetStateWait();
    }

    void ProcessStopFilter()
    {
        float left = 1 - Advance();
        var color = mImageScreen.Color;
        mImageScreen.Color = new(color.R * left, color.G * left, color.B * left, color.A * left);
        if (mWaitTimeFade <= mTargetTimeFade) return;
        SetStateWait();
        UIManager.Close(DefineUI.UI_CALL_DEFINITION.FULLSCREEN_FILTER);
    }
}
