namespace Mossbell.Game;

/// <summary>A scene of the game. The root component of its template creates and registers it; the calls come in this order.</summary>
public abstract class SceneBase
{
    public virtual void Init() { }
    /// <summary>Queues what the scene needs.</summary>
    public virtual void LoadStart() { }
    /// <summary>Asked once a step until it says true.</summary>
    public virtual bool Loading() => false;
    /// <summary>Builds the scene from what was loaded.</summary>
    public virtual void LoadEnd() { }
    public virtual void Update() { }
    /// <summary>Runs before the template's objects are destroyed.</summary>
    public virtual void Exit() { }

    public void Regist() => SceneStateManager.RegistScene(this);

    /// <summary>Lets go of everything that a scene had for itself: its screens, effects and sounds, and what it loaded.</summary>
    public static void CleanUp()
    {
        ResourceLoader.CheckOldTempResource();
        ResourceLoader.ReleaseByCategory(DefineResource.RESOURCE_CATEGORY.TEMP_RELEASE);
        EffectResourceManager.ReleaseByCategory(DefineResource.RESOURCE_CATEGORY.EFFECT);
        EffectManager.ReleaseAll();
        UIManager.CleanUpManager();
        SoundManager.StopBGM(0);
        SoundManager.ReleaseAllBGM();
        SoundManager.ChangeBGMVolume(1, 0);
        SoundManager.StopAllSE();
    }
}
