using Mossbell.Engine;

namespace Mossbell.Game;

// Sites on which the carpenter's people are at work. Nobody can order any work yet.
public sealed partial class TownBuildingManager
{
    public delegate void TouchedBuildingHomeDoorDelegate();

    /// <summary>The game's clock and the device's when the scene began: whole seconds go on from there.</summary>
    long mTimeInitServer, mTimeInitLocal;
    double mTimeCurrent, mTimePrev;

    // In universal time, so that neither summer nor a journey moves the works.
    double ReadClock() => mTimeInitServer + (TimeManager.Source.GetUtcNow().Ticks - mTimeInitLocal) / TimeSpan.TicksPerSecond;

    void ProcessNormal() { }

    static void SetupConstruction(int anchor_id, SceneObject node, long end_time) => Log.WarnOnce("Building works aren't shown yet.");
    static void SetupCompleteConstruction(int anchor_id, SceneObject node) => SetupConstruction(anchor_id, node, 0);

    public void DevelopBuilding(int anchor_id) { }
    public void ExtendBuilding(int anchor_id) => DevelopBuilding(anchor_id);
    public void Rebuilding(int anchor_id) => DevelopBuilding(anchor_id);
    public void TouchConstruction(int anchor_id, SceneObject touched_obj, TouchedBuildingHomeDoorDelegate func) { }
}
