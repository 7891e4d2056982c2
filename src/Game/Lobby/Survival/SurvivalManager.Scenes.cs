namespace Game.Lobby;

using static SurvivalSceneController;

/// <summary>Into the survival, and out of it.</summary>
public sealed partial class SurvivalManager
{
    private readonly SurvivalSceneController sceneCtrl = new();

    public void SetScene(SceneType scene) => sceneCtrl.SetScene(scene);

    public void LeaveSurvival() => SetScene(SceneType.NONE);

    /// <summary>A match waits for the player: he may call it off.</summary>
    public void AskToLeave() => Show_CommonPopup(
        $"{UIHelper.GetLocalSwitchUI(UI_MESSAGE.SurvivalCallOff)}\n{UIHelper.GetLocalSwitchUI(UI_MESSAGE.SurvivalCallOffAsk)}",
        E_BUTTONSTYLE.BUTTON_OKCANCEL, LeaveSurvival);

    /// <summary>Calls the match off. Once the server holds the player to it, everything stays as it is.</summary>
    public void LeaveSurvivalRequest(SurvivalMatchController match) => SurvivalLobbyRpcHelper.MatchRequestCancel(failure =>
    {
        if (failure is Orin2Exception { ErrorCode: ContentsErrorCode.SurvivalMatchDoesnotCancle })
        {
            sceneCtrl.Resume(match);
            return;
        }
        // Its last second would still lead into the battle.
        StopCountDown();
        Forget();
        LobbyTopHud.FetchBelongings();
        match.Next();
    });

    /// <summary>The match is over for the player; he stands in the survival's lobby again.</summary>
    public void Forget()
    {
        SurvivalUtil.Set_MatchRequestedFlag(false);
        SurvivalUtil.LeaveSurvivalMatch();
        SurvivalUtil.Clear_Cache();
        Clear_All();
    }

    /// <summary>The last seconds are counted there, wherever the player has gone meanwhile.</summary>
    public void Show_CombackSurvivalForm()
    {
        if (UIManager.BaseScene is var root && root && root.currentForm.OrNull()?.Type != EFormType.SurvivalForm)
            StartRoutine(root.AsyncShowFormType(EFormType.SurvivalForm, null));
    }

    /// <summary>Puts the survival's look on the player's own rider and his mount.</summary>
    public void Init_SurvivalMatchingModel()
    {
        if (SurvivalUtil.SurvivalMyInfo is not { } info) return;
        var (models, player) = (ModelManager.I, Cache.Me.SelectedPlayer!);
        var look = new NetLookInfo((int)player.BodyType, info.playerLook);
        if (models.MyCharacter is { } rider && rider.SkeletalSceneObject) models.ChangeMyPartWithCostumeCompulsion(look);
        else
        {
            models.MyCharacter = rider = models.CreateHumanModel(info);
            models.DicMyCharacters[Cache.Me.Account.LastPlayerId] = rider;
            (rider.accountId, rider.playeridx) = (player.AccountId, player.PlayerId);
        }
        if (models.MyVechicle is { } mount && mount.SkeletalSceneObject)
        {
            models.ChangeMyVechicleWithCostume(look);
            rider.vehicleModel = models.MyVechicle;
        }
        else models.MyVechicle = models.CreateVechicleModel(rider, look.vehicle);
        if (info.status.shield < 1) PvpPartsUtil.ReplaceParts(rider);
    }
}
