/*
 * Keeps a clock and a picture number for each of two textures and moves the offset sideways when
 * the clock runs out. OnUpdate shows the picture whose number is waiting, then SetNextTargetTime
 * chooses the next number and time. Both offsets are written to the material in each update, so
 * changes to their Y take effect too, while X is overwritten at every switch.
 */
using System.Numerics;
using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>Switches a texture between pictures that lie side by side, each for a while: how eyes blink.</summary>
public sealed class HvUVPattern : Component
{
    public string targetMaterialName = "eyes", texture1 = "_MainTex", texture2 = "_Texture2";

    // The range is what chance may add to the time, in seconds.
    public Vector2 texture1Offset;
    public int texture1PatternNum = 2;
    public float texture1PatternTime = 2, texture1PatternTimeRange, texture1Move_x = 0.5f;

    public Vector2 texture2Offset;
    public int texture2PatternNum;
    public float texture2PatternTime, texture2PatternTimeRange, texture2Move_x;

    Material? material;
    float texture1Time, texture2Time;
    int texture1Pattern, texture2Pattern;

    protected override void OnStart()
    {
        SetMaterial(targetMaterialName);
        texture1Time = texture2Time = Clock.Now;
    }

    /// <summary>
    /// When no material matches, the earlier one stays in use.
    /// </summary>
    public void SetMaterial(string name)
    {
        if (Object.FindMaterial(name, out _) is { } found) Show(material = found);
        else Log.Error("マテリアルなかったんよ");
    }

    protected override void OnUpdate()
    {
        if (material is null) return;
        if (texture1Time < Clock.Now)
        {
            texture1Offset.X = Place(texture1Move_x * texture1Pattern);
            SetNextTargetTime(1);
        }
        if (texture2Time < Clock.Now)
        {
            texture2Offset.X = Place(texture2Move_x * texture2Pattern);
            SetNextTargetTime(2);
        }
        Show(material);
    }

    /// <summary>
    /// Beyond the right edge it starts again at 0: steps of 0.5 give 0, 0.5, 1, then 0 instead of
    /// 1.5.
    /// </summary>
    static float Place(float offset) => offset switch { > 1 => 0, < 0 => 1, _ => offset };

    public void SetNextTargetTime(int texture)
    {
        if (texture == 1) (texture1Time, texture1Pattern) = Next(texture1PatternTime, texture1PatternTimeRange, texture1Pattern, texture1PatternNum);
        else (texture2Time, texture2Pattern) = Next(texture2PatternTime, texture2PatternTimeRange, texture2Pattern, texture2PatternNum);
    }

    /// <summary>
    /// A time of 2 and a range of 1 wait between 2 and 3 seconds. With a count of 2 the numbers go
    /// 0, 1, 0; a count of 0 or 1 stays at 0.
    /// </summary>
    static (float Time, int Pattern) Next(float time, float range, int pattern, int count) =>
        (Clock.Now + Chance.Float(time, time + range), pattern + 1 < count ? pattern + 1 : 0);

    void Show(Material on)
    {
        on.SetOffset(texture1, texture1Offset);
        on.SetOffset(texture2, texture2Offset);
    }
}
