using System.Globalization;
using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>Drives every manager once a step, always in the same order.</summary>
[UpdateOrder(UpdateOrderAttribute.MainLoop)]
public sealed class GameMain : SingletonComponent<GameMain>
{
    static BinaryDataSetter.LANGUAGE_TYPE language;

    /// <summary>The language of the run. Numbers are written and names sorted as that language does it.</summary>
    public static BinaryDataSetter.LANGUAGE_TYPE LANGUAGE
    {
        get => language;
        set
        {
            language = value;
            CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo(value == BinaryDataSetter.LANGUAGE_TYPE.JP ? "ja-JP" : "en-US");
        }
    }

    /// <summary>Shown on the title.</summary>
    public string VERSION { get; set; } = "";

    /// <inheritdoc cref="Crypt.Key"/>
    public string CRYPT_KEY { get => Crypt.Key; set => Crypt.Key = value; }
    public string CRYPT_VECTOR { get => Crypt.Vector; set => Crypt.Vector = value; }

    protected override void OnUpdate()
    {
        TimeManager.Update();
        ResourceLoader.Update();
        FadeSystem.Update(); // before the scene, which would else take the end of the last fade for that of the next
        InputManager.Update();
        SceneStateManager.Update();
        SoundManager.Update();
        EffectResourceManager.Update();
        EffectManager.Update();
        ActionManager.Update();
    }
}
