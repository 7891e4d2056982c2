namespace Game.Lobby;

/// <summary>Asks for a place in a group, and follows how it fills, until the last seconds before the first fight are counted.</summary>
public sealed class SurvivalMatchController : SurvivalBaseController
{
    /// <summary>Seconds for the server to name a group; the player can do nothing else meanwhile.</summary>
    private const float Patience = 60;

    private SurvivalNotiRpcProcessor? heard;

    private static SurvivalManager Run => SurvivalManager.I;

    /// <summary>The lobby is there to lead him into a run, which has not begun.</summary>
    private bool IsLed => heard is not null && !SurvivalUtil.bInnerBattle && NetOrin2.NevlinController.LobbyConnected;

    /// <summary>Twice is as once.</summary>
    private bool RpcEvent
    {
        set
        {
            heard?.OnSurviveMatchComplete -= OnComplete;
            heard?.OnSurviveUserMatchJoin -= OnJoin;
            heard?.OnSurviveUserMatchOut -= OnOut;
            heard?.OnSurviveUserMatchExpired -= OnExpired;
            heard?.OnSurviveUserMatchCountDownFirst -= OnCountDownFirst;
            heard?.OnSurviveUserMatchCountDownSecond -= OnCountDownSecond;
            heard = value ? Rpc.I.survivalNotiRpcProcessor : null;
            heard?.OnSurviveMatchComplete += OnComplete;
            heard?.OnSurviveUserMatchJoin += OnJoin;
            heard?.OnSurviveUserMatchOut += OnOut;
            heard?.OnSurviveUserMatchExpired += OnExpired;
            heard?.OnSurviveUserMatchCountDownFirst += OnCountDownFirst;
            heard?.OnSurviveUserMatchCountDownSecond += OnCountDownSecond;
        }
    }

    public override void Start()
    {
        RpcEvent = true;
        if (SurvivalUtil.IsMatchingAlreadyRequested) return;
        UIManager.I.ShowLoadingView(false);
        SurvivalUtil.Set_MatchRequestedFlag(true);
        SurvivalLobbyRpcHelper.MatchRequest(PVEUseItem.Affordable(), failure =>
        {
            if (failure is null)
            {
                // Arrows and missing battle items are paid at once, and the player may go shopping while he waits.
                LobbyTopHud.FetchBelongings();
                Run.StartRoutine(AwaitGroup());
                return;
            }
            RpcEvent = false;
            StopWaiting();
            Run.LeaveSurvival();
        });
    }

    /// <summary>It hears on until the server agrees: a match that cannot be called off goes on.</summary>
    public override void Exit() => Run.LeaveSurvivalRequest(this);

    public override void Next() => RpcEvent = false;

    private IEnumerator AwaitGroup()
    {
        var end = Clock.RealNow + Patience;
        yield return Wait.Until(() => !SurvivalUtil.IsMatchingAlreadyRequested || !IsLed || Clock.RealNow > end);
        var isForgotten = SurvivalUtil.IsMatchingAlreadyRequested && heard is not null;
        if (isForgotten) StopWaiting();
        if (isForgotten && IsLed)
        {
            OnExpired();
            yield break;
        }
        yield return Wait.Until(() => !IsLed);
        // The run itself has a line of its own.
        if (heard is null || SurvivalUtil.bInnerBattle) yield break;
        Run.StopCountDown();
        Run.Forget();
        Next();
        NetworkExceptionPolicyUtil.AskForLobby();
    }

    private static void StopWaiting()
    {
        UIManager.I.HideLoadingView();
        SurvivalUtil.Set_MatchRequestedFlag(false);
    }

    private static void OnComplete(List<vt_Profile> users, SurviveRoomConnectionInfo room)
    {
        StopWaiting();
        SurvivalUtil.IntoSurvivalMatch();
        Run.AddRangeMatchUser(users);
        (Cache.Status.CurrentBattleMode, Cache.Status.modeId) = (BattleMode.Survival, 0);
        NetOrin2Util.SetGameRoomConnectionInfo(room);
    }

    private static void OnJoin(vt_Profile user) => Run.AddMatchUser(user, true);
    private static void OnOut(long playerId) => Run.RemoveMatchUser(playerId);

    private static void OnExpired()
    {
        Run.Show_CommonPopup(UIHelper.GetLocalSwitchUI(UI_MESSAGE.SurvivalNobodyCame), E_BUTTONSTYLE.BUTTON_OKONLY);
        Run.StopCountDown();
        Run.LeaveSurvival();
    }

    private static void OnCountDownFirst(DateTime startTime)
    {
        SurvivalUtil.IntoSurvivalBatttleCountDown();
        Run.StartAllCountDown(startTime);
    }

    private static void OnCountDownSecond()
    {
        SurvivalUtil.IntoSurvivalBatttleGame();
        Run.Show_CombackSurvivalForm();
        Run.StartFiveCountDown();
    }
}
