namespace Game.Lobby;

using static SurvivalUtil;

/// <summary>
/// Before each fight of a survival: the player waits in its room until the battle's server names the next opponent, or says how the run has
/// ended. That room has no way out before the end, so whatever fails or stays away here brings the main screen back.
/// </summary>
public sealed class SurvivalMatchingState(Component host, Action onMatchingComplete) : MatchUpState(host, null)
{
    /// <summary>Seconds of real time in which he is seen alone in the saddle.</summary>
    private const float Suspense = 1;

    private SurvivalMatchingRoomForm room = null!;
    private StepRoutine? matchStart, countDown;
    private BattleSurvivalResult? battleResult;

    private static BaseFormScene Root => UIManager.BaseScene!;
    private static NetworkNevlinController Network => NetOrin2.NevlinController;

    private static ItemSubCategory OwnWeapon => (ItemSubCategory)(l_Weapon.Find(SurvivalMyInfo!.playerLook.WeaponLook)
        ?? throw new BattleSceneStateControllerException("The survival's own look has no weapon")).SubCategory;

    public override void OnException(Exception e)
    {
        base.OnException(e);
        Run(Tell(e, ExceptionCallback));
    }

    protected override IEnumerator Steps()
    {
        battleResult = null;
        // A screen that the player has just chosen stands before another can open.
        yield return Wait.Until(static () => !Root.IsLoadingUI);
        Root.ClearDialog();
        Set_SurvivalState(SURVIVAL_STATE.BATTLE_MATCH);
        if (Root.ShowFormType(EFormType.SurvivalMatchingRoomForm, false) is not SurvivalMatchingRoomForm opened)
            throw new BattleSceneStateControllerException("The survival's room does not open");
        room = opened;
        room.Init_BattleDefault();
        MainStorage.EnemyVehicleModel = null;
        ModelManagerUtil.EnableBottomLayer(false);
        AnteroomAndMatchingLogic.InitMatchUp();
        AnteroomAndMatchingLogic.ShowStartMatchingView();
        ResourceLoader.RemoveBattleSurvivalSceneBundle();
        Run(SurvivalMatchOutWatch());
        yield return null;

        Network.RequestConnectToBattle(Later<bool>(isConnected =>
        {
            if (isConnected) RequestStart();
            else TellOfNetwork(Later(ExceptionCallback));
        }));
    }

    protected override void OnDirectExit()
    {
        base.OnDirectExit();
        EnableSaddleAnimation(ModelManager.I.MyVechicle, true);
    }

    private static void ExceptionCallback()
    {
        SurvivalManager.I.LeaveSurvival();
        AnteroomAndMatchingLogic.MatchCancel();
    }

    private void RequestStart()
    {
        (Cache.Status.CurrentBattleMode, Cache.Status.modeId) = (BattleMode.Survival, 0);
        BattleUtil.CreateBattleRpcs();
        BattleUtil.CreateClientBattleController();
        BattleUtil.InitSurvivalBattleController();
        var onOpponent = Later<(SurvivalUserData, ESurvivialMatchRequestType)>(OnSurviveBattleStart);
        MainStorage.ClientBattleController!.OnSurviveBattleStart += (opponent, kind) => onOpponent((opponent, kind));
        var onAnswer = Later<(SurvivalBattleStartRequestResult?, Exception?)>(OnStartAnswer);
        SurvivalBattleRpcHelper.BattleStartRequset((start, failure) => onAnswer((start, failure)));
    }

    private void OnStartAnswer((SurvivalBattleStartRequestResult? Start, Exception? Failure) answer)
    {
        if (answer.Start is { } start) Begin(start);
        // A run that is over begins nothing any more.
        else if (battleResult is null) Run(Tell(answer.Failure!, ExceptionCallback));
    }

    private void Begin(SurvivalBattleStartRequestResult start)
    {
        Set_MyInfo(start.mUserData);
        Set_SurvivalMyEquipItem();
        SurvivalStartTime = start.survivalStartDate;
        SurvivalLimitTime = SurvivalStartTime.AddSeconds(l_SystemVariable.GetData<int>(SystemVariable.SurvivalTimeOutSec));
        Run(WatchServer());
        SurvivalManager.I.Start_LifeTimer();
        SurvivalManager.I.Init_SurvivalMatchingModel();
        var isOver = battleResult is not null;
        room.Init_MyInfo(isOver);
        EnableSaddleAnimation(ModelManager.I.MyVechicle, false);
        AnteroomAndMatchingLogic.ShowWaitMatchingView(isOver);
    }

    private void OnSurviveBattleStart((SurvivalUserData Rider, ESurvivialMatchRequestType Kind) opponent)
    {
        if (battleResult is not null) return;
        Set_EnemyInfo(opponent.Rider, opponent.Kind);
        host.StopRoutine(matchStart);
        matchStart = Run(SurviveBattleStartWait(opponent.Rider));
    }

    private IEnumerator SurviveBattleStartWait(SurvivalUserData opponent)
    {
        yield return Wait.Until(static () => AnteroomAndMatchingLogic.IsRidingComplete);
        yield return Wait.RealSeconds(Suspense);
        room.Init_FindEnemy();
        Cache.Room.MyMatchType = MatchType.Survival;
        Confront(opponent.player, opponent.profile.ArenaPoint, () => BuildOpponent(opponent),
            mount => AnteroomAndMatchingLogic.ShowMatchedView(opponent, mount, OwnWeapon));
        countDown = Run(GotoBattleCountDown());
    }

    private static VehicleModel BuildOpponent(SurvivalUserData opponent)
    {
        var mount = ModelManagerUtil.CreateAndAddMatchedUserModel(opponent);
        if (opponent.status.shield < 1) PvpPartsUtil.ReplaceParts(ModelManager.I.HumanEnemySkeletalModel!);
        return mount;
    }

    /// <summary>Three, two, one.</summary>
    private IEnumerator GotoBattleCountDown()
    {
        for (var second = 3; second > 0; second--)
        {
            yield return Wait.RealSeconds(1);
            room.CountDown(second);
        }
        yield return Wait.RealSeconds(2);
        LeaveStage();
        EnableSaddleAnimation(MainStorage.EnemyVehicleModel, true);
        ModelManager.I.HumanEnemySkeletalModel?.SetBattleAnimation();
        onMatchingComplete();
    }

    /// <summary>Others may end the run while the player waits, or have ended it while he came back from his last fight.</summary>
    private IEnumerator SurvivalMatchOutWatch()
    {
        while ((battleResult = Get_SurvivalBattleResult()) is null) yield return null;
        host.StopRoutine(matchStart);
        host.StopRoutine(countDown);
        AnteroomAndMatchingLogic.HideMatchPaper();
        ResetReverseTransform();
        ModelManager.I.UnloadArrows();
        ModelManagerUtil.FreeOtherRiders();
        room.OnStopingMatching(battleResult);
    }

    /// <summary>Only the server ends the waiting.</summary>
    private IEnumerator WatchServer()
    {
        yield return Wait.Until(static () => SurvivalManager.I.IsServerGone);
        if (battleResult is null) TellOfNetwork(Later(ExceptionCallback));
    }
}
