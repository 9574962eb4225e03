using Mossbell.Engine;

namespace Mossbell.Game;

public sealed partial class MyTownManager
{
    static int TownMusic => CMapCategoryData.GetData(CMapCategoryData.MAP_CATEGORY.MAP_TOWN).mSoundBgmResourceId;
    static void LoadHud() { }
    void InitializeHud() { }
    void InitializeMenu() { }
    void ShowSymbolButton(bool isShown, bool atOnce) { }
    void SetMenuEnable(bool isEnabled) { }
    public void SetEnableAlwaysUI(bool value) { }
    public void SetWaittingUI()
    {
        mCameraController.SetCameraMoveMode(false);
        mStateManager.SetNextState(MYTOWN_STATE.WAITING_UI);
    }
    public void Resumption()
    {
        mCameraController.SetCameraMoveMode(true);
        mStateManager.SetNextState(MYTOWN_STATE.NORMAL);
        SoundManager.PlayBGM_CrossFade(TownMusic, MusicFade);
    }
    public void ResumptionCarpenterAndFurniture() => Resumption();
    void ProcessInfo() => Resumption();
    void BeginFreePlay() { }
    public void OpenShortcutTime(int anchor, Action? after) { }
    public bool CheckGetSymbolLayoutObject() => false;
    void CheckOgre() { }
}
