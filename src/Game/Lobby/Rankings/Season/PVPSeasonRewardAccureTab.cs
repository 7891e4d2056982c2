namespace Game.Lobby;

/// <summary>For all wins of the season.</summary>
public sealed class PVPSeasonRewardAccureTab : PVPSeasonRewardStepsTab
{
    public override void UpdateData()
    {
        if (rewardPopup.Accure is { } wins) ShowSteps(UI_MESSAGE.JustNumWin, wins.AccureWinCount, wins.Achievements);
    }
}
