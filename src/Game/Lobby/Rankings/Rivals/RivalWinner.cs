/*
 * Fills one step with a rival's name, guild, level and points, or hides the whole step when it is
 * given null, as for a place nobody holds.
 */
namespace Game.Lobby;

/// <summary>A step of the podium.</summary>
public sealed class RivalWinner : Component
{
    public Label NameLabel, LevelLabel, GuildNameLabel, RivalPointLabel;

    public void Show(vRivalRanking? rival)
    {
        Owner.IsActive = rival is not null;
        if (rival is null) return;
        (NameLabel.Text, GuildNameLabel.Text) = (ForeignText.Line(rival.Profile.PlayerName), ForeignText.Line(rival.Profile.GuildName));
        LevelLabel.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.LevelNum, rival.Profile.Level);
        RivalPointLabel.Text = $"{rival.TotalArenaPoint:N0}";
    }
}
