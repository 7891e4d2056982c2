namespace Game.Battle;

/// <summary>A battle in a room that a server leads: a match between riders, or a party against a monster.</summary>
public class CommonBattleStateController(Component host, Action onEndBattleLoading, SceneStateId fallback = SceneStateId.GotoLobby)
    : BattleStateController(host, fallback)
{
    protected override void EnterRoom() => BattleUtil.NetworkJoin(Later<Exception?>(failure =>
    {
        if (failure is null)
        {
            Run(OnNetworkJoin());
            return;
        }
        FailedRide.Note(failure);
        OnJoinFailed(failure);
    }));

    protected virtual void OnJoinFailed(Exception failure)
    {
        RpcExceptionHandling.ShowBattleException(failure);
        stateMachine.GotoState(failure switch
        {
            PvpConnectSocketException => SceneStateId.GotoPvpReady,
            RaidConnectSocketException => SceneStateId.GotoRaidReady,
            _ => SceneStateId.GotoLobby,
        });
    }

    protected override void OnEndOpeningCutscene()
    {
        BattleUtil.SetBattleUIReadyMode();
        ReplayManager.I.Player?.RideUp(UIReadyFight.ShortestTime);
        BgmUtil.PlayBattleNormalBgm();
        if (Cache.Status.CurrentBattleMode == BattleMode.DType)
        {
            BattleUtil.InitMultiSlot();
            BattleUIManager.I.ShowWaitPlayer();
        }
        else InGameMissionUtil.UpdateMissionInfo();
        DamageUIRoot.I.ShowUI(true);
        MoveUtil.ReadyMove();
        SoundController.I.PlayBattleStateSound(StateSoundPlayer.STATE.State_Battle_Start, Vec3.Zero, 0);
        // The tips come before the player says that he is ready: nobody shoots at him while he reads.
        var begin = Later(() => BattleUtil.SetBattleUIFightMode(Later(GetReady), Later(BeginFight), false));
        var isDuel = Cache.Status.CurrentBattleMode == BattleMode.PvP && Cache.Me.MatchingStyle != EMatchingStyle.PvpReplay;
        if (isDuel && Tutorial_Popup_UseShield.IsDue) BattleTutorial.I.StartUseShieldTutorial(begin);
        else begin();
    }

    private IEnumerator OnNetworkJoin()
    {
        yield return LoadActors();
        if (LoadingViewerUtil.ClosePVPLoading(out var seconds)) yield return Wait.Seconds(seconds);
        yield return Wait.FrameEnd;
        PlayOpening();
    }

    private void GetReady()
    {
        BattleUtil.InitBattleMap();
        BattleUtil.ReadyClientBattleController();
        Clock.Scale = 1;
        onEndBattleLoading();
    }

    private void BeginFight()
    {
        // Who leaves while "Fight" is up has no fight to begin.
        if (MainStorage.ClientBattleController?.GetBattleRuleRunner() is null) return;
        ReplayManager.I.InputActivate();
        MoveUtil.StartMove();
        BattleUtil.MoveStart();
        BattleUtil.CallbackPlayerOnBattleStart();
        BattleUtil.StartClientBattleController();
        BattleUIManager.I.SetFightMode();
        Run(WatchRoom(MainStorage.ClientBattleController!));
    }

    /// <summary>Only the server ends the fight. One that is gone or silent would keep the player in it for ever.</summary>
    private static IEnumerator WatchRoom(ClientBattleController battle)
    {
        yield return Wait.Until(() => battle.HasResult || battle.IsResultOverdue || !NetOrin2.NevlinController.BattleConnected);
        if (!battle.HasResult) BattleUtil.GiveUpRoom();
    }
}
