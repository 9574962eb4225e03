using System.Numerics;
using Mossbell.Engine;

namespace Mossbell.Game;

public static partial class UIManager
{
    public static SceneObject? CreateTouchEffect(Vector2 position) => null;
    public static void MoveTouchEffect(SceneObject effect, Vector2 position) { }
    public static void SetEffectSortingLayer(SceneObject effect, int layer_num) { }

    public static void LoadSpriteCharacterImage(int character_id) { }
    public static Sprite? GetSpriteCharacterImage(int character_id) => null;
    public static Texture? GetTextureAlphaCharacterImage(int character_id) => null;
    public static void LoadSpriteCharacterBodyImage(int character_id) { }
    public static Sprite? GetSpriteCharacterBodyImage(int character_id) => null;
    public static Texture? GetTextureAlphaCharacterBodyImage(int character_id) => null;
    public static void LoadSpriteSpiritImage(int spirit_id) { }
    public static Sprite? GetSpriteSpiritImage(int spirit_id) => null;
    public static Texture? GetTextureAlphaSpiritImage(int spirit_id) => null;
    public static void LoadSpriteSpiritImageBG(int spirit_id) { }
    public static Sprite? GetSpriteSpiritImageBG(int spirit_id) => null;
    public static void LoadSpriteElementImageBG(int element) { }
    public static Sprite? GetSpriteElementImageBG(int element) => null;
    public static void LoadSpriteEggImage(int land_id) { }
}
