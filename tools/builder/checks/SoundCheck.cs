using Mossbell.Engine;
using Mossbell.Game;
using static Mossbell.Game.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Mossbell.Game.CSceneData;

namespace Mossbell.Builder;

/// <summary>A common sound is heard only while the scene that loads it lasts, or always when the start loads it.</summary>
public sealed class SoundCheck : Check
{
    static readonly SCENE[] loading = [SCENE.SET_UP, SCENE.WORLD, SCENE.MYHOME, SCENE.MYTOWN, SCENE.SANCTUARY, SCENE.FIELD];

    public override IEnumerable<TextMistake> Find(Tables tables)
    {
        foreach (var sound in tables.Rows<CCommonSoundDefine.SCommonSoundDefine>())
        {
            var value = sound.Value;
            if (value.mSeResourceID >= 0 && !loading.Contains(value.mScene)) yield return sound.Mistake($"The scene {value.mScene} loads no sounds.");
            if (value is { mCOMMON_SOUND_ENUM: COMMON_SE_LOGO or COMMON_SE_ENTER_01 or COMMON_SE_ENTER_02 or COMMON_SE_WINDOW_OPEN, mScene: not SCENE.SET_UP }) yield return sound.Mistake($"The title plays it, so {SCENE.SET_UP} must load it.");
        }
    }
}
