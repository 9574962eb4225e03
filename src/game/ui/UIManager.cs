using System.Numerics;
using Mossbell.Engine;
using static Mossbell.Game.DefineUI;

namespace Mossbell.Game;

public static partial class UIManager
{
    public static UIAtlasManager AtlasManager { get; } = new();

    public static void LoadResource() { }
    public static void Initialize() { }
    public static void CreateBaseUI() { }
    public static void CleanUpManager() { }

    public static UIClassBase? Load(UI_CALL_DEFINITION called_ui) => null;
    public static UIClassBase? Open(UI_CALL_DEFINITION called_ui) => null;
    public static void Close(UI_CALL_DEFINITION called_ui) { }
    public static bool IsClosed(UI_CALL_DEFINITION called_ui) => false;
    public static bool IsClosedAll() => true;

    /// <summary>3 is the foremost canvas, 0 the main one, -1 the one behind it.</summary>
    public static SceneObject? GetCanvas(int num = 0) => null;
    public static SceneObject? GetMaskPanel(int num = 0) => null;
    public static SceneObject GetUI3dModel() => null!;
    public static SceneObject GetUiCamera() => null!;
    public static SceneObject GetUiFrontCamera() => null!;
    public static Vector2 GetCanvasPosition(int num, SceneObject target) => default;
    public static float GetCanvasWidth() => Canvas.Resolution.X;
    public static float GetCanvasHeight() => Canvas.Resolution.Y;
    public static float GetCanvasResolutionX() => Canvas.Resolution.X;
    public static float GetCanvasResolutionY() => Canvas.Resolution.Y;

    public static void SetButtonDown(bool is_down) { }
    public static bool TryButtonDown() => false;
    public static void SetPreventRaycastUiDown(bool is_down) { }
    public static bool TryPreventRaycastUiDown() => false;

    // Shared panels; the index is the canvas's place in the list, 0 being the foremost.
    public static SceneObject GetWindowMenu(int id, int panel_index = 3) => null!;
    public static SceneObject GetWindowBG(int panel_index = 3) => null!;
    public static SceneObject GetMessageSystem(int panel_index = 2) => null!;
    public static SceneObject GetButtonReturn(int panel_index = 3) => null!;
    public static SceneObject GetButtonSkip(int panel_index = 3) => null!;
    public static SceneObject GetConnecting(int panel_index = 3) => null!;
    public static SceneObject GetSpiritGet(int panel_index) => null!;
    public static SceneObject GetSpiritCapture() => null!;
    public static SceneObject GetStatusBar(int panel_index = 2) => null!;
    public static SceneObject GetButtonWorld(int panel_index = 3) => null!;
    public static SceneObject GetButtonSpiritTalk(int panel_index = 3) => null!;
    public static SceneObject GetButtonPhoto(int panel_index = 3) => null!;
    public static SceneObject GetTransition(int id, int panel_index = 3) => null!;
    public static bool IsConnecting() => false;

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

    public static Color GetFurnitureColor(int layout_obj_id, int color_num) => Color.White;
    public static string GetFurnitureColorName(int layout_obj_id, int color_num) => "";

    public static string ConvertTagText(string convert_text) => convert_text;
    public static string ConvertReturnGiftText(string convert_text, int gift_item_id, int return_gift_item_id, int return_gift_item_num) => convert_text;
    public static string ConvertLandText(string convert_text, int land_id) => convert_text;
    public static string ConvertTextQuestionMark(string convert_text) => convert_text;
}
