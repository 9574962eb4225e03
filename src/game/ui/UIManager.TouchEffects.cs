using System.Numerics;
using Mossbell.Engine;

namespace Mossbell.Game;

public static partial class UIManager
{
    const string PATH_TOUCH_START = DefineResource.PATH_EFFECT + "eff_000_00150_000", PATH_TOUCH_FOLLOW = DefineResource.PATH_EFFECT + "eff_000_00160_000";

    /// <summary>A sparkle where the finger came down, and one that follows it: that is returned.</summary>
    public static SceneObject? CreateTouchEffect(Vector2 position)
    {
        if (!ResourceLoader.IsLoadEnd(PATH_TOUCH_START) || !ResourceLoader.IsLoadEnd(PATH_TOUCH_FOLLOW))
        {
            SystemLog.OutputLogError("タッチエフェクトが読み込めていません.");
            return null;
        }
        Place(EffectManager.Play(PATH_TOUCH_START));
        return Place(EffectManager.Play(PATH_TOUCH_FOLLOW));

        SceneObject? Place(SceneObject? effect)
        {
            if (effect is null) return null;
            MoveTouchEffect(effect, position);
            SetEffectSortingLayer(effect, 0);
            return effect;
        }
    }

    public static void MoveTouchEffect(SceneObject effect, Vector2 position)
    {
        var camera = mUiFrontCamera!.Get<Camera>()!;
        effect.Transform.LocalPosition = camera.ScreenToWorld(new(position, 0)) + camera.Transform.Forward * 10;
    }

    /// <summary>Over a screen of the main canvas; it goes with the screen's object.</summary>
    public static void PlayEffect(CEffectDefine.EFFECT_ENUM effect, SceneObject screen)
    {
        if (EffectManager.Play(effect) is not { } played) return;
        played.SetParent(screen, keepWorld: false);
        SetEffectSortingLayer(played, DefineUI.UI_CANVAS_MAIN_INDEX);
    }

    /// <summary>Draws an effect before a canvas; 0 is the foremost one.</summary>
    public static void SetEffectSortingLayer(SceneObject effect, int layer_num)
    {
        effect.SetLayerBelow(LayerOf(layer_num));
        foreach (var particles in effect.GetAllBelow<ParticleSystem>(true)) particles.SortingLayer = $"UI_CANVAS_{layer_num + 1:00}_EFFECT";
    }
}
