using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>In the town it has one piece to place: the landmark on the green.</summary>
public sealed partial class LayoutObjectPlacement
{
    /// <summary>They mark the tiles on which a piece can stand, and can't.</summary>
    public const string PATH_PANEL_VALID = DefineResource.PATH_PREFAB_COMMON + "CustomPanel/panel_valid", PATH_PANEL_INVALID = DefineResource.PATH_PREFAB_COMMON + "CustomPanel/panel_invalid";

    public delegate void GetSymbolDelegate(out int symbol_id);
    public delegate void SetSymbolDelegate(int symbol_id);

    /// <summary>A piece in one of its colours.</summary>
    public readonly record struct ColorObjData(int layout_obj_id, int color);

    public AreaCameraController? mCameraController;
    public Transform? mTownSymbolAnchor;

    public void SetFuncAndLoadLayoutResource(GetSymbolDelegate reader, SetSymbolDelegate writer) { }
    public void Initialize() { }
    public void Execute() { }
    public void InstantiateLayoutAll(bool is_town, List<ColorObjData>? only) { }
    public void PlaceSymbol(int layout_obj_id) => Log.WarnOnce("The landmark can't be placed yet.");
    public void ChangeSEVolume(int instance_id, float volume) { }
}
