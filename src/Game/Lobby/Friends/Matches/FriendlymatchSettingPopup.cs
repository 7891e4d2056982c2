namespace Game.Lobby;

using static UI_MESSAGE;

/// <summary>The last look at the skills before answering an invitation, or before practising against a kept battle.</summary>
public sealed class FriendlymatchSettingPopup : SkillSettingDialog
{
    public Label matchTitle, matchUserName, SparringName;
    public ProfileItem Opponent;
    public SceneObject BtnAcceptReject, BtnJustStart;

    /// <summary>None for an invitation.</summary>
    private BattleRecord? m_battleRecord;

    public override EPopUpType Type => EPopUpType.FriendlymatchSettingPopup;

    public static void OpenPractice(BattleRecord record) => UIManager.BaseScene!.ShowPopUpType(EPopUpType.FriendlymatchSettingPopup, made =>
    {
        ((FriendlymatchSettingPopup)made).SetPractice(record);
        return true;
    });

    /// <summary>Before it is shown.</summary>
    public void SetPractice(BattleRecord record) => m_battleRecord = record;

    public void SetTitle(string title) => matchTitle.Text = title;

    public override void Show()
    {
        base.Show();
        var isPractice = m_battleRecord is not null;
        // Only an answer to an invitation has to go when that is taken back.
        if (!isPractice) Live<FriendlymatchSettingPopup>.Set(this);
        var opponent = isPractice ? m_battleRecord!.EnemyInfo?.MatchInfo : Cache.Me.friendlyMatchRequester;
        (BtnAcceptReject.IsActive, matchUserName.Owner.IsActive, BtnJustStart.IsActive) = (!isPractice, !isPractice, isPractice);
        SetTitle(UIHelper.GetLocalSwitchUI(isPractice ? PracticeMatchTitle : FriendlyMatchRequestFrom2));
        matchUserName.Text = opponent?.player is { } asker
            ? UIHelper.GetLocalSwitchUI(FriendlyMatchRequestFrom1, ForeignText.Line(asker.PlayerName))
            : "";
        // An invitation names him already.
        SparringName.Text = isPractice ? ForeignText.Line(opponent?.player?.PlayerName) : "";
        SparringName.Owner.IsActive = isPractice;
        Opponent.SetEnemyProfileInfo(opponent?.profile);
        Refresh();
    }

    public void ClickAccept() => CloseFor(FriendlyMatcRpcHelper.FriendlyMatchAccept);
    public void ClickRefuse() => CloseFor(FriendlyMatcRpcHelper.FriendlyMatchReject);

    public void ClickBattleStart() => CloseFor(() =>
    {
        var practice = Cache.Practice;
        (practice.Record, practice.MeMatch, practice.EnemyMatch) =
            (m_battleRecord, m_battleRecord?.MyInfo?.MatchInfo, m_battleRecord?.EnemyInfo?.MatchInfo);
        if (practice.MeMatch is null || practice.EnemyMatch is null) return;
        Cache.Me.MatchingStyle = EMatchingStyle.Practice;
        AnteroomAndMatchingLogic.OpenMatchingRoom();
    });

    /// <summary>With the picker of skills.</summary>
    public void AllClose() => OnClose();

    public override void OnClose()
    {
        Live<FriendlymatchSettingPopup>.Release(this);
        base.OnClose();
    }
}
