namespace Game.Lobby;

/// <summary>Brings into the cache what the last battle has changed on the server.</summary>
public static class BattleAftermath
{
    /// <summary>A battle whose line was lost has taken the lobby's with it: that is asked again when it is back.</summary>
    public static void CatchUp()
    {
        var lobby = MainSceneManager.Instance;
        InventoryRpcHelper.GetInventoryItem(failure =>
        {
            if (failure is not null) RpcExceptionHandling.ShowCommonPopup(failure);
            else if (Cache.Me.IsMatchOpen) FetchStanding();
            NetworkExceptionPolicyUtil.AskAgainWhenBack(failure, () => lobby, CatchUp);
        });
    }

    /// <summary>What a duel's result would have told.</summary>
    private static void FetchStanding()
    {
        InventoryRpcHelper.GetStartChargeTime();
        ArenaRpcHelper.GetArenaInfo();
    }
}
