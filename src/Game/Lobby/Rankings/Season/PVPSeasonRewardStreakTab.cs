namespace Game.Lobby;

/// <summary>For wins in a row.</summary>
public sealed class PVPSeasonRewardStreakTab : PVPSeasonRewardStepsTab
{
    public override void UpdateData()
    {
        if (rewardPopup.Streak is { } streak) ShowSteps(UI_MESSAGE.NoImpactWin, streak.ContinuityWinCount, streak.Achievements);
    }
}
