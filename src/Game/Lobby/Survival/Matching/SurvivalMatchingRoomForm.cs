namespace Game.Lobby;

using MatchKind = ESurvivialMatchRequestType;

/// <summary>
/// Between the duels of a survival: who is still in the saddle, the next opponent, and at last how the run has ended. A second
/// one lies on the loading screen, see <see cref="Init_LoadingView"/>.
/// </summary>
public sealed class SurvivalMatchingRoomForm : BaseForm
{
    public SurvivalMatchCard myInfo, enemyInfo;
    public SceneObject WaitFindEnemy, BattleReadyCount, VSSprite, MatChFX;
    /// <summary>How the two have met: he was followed, he got away from it, or he is the one who follows.</summary>
    public SceneObject obj_ChaseSucType, obj_ChaseFailType, obj_Chase;
    public Label BattleCountdownNum, BattleCountdownAnim;
    public SurvivalEndTab tab_BattleEnd;
    public UIBattleSurvivalBottomNoti notiListener;
    /// <summary>Stands still, at the time that a duel may take.</summary>
    public BattleTimer timer_Battle;

    public override EFormType Type => EFormType.SurvivalMatchingRoomForm;

    public override bool OnBack() => false;

    public void Init_BattleDefault()
    {
        BgmUtil.PlayArenaMatchingBgm();
        WaitFindEnemy.IsActive = myInfo.Owner.IsActive = tab_BattleEnd.Owner.IsActive = false;
        ShowOpponent(false);
        ShowTimeOfDuel();
        notiListener.Initialize();
    }

    /// <param name="bFinish">The run is over: nobody is looked for.</param>
    public void Init_MyInfo(bool bFinish)
    {
        WaitFindEnemy.IsActive = !bFinish;
        myInfo.Owner.IsActive = true;
        myInfo.Show(SurvivalUtil.SurvivalMyInfo);
        notiListener.ShowRemainMemberView();
    }

    public void Init_FindEnemy()
    {
        var kind = SurvivalUtil.eSurvivalMatchState;
        (obj_ChaseSucType.IsActive, obj_ChaseFailType.IsActive, obj_Chase.IsActive) =
            (kind == MatchKind.TraceSuccess, kind == MatchKind.TraceFailed, kind == MatchKind.Chased);
        SoundController.I.playOneShot("SoundBox", "Animation_slideIn", 0);
        WaitFindEnemy.IsActive = false;
        ShowOpponent(true);
        enemyInfo.Show(SurvivalUtil.SurvivalEnemyInfo);
        notiListener.HideRemainMemberView();
    }

    public void CountDown(int second)
    {
        BattleCountdownNum.Text = BattleCountdownAnim.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.WaitSeconds, second);
        BattleReadyCount.Restart();
    }

    public void OnStopingMatching(BattleSurvivalResult result)
    {
        WaitFindEnemy.IsActive = false;
        ShowOpponent(false);
        tab_BattleEnd.InitSurvivalEndTab(result);
        notiListener.HideRemainMemberView();
    }

    /// <param name="showEnemy">On the way into a duel, not on the way out of it.</param>
    public void Init_LoadingView(bool showEnemy)
    {
        enemyInfo.Owner.IsActive = showEnemy;
        myInfo.Show(SurvivalUtil.SurvivalMyInfo);
        enemyInfo.Show(SurvivalUtil.SurvivalEnemyInfo);
        ShowTimeOfDuel();
    }

    public void OnClickExit()
    {
        SurvivalManager.I.LeaveSurvival();
        GameManager.I.SetGotoLobby();
        GameStateManager.I.ChangeState(GameStateManager.GameState.DESTROYED);
        GameManager.I.StartRoutine(rootMain!.FadeShowForm(EFormType.LobbyMainForm2, false, null));
        BGMPlayer.I.SetBGMTransition(TRANSITION.LOBBY);
        LobbyFacialAnimController.I.EnableBlink(true);
    }

    public override void OnClose()
    {
        base.OnClose();
        if (ModelManager.I.MyVechicle is { } mount)
        {
            mount.Unlink();
            mount.SkeletalSceneObject.OrNull()?.Transform.MoveUnder(null, false);
        }
        AnteroomAndMatchingLogic.DestroyView();
    }

    private void ShowOpponent(bool isFound)
    {
        VSSprite.IsActive = MatChFX.IsActive = enemyInfo.Owner.IsActive = isFound;
        if (!isFound) BattleReadyCount.IsActive = false;
    }

    private void ShowTimeOfDuel() => timer_Battle.UpdateSurvivalTimerData(UIHelper.GetSystemVariable(SystemVariable.SurvivalBattleTime));
}
