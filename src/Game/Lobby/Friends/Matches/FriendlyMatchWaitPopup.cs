namespace Game.Lobby;

/// <summary>The player has asked for a match. Closing this, or its time running out, takes the invitation back.</summary>
public sealed class FriendlyMatchWaitPopup : BaseDialog
{
    public Countdown RemainTime;

    public override EPopUpType Type => EPopUpType.FriendlyMatchWaitPopup;

    public override void Show()
    {
        base.Show();
        Live<FriendlyMatchWaitPopup>.Set(this);
        RemainTime.Run(TimeSpan.FromSeconds(UIHelper.GetSystemVariable(SystemVariable.FriendlyMatchRequestTimeOut)),
            left => UIHelper.GetLocalSwitchUI(UI_MESSAGE.FriendlyMatchRequestRemainTime, Math.Max(0, (int)left.TotalSeconds - 1)), OnTimeUp);
    }

    public override void OnClose()
    {
        if (!IsShow) return;
        ClickCancel();
        FriendlyMatcRpcHelper.FriendlyMatchCancel();
    }

    /// <summary>The invitation is answered: there is nothing to take back.</summary>
    public void ClickCancel()
    {
        RemainTime.Stop();
        Live<FriendlyMatchWaitPopup>.Release(this);
        base.OnClose();
    }

    private void OnTimeUp()
    {
        OnClose();
        FriendlyMatcRpcHelper.TellOfNoMatch(0);
    }

    /// <summary>Without the lobby no answer comes.</summary>
    protected override void OnFrame()
    {
        if (!IsShow || NetOrin2.NevlinController.LobbyConnected) return;
        FriendlyMatcRpcHelper.StopWaiting();
        NetworkExceptionPolicyUtil.AskForLobby();
    }
}
