namespace Game.Net;

public sealed partial class NetworkNevlinController
{
    /// <summary>Connects to the lobby again and signs in as before. Answers whether it worked, and the lobby's refusal.</summary>
    public void TryReconnectLobbyServer(Action<bool, Exception?> callback) => RequestConnectToLobby(isConnected =>
    {
        if (!isConnected)
        {
            callback(false, null);
            return;
        }

        // No answer to them comes on the new line, and their time-out would close it, perhaps in the middle of the next battle.
        var failLostCalls = Lobby.Transport?.SetAside();
        AuthRpcHelper.Restore(
            Cache.Me.Account.AccountId, Device.Model, Cache.Me.recentCertificate?.Token ?? "", OptionInfo.I.Country, Clock.Utc.Ticks,
            OptionInfo.I.Language, RpcVersion.MakeVersion(PatchManager.Version), AppConfig.CNST_APP_BUNDLE_ID,
            (_, failure) =>
            {
                if (failure is null)
                {
                    // A ping that was under way will never come back.
                    if (PingCheck.ExistInstance()) PingCheck.I.doLobbypingcheck = true;
                    Rpc.I.SendQueued();
                }
                // A line on which nobody is signed in must not pass for the lobby.
                else CloseLobby();
                callback(failure is null, failure);
                // The lobby has forgotten with the line which channels he was in, and his team may have changed.
                if (failure is null && Cache.Me.SelectedPlayer is not null)
                {
                    ChattingManager.I.EnterChatChannel(ChattingManager.RecentChannel);
                    if (TeamRoomPopup.IsAlive) TeamRoomPopup.Refresh(isWaitedFor: false);
                    else MainSceneManager.FindTeam();
                }
                failLostCalls?.Invoke(new IOException("The call was lost with its line."));
                // What they have bought or sold all the same was never told.
                if (LobbyConnectState == LobbyConnectionState.PlayerSelected && MainSceneManager.Instance) LobbyTopHud.FetchBelongings();
            });
    });
}
