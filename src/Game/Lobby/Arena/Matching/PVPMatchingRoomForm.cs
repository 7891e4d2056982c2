namespace Game.Lobby;

/// <summary>What is written over a matching's stage: both riders' cards, the wait, and the count-down.</summary>
public sealed class PVPMatchingRoomForm : BaseForm
{
    private const int UsualWait = 35;

    public MatchCard myInfo, enemyInfo;
    public SceneObject WaitFindEnemy, VSSprite, MatChFX, CancleButton, TimeObj, BattleReadyCount;
    public Label BattleCountdownNum, BattleCountdownAnim;
    /// <summary>How long it may take, and how long it has taken.</summary>
    public Label MatchTimeLabel, TimeLabel;

    private float time;

    /// <summary>Seconds after which the player's rank has found an opponent; none for a rank that the table does not know.</summary>
    public static int? LongestWait =>
        l_ArenaRank.List.Find(static row => row.ArenaRankId == Me.SelectedPlayer!.ArenaRank)?.MatchWaitingTimeMax;

    public override EFormType Type => EFormType.PVPMatchingRoomForm;

    private static UserCache Me => Cache.Me;

    public override bool OnBack() => false;

    public override void Show()
    {
        base.Show();
        BgmUtil.PlayArenaMatchingBgm();
        ShowOpponent(false);
        DisableCancelButton();
        if (ReplayManager.I.MeThen is { } then) myInfo.ShowMe(then);
        else myInfo.ShowMe();
    }

    /// <summary>In the arena the clock of the wait comes with it.</summary>
    public void SetActiveCancelButton(bool active)
    {
        CancleButton.IsActive = active && !TutorialManager.I.IsPlaying;
        if (!active || Me.MatchingStyle != EMatchingStyle.Arena) return;
        TimeObj.IsActive = true;
        MatchTimeLabel.Text = UIManager.I.SetMSTimeSpen(0, LongestWait ?? UsualWait, UI_MESSAGE.EstimatedTime);
        ShowTime();
    }

    public void DisableCancelButton()
    {
        SetActiveCancelButton(false);
        SetTimeHide();
    }

    public void SetTimeHide() => (time, TimeObj.IsActive) = (0, false);

    public void FindEnemy(MatchUserInfo enemy)
    {
        SoundController.I.playOneShot("SoundBox", "Animation_slideIn", 0);
        ShowOpponent(true);
        enemyInfo.ShowEnemy(enemy);
        Me.EnemyGuildCoin = enemy.player.GuildCoin;
        myInfo.ShowNation(ReplayManager.I.MeThen?.MatchInfo.myNationScore ?? Me.ArenaInfo?.MyNationScore ?? 0);
        enemyInfo.ShowNation(enemy.myNationScore);
        TutorialManager.I.Tell(LessonSignal.CompleteRpc);
    }

    /// <summary>He has left before the battle: the search goes on.</summary>
    public void LoseEnemy()
    {
        ShowOpponent(false);
        SetActiveCancelButton(true);
    }

    public void CountDown(int second)
    {
        BattleCountdownNum.Text = BattleCountdownAnim.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.WaitSeconds, second);
        BattleReadyCount.Restart();
    }

    /// <param name="force">Without asking the lobby.</param>
    public void MatchCancel(bool force)
    {
        if (force || GameConst.isFakeMatch(Me.MatchingStyle))
        {
            AnteroomAndMatchingLogic.MatchCancel();
            return;
        }
        Rpc.I.PvPMatchRpc.PvPMatchRequestCancel((isOff, failure) =>
        {
            if (!this) return;
            if (failure is not null) RpcExceptionHandling.ShowCommonPopup(failure);
            // A match is being made already.
            else if (!isOff) SetActiveCancelButton(false);
            else
            {
                DisableCancelButton();
                AnteroomAndMatchingLogic.MatchCancel();
                // What was paid for the match comes back.
                LobbyTopHud.FetchBelongings();
            }
        });
    }

    public override void OnNetworkException(NetworkPolicyType type)
    {
        if (type == NetworkPolicyType.LobbyRpcException) StartRoutine(EndProcessByNetworkException());
    }

    public override void OnClose()
    {
        AnteroomAndMatchingLogic.DestroyView();
        base.OnClose();
    }

    protected override void OnCreated()
    {
        Live<PVPMatchingRoomForm>.Set(this);
        NetworkExceptionPolicyUtil.EvtNetworkExceptionHandler += OnNetworkException;
    }

    protected override void OnFrame()
    {
        if (!TimeObj.IsActive) return;
        var shown = (int)time;
        if ((int)(time += Clock.FrameTime) != shown) ShowTime();
    }

    protected override void OnDestroyed() => NetworkExceptionPolicyUtil.EvtNetworkExceptionHandler -= OnNetworkException;

    private void ShowTime() => TimeLabel.Text = UIManager.I.SetMSTimeSpen(0, (int)time, UI_MESSAGE.SurvivalCommonTimeCount);

    private void ShowOpponent(bool isFound)
    {
        WaitFindEnemy.IsActive = !isFound;
        VSSprite.IsActive = MatChFX.IsActive = enemyInfo.Owner.IsActive = isFound;
        if (!isFound) BattleReadyCount.IsActive = myInfo.VsNation.IsActive = false;
    }

    private IEnumerator EndProcessByNetworkException()
    {
        while (rootMain!.currentForm != this) yield return null;
        AnteroomAndMatchingLogic.MatchCancel();
        OnClose();
    }
}
