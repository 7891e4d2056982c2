namespace Game.Lobby;

/// <summary>The fights. Between two of them the lobby's flow looks for the next opponent.</summary>
public sealed class SurvivalInnerController : SurvivalBaseController
{
    public override void Start() => MainSceneManager.Instance!.StateControl.ChangeState(SceneStateId.SurvivalMatching);

    public override void Next() { }

    public override void Exit()
    {
        // A battle's scene is still seen, and takes itself down behind its loading screen.
        if (BattleSceneManager.Manager == null)
        {
            NetOrin2Util.TryDisconnectGameServer();
            BattleUtil.TryResetPlayerManager();
            BattleUtil.TryDestroyClientBattleController();
        }
        SurvivalManager.I.Forget();
        // An item that is worn but not in the bag must not hold the player in the survival.
        new ExceptionBarrier(static e => EngineLog.Write(e, "the own look after a survival")).Do(WearOwnLook);
        Detach(ModelManager.I.MyCharacter);
        Detach(ModelManager.I.MyVechicle);
        MainSceneManager.Instance.OrNull()?.StateControl.ChangeState(SceneStateId.Lobby);
    }

    private static void WearOwnLook()
    {
        if (ModelManager.I.MyCharacter is null || Cache.Me is not { SelectedPlayer: { } player, SelectedPlayerCostume: { } costume })
            return;
        var look = new NetLookInfo((int)player.BodyType, vt_PlayerCostume.GetPlayerLook(costume, Cache.Me.ListPlayerItem, player));
        ModelManager.I.ChangeMyPartWithCostumeCompulsion(look);
        ModelManager.I.ChangeMyVechicleWithCostume(look);
    }

    private static void Detach(FigureModel? figure) => figure?.SkeletalSceneObject.OrNull()?.Transform.MoveUnder(null, false);
}
