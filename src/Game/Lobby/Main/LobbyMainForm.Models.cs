namespace Game.Lobby;

/// <summary>The rider beside his mount, under the flag of his arena.</summary>
public sealed partial class LobbyMainForm
{
    private SceneObject? _FlagObject;
    private bool hasArrived;

    private static ModelManager Models => ModelManager.I;
    private static int ArenaId => ArenaShowUtil.GetArenaId(Player.ArenaRank);

    public override void InitModel()
    {
        if (modelGo == null) return;
        var rider = Models.MyCharacter = LoadCharacter();
        var mount = Models.MyVechicle = LoadMount(rider);
        var (figure, animal) = (rider.SkeletalSceneObject, mount.SkeletalSceneObject);
        mount.Unlink();
        animal.Get<VehicleRunEffect>().OrNull()?.EnableRunEffect(false);
        rider.IsFacingCameraEnable = false;
        OptionInfo.I.ResetShadows();
        Models.EnchantCheck(rider);

        var scene = MainSceneManager.Instance!;
        MainSceneManager.CameraHandler!.SetRootTransform(Place("DummyCameraRoot"));
        MainSceneManager.CameraHandler.SetTransform(Place("CameraStart"));
        Stand(figure, scene.CharacterModelHandler!, "Dummy_Character_Lobby");
        Stand(animal, scene.VehicleModelHandler!, "Dummy_Vehicle_Lobby");

        ModelManagerUtil.MyModelSetActive(true);
        ModelManagerUtil.ChangeModelAnimationData(GameStateManager.GameState.GOTO_LOBBY);
        figure.Get<PlayerAnimationFacial>().OrNull()?.PlayAnimationByName("Lobby");
        rider.PlaySkillAnimation(SkeletalModel.Human.StandEntryAnimation);
        animal.Require<PlayerAnimationLobby>().PlayAnimation(VehicleModel.Vehicle.IdleAnimation, null, 0);
        modelGo.Require<LobbyMainAction>().Init(this);
        RaiseFlag();
        rootMain!.StartRoutine(FollowResultWish());
    }

    /// <summary>After a loading screen the camp fades in when the rider stands in it: he comes a frame later, a long one.</summary>
    private IEnumerator Arrive()
    {
        hasArrived = true;
        rootMain!.ScreenFade(true, 0);
        try
        {
            yield return null;
            yield return null;
        }
        finally
        {
            if (rootMain) rootMain.ScreenFade(false, 0);
        }
    }

    /// <summary>
    /// These screens borrow the rider, who has only now dismounted. A wish beside another opening would be dropped: so the root waits for
    /// that one's end, since it outlives this screen.
    /// </summary>
    private IEnumerator FollowResultWish()
    {
        while (rootMain!.IsLoadingUI) yield return null;
        if (Me.LOBBY_RESULT == UserCache.ToBag) OnShowBag();
        else if (Me.LOBBY_RESULT == UserCache.ToSkills) OnShowSkill();
        else if (Me.LOBBY_RESULT == UserCache.ToDuels) CharDetailInfo.OpenDuels();
        Me.LOBBY_RESULT = 0;
    }

    private static SkeletalModel LoadCharacter()
    {
        var id = Player.PlayerId;
        var rider = Models.GetCharModel(id) ?? (Models.MyCharacter is { } mine && mine.playeridx == id ? mine : null);
        if (rider is null || Cache.Practice.SavedLook?.PlayerIdx != id)
            Cache.Practice.SavedLook = vt_PlayerCostume.GetPlayerLook(Me.SelectedPlayerCostume!, Me.ListPlayerItem, Player);
        rider ??= Models.CreateHumanModel(Player, Cache.Practice.SavedLook!);
        if (Models.GetCharModel(id) is null) Models.AddCharModel(id, rider);
        (rider.accountId, rider.playeridx) = (Player.AccountId, id);
        return rider;
    }

    private static VehicleModel LoadMount(SkeletalModel rider)
    {
        var mount = Models.GetCharVehicle(rider.playeridx)
            ?? rider.vehicleModel ?? Models.CreateVechicleModel(rider, rider.Costume.vehicle)!;
        Models.ChangeVehicleModel(rider.playeridx, mount);
        return mount;
    }

    private Transform Place(string name) => GetChildObj(modelGo!, name)!.Transform;

    private void Stand(SceneObject figure, ModelHandler stand, string place)
    {
        stand.SetLinkPoint(Place(place));
        stand.SetModel(figure);
    }

    private void RaiseFlag()
    {
        _FlagObject.OrNull()?.IsActive = false;
        _FlagObject = UIHelper.MakeArenaFlag(ArenaId, Place("Dummy_Flag"), 0);
        if (_FlagObject == null) return;
        _FlagObject.IsActive = true;
        SkeletalModel.InitializeTransform(_FlagObject.Transform);
        foreach (var part in _FlagObject.AllBelow<Transform>(true)) part.Owner.Layer = 0;
        _FlagObject.Require<AnimationWrapper>().PlayForMode();
    }
}
