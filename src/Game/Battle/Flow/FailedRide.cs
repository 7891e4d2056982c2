namespace Game.Battle;

/// <summary>A ride that cannot begin, as with a server that knows other monsters, or that a fault of the program breaks off.</summary>
public static class FailedRide
{
    private const int SomethingWentWrong = 1;

    /// <summary>The lobby inside the program gives the golden arrows back; no server has a call for that.</summary>
    public static void Note()
    {
        Cache.Status.RideFailure = RpcExceptionHandling.GetErrorString(SomethingWentWrong);
        if (Rpc.I.LobbyOfflineProxy is not { } lobby) return;
        lobby.Change(() =>
        {
            var match = Cache.Room.MyMatchType;
            if (match == MatchType.PvERaidBoss) lobby.Answers<MatchAnswers>().CallRaidOff();
            // A duel costs none, and before it a stage may have been left half-way, which stays paid.
            if (match == MatchType.PvE) lobby.Answers<StageAnswers>().CallOff();
        });
    }

    /// <summary>The battle's room has not let him in.</summary>
    public static void Note(Exception failure) => Cache.Status.RideFailure = failure is Orin2Exception refusal
        ? RpcExceptionHandling.GetErrorString((int)refusal.ErrorCode)
        : LocalSwitch.GetLocalSystemMassage(SYSTEM_MESSAGE.Battle_NetworkError);

    /// <summary>Where he can read it: the battle's own messages go with its scene.</summary>
    public static void TellInLobby()
    {
        if (Cache.Status.RideFailure is not { } text) return;
        Cache.Status.RideFailure = null;
        UIManager.I.Tell(text);
    }
}
