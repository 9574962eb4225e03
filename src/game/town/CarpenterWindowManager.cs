/*
 * Lets a visit to the carpenter end as soon as it begins. SetShopFrontTop opens the shop through
 * the base class, whose next Update reports it closed through the callback given to Initialize, so
 * Initialize has to come first.
 */
namespace Mossbell.Game;

/// <summary>The carpenter's counter, from which everything is built.</summary>
public sealed partial class CarpenterWindowManager : ClosedShop
{
    public delegate void BuildDelegate(int anchor_id);
    public delegate void ExtendDelegate(int anchor_id);
    public delegate void RelocateDelegate(int src_anchor_id, int dest_anchor_id);
    public delegate void RebuildingDelegate(int anchor_id);
    public delegate void BuildEventDelegate(TownBuildingEventManager.StartDelegate? end_fade_wait_func, TownBuildingEventManager.EndDelegate? end_func);
    public delegate void GoHomeDelegate();
    public delegate void ClosedDelegate();
    public delegate void SettleDelegate(int anchor_id);

    /// <summary>
    /// The lambda turns the ClosedDelegate into the Action that the base class takes, and a null
    /// closed_func simply does nothing.
    /// </summary>
    public void Initialize(BuildDelegate? build_func, ExtendDelegate? extend_func, RelocateDelegate? relocate_func, RebuildingDelegate? rebuilding_func,
        BuildEventDelegate? build_event_func, GoHomeDelegate? home_func, ClosedDelegate? closed_func, long network_request_local_time) =>
        Initialize(() => closed_func?.Invoke());

    /// <summary>
    /// Calling close_func happens later, in Update, not within this call.
    /// </summary>
    public void SetShopFrontTop(bool is_open, bool is_first) => Open();

    /// <summary>For somebody who looks for a house: the player chooses it on the map.</summary>
    public void SetCarpenterMapSettleInEvent(SettleDelegate settle_func, ClosedDelegate? close_func) => close_func?.Invoke();
}
