namespace Game.Lobby;

/// <summary>The room that a code opens. When its first rider starts, the free places are offered to strangers for a while.</summary>
public sealed partial class RaidSearchPopup2 : RaidSearchPopup
{
    /// <summary>How long a match that is complete already may take to be told.</summary>
    private const int SecondsForLateStart = 10;

    public SceneObject StartButton;
    public Label TitleLabel;
    public Countdown CodeExpireLabel;

    private long RoomKey;
    private string Code = "";
    private bool openedToPublic, publicTimeout;

    public override EFormType Type => EFormType.RaidSearchPopup2;

    public override void Show()
    {
        base.Show();
        _LabelTime.Owner.IsActive = StartButton.IsActive = false;
        notices.OnBattleBossRaidJoinUserNoti += OnBattleBossRaidJoinUser;
        notices.OnBattleRaidPrivateToPublicNoti += OnPrivateToPublic;
        StartRoutine(LobbyServerConnectDetector());
    }

    public void ShowFinalize(vPrivateRaidRoom room)
    {
        (RoomKey, Code) = (room.Key, room.Code ?? "");
        TitleLabel.Text = $"[ {ForeignText.Line(Code)} ] {UIHelper.GetLocalSwitchUI(UI_MESSAGE.RaidSearchTip)}";
        CodeExpireLabel.Run(PackedTime.Left(Cache.RaidCodeExpire),
            left => UIHelper.GetLocalSwitchUI(UI_MESSAGE.Time2, (int)left.TotalMinutes, left.Seconds));
        OnBattleBossRaidJoinUser(true, room.Users ?? []);
    }

    public void OnClickStart() => UIManager.I.ShowLabelOnlyWithUIString(UI_MESSAGE.CodeGenTitle, UI_MESSAGE.RaidStartQuestion,
        ClickStart, null, E_BUTTONSTYLE.BUTTON_OKCANCEL, E_LABELSTYLE.LABEL_ONLY);

    public void ClickCancelCode()
    {
        if (this) ClickCancel();
    }

    protected override void Cancel(Action<bool, Exception?> answered)
    {
        if (openedToPublic) BattleBossRaidRPCHelper.CancelPublicRequest(RoomKey, answered);
        else BattleBossRaidRPCHelper.CancelPrivateRequest(Code, RoomKey, answered);
    }

    protected override void OnSecond()
    {
        if (!openedToPublic || publicTimeout) return;
        _showSec = Math.Max(0, _showSec - 1);
        ShowSeconds();
        publicTimeout = _showSec == 0;
        if (publicTimeout) ClickCancelCode();
    }

    protected override void StopHearing()
    {
        base.StopHearing();
        notices.OnBattleBossRaidJoinUserNoti -= OnBattleBossRaidJoinUser;
        notices.OnBattleRaidPrivateToPublicNoti -= OnPrivateToPublic;
    }

    private void ClickStart()
    {
        if (!this || !IsWaiting) return;
        BattleBossRaidRPCHelper.StartPrivateRequest(Code, RoomKey, (end, failure) =>
        {
            if (failure is Orin2Exception { ErrorCode: ContentsErrorCode.MatchAlreadyCompleted }) GoPublic(SecondsForLateStart);
            else this.Then(() => OnPrivateToPublic(end))(failure);
        });
    }

    private void OnBattleBossRaidJoinUser(bool isJoin, List<vPrivateRaidUser> users)
    {
        foreach (var user in users) GetSlot(user.PlayerId).OrNull()?.Show(isJoin ? user : null);
        var first = PartyUserInfos.Select(slot => slot.PlayerId).Where(id => id > 0).DefaultIfEmpty().Min();
        StartButton.IsActive = !openedToPublic && first == Cache.SelectedPlayerid;
    }

    private PartyUserInfo? GetSlot(long playerId) =>
        PartyUserInfos.Find(slot => slot.PlayerId == playerId).OrNull() ?? PartyUserInfos.Find(slot => slot.PlayerId == 0);

    private void OnPrivateToPublic(long end) => GoPublic((int)Math.Min(PackedTime.Left(end).TotalSeconds, int.MaxValue));

    private void GoPublic(int seconds)
    {
        if (!this) return;
        _time = 0;
        _showSec = seconds;
        openedToPublic = true;
        publicTimeout = false;
        (_LabelTime.Owner.IsActive, StartButton.IsActive) = (true, false);
        ShowSeconds();
    }
}
