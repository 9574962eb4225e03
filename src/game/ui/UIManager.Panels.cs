/*
 * Hands out the shared panels, such as menus, status bar and transitions, making each at most once
 * per canvas it is found on. The getters only choose folder, name and setup, and GetPanel does the
 * work: it searches the canvas for a child of that name and otherwise copies the loaded template.
 * Setup runs just after the copy is made and not when the panel is found again. The templates must
 * be loaded before the first request.
 */
using Mossbell.Engine;
using static Mossbell.Game.DefineResource;

namespace Mossbell.Game;

/// <summary>
/// Panels that many scenes share. Each is made when it is first asked for and found again by its name. The index is the
/// canvas's place in the list: 0 for Canvas_01, the foremost, to 4 for Canvas_05.
/// </summary>
public static partial class UIManager
{
    /// <summary>
    /// FRONT is index 2, which is Canvas_03 and not the foremost canvas.
    /// </summary>
    const int MAIN = DefineUI.UI_CANVAS_MAIN_INDEX, FRONT = 2;

    /// <summary>
    /// The number is padded to two digits: id 3 asks for "UI_Window_Menu_03".
    /// </summary>
    public static SceneObject GetWindowMenu(int id, int panel_index = MAIN) =>
        GetPanel(panel_index, PATH_PREFAB_UI_COMMON, $"UI_Window_Menu_{id:00}", static panel => panel.GetOrAdd<UIWindowMenuController>().Initialize());

    public static SceneObject GetWindowBG(int panel_index = MAIN) => GetPanel(panel_index, PATH_PREFAB_UI_COMMON, "UI_Window_BG");
    public static SceneObject GetMessageSystem(int panel_index = FRONT) =>
        GetPanel(panel_index, PATH_PREFAB_UI_COMMON, "UI_Message_System", static panel => panel.GetOrAdd<UIMessageSystemController>().Initialize());
    public static SceneObject GetButtonReturn(int panel_index = MAIN) => GetPanel(panel_index, PATH_PREFAB_UI_COMMON, "UI_Button_Return");

    /// <summary>
    /// The caption is read when the panel is made; a panel found again keeps the text it has.
    /// </summary>
    public static SceneObject GetButtonSkip(int panel_index = MAIN) =>
        GetPanel(panel_index, PATH_PREFAB_UI_COMMON, "UI_Button_Skip", static panel => SetText(panel, "Controller/Button/Text_Button", GetCommonUIText(CCommonUiText.COMMON_UI_TEXT.UI_TEXT_BUTTON_SKIP)));

    public static SceneObject GetConnecting(int panel_index = MAIN) =>
        GetPanel(panel_index, PATH_PREFAB_UI_COMMON, "UI_Connecting", static panel => SetText(panel, "Controller/Text_Connecting", "Connecting..."));

    public static SceneObject GetSpiritGet(int panel_index) => GetPanel(panel_index, PATH_PREFAB_UI_SPIRIT, "UI_Spirit_Capture");
    public static SceneObject GetSpiritCapture() => GetSpiritGet(MAIN);
    public static SceneObject GetStatusBar(int panel_index = FRONT) =>
        GetPanel(panel_index, PATH_PREFAB_UI_COMMON, "UI_StatusBar", static panel => panel.GetOrAdd<UIStatusBarController>().Initialize());

    public static SceneObject GetButtonWorld(int panel_index = MAIN) => GetPanel(panel_index, PATH_PREFAB_UI_COMMON, "UI_Button_World");
    public static SceneObject GetButtonSpiritTalk(int panel_index = MAIN) =>
        GetPanel(panel_index, PATH_PREFAB_UI_SPIRIT, "UI_Button_SpiritTalk", static panel => panel.GetOrAdd<UIButtonSpiritTalkController>().Initialize());
    public static SceneObject GetButtonPhoto(int panel_index = MAIN) => GetPanel(panel_index, PATH_PREFAB_UI_COMMON, "UI_Button_Photo");
    public static SceneObject GetTransition(int id, int panel_index = MAIN) => GetPanel(panel_index, PATH_PREFAB_UI_COMMON, $"UI_Transition_{id:00}");

    /// <summary>Buttons take no press meanwhile. The indicator counts on the foremost canvas only.</summary>
    public static bool IsConnecting() => mListMaskPanel.Count > 0 && mListMaskPanel[0].Find("UI_Connecting") is { IsActive: true };

    /// <summary>
    /// The name serves as both the resource's file name and the key for finding the panel again.
    /// The same name on two canvases gives two separate panels.
    /// </summary>
    static SceneObject GetPanel(int panel_index, string folder, string name, Action<SceneObject>? setUp = null)
    {
        // An index outside the list gives null. Reuse depends on a parent to search, so pass the
        // index of an existing canvas.
        var parent = mListMaskPanel.ElementAtOrDefault(panel_index);
        if (parent?.Find(name) is { } known) return known;
        if (ResourceLoader.GetDataAsSceneObject(folder + name) is not { } template)
        {
            SystemLog.OutputLogError($"The panel {name} isn't loaded.");
            // A bare object keeps the result non-null for callers; setUp is skipped, as there is
            // nothing to set up.
            return new SceneObject(name, parent, true);
        }
        var panel = template.Instantiate(parent);
        // Find searches for exactly this name at the next request, so the copy must carry it.
        panel.Name = name;
        setUp?.Invoke(panel);
        return panel;
    }

    static void SetText(SceneObject panel, string path, string text)
    {
        // A missing child or Text component is passed over silently.
        if (panel.Find(path)?.Get<Text>() is { } label) label.Value = text;
    }
}
