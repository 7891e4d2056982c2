using Thrift.Transport;

namespace Game.Lobby;

/// <summary>Brings into the cache what the last battle has changed on the server.</summary>
public static class BattleAftermath
{
    /// <summary>A battle whose line was lost has taken the lobby's with it: that is asked again when it is back.</summary>
    public static IEnumerator CatchUp()
    {
        while (true)
        {
            var (hasEnded, isLost) = (false, false);
            InventoryRpcHelper.GetInventoryItem(failure =>
            {
                (hasEnded, isLost) = (true, failure is IOException or TTransportException);
                if (failure is not null) RpcExceptionHandling.ShowCommonPopup(failure);
                else if (Cache.Me.IsMatchOpen) FetchStanding();
            });
            while (!hasEnded) yield return null;
            if (!isLost) yield break;
            yield return Wait.Until(
                static () => NetOrin2.NevlinController.CurrentLobbyConnnectionState == LobbyConnectionState.PlayerSelected);
        }
    }

    /// <summary>What a duel's result would have told.</summary>
    private static void FetchStanding()
    {
        InventoryRpcHelper.GetStartChargeTime();
        ArenaRpcHelper.GetArenaInfo();
    }
}
