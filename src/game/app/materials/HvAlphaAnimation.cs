/*
 * Adds up time in each update and mixes the opacity between the key last reached and the next one.
 * Keys must stand in rising order of frames, since only the one at mIndex is tested, and at most
 * one is passed per update. After the last key the time starts again from 0.
 */
using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>Blends a material's opacity from key to key, for ever.</summary>
public sealed class HvAlphaAnimation : Component
{
    /// <summary>A template writes "30,0.5" for half the opacity at frame 30.</summary>
    public readonly record struct AlphaAnimationParameter(int mFrame, float mTargetAlpha)
    {
        public static AlphaAnimationParameter Parse(string text, IFormatProvider? culture)
        {
            var key = Values.Numbers(text, 2);
            return new((int)key[0], key[1]);
        }
    }

    public int mMaterialIndex;
    public List<AlphaAnimationParameter> mListAlphaAnimationParam = [];

    Material? mMaterial;
    AlphaAnimationParameter mStartParam, mTargetParam;
    /// <summary>The next key to reach.</summary>
    int mIndex;
    float mTimeCount;

    protected override void OnStart()
    {
        mMaterial = Object.MaterialAt(mMaterialIndex, "アルファアニメーションの, マテリアル番号の指定が不正です.");
        var keys = mListAlphaAnimationParam;
        if (keys.Count > 0) (mStartParam, mTargetParam) = (keys[0], keys[Math.Min(1, keys.Count - 1)]);
    }

    protected override void OnUpdate()
    {
        var keys = mListAlphaAnimationParam;
        if (mMaterial is null || keys.Count == 0) return;
        mTimeCount += Clock.Delta;
        if (mTimeCount.HasReached(keys[mIndex].mFrame))
        {
            mStartParam = keys[mIndex];
            if (++mIndex == keys.Count) (mIndex, mTimeCount) = (0, 0);
            mTargetParam = keys[mIndex];
        }
        int span = mTargetParam.mFrame - mStartParam.mFrame;
        // After the last key the span is negative: from frame 30 back to 0, part is (0 - 30) / -30
        // = 1, so the first key's opacity shows at once. A span of 0, as with a single key, would
        // divide by zero.
        float part = span == 0 ? 1 : Math.Clamp((mTimeCount * 30 - mStartParam.mFrame) / span, 0, 1);
        mMaterial.Color = mMaterial.Color.WithAlpha(mStartParam.mTargetAlpha + (mTargetParam.mTargetAlpha - mStartParam.mTargetAlpha) * part);
    }

    public void SetFrame(int frame)
    {
        mTimeCount = frame / 30f;
        // Steps back to the key before the later one, so the next update passes it and blends from
        // there.
        int later = mListAlphaAnimationParam.FindIndex(key => key.mFrame > frame);
        if (later >= 0) mIndex = Math.Max(later - 1, 0);
    }
}
