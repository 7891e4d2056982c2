/*
 * Shows how one survival fight ended. OnCreated first hides the parts that only some outcomes
 * need, then UpdateInfo stores the result and picks what appears from its rank and outcome. A rank
 * of 0 means the run goes on or no place is known yet; any other rank fills the end tab and starts
 * the ranking routine.
 */
namespace Game.Ui;

/// <summary>The end of one fight of a survival. Who rides on chooses what it has brought him; for all others their place is told.</summary>
public sealed partial class SurvivalResultForm : BaseResultForm
{
    public UserInfo myInfo = new();
    public Label killCount;
    public SurvivalBars Left;
    public SurvivalEndTab survivalEndTab;
    public EmoticonChat myEmotionChat, enemyEmotionChat;
    public SceneObject? obj_TimeOut;

    /// <summary>
    /// Null until UpdateInfo sets it, so IsRunOver and ShowPlayer must not run earlier.
    /// </summary>
    private BattleSurvivalResult survivalResult = null!;
    private SurvivalResultUserInfoTab? tabView;

    /// <summary>For the player, who now has his place.</summary>
    private bool IsRunOver => survivalResult.Rank != 0;

    public override EFormType Type => EFormType.SurvivalResultForm;

    /// <summary>Once, right after the screen was opened.</summary>
    public void UpdateInfo(BattleSurvivalResult result)
    {
        (survivalResult, battleType, isWin) = (result, BattleType.SURVIVAL, result.ResultType == ESurvivialResultType.Win);
        if (IsRunOver) survivalEndTab.InitSurvivalEndTab(result);
        // A time-out tab calls ShowTimeOutObject on this form while it is being made, before
        // tabView is assigned.
        tabView = SurvivalResultUserInfoTab.MakeInfoTab(result, this, resultObj);
        // A win with rank 0 keeps this hidden, since the tab offers cards and its countdown calls
        // OnNextButton; a defeat with rank 0 gets no cards and shows it.
        bottomObj.IsActive = IsRunOver || result.ResultType == ESurvivialResultType.Defeat;
        ShowPlayer();
        if (IsRunOver) StartRoutine(TellRanking());
    }

    public override void Show()
    {
        base.Show();
        BattleUIManager.I.CloseAllGiveUpPopup();
    }

    public override int[] GetTimeRankValue() => [];

    public override void OnReplayButton() { }
    public override void OnBattleLobbyButton() { }

    public void ShowTimeOutObject() => obj_TimeOut.OrNull()?.IsActive = true;

    protected override void OnCreated() => Guarded("survivalresulterr1", () =>
    {
        base.OnCreated();
        myEmotionChat.Init();
        enemyEmotionChat.Init();
        bottomObj.IsActive = survivalEndTab.Owner.IsActive = obj_SelectItemView.IsActive = false;
        obj_TimeOut.OrNull()?.IsActive = false;
    });

    protected override void OnStarted() => Guarded("survivalresulterr2", base.OnStarted);

    private void ShowPlayer()
    {
        var (player, room) = (Cache.Me.SelectedPlayer!, Cache.Room.Me);
        myInfo.Level.Text = UIHelper.GetLevelText(player.Level);
        myInfo.ID.Text = UIHelper.GetMyNationalAthleteName();
        myInfo.profile.SetMyProfileInfo();
        myInfo.ShowGuild(SurvivalUtil.SurvivalMyInfo?.profile.GuildName);
        killCount.Text = $"{survivalResult.KillCount}";
        // Without a room entry, status or ability the bars keep what they showed.
        if (room is { Status: { } left, Ability: { } whole }) Left.Show(left, whole);
    }
}
