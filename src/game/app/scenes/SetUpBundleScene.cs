using Mossbell.Engine;
using static Mossbell.Game.DefineResource;
using static Mossbell.Game.DefineUI;

namespace Mossbell.Game;

public sealed class SetUpBundleScene : Component
{
    protected override void OnCreate() => new SetUpBundleSceneManager().Regist();
}

/// <summary>Loads the texts of the player's language and what all later scenes share, and makes a new game where there is none.</summary>
public sealed class SetUpBundleSceneManager : SceneBase
{
    const int LotteryTicket = 605001, FirstTickets = 15;

    public override void Init() => UIManager.CreateBaseUI();

    public override void LoadStart()
    {
        BinaryDataSetter.LoadText(GameMain.LANGUAGE);
        SoundResourceManager.Load(CSceneData.SCENE.SET_UP);
    }

    public override bool Loading()
    {
        ResourceLoader.UpdateInHaste();
        return ResourceLoader.IsEndAll();
    }

    public override void LoadEnd()
    {
        BinaryDataSetter.SetupText(GameMain.LANGUAGE);
        PreparePlayer(PlayerManager.GetPlayerDataManager()!);
        SceneStateManager.ChangeScene(DefineScene.SCENE.TITLE);
    }

    static void PreparePlayer(PlayerDataManager player)
    {
        if (!player.CheckPlayerData() || !player.IsInitialized())
        {
            player.CreatePlayerData();
            player.AddItemList([new() { item_id = LotteryTicket, num = FirstTickets }]);
        }
        else if (player.GetLotteryTicketOld() is > 0 and var tickets)
        {
            player.AddItemList([new() { item_id = LotteryTicket, num = tickets }]);
            player.SetLotteryTicket(0);
        }
    }
}
