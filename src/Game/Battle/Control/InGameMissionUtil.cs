namespace Game.Battle;

/// <summary>The small tasks of a match, which are done one after another. The server counts; the client tells it of each shot.</summary>
public static class InGameMissionUtil
{
    private static List<c_InGameMission> Missions => Cache.Room.InGameMissionList;

    /// <summary>The player's open ones, in their order.</summary>
    public static List<c_InGameMission> TryGetMissionAll() => Missions.FindAll(static mission => IsMine(mission) && !mission.Completed);

    public static c_InGameMission? TryGetCurrentMission() => TryGetMissionAll().FirstOrDefault();

    /// <exception cref="Orin2ClientException">None is open.</exception>
    public static c_InGameMission GetCurrentMission() =>
        TryGetCurrentMission() ?? throw new Orin2ClientException("Failed to Get Current Mission");

    public static c_InGameMission? TryGetNextMission() => TryGetMissionAll().ElementAtOrDefault(1);
    public static c_InGameMission? GetNextMission() => TryGetNextMission();

    public static int GetCompletedMissionCount() => Missions.Count(static mission => IsMine(mission) && mission.Completed);

    /// <summary>Of all players.</summary>
    public static List<c_InGameMission> GetCompltedMissions() => Missions.FindAll(static mission => mission.Completed);

    /// <summary>Also when the player has none.</summary>
    public static bool IsAllMissionCompleted() => TryGetCurrentMission() is null;

    public static void GetInGameMissionList(Action<Exception?> onCompleted)
    {
        var room = Cache.Room;
        Rpc.I.InGameMissionRpc.GetMissions(Cache.Me.Account.LastPlayerId,
            new RpcExceptionBarrier<List<c_InGameMission>?>(onCompleted).Wrap(missions =>
            {
                room.InGameMissionList = missions ?? [];
                onCompleted(null);
            }));
    }

    /// <summary>Tells of one deed, which may count for the current mission.</summary>
    /// <param name="onCompleted">Hears how that mission stands now, or the failure.</param>
    public static void SendMissionAction(BattleMissionCode code, Action<c_InGameMission?, Exception?> onCompleted)
    {
        var missions = Missions;
        Rpc.I.InGameMissionRpc.Action(Cache.Me.Account.LastPlayerId, GetCurrentMission().MissionId, code, 1,
            new RpcExceptionBarrier2<c_InGameMission>(onCompleted).Wrap(counted =>
            {
                missions.UpdateSurely(counted, known => known.PlayerId == counted.PlayerId && known.MissionId == counted.MissionId);
                onCompleted(counted, null);
            }));
    }

    /// <summary>Clears the battle's panel of missions.</summary>
    public static void UpdateMissionInfo() => BattleUIManager.BaseScene.InGameMissionUI.OrNull()?.AllOffFirst();

    private static bool IsMine(c_InGameMission mission) => Cache.Room.IsMe(mission.PlayerId);
}
