using Mossbell.Engine;
using static Mossbell.Game.CCommonSoundDefine;
using static Mossbell.Game.DefineResource;

namespace Mossbell.Game;

/// <summary>Sounds among the resources: they grow old and go with the others.</summary>
public static class SoundResourceManager
{
    public static void Load(string? path, RESOURCE_CATEGORY category = RESOURCE_CATEGORY.TEMP) => ResourceLoader.Load(path, category);
    public static void Load(COMMON_SOUND_ENUM sound, RESOURCE_CATEGORY category = RESOURCE_CATEGORY.TEMP) => Load(PathOf(sound), category);

    /// <summary>Queues the common sounds of a scene; those of the set-up stay for the whole run.</summary>
    public static void Load(CSceneData.SCENE scene)
    {
        foreach (var (sound, row) in mCommonSoundDefineStructDic ?? [])
            if (row.mScene == scene && PathOf((COMMON_SOUND_ENUM)sound) is { Length: > 0 } path)
                Load(path, scene == CSceneData.SCENE.SET_UP ? RESOURCE_CATEGORY.COMMON : RESOURCE_CATEGORY.TEMP);
    }

    /// <summary>Absent for a sound that is silent.</summary>
    public static string? PathOf(COMMON_SOUND_ENUM sound) =>
        sound == COMMON_SOUND_ENUM.COMMON_SE_SOUND_NONE ? null : CSoundSeResourceData.GetData(CCommonSoundDefine.GetData(sound).mSeResourceID).mResourcePath;

    public static bool IsLoadEnd(string? path) => ResourceLoader.IsLoadEnd(path);

    /// <summary>None while it hasn't loaded, and when the path holds something else.</summary>
    public static SoundClip? GetAudioClip(string? path) => ResourceLoader.GetData(path) as SoundClip;

    public static void Release(string? path) => ResourceLoader.Release(path);
    public static void ReleaseImmediate(string? path) => ResourceLoader.ReleaseImmediate(path);
}
