namespace Game.Lobby;

/// <summary>A past duel: against whom and how it went, to be looked into, watched, practised or avenged by a theft.</summary>
public sealed class BattleRecordListItem : UIScrollListBase
{
    private const int UsualStealCost = 100, WeaponSize = 76;

    public ProfileItem profile;
    public SceneObject WinObj, LoseObj;
    public Label LevelLabel, NameLabel, GuildLabel, TickerLabel, StealCostLabel;
    public Button BtnReplay, BtnPractice, StealButton;
    public ItemCardSimple WeaponObj;
    /// <summary>The button with its price, only beside a duel that can be avenged.</summary>
    public SceneObject Theft;

    private BattleRecord m_battleRecord = null!;
    private Action? onStolen;

    private static int StealCost => l_SystemVariable.GetData(SystemVariable.StealGoldCount, UsualStealCost);
    private static bool IsFree => !TutorialManager.I.IsPlaying;

    private MatchUserInfo? Opponent => m_battleRecord.EnemyInfo.MatchInfo;
    private bool IsOpponentKnown => Opponent?.profile is { PlayerId: not 0 };

    private bool CanSteal => IsFree && IsOpponentKnown && Cache.Me.SelectedPlayer!.StealCount > 0
        && m_battleRecord.BasicInfo is { IsWin: false, MatchType: not (byte)EMatchingStyle.Friend }
        && Cache.ControlTower is not { BlockSteal: true };

    /// <param name="stolen">The tries that are left concern every row.</param>
    public void SetData(BattleRecord record, Action? stolen = null)
    {
        (m_battleRecord, onStolen) = (record, stolen);
        var (enemy, isWin) = (record.EnemyInfo, record.BasicInfo.IsWin);
        profile.SetProfileInfo(enemy.Country, enemy.PictureID, false, enemy.PictureFrameID, enemy.ArenaRank, enemy.Rank);
        LevelLabel.Text = string.Format(LocalSwitch.GetLocalSystemMassage(SYSTEM_MESSAGE.LEVEL_FORMAT_TYPE), enemy.Level);
        (NameLabel.Text, GuildLabel.Text) = (ForeignText.Line(enemy.PlayerName), ForeignText.Line(enemy.GuildName));
        GuildLabel.Owner.IsActive = GuildLabel.Text != "";
        (WinObj.IsActive, LoseObj.IsActive) = (isWin, !isWin);
        TickerLabel.Text = Ticker(record);
        var weapon = enemy.Worn(static row => row.MainCategory == ItemMainCategory.Weapon);
        WeaponObj.Owner.IsActive = weapon is not null;
        if (weapon is not null) WeaponObj.UpdateItem(WeaponSize, weapon, enemy.BodyType);

        StealCostLabel.Text = $"{StealCost:#,##0}";
        StealButton.IsOn = Theft.IsActive = CanSteal;
        BtnPractice.IsOn = IsFree && IsOpponentKnown && Cache.ControlTower is not { BlockPractice: true };
        BtnReplay.Owner.IsActive = IsFree && record.CanReplay() && Cache.ControlTower is not { BlockReplay: true };
    }

    public void OnClick_Detail()
    {
        if (UIManager.BaseScene!.ShowFormType(EFormType.PVPDetailResult, false) is PVPDetailResult details) details.Init(m_battleRecord);
    }

    public void OnClick_Replay()
    {
        if (TeamRoomPopup.Hinders()) return;
        if (Cache.ControlTower is { BlockReplay: true }) Refuse(ContentsErrorCode.DeactivatedFunction);
        else PVPReplayReadyState.Begin(m_battleRecord);
    }

    public void OnClick_Practice()
    {
        if (TeamRoomPopup.Hinders()) return;
        if (m_battleRecord.BasicInfo.Version < 1 || Opponent?.player is not { PlayerId: not 0 })
            Refuse(ContentsErrorCode.PracticeCannotExe);
        else if (Cache.ControlTower is { BlockPractice: true }) Refuse(ContentsErrorCode.DeactivatedFunction);
        else FriendlymatchSettingPopup.OpenPractice(m_battleRecord);
    }

    public void OnClick_Steal()
    {
        if (!CanSteal || Opponent is not { player: { } player, profile: var victim }) return;
        StealButton.IsOn = false;
        ThiefRpcHelper.Steal(victim.PlayerId, player.PlayerId < 0, EGamePlace.RecentHistory, victim.PlayerName, true, (theft, failure) =>
        {
            if (failure is null && theft is not null && Cache.Me.SelectedPlayer is { } thief)
                (thief.Gold, thief.StealCount) = (Math.Max(0, thief.Gold - StealCost), theft.RemainSteal);
            LobbyTopHud.Refresh();
            if (this) onStolen?.Invoke();
        });
    }

    private static void Refuse(ContentsErrorCode code) => RpcExceptionHandling.ShowCommonPopup(new Orin2Exception { ErrorCode = code });

    /// <summary>When it was, and the run of wins that the loser had, if any.</summary>
    private static string Ticker(BattleRecord record)
    {
        var isWin = record.BasicInfo.IsWin;
        var (loser, run) = isWin ? (record.EnemyInfo, UI_MESSAGE.BattleResultComboCut) : (record.MyInfo, UI_MESSAGE.ComboFail);
        return loser.MatchInfo is { continuityWinCount: > 0 and var wins }
            ? $"{record.GetTimePassed()} · {UIHelper.GetLocalSwitchUI(run, wins + 1)}"
            : record.GetTimePassed();
    }
}
