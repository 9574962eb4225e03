namespace Mossbell.Game;

/// <summary>The plots of the shrine, the farm and the mine, three each, and the shrine's cooking.</summary>
public sealed partial class PlayerDataManager
{
    public PlayerHokoraFlowerParameter GetHokoraFlowerParam(int num) => mPlayerData.mHokoraFlowerParam[num];
    public void SetHokoraFlowerParam(PlayerHokoraFlowerParameter param, int num) => mPlayerData.mHokoraFlowerParam[num] = param;
    public PlayerFarmHillParameter GetFarmHillParam(int num) => mPlayerData.mFarmHillParam[num];
    public void SetFarmHillParam(PlayerFarmHillParameter param, int num) => mPlayerData.mFarmHillParam[num] = param;
    public PlayerMineDepositParameter GetMineDepositParam(int num) => mPlayerData.mMineDepositParam[num];
    public void SetMineDepositParam(PlayerMineDepositParameter param, int num) => mPlayerData.mMineDepositParam[num] = param;

    /// <summary>In unix seconds; -1 when the recipe was never cooked.</summary>
    public long GetRecipeCookTimeLast(int recipe_id) => mPlayerData.mDictionaryRecipeCookTimeLast.GetValueOrDefault(recipe_id, -1);
    public void SetRecipeCookTimeLast(int recipe_id) => mPlayerData.mDictionaryRecipeCookTimeLast[recipe_id] = TimeSupervision.GetUnixTime();
}
