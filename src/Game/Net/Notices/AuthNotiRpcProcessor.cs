namespace Game.Net;

/// <summary>What the lobby tells of the account.</summary>
public sealed class AuthNotiRpcProcessor : AuthNotiRPC.Iface
{
    /// <summary>Someone has signed in with this account elsewhere.</summary>
    public event Action? OnBattleDisconnectNoti;
    /// <summary>The stamp of a <see cref="AuthRpcHelper.PingEx"/> has come back.</summary>
    public event Action<long>? EvtOnPingEx;
    public event Action<UINewEx>? EvtOnUINew;

    public void Disconnect(ContentsErrorCode code)
    {
        if (code == ContentsErrorCode.DuplicationAccess) OnBattleDisconnectNoti?.Invoke();
    }

    public void OnPingEx(long binarytime) => EvtOnPingEx?.Invoke(binarytime);

    public void OnUINew(UINewEx? a_uiData)
    {
        if (a_uiData?.isNew(EUINewBasic.Guild) == true) Cache.Me.HasGuildNews = true;
        // The news alone makes the main screen ask for its marks.
        EvtOnUINew.Tell(a_uiData ?? new());
    }
}
