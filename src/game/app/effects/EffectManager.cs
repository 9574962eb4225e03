/*
 * Keeps the live effects in mEffectList, in the order in which they were played. LoadResource has
 * to come before Initialize, which builds the parent object and the effect camera; SetCamera then
 * ties that camera to a scene's main one. The Play overloads that take an enum, an id or a path
 * end in one method, which copies the template and lists the copy but loads nothing itself. Stop
 * only ends emission; Update later hands ended effects to Release, which destroys the object and
 * drops its entry.
 */
using System.Numerics;
using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>
/// Plays visual effects: each is a copy of a loaded template whose first child carries the main particle system.
/// The caller puts the copy in its place. Finished ones are taken away one a step, and old ones make room.
/// </summary>
public static partial class EffectManager
{
    /// <summary>With more live effects than this, a new one first ends the oldest that doesn't loop.</summary>
    public const int EFFECT_NUM_MAX = 128;
    const int IndexMax = 9999, StepsAfterStop = 120;

    public sealed class EffectData
    {
        public SceneObject mEffect = null!;
        public ParticleSystem? mParticle;
        public string mFilePath = "";
        public int mIndex;
        /// <summary>A looping effect that was stopped and waits for its last particles.</summary>
        public bool mIsDestory;
        public int mDestoryCnt;
        /// <summary>
        /// The main system's time when PauseAll halted a loop; ReplayAll hands it to the systems
        /// below.
        /// </summary>
        public float mTime;
        /// <summary>The main system and those below it: the effect lasts as long as the last of them.</summary>
        internal ParticleSystem[] All = [];
        internal bool Plays => Array.Exists(All, static p => p.IsPlaying);
    }

    public static SceneObject? mEffectManagerObject;
    public static List<EffectData> mEffectList = [];
    public static SceneObject? mEffectCamera;
    static int mEffectIndex;

    const string CameraPath = "Prefabs/Common/Camera/Effect Camera";

    public static void LoadResource() => ResourceLoader.Load(CameraPath);

    public static void Initialize()
    {
        var main = World.Find("GameMain");
        mEffectManagerObject = new SceneObject("EffectManager", main);
        mEffectManagerObject.Transform.Position = Vector3.Zero;
        mEffectList.Clear();
        // Without the camera's template mEffectCamera is null and SetCamera does nothing, but
        // effects can still be played.
        mEffectCamera = ResourceLoader.GetDataAsSceneObject(CameraPath)?.Instantiate(main);
        if (mEffectCamera == null) return;
        mEffectCamera.Name = "Effect Camera";
        mEffectCamera.Add<EffectCameraController>();
        mEffectCamera.Add<CameraAspectRatioController>();
    }

    /// <summary>The effect camera sees what the scene's main camera sees, and draws after it.</summary>
    public static void SetCamera(SceneObject main_camera) => mEffectCamera.Alive()?.Get<EffectCameraController>()?.Initialize(main_camera);

    // ---- play ----

    static string? PathOf(CEffectDefine.EFFECT_ENUM effect_define) => PathOf(CEffectDefine.GetData((int)effect_define).mResourceId);
    static string? PathOf(int id) => CEffectResourceData.GetData(id).mResourcePath;

    public static SceneObject? Play(CEffectDefine.EFFECT_ENUM effect_define) => Play(PathOf(effect_define));
    public static SceneObject? Play(int id, string? layer = null) => Play(PathOf(id), layer);
    public static SceneObject? Play(int id, string? layer, out int index) => Play(PathOf(id), layer, out index);
    public static SceneObject? Play(string? file_path, string? layer = null) => Play(file_path, layer, out _);

    /// <returns>The live copy, or null while its template isn't loaded.</returns>
    public static SceneObject? Play(string? file_path, string? layer, out int index)
    {
        index = 0;
        if (string.IsNullOrEmpty(file_path) || ResourceLoader.GetData(file_path) is not Template template) return null;
        // New entries go to the end, so the first match is the oldest. With 128 listed the next is
        // simply added, making 129; from then on a new one replaces an old one. If all of them
        // loop, nothing is released and the list grows.
        if (mEffectList.Count > EFFECT_NUM_MAX && mEffectList.Find(static e => e.mEffect != null && !IsLooping(e.mParticle)) is { } oldest) Release(oldest);

        var effect = template.Instantiate(mEffectManagerObject);
        effect.Name = file_path;
        // The first effect gets 1; after 9999 comes 0, then 1 again.
        index = mEffectIndex = mEffectIndex >= IndexMax ? 0 : mEffectIndex + 1;
        var data = new EffectData { mEffect = effect, mParticle = MainParticle(effect), mFilePath = file_path, mIndex = index, mDestoryCnt = StepsAfterStop, All = [.. effect.GetAllBelow<ParticleSystem>(true)] };
        mEffectList.Add(data);
        SetParticleLayer(effect, layer);
        data.mParticle?.Stop(true, true);
        data.mParticle?.Play();
        return effect;
    }

    /// <summary>
    /// Only the root and the objects that carry a particle system change layer. With a null or
    /// empty name the template's own layers stay.
    /// </summary>
    public static void SetParticleLayer(SceneObject effect, string? layer)
    {
        if (string.IsNullOrEmpty(layer)) return;
        int number = Layers.Named(layer);
        effect.Layer = number;
        foreach (var particle in effect.GetAllBelow<ParticleSystem>(true)) particle.Object.Layer = number;
    }

    /// <summary>
    /// Null for an effect without children; a played copy of such a one is taken away by Update.
    /// </summary>
    static ParticleSystem? MainParticle(SceneObject effect) => effect.Children.Count > 0 ? effect.Children[0].Get<ParticleSystem>() : null;
    /// <summary>
    /// A missing or destroyed system counts as not looping, so its effect may be chosen to make
    /// room.
    /// </summary>
    static bool IsLooping(ParticleSystem? particle) => particle is { IsDestroyed: false, Loop: true };

    public static void Play(SceneObject effect_object) => MainParticle(effect_object)?.Play();
    public static bool IsLoop(SceneObject effect_object) => IsLooping(MainParticle(effect_object));

    // ---- step ----

    /// <summary>At most one effect goes in a step.</summary>
    public static void Update()
    {
        for (int i = 0; i < mEffectList.Count; i++)
        {
            var data = mEffectList[i];
            // Either the object or its main system is gone, so the entry can't be followed any
            // more and what is left of the object goes too. Returning at once means the list isn't
            // walked on after its entries have shifted.
            if (data.mEffect == null || data.mParticle == null) { mEffectList.RemoveAt(i); data.mEffect.Alive()?.Destroy(); return; }
            // A paused effect is held: neither its countdown nor the check for its end runs.
            if (data.mParticle!.IsPaused) continue;
            if (data.mParticle.Loop)
            {
                // The count is lowered before the test: from 120, the 120th visit gives 0 and the
                // effect stays, the 121st gives -1 and it is released. Steps that end earlier in
                // the list, or find the effect paused, don't count.
                if (!data.mIsDestory || --data.mDestoryCnt >= 0) continue;
            }
            else if (data.Plays) continue;
            Release(data);
            return;
        }
    }

    // ---- stop ----

    public static void Stop(string? file_path) => Stop(GetListForFilePath(file_path));
    public static void Stop(int index) => Stop(GetListForIndex(index));
    public static void Stop(CEffectDefine.EFFECT_ENUM effect_define) => Stop(PathOf(effect_define));
    public static void StopByResourceId(int id) => Stop(PathOf(id));

    /// <summary>
    /// Particles already in the air live on. A loop is marked so that Update counts it down; one
    /// that doesn't loop needs no mark, as it goes once none of its systems plays.
    /// </summary>
    static void Stop(EffectData? data)
    {
        if (data?.mParticle.Alive() is not { } particle) return;
        foreach (var below in particle.Object.GetAllBelow<ParticleSystem>(true)) below.Emits = false;
        if (particle.Loop) data.mIsDestory = true;
    }

    public static void StopAll()
    {
        foreach (var data in mEffectList)
        {
            Stop(data);
            // Skips the wait, so Update releases a stopped loop on its next visit. As that is one
            // a step, ten of them take at least ten steps.
            if (data.mIsDestory) data.mDestoryCnt = 0;
        }
    }

    // ---- pause and go on ----

    public static void Pause(string file_path) => GetListForFilePath(file_path)?.mParticle.Alive()?.Pause();
    public static void Pause(SceneObject effect_object) => MainParticle(effect_object)?.Pause();

    public static void PauseAll()
    {
        foreach (var data in mEffectList)
        {
            if (data.mParticle.Alive() is not { } particle) continue;
            particle.Pause();
            if (particle.Loop) data.mTime = particle.Time;
        }
    }

    public static void Replay(string file_path) => Replay(GetListForFilePath(file_path)?.mParticle);
    public static void Replay(SceneObject effect_object) => Replay(MainParticle(effect_object));

    static void Replay(ParticleSystem? particle)
    {
        // A system that is playing is left alone, so it doesn't start over.
        if (particle.Alive() is { IsPlaying: false } still) still.Play();
    }

    public static void ReplayAll()
    {
        foreach (var data in mEffectList)
        {
            // Systems that aren't paused are passed over, so only halted effects are set going and
            // have their time put back.
            if (data.mParticle.Alive() is not { IsPaused: true } particle) continue;
            particle.Play();
            if (!particle.Loop) continue;
            foreach (var below in data.mEffect.GetAllBelow<ParticleSystem>(true)) below.Time = data.mTime;
            // This loop was told to stop before the pause and Play has just started it again, so
            // it is stopped once more. Its countdown goes on from where it stood.
            if (data.mIsDestory) particle.Stop();
        }
    }

    // ---- end ----

    public static void Release(EffectData effect_data)
    {
        effect_data.mEffect.Alive()?.Destroy();
        mEffectList.Remove(effect_data);
    }

    public static void Release(string? file_path) { if (GetListForFilePath(file_path) is { } data) Release(data); }
    public static void Release(CEffectDefine.EFFECT_ENUM effect_define) => Release(PathOf(effect_define));

    public static void ReleaseAll()
    {
        // Destroys directly instead of through Release, which would remove entries from the list
        // during the walk and make the enumeration throw.
        foreach (var data in mEffectList) data.mEffect.Alive()?.Destroy();
        mEffectList.Clear();
    }

    /// <summary>Lets go of the templates as well.</summary>
    public static void ResourceReleaseAll()
    {
        ReleaseAll();
        EffectResourceManager.ReleaseAll();
    }

    // ---- find ----

    public static EffectData? GetListForFilePath(string? file_path) => mEffectList.Find(e => e.mFilePath == file_path && !e.mIsDestory);
    public static EffectData? GetListForIndex(int index) => mEffectList.Find(e => e.mIndex == index);
    /// <summary>
    /// Unlike GetListForFilePath, this also finds a loop that was stopped and is fading out.
    /// </summary>
    public static SceneObject? GetEffectForFilePath(string file_path) => mEffectList.Find(e => e.mFilePath == file_path)?.mEffect;
}
