namespace Game.Net;

/// <summary>Matches with the opponents that the content has prepared, told of in notices some seconds apart.</summary>
public sealed partial class MatchAnswers(LobbyOfflineProxy lobby) : LobbyAnswers(lobby), PvPMatchRpc.Iface, PvERoomRpc.Iface
{
    private const string ThisComputer = "localhost";
    private const int BattlePort = 20100, PlayerTeam = 1, OpponentTeam = 2;

    /// <summary>The next notice of a match that is being found.</summary>
    private TimeScheduleData? timerData;

    /// <summary>Whom the player meets, or met last.</summary>
    public OfflineCharacter? Opponent { get; private set; }

    /// <summary>What the next battle begins with.</summary>
    public BattleSetup? Room { get; private set; }

    private static GameRoomConnectionInfo Connection => new() { Ip = ThisComputer, Port = BattlePort };

    private PvPMatchNotiRpc.Client Matches => Lobby.Notices<PvPMatchNotiRpc.Client>(PvPMatchNotiRpc.Service);

    private OfflineContent.Opponent Prepared =>
        Lobby.Content.Opponents.LastOrDefault(opponent => opponent.Arena <= Rider.Arena) ?? Lobby.Content.Opponents[0];

    public void PvPMatchRequest(List<int> consumableItems, string controlId)
    {
        PrepareDuel(consumableItems ?? []);
        After(3, () =>
        {
            Matches.PvPMatchCompleteNoti([Rider.MatchInfo, Opponent!.MatchInfo], 1, 1, 1, [], BRRandom.Random.Next());
            After(3, () =>
            {
                if (OfflineProxyConfig.I.MatchShouldBeCanceled) Matches.PvPMatchCancelNoti(Opponent.Player.AccountId);
                else Matches.PvPMatchStartNoti(Connection);
            });
        });
    }

    public bool PvPMatchRequestCancel()
    {
        if (timerData is not null) Lobby.Scheduler.RemoveSchedule(timerData);
        return true;
    }

    private void After(float seconds, Action notice) => timerData = Lobby.Scheduler.AddSchedule(seconds, notice);

    /// <summary>Makes the opponent of the player's arena.</summary>
    private OfflineCharacter Meet()
    {
        var opponent = OfflineOutfitter.MakeOpponent(Prepared);
        (opponent.Player.ArenaRank, opponent.ArenaPoint) = (Rider.Player.ArenaRank, Rider.ArenaPoint);
        return Opponent = opponent;
    }

    private void PrepareDuel(List<int> consumableItems)
    {
        var (prepared, room) = (Prepared, new BattleSetup());
        room.Add(Rider, PlayerTeam, Provide(consumableItems), true);
        room.AddBot(Meet(), OpponentTeam, prepared, Rider.Player.PlayerId);
        Room = room;
    }
}
