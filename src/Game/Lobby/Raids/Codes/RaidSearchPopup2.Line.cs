namespace Game.Lobby;

using static PacketHolder._PACKET_TYPE_;

/// <summary>Nothing is sent during the wait, so the room itself looks after the line to the lobby.</summary>
public sealed partial class RaidSearchPopup2
{
    private const int Retries = 3, UsualTimeOut = 40;

    private StepRoutine? routine_TimeOut;
    private int failedTries;

    private static void TellOfNetwork(Action? then) =>
        SimpleToastPopup.CreateSimpleToastPopup(LocalSwitch.GetLocalSystemMassage(SYSTEM_MESSAGE.Battle_NetworkError), then);

    private IEnumerator LobbyServerConnectDetector()
    {
        while (IsWaiting && failedTries <= Retries)
        {
            if (!NetOrin2.NevlinController.LobbyConnected && !PacketHolder.I.isPacketSend(RECONNECT_LOBBY))
            {
                PacketHolder.I.setPacketSend(RECONNECT_LOBBY, true);
                NetOrin2.NevlinController.TryReconnectLobbyServer(Reconnected);
            }
            yield return null;
        }
    }

    private void Reconnected(bool isRestored, Exception? failure)
    {
        PacketHolder.I.setPacketSend(RECONNECT_LOBBY, false);
        if (!this) return;
        failedTries = isRestored ? 0 : failedTries + 1;
        if (isRestored)
        {
            StopRoutine(routine_TimeOut);
            routine_TimeOut = StartRoutine(MatchingTimeOut());
        }
        else TellOfNetwork(failedTries > Retries ? ClickCancelCode : null);
    }

    /// <summary>The notice of the match may have been lost with the line.</summary>
    private IEnumerator MatchingTimeOut()
    {
        var rank = l_ArenaRank.List.Find(row => row.ArenaRankId == Cache.Me.SelectedPlayer!.ArenaRank);
        yield return Wait.Seconds(2 * rank?.MatchWaitingTimeMax ?? UsualTimeOut);
        TellOfNetwork(ClickCancelCode);
    }
}
