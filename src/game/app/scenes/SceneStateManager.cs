using Mossbell.Engine;
using static Mossbell.Game.DefineScene;

namespace Mossbell.Game;

/// <summary>Runs one scene at a time, from the loading of its template to its end, and changes to the next.</summary>
public static class SceneStateManager
{
    public enum SCENE_BASE_PHASE
    {
        DOWNLOAD_INIT, DOWNLOAD, REGIST, INIT, LOAD_START, LORDING, LOAD_END, UNLOAD_START, UNLOAD_UPDATE,
        FADE_IN_START, FADE_IN_RUN, FADE_IN_END, UPADATE, FADE_OUT_START, FADE_OUT_RUN, FADE_OUT_END, EXIT,
    }

    /// <summary>Where each scene's template lies.</summary>
    static Dictionary<SCENE, string> mDictionaryScenePath = [];

    static SceneBase? mRunningScene;
    static SceneObject? mSceneRootObject;
    static SCENE_BASE_PHASE mPhase;
    static SCENE mSceneNow, mScenePrev, mSceneNext;
    static bool mIsChangingScene, mIsInitialized, mIsRunningSceneInitialized;

    public static void Initialize()
    {
        mRunningScene = null;
        mSceneRootObject = null;
        mPhase = SCENE_BASE_PHASE.DOWNLOAD_INIT;
        mSceneNow = mScenePrev = mSceneNext = SCENE.SET_UP;
        mIsChangingScene = mIsRunningSceneInitialized = false;
        foreach (var scene in Enum.GetValues<SCENE>())
            if (typeof(DefineScene).GetField("SCENE_PATH_" + scene)?.GetRawConstantValue() is string path) mDictionaryScenePath[scene] = path;
        mIsInitialized = true;
    }

    public static SCENE GetSceneLevel() => mSceneNow;
    public static SCENE GetSceneLevelPrev() => mScenePrev;
    public static SCENE GetSceneLevelNext() => mSceneNext;
    public static SCENE_BASE_PHASE GetPhase() => mPhase;

    /// <summary>Some places are still to be built.</summary>
    public static bool HasScene(SCENE scene) => mDictionaryScenePath.TryGetValue(scene, out var path) && Resources.Exists(path);

    /// <summary>The running scene ends after its current update. It goes on where there is nothing to change to.</summary>
    public static void ChangeScene(SCENE scene)
    {
        if (!HasScene(scene))
        {
            Log.WarnOnce($"There is no scene {scene}.");
            return;
        }
        mSceneNext = scene;
        mIsChangingScene = true;
    }

    public static void BackScene() => ChangeScene(mScenePrev);

    public static void RegistScene(SceneBase scene) => mRunningScene ??= scene;
    public static void NextPhase() => mPhase++;

    /// <summary>One step of the way that every scene goes.</summary>
    public static void Update()
    {
        if (!mIsInitialized) return;
        try { RunPhase(); }
        // A mistake in a running scene costs it a step. On the way in or out it would come back in every step.
        catch (Exception e) when (mPhase != SCENE_BASE_PHASE.UPADATE) { ReturnToTitle(e.ToString()); }
    }

    /// <summary>A phase that has nothing to wait for lasts one step.</summary>
    static void RunPhase()
    {
        switch (mPhase)
        {
            case SCENE_BASE_PHASE.DOWNLOAD_INIT: if (mSceneNow >= SCENE.WORLD && mSceneNow != SCENE.EVENT) ResourceLoader.OpenLoadingWindow(); break;
            case SCENE_BASE_PHASE.REGIST: if (!LoadTemplate()) return; break;
            case SCENE_BASE_PHASE.INIT: if (!Init()) return; break;
            case SCENE_BASE_PHASE.LOAD_START: mRunningScene!.LoadStart(); break;
            case SCENE_BASE_PHASE.LORDING: if (!Loading()) return; break;
            case SCENE_BASE_PHASE.LOAD_END:
                mRunningScene!.LoadEnd();
                if (mSceneNow >= SCENE.WORLD && !UIManager.IsClosed(DefineUI.UI_CALL_DEFINITION.LOADING)) ResourceLoader.CloseLoadingWindow();
                break;
            case SCENE_BASE_PHASE.FADE_IN_START: FadeSystem.FadeInStart(); break;
            case SCENE_BASE_PHASE.FADE_IN_RUN: if (!FadeSystem.IsFadeEnd()) return; break;
            case SCENE_BASE_PHASE.FADE_IN_END:
                InputManager.SetEnable(true);
                TouchFunctions.SetRaycastEnable(true);
                break;
            case SCENE_BASE_PHASE.UPADATE:
                mRunningScene!.Update();
                if (!mIsChangingScene) return;
                InputManager.SetEnable(false);
                mScenePrev = mSceneNow;
                mIsChangingScene = false;
                break;
            case SCENE_BASE_PHASE.FADE_OUT_START:
                FadeSystem.FadeOutStart();
                InputManager.SetEnable(false);
                TouchFunctions.SetRaycastEnable(false);
                break;
            case SCENE_BASE_PHASE.FADE_OUT_RUN: if (!FadeSystem.IsFadeEnd()) return; break;
            case SCENE_BASE_PHASE.EXIT: Exit(); return;
        }
        NextPhase();
    }

    static bool LoadTemplate()
    {
        var path = mDictionaryScenePath.GetValueOrDefault(mSceneNow);
        if (path is not null)
        {
            ResourceLoader.Load(path);
            if (!ResourceLoader.IsEndAll()) return false;
            ResourceLoader.ReleaseUnusedAssets();
            if (ResourceLoader.GetDataAsSceneObject(path) is { } template)
            {
                mSceneRootObject = template.Instantiate();
                mSceneRootObject.Name = template.Name;
            }
        }
        if (mRunningScene is not null) return true;
        ReturnToTitle("There is no such scene.");
        return false;
    }

    /// <summary>The scene can't go on, and the one before it is gone.</summary>
    static void ReturnToTitle(string reason)
    {
        SystemLog.OutputLogError($"{mSceneNow} failed: {reason}");
        bool canReturn = mSceneNow > SCENE.TITLE || mPhase > SCENE_BASE_PHASE.UPADATE;
        Leave();
        mPhase = SCENE_BASE_PHASE.DOWNLOAD_INIT;
        mSceneNow = mSceneNext = SCENE.TITLE;
        if (canReturn) { SceneBase.CleanUp(); return; } // it may not have come to its own end
        mIsInitialized = false;
        Device.Current.Quit();
    }

    static bool Init()
    {
        if (!mIsRunningSceneInitialized)
        {
            mRunningScene!.Init();
            mIsRunningSceneInitialized = true;
            mIsChangingScene = false;
            FadeSystem.ContinueCheck();
        }
        return ResourceLoader.IsEndAll();
    }

    static bool Loading()
    {
        if (!UIManager.TryButtonDown()) return mRunningScene!.Loading();
        UIManager.SetButtonDown(false);
        return false;
    }

    static void Exit()
    {
        mRunningScene!.Exit();
        Leave();
        // An event that comes in between asks for a change of its own, to the event scene.
        if (mSceneNow >= SCENE.TITLE && !EventOccurrenceManager.CheckMapOutEvent(mSceneNow, mSceneNext)) EventOccurrenceManager.CheckMapInEvent(mSceneNext);
        mSceneNow = mSceneNext;
        if (mSceneNow >= SCENE.TITLE) PlayerManager.GetPlayerDataManager().Alive()?.SavePlayerData();
        mPhase = SCENE_BASE_PHASE.DOWNLOAD_INIT;
    }

    static void Leave()
    {
        mSceneRootObject.Alive()?.Destroy();
        mSceneRootObject = null;
        mRunningScene = null;
        mIsRunningSceneInitialized = false;
    }
}
