using System.Numerics;
using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>Puts a texture and its mask from place to place, key by key.</summary>
public sealed class HvUVAnimation : Component
{
    /// <summary>A template writes "30,0.5,0" for half a texture to the right at frame 30. y counts downwards.</summary>
    public readonly record struct UVAnimationParameter(int mFrame, float mPositionX, float mPositionY)
    {
        public static UVAnimationParameter Parse(string text, IFormatProvider? culture)
        {
            var key = Values.Numbers(text, 3);
            return new((int)key[0], key[1], key[2]);
        }
    }

    /// <summary>Runs always, and again and again.</summary>
    public bool mIsIdle;
    /// <summary>Once started, runs again and again.</summary>
    public bool mIsLoop;
    public int mMaterialIndex;
    public List<UVAnimationParameter> mListUVAnimationParam = [];

    Material? mMaterial;
    int mIndex;
    float mTimeCount;
    bool mIsStarted;

    protected override void OnStart() => mMaterial = Object.MaterialAt(mMaterialIndex, "UV アニメーションの, マテリアル番号の指定が不正です.");

    protected override void OnUpdate()
    {
        if (IsAnimationEnd() || mListUVAnimationParam.Count == 0) return;
        mTimeCount += Clock.Delta;
        if (!mTimeCount.HasReached(mListUVAnimationParam[mIndex].mFrame)) return;
        Show(mListUVAnimationParam[mIndex]);
        if (++mIndex < mListUVAnimationParam.Count) return;
        (mIndex, mTimeCount) = (0, 0);
        if (!mIsLoop) mIsStarted = false;
    }

    public void StartAnimation() => mIsStarted = true;

    public void StopAnimation()
    {
        mIsStarted = false;
        if (mListUVAnimationParam.Count > 0) Show(mListUVAnimationParam[0]);
    }

    public bool IsAnimationEnd() => !mIsIdle && !mIsStarted;

    void Show(UVAnimationParameter key)
    {
        var offset = new Vector2(key.mPositionX, -key.mPositionY);
        mMaterial?.SetOffset("_MainTex", offset);
        mMaterial?.SetOffset("_AlphaMask", offset);
    }
}
