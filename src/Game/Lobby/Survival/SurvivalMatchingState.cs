namespace Game.Lobby;

using static SurvivalUtil;

/// <summary>
/// Before each fight of a survival: the player waits in its room until the battle's server names the next opponent, or says how the run has
/// ended. That room has no way out before the end, so whatever fails or stays away here brings the main screen back.
/// </summary>
public sealed partial class SurvivalMatchingState(Component host, Action onMatchingComplete) : MatchUpState(host, null)
{
    private SurvivalMatchingRoomForm room = null!;
    private BattleSurvivalResult? battleResult;

    private static BaseFormScene Root => UIManager.BaseScene!;
    private static NetworkNevlinController Network => NetOrin2.NevlinController;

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
        else if (battleResult is not null) return;
        else if (answer.Failure is Orin2Exception refusal) Run(Tell(refusal, ExceptionCallback));
        else TellOfNetwork(Later(ExceptionCallback));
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

    /// <summary>Only the server ends the waiting.</summary>
    private IEnumerator WatchServer()
    {
        yield return Wait.Until(static () => SurvivalManager.I.IsServerGone);
        if (battleResult is null) TellOfNetwork(Later(ExceptionCallback));
    }
}
