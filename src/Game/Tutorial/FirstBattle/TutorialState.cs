/*
 * Swaps the lobby's figures for the two riders, loads the actors, plays the opening and starts the
 * fight. It needs BattleTutorial.tutoData, which StartBattleTutorial fills before it changes the
 * scene. EnterRoom runs OnNetworkJoin, which ends by playing the opening; OnEndOpeningCutscene
 * then passes GetReady and BeginFight on as callbacks.
 */
namespace Game.Tutorial;

/// <summary>Carries the first battle through its opening. From there a <see cref="FirstBattlePanel"/> leads it, and ends it.</summary>
public sealed class TutorialState(Component host, Action onEndBattleLoading) : BattleStateController(host, SceneStateId.GotoLobby)
{
    public override void OnException(Exception e)
    {
        RpcExceptionHandling.ShowCommonPopup(e);
        base.OnException(e);
    }

    protected override void EnterRoom()
    {
        var data = BattleTutorial.I.tutoData!;
        // Must come before the partner's model is made, because it releases the ModelManager.
        MyTutorialCharacterSetting(data.Me);
        var (partner, user) = (data.Enemy.SelectedPlayer!, data.Enemy);
        var look = vt_PlayerCostume.GetPlayerLook(user.SelectedPlayerCostume!, user.ListPlayerItem, partner);
        // Stays in MainStorage beyond this state, until LeaveFirstBattle clears it.
        MainStorage.EnemyVehicleModel = ModelManagerUtil.CreateAndAddMatchedUserModel(partner, look, partner.AccountId, partner.PlayerId);
        MainStorage.EnemyVehicleModel.Link(ModelManager.I.HumanEnemySkeletalModel!);
        BattleUtil.TakeRoom(data.Room, 0);
        Run(OnNetworkJoin());
    }

    protected override void OnEndOpeningCutscene()
    {
        BattleUtil.SetBattleUIReadyMode();
        BgmUtil.PlayBattleNormalBgm();
        MoveUtil.ReadyMove();
        MoveUtil.StartMove();
        BattleUtil.SetBattleUIFightMode(Later(GetReady), Later(BeginFight), true);
    }

    /// <summary>The lobby's figures make way for one that holds the lent weapon.</summary>
    private static void MyTutorialCharacterSetting(UserCache me)
    {
        ModelManager.Release();
        OfflineProxyBattleLoaderHelper.CreateMyModels(me);
    }

    private IEnumerator OnNetworkJoin()
    {
        SoundController.I.Prepare("PVP");
        // The opening must not play before the actors are loaded and that frame has ended.
        yield return LoadActors();
        BgmUtil.PlayArenaBgm();
        yield return Wait.FrameEnd;
        PlayOpening();
    }

    private void GetReady()
    {
        BattleUtil.InitBattleMap();
        BattleUtil.MoveStart();
        BattleUtil.ReadyClientBattleController();
        BattleUIManager.I.SetFightMode();
        Clock.Scale = 1;
        // Called last, so that whoever gave the callback finds map, movement and fight display
        // already set up.
        onEndBattleLoading();
    }

    private static void BeginFight()
    {
        BattleUtil.CallbackPlayerOnBattleStart();
        BattleUtil.StartClientBattleController();
    }
}
