/*
 * Starts the game in phases spread over steps: OnStart sets up the system and the time, then
 * OnUpdate asks for the shared resources, waits for them, and initializes the other managers. The
 * last phase enables GameMain on the same object and disables this component, so the sequence runs
 * once.
 */
using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>Brings the managers up, one after the other, and then hands over to <see cref="GameMain"/>.</summary>
public sealed class GameInitialize : Component
{
    enum INITIALIZE_PHASE { BUNDLE_INIT, RESOURCE_INIT, OTHER_INIT }

    INITIALIZE_PHASE mPhase;

    protected override void OnStart()
    {
        GameSystem.Initialize();
        TimeManager.Initialize();
    }

    protected override void OnUpdate()
    {
        switch (mPhase)
        {
            case INITIALIZE_PHASE.BUNDLE_INIT:
                ResourceLoader.Initialize();
                UIManager.LoadResource();
                EffectManager.LoadResource();
                mPhase = INITIALIZE_PHASE.RESOURCE_INIT;
                break;
            // Repeats each step until the loader reports that everything is in; the managers below
            // are initialized only then.
            case INITIALIZE_PHASE.RESOURCE_INIT:
                ResourceLoader.UpdateInHaste();
                if (ResourceLoader.IsEndAll()) mPhase = INITIALIZE_PHASE.OTHER_INIT;
                break;
            case INITIALIZE_PHASE.OTHER_INIT:
                InputManager.Initialize();
                SceneStateManager.Initialize();
                UIManager.Initialize();
                FadeSystem.Initialize();
                SoundManager.Initialize();
                EffectManager.Initialize();
                EffectResourceManager.Initialize();
                ActionManager.Init();
                // Comes last because GameMain updates these managers; FadeSystem.Update, for one,
                // logs an error until it is initialized.
                Object.Get<GameMain>()!.Enabled = true;
                Enabled = false;
                break;
        }
    }
}
