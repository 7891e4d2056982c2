namespace Game.Lobby;

/// <summary>The tasks of an event. Among the challenges its tab is hidden: each event shows its own in the event centre.</summary>
public sealed class ChallengeEventTab : MissionPage
{
    /// <summary>0: of none in particular.</summary>
    public long EventId { get; set; }

    protected override IEnumerable<Mission> Missions => Cache.Me.vEventAchievementAccumList?.Select(Mission.Of) ?? [];

    protected override void Request(Action<Exception?> end) => EventAchievementRpcHelper.GetAchieveEventList(EventId, end);
}
