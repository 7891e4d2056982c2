namespace Game.Battle;

/// <summary>Shows, hides and dresses the figures for the place where they are needed.</summary>
public static partial class ModelManagerUtil
{
    public static void MyModelSetActive(bool isShown)
    {
        ModelManager.I.MyVechicle?.SetModelActive(isShown);
        ModelManager.I.MyCharacter?.SetModelActive(isShown, "");
    }

    /// <summary>The legs of the player's own rider.</summary>
    public static void EnableBottomLayer(bool isOn) =>
        ModelManager.I.MyCharacter?.SkeletalSceneObject.Get<PlayerAnimationBattle>().OrNull()?.EnableBottom(isOn);

    /// <summary>Gives all riders and mounts the movements of the battle, or of the lobby.</summary>
    public static void ChangeModelAnimationData(GameStateManager.GameState state)
    {
        var models = ModelManager.I;
        for (var i = 0; i < models.GetHumanModelListCount; i++) ChangeRider(models.GetHumanModelElementInList(i), state);
        foreach (var mount in models.ListVehicleModel.Append(models.MyVechicle).Distinct()) ChangeAnim(mount?.SkeletalSceneObject, state);
        if (models.MyCharacter is { } mine) ChangeRider(mine, state);
    }

    /// <summary>A rider on his mount, ready for battle. Nobody lists him: he belongs to the decoy that he shows.</summary>
    public static SkeletalModel CreateSummonHumanEnemyModel(long acctIdx, long playerId, NetLookInfo costumeInfo)
    {
        var rider = ModelManager.I.CreateHumanModel(costumeInfo);
        var mount = ModelManager.I.CreateVechicleModel(rider, costumeInfo.vehicle)
            ?? throw new Orin2ClientException($"l_Item({costumeInfo.vehicle}) Not Found");
        (rider.accountId, rider.playeridx, rider.IsFacingCameraEnable) = (acctIdx, playerId, false);
        mount.Link(rider);
        SkeletalModel.InitializeTransform(mount.SkeletalSceneObject.Transform);
        ChangeAnim(mount.SkeletalSceneObject, GameStateManager.GameState.BATTLE);
        ChangeRider(rider, GameStateManager.GameState.BATTLE);
        rider.SkeletalSceneObject.Get<PlayerAnimationFacial>().OrNull()?.PlayBaseAnimation("Battle");
        return rider;
    }

    /// <summary>A hidden figure would not take them: it is shown for that moment.</summary>
    public static void ChangeAnim(SceneObject? figure, GameStateManager.GameState state)
    {
        if (!figure || figure.Get<AnimSwitch>() is var movements && !movements) return;
        var wasActive = figure.IsActive;
        figure.IsActive = true;
        movements.ChanageBaseAnimData(
            state == GameStateManager.GameState.BATTLE ? AnimationControllerType.BATTLE : AnimationControllerType.LOBBY);
        figure.IsActive = wasActive;
    }

    /// <summary>The player's own figures leave the battle before its scene ends.</summary>
    public static void ResetMyModels()
    {
        if (ModelManager.I.MyCharacter is not { } rider || rider.SkeletalSceneObject == null) return;
        rider.SkeletalSceneObject.Transform.MoveUnder(null, false);
        ModelManager.I.MyVechicle?.SkeletalSceneObject.Transform.MoveUnder(null, false);
        rider.SkeletalSceneObject.Get<PlayerAnimationFacial>().OrNull()?.PlayAnimationByName("Lobby");
    }

    /// <summary>A crossbow goes into the hand in which these movements hold it.</summary>
    private static void ChangeRider(SkeletalModel rider, GameStateManager.GameState state)
    {
        ChangeAnim(rider.SkeletalSceneObject, state);
        if (state == GameStateManager.GameState.BATTLE) rider.SetBattleAnimation();
        else rider.SetLobbyAnimation();
    }
}
