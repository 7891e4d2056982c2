namespace Game.Lobby;

using static SkeletalModel.Human;

/// <summary>A matching's stage, in two halves with a camera each: the player on the left, his opponent on the right.</summary>
public sealed class MatchSceneView : Component
{
    private const float Fade = 0.1f;
    /// <summary>The share of the mounting after which his feet are in the stirrups.</summary>
    private const float InStirrups = 0.49f;

    public ClipPlayer LAnimation, RAnimation;
    /// <summary>The land passes only while the mount runs.</summary>
    public RoadMotor LRoad, RRoad;
    public Transform LCharacterDummy, RCharacterDummy, LVehicleDummy, RVehicleDummy;
    /// <summary>In the opponent's place: anybody, and the outlines of the two builds.</summary>
    public SceneObject MatchPaper, HNPaper, HSPaper;
    /// <summary>The backgrounds, by arena.</summary>
    public List<Material> ArenaMat = [];
    public MeshRenderer EnemyMeshRenderer, PlayerMeshRenderer;

    private StepRoutine? LCoroutine;

    /// <summary>The player sits in the saddle.</summary>
    public bool IsRidingComplete { get; private set; }

    private static ModelManager Models => ModelManager.I;

    public void Init()
    {
        IsRidingComplete = false;
        MainSceneManager.Instance.OrNull()?.SetLightSetting(ELightSettingType.Match);
    }

    public void SettingBackGround()
    {
        var rank = ReplayManager.I.MeThen?.ArenaRank ?? Cache.Me.SelectedPlayer!.ArenaRank;
        EnemyMeshRenderer.Material = PlayerMeshRenderer.Material = ArenaMat[ArenaShowUtil.GetArenaId(rank)];
    }

    /// <summary>Its two pictures fill the window: the lobby's land is not drawn behind them.</summary>
    public void SetMatchMode()
    {
        Owner.IsActive = true;
        MainSceneManager.CameraHandler?.SetActive(false);
    }

    /// <summary>Hides the stage, and gives the figures back as they came.</summary>
    public void SetReadyShopView()
    {
        Owner.IsActive = false;
        MainSceneManager.Instance.OrNull()?.SetLightSetting(ELightSettingType.Lobby);
        MainSceneManager.CameraHandler?.SetActive(true);
        Models.UnloadArrows();
        Dismiss(Models.MyCharacter, Models.MyVechicle);
        Dismiss(Models.HumanEnemySkeletalModel, MainStorage.EnemyVehicleModel);
    }

    /// <summary>Removes the stage; nobody who stands on it goes with it.</summary>
    public void Dismantle()
    {
        if (Owner.IsActive) SetReadyShopView();
        SceneObjectAllocator.DestroyModel(Owner);
    }

    /// <summary>The player mounts and waits.</summary>
    /// <param name="finished">Nobody is looked for any more.</param>
    public void MatchWaitView(bool finished)
    {
        Show(finished ? null : MatchPaper);
        LRoad.IsOn = RRoad.IsOn = IsRidingComplete = false;
        var (rider, mount) = (Models.MyCharacter!, Models.MyVechicle!);
        mount.Unlink();
        Stand(rider, LCharacterDummy, mount, LVehicleDummy);
        rider.PlayAnimation(RideAnimation, Fade, LrideComplete);
        mount.PlayAnimation(RideAnimation, Fade);
        StopRoutine(LCoroutine);
        LCoroutine = StartRoutine(SetVehicleSaddle(rider, mount));
        LAnimation.Play("Match_Ride");
        RAnimation.Play("Match_Search");
    }

    /// <summary>A build that has no outline leaves what is shown.</summary>
    public void ShowMatchPaper(BodyType bodyType)
    {
        if (bodyType is BodyType.Normal or BodyType.Small) Show(bodyType == BodyType.Normal ? HNPaper : HSPaper);
    }

    public void HideMatchPaper() => Show(null);

    /// <summary>Both gallop with their weapons in hand. The opponent's figures have been built.</summary>
    public void MatchUpView()
    {
        HideMatchPaper();
        var (me, enemy, mount) = (Models.MyCharacter!, Models.HumanEnemySkeletalModel!, MainStorage.EnemyVehicleModel!);
        Stand(enemy, RCharacterDummy, mount, RVehicleDummy);
        Gallop(enemy, mount);
        Gallop(me, Models.MyVechicle!);
        // A single crossbow's bolt would lie in the hand that is empty in this pose.
        if (PoseOf(enemy) != MatchRCBowAnimation) Models.SettingEnemyArrow(enemy.WeaponKind);
        if (PoseOf(me) != MatchRCBowAnimation) Models.SettingMyArrow(me.WeaponKind);
        LRoad.IsOn = RRoad.IsOn = IsRidingComplete = true;
        RAnimation.Play("Match_Enemy");
        LAnimation.Play("Match_Player");
    }

    private static string PoseOf(SkeletalModel rider) => rider.WeaponKind switch
    {
        ItemSubCategory.Crossbow or ItemSubCategory.RepeatCrossbow => MatchRCBowAnimation,
        ItemSubCategory.HandCrossbow => MatchHCBowAnimation,
        _ => MatchBowAnimation,
    };

    private static void Stand(SkeletalModel rider, Transform riderPlace, VehicleModel mount, Transform mountPlace)
    {
        rider.IsFacingCameraEnable = false;
        foreach (var (figure, place) in new (FigureModel, Transform)[] { (rider, riderPlace), (mount, mountPlace) })
        {
            figure.SkeletalSceneObject.Transform.MoveUnder(place, false);
            SkeletalModel.InitializeTransform(figure.SkeletalSceneObject.Transform);
            figure.SkeletalSceneObject.IsActive = true;
            ModelManagerUtil.ChangeAnim(figure.SkeletalSceneObject, GameStateManager.GameState.GOTO_LOBBY);
            figure.GetPlayerCollider.OrNull()?.EnableColliders(false);
        }
        SetRunEffect(mount, false);
    }

    private static void Gallop(SkeletalModel rider, VehicleModel mount)
    {
        // These poses hold a crossbow as the battle does.
        rider.SetBattleAnimation();
        rider.PlayAnimation(PoseOf(rider), Fade);
        mount.PlayAnimation(VehicleModel.Vehicle.MatchAnimation, Fade);
        mount.Link(rider);
        SetRunEffect(mount, true);
    }

    private static void SetRunEffect(VehicleModel mount, bool isOn) =>
        mount.SkeletalSceneObject.Get<VehicleRunEffect>().OrNull()?.EnableRunEffect(isOn);

    private static IEnumerator SetVehicleSaddle(SkeletalModel rider, VehicleModel mount)
    {
        yield return Wait.Until(() => rider.GetCurrentLobbyAnimatorInfo() is { Time: >= InStirrups } state && state.Is(RideAnimation));
        mount.LinkStirrupBeh(rider);
    }

    private void Dismiss(params FigureModel?[] figures)
    {
        foreach (var figure in figures)
        {
            if (figure is null || !figure.SkeletalSceneObject) continue;
            figure.GetPlayerCollider.OrNull()?.EnableColliders(true);
            var place = figure.SkeletalSceneObject.Transform;
            // A rider in the saddle goes with his mount.
            if (place.Parent && place.Parent.Get<LinkPoint>()) continue;
            place.MoveUnder(null, false);
            if (figure is VehicleModel mount) SetRunEffect(mount, false);
            figure.SkeletalSceneObject.IsActive = figure == MainStorage.EnemyVehicleModel;
        }
    }

    /// <summary>He rides off at an easy pace, unless the opponent has come meanwhile.</summary>
    private void LrideComplete()
    {
        if (!this || !Owner.IsActive || IsRidingComplete) return;
        var (rider, mount) = (Models.MyCharacter!, Models.MyVechicle!);
        mount.LinkWithOutStirrupBeh(rider);
        rider.SetBattleAnimation();
        rider.PlayAnimationDirect(PoseOf(rider));
        mount.PlayAnimation(VehicleModel.Vehicle.LobbyRunAnimation, Fade);
        LRoad.IsOn = IsRidingComplete = true;
    }

    private void Show(SceneObject? shown)
    {
        foreach (var paper in new[] { MatchPaper, HNPaper, HSPaper }) paper.IsActive = paper == shown;
    }
}
