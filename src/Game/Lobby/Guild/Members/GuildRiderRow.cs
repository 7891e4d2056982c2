namespace Game.Lobby;

using static GuildWords;

/// <summary>A rider in one of the guild's lists. A press on the row shows his gear.</summary>
public abstract class GuildRiderRow : UIScrollListBase
{
    public ProfileItem profile;
    public Label LevelLabel, NameLabel, LastLoginDateLabel;

    protected vt_Profile ProfileInfo { get; private set; } = null!;

    public void OnDetailInfo() => CharDetailInfo.Open(ProfileInfo.PlayerId);

    protected void OnSetData(vt_Profile rider)
    {
        ProfileInfo = rider;
        profile.SetEnemyProfileInfo(rider, OnDetailInfo);
        (LevelLabel.Text, NameLabel.Text) = (Level(rider.Level), ForeignText.Line(rider.PlayerName));
        LastLoginDateLabel.Text = UIHelper.GetLastLoggedString(rider.IsOnline, rider.LastLoginDt);
        LastLoginDateLabel.Colour = rider.IsOnline ? Palette.Green : Palette.Quiet;
    }
}
