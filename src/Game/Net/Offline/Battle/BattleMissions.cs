namespace Game.Net;

/// <summary>The small tasks of one player in one battle, done one after another, as its server counts them.</summary>
public sealed class BattleMissions
{
    private const int MissionCount = 3;

    private List<c_InGameMission> missions = [];

    public List<c_InGameMission> Done => missions.FindAll(mission => mission.Completed);

    /// <summary>The first that is not done; the last one when all are.</summary>
    private c_InGameMission? Current => missions.Find(mission => !mission.Completed) ?? missions.LastOrDefault();

    public List<c_InGameMission> Draw(long playerId)
    {
        var random = new BRRandom(Clock.Local.Second);
        return missions =
        [
            .. l_PvpMission.List.OrderBy(_ => random.Next()).Take(MissionCount)
                .Select(row => new c_InGameMission { PlayerId = playerId, MissionId = row.Id, GoalCount = row.MissionCount }),
        ];
    }

    public c_InGameMission Count(long playerId, int missionId, BattleMissionCode code, int count)
    {
        if (Current is not { } mission || mission.PlayerId != playerId) throw Invalid("PlayerId");
        if (mission.MissionId != missionId) throw Invalid("MissionId");
        var row = l_PvpMission.Find(missionId)!;
        if (row.MissionCode == code) mission.CurrentCount = Math.Min(mission.CurrentCount + count, mission.GoalCount);
        else if (row.IsContinuous == 1) mission.CurrentCount = 0;
        mission.Completed |= mission.CurrentCount == mission.GoalCount;
        return mission;

        static Orin2Exception Invalid(string what) => new() { Why = $"Invalid {what}" };
    }
}
