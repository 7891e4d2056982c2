namespace Game.Net;

/// <summary>Rooms in which riders gather against a monster. The opponent of the player's arena is the one companion who comes.</summary>
public sealed partial class MatchAnswers
{
    /// <summary>Of the room that the player made last; it decides what follows when he is ready.</summary>
    private MatchType lastMatchType;

    private PvERoomNotiRpc.Client Rooms => Lobby.Notices<PvERoomNotiRpc.Client>(PvERoomNotiRpc.Service);

    public List<PvERoomInfo> PvEMatchRoomList(int raidId)
    {
        var host = Meet().Player.PlayerName;
        return [.. l_Stage.List.Select((stage, place) =>
            new PvERoomInfo { RoomId = place, Group = SummonerGroup.Random, SummonerName = host, ModeId = stage.Id })];
    }

    public MatchRoomInfo PvEMatchCreate(MatchType matchType, int modeId, SummonerGroup group, List<int> buffItems,
        List<int> consumableItems)
    {
        var companion = matchType == MatchType.PvERaidBoss ? Meet() : null;
        PrepareHunt(modeId, companion is null ? l_Stage.Find(modeId)?.MonsterId : l_Raid.Find(modeId)?.MonsterId, consumableItems ?? [],
            companion);
        lastMatchType = matchType;
        if (companion is not null)
        {
            After(2, () =>
            {
                Rooms.PvEMatchUserJoinNoti(companion.MatchInfo);
                After(2, TellCompanionReady);
            });
        }

        return new() { Room = new() { keeperName = Rider.Player.PlayerName, modeIndex = modeId }, UserList = [Rider.MatchInfo] };
    }

    public MatchRoomInfo PvEMatchJoin(long matchRoomId, int modeId)
    {
        var room = PvEMatchRoomList(modeId).Find(open => open.RoomId == matchRoomId) ?? throw Refuse(ContentsErrorCode.CantFindBattleRoom);
        PrepareHunt(room.ModeId, l_Stage.Find(room.ModeId)!.MonsterId, [], Opponent);
        After(2, TellCompanionReady);
        return new()
        {
            Room = new() { roomIndex = (int)room.RoomId, keeperName = room.SummonerName, modeIndex = room.ModeId },
            UserList = [Rider.MatchInfo, Opponent!.MatchInfo],
        };
    }

    public void PvEMatchReady()
    {
        if (lastMatchType == MatchType.PvE) PvEMatchStart();
        if (lastMatchType != MatchType.PvERaidBoss) return;
        After(2, () =>
        {
            TellCompanionReady();
            After(2, TellStart);
        });
    }

    public void PvEMatchReadyCancel() => After(1, () => Rooms.PvEMatchUserUnReadyNoti(Me.Account.AccountId));

    public void PvEMatchStart() => After(1, TellStart);

    private void TellCompanionReady() => Rooms.PvEMatchUserReadyNoti(Opponent!.Player.AccountId);

    private void TellStart() => Rooms.PvEMatchStartNoti(Connection);

    /// <summary>Without a monster there is a room, but no battle to join.</summary>
    private void PrepareHunt(int modeId, int? monsterId, List<int> consumableItems, OfflineCharacter? companion)
    {
        Room = null;
        if (l_Monster.Find(monsterId ?? 0) is not { } monster) return;
        var room = new BattleSetup { ModeId = modeId };
        room.Add(Rider, PlayerTeam, Provide(consumableItems), false);
        if (companion is not null) room.Add(companion, PlayerTeam, [], false);
        room.AddGiant(monster);
        (Room, roomNo) = (room, Me.NextId());
    }
}
