namespace Game.Net;

/// <summary>Matches with the opponents that the content has prepared, told of in notices some seconds apart.</summary>
public sealed partial class MatchAnswers(LobbyOfflineProxy lobby) : LobbyAnswers(lobby), PvPMatchRpc.Iface, PvERoomRpc.Iface
{
    private const string ThisComputer = "localhost";
    private const int BattlePort = 20100, PlayerTeam = 1, OpponentTeam = 2;

    /// <summary>So many riders of an arena take turns.</summary>
    public const int Turns = 5;

    /// <summary>The next notice of a match that is being found.</summary>
    private TimeScheduleData? timerData;

    /// <summary>Never the same twice for an account: it seeds the battle and names its recording.</summary>
    private long roomNo;

    /// <summary>The battle items that the player has paid for with his request.</summary>
    private List<int> bought = [];

    /// <summary>Whom the player meets, or met last.</summary>
    public OfflineCharacter? Opponent { get; private set; }

    /// <summary>What the next battle begins with.</summary>
    public BattleSetup? Room { get; private set; }

    /// <summary>The match in that room pays nothing.</summary>
    public bool IsPractice { get; private set; }

    private GameRoomConnectionInfo Connection => new() { Ip = ThisComputer, Port = BattlePort, RoomNo = roomNo };

    private PvPMatchNotiRpc.Client Matches => Lobby.Notices<PvPMatchNotiRpc.Client>(PvPMatchNotiRpc.Service);

    public static l_Map MapOf(int rank) => l_Map.Find((l_ArenaMap.List.FindLast(row => row.Rank <= rank) ?? l_ArenaMap.List[0]).MapId)!;

    public void PvPMatchRequest(List<int> consumableItems, string controlId)
    {
        PvPMatchRequestCancel();
        var lacking = Lacking(consumableItems);
        Announce(Meet(), Provide(consumableItems), isPractice: false);
        bought = lacking;
    }

    /// <summary>Against the rider of a kept duel, as he was then. When it is kept no more, another of his arena takes his place.</summary>
    public void PvPMatchPracticeRequest(long a_txid, int a_version, MatchUserInfo enemy)
    {
        Require(enemy?.player is not null);
        PvPMatchRequestCancel();
        var kept = RecentBattleRecord.I.GetListWithLoading().Find(record => record.BasicInfo.RoomNo == a_txid);
        Announce(kept is null ? Meet(enemy.player.ArenaRank, GameConst.BOT_ID) : OfflineOutfitter.MakeSparring(kept.EnemyInfo),
            [], isPractice: true);
    }

    /// <summary>What was bought for a match whose opponent the player has not seen yet is given back.</summary>
    public bool PvPMatchRequestCancel()
    {
        if (timerData is not null) Lobby.Scheduler.RemoveSchedule(timerData);
        foreach (var itemId in bought)
        {
            if (vt_PlayerItem.GetItemCount(itemId, Rider.Items) == 0) continue;
            var product = ActionItemHelper.GetProductData(itemId)!;
            Rider.Take(itemId, 1);
            Pay(product.MoneyType, product.MoneyAmount);
        }
        if (paidArrows > 0) Pay(ItemSubCategory.GoldenArrow, paidArrows);
        (bought, paidArrows) = ([], 0);
        return true;
    }

    /// <summary>Ends the battle of the room, which is gone then: no match is paid twice.</summary>
    public BattleArenaResult FinishDuel(BattleOutcome outcome)
    {
        Require(Room is not null, ContentsErrorCode.CantFindBattleRoom);
        Room = null;
        var arena = Lobby.Answers<ArenaAnswers>();
        return IsPractice ? arena.FinishPractice(Opponent!, outcome) : arena.FinishMatch(Opponent!, outcome);
    }

    private List<int> Lacking(List<int>? items) => (items ?? []).FindAll(itemId => vt_PlayerItem.GetItemCount(itemId, Rider.Items) == 0);

    private void After(float seconds, Action notice) => timerData = Lobby.Scheduler.AddSchedule(seconds, notice);

    /// <summary>The next of those who take turns in the rank's arena; stars bring stronger ones in place of the weakest.</summary>
    private OfflineContent.Opponent NextAt(int rank)
    {
        var (stars, turn) = (Rider.ArenaPoint % ArenaRanks.PointsOfARank, (Rider.ArenaWins + Rider.ArenaLosses) % Turns);
        var riders = Lobby.Content.Opponents.Where(rider => rider.Arena == ArenaRanks.ArenaOf(rank) && rider.Stars <= stars);
        return riders.Index().LastOrDefault(rider => rider.Index % Turns == turn).Item ?? Lobby.Content.Opponents[0];
    }

    private void Announce(OfflineCharacter opponent, List<int> items, bool isPractice)
    {
        var (room, rank) = (new BattleSetup(), opponent.Player.ArenaRank);
        room.Add(Rider, PlayerTeam, items, true);
        var prepared = Lobby.Content.Opponents.Find(rider => rider.Name == opponent.Player.PlayerName) ?? NextAt(rank);
        room.AddBot(opponent, OpponentTeam, prepared, Rider.Player.PlayerId);
        Opponent = opponent;
        Room = room;
        IsPractice = isPractice;
        roomNo = Me.NextId();
        var map = MapOf(rank);
        After(3, () =>
        {
            bought = [];
            Matches.PvPMatchCompleteNoti(
                [Rider.MatchInfo, opponent.MatchInfo], map.Id, EnvironmentUtil.HourOfLobby, EngineRandom.Range(0, map.StartPointCount), [],
                BRRandom.Random.Next());
            After(3, () =>
            {
                if (OfflineProxyConfig.I.MatchShouldBeCanceled) Matches.PvPMatchCancelNoti(opponent.Player.AccountId);
                else Matches.PvPMatchStartNoti(Connection);
            });
        });
    }

    /// <summary>Makes the opponent of the player's arena.</summary>
    private OfflineCharacter Meet() => Meet(Rider.Player.ArenaRank, null);

    private OfflineCharacter Meet(int rank, long? givenId)
    {
        var opponent = OfflineOutfitter.MakeOpponent(NextAt(rank), givenId);
        (opponent.Player.ArenaRank, opponent.ArenaPoint) = (rank, Rider.ArenaPoint);
        return Opponent = opponent;
    }
}
