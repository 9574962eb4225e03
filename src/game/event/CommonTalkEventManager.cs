using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>Talks with the people of a town or a house. Until they have words, they turn to the player.</summary>
public sealed partial class CommonTalkEventManager
{
    public enum EVENT_TYPE { COMMON_TALK, REQUEST, LOVELITY_LEVELUP }

    public delegate void OpenSettleMapDelegate(CarpenterWindowManager.SettleDelegate build_func, CarpenterWindowManager.ClosedDelegate? close_func);
    public delegate void SetBuildingDelegate(int anchor_id, int building_id, int character_species);
    public delegate bool CheckSymbolTutorialDelegate();

    /// <summary>Whom the player touched.</summary>
    public Collider? mSelectedCollider;
    /// <summary>A talk is going on.</summary>
    public bool mIsUpdate { get; private set; }

    public void LoadResource() { }
    public void Initialize(OpenSettleMapDelegate? open_settle_map, SetBuildingDelegate? set_building, CheckSymbolTutorialDelegate? check_symbol_tutorial) { }
    public void Update() { }

    public void SetStateLoading(EVENT_TYPE type)
    {
        Log.WarnOnce("People have nothing to say yet.");
        mSelectedCollider.Alive()?.Object.Get<TownCharacterController>()?.SetStateTurnToCamera();
    }
}
