namespace Game.Lobby;

/// <summary>The tasks of no event in particular. Its tab is hidden: each event shows its own in the event centre.</summary>
public sealed class ChallengeEventTab : MissionPage
{
    protected override IEnumerable<Mission> Missions => Cache.Me.vEventAchievementAccumList?.Select(Mission.Of) ?? [];

    protected override void Request(Action<Exception?> end) => EventAchievementRpcHelper.GetAchieveEventList(0, end);
}
