namespace Game.Lobby;

/// <summary>The achievements that last; the claim of one brings the next of its chain.</summary>
public sealed class ChallengeAchievementTab : MissionPage
{
    protected override IEnumerable<Mission> Missions => Cache.Me.vAchievementAccumList?.Select(Mission.Of) ?? [];

    protected override void Request(Action<Exception?> end) => AchievementRpcHelper.GetAccrueAchievements(end);
}
