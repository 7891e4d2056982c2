namespace Game.Lobby;

/// <summary>Counts the seconds while the server looks for three more riders, and gives up when that takes too long.</summary>
public class RaidSearchPopup : BasePopupForm
{
    public Label _LabelTime;
    /// <summary>The player's own first.</summary>
    public List<PartyUserInfo> PartyUserInfos = [];

    protected int _showSec;
    protected float _time;
    protected BattleBossRaidNotiRpcProcessor notices = null!;

    private PvERoomNotiRpcProcessor roomNotices = null!;
    private int _maxSec;

    public override EFormType Type => EFormType.RaidSearchPopup;

    /// <summary>The server has the player waiting, as far as he knows.</summary>
    protected bool IsWaiting { get; private set; }

    public override void Show()
    {
        base.Show();
        (IsWaiting, _maxSec) = (true, l_SystemVariable.GetData<int>("RaidMatchingTimeOut"));
        ShowSeconds();
        var (player, guild) = (Cache.Me.SelectedPlayer!, Cache.Me.GetSelectedGuildMemberInfo()?.Profile.GuildName);
        PartyUserInfos[0].Show(new()
        {
            PlayerId = player.PlayerId, PlayerName = player.PlayerName, Level = player.Level, GuildName = guild ?? "",
        });
        PartyUserInfos[0].Badge.SetMyProfileInfo();
        (notices, roomNotices) = (Rpc.I.battleBossRaidNotiRpcProcessor, Rpc.I.pvERoomNotiRpcProcessor);
        roomNotices.OnPvEMatchStartNoti += rommMatchStart;
        notices.OnBattleRaidCompleteNoti += OnMatchComplete;
    }

    public override bool OnBack()
    {
        ClickCancel();
        return false;
    }

    /// <summary>Closed for another screen, it takes the search with it.</summary>
    public override void OnClose()
    {
        var wasWaiting = IsWaiting;
        IsWaiting = false;
        if (wasWaiting) Cancel(RaidMatchRequestCancel);
        StopHearing();
        base.OnClose();
    }

    public void ClickCancel()
    {
        if (IsWaiting) Cancel(RaidMatchRequestCancel);
    }

    protected virtual void Cancel(Action<bool, Exception?> answered) => BattleBossRaidRPCHelper.BattleBossRaidMatchRequestCancel(answered);

    protected virtual void OnSecond()
    {
        // The server looks for nobody any more.
        if (!NetOrin2.NevlinController.LobbyConnected)
        {
            End();
            NetworkExceptionPolicyUtil.AskForLobby();
            return;
        }
        _showSec++;
        ShowSeconds();
        if (_showSec > _maxSec) ClickCancel();
    }

    protected virtual void StopHearing()
    {
        roomNotices.OnPvEMatchStartNoti -= rommMatchStart;
        notices.OnBattleRaidCompleteNoti -= OnMatchComplete;
    }

    protected void ShowSeconds() => _LabelTime.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.RaidSearchTime, _showSec);

    protected override void OnFrame()
    {
        if (!IsWaiting || (_time += Clock.FrameTime) <= 1) return;
        _time = 0;
        OnSecond();
    }

    protected override void OnDestroyed()
    {
        if (IsWaiting) StopHearing();
    }

    /// <summary>A server that says no has the match almost ready. Else what was paid for the search comes back, or is lost.</summary>
    private void RaidMatchRequestCancel(bool isCancelled, Exception? failure)
    {
        if (isCancelled || failure is not null) LobbyTopHud.FetchBelongings();
        if (!this || !IsWaiting) return;
        if (failure is not null) RpcExceptionHandling.ShowCommonPopup(failure);
        if (isCancelled || failure is not null) End();
    }

    private void rommMatchStart(GameRoomConnectionInfo room)
    {
        MainSceneManager.Instance.OrNull()?.GotoBattle(room);
        End();
    }

    private void OnMatchComplete(GameRoomConnectionInfo room)
    {
        RaidParty.RideOut(room);
        End();
    }

    private void End()
    {
        IsWaiting = false;
        OnClose();
    }
}
