/*
 * Fills the labels and portrait that the rows for friends, requests and suggestions share. Whole
 * must filter a list of candidates first, because ShowRider reads Player and Profile without a
 * check.
 */
namespace Game.Lobby;

/// <summary>Another rider in a list of the friend screen.</summary>
public abstract class FriendRow : UIScrollListBase
{
    public ProfileItem Portrait;
    public Label NameLabel, LevelLabel, GuildLabel, ArenaLabel, LoginLabel;

    /// <summary>Those of whom the server has sent enough to show them.</summary>
    public static List<FriendCandidate> Whole(List<FriendCandidate> riders) =>
        riders.FindAll(rider => rider is { Player: not null, Profile: not null });

    protected void ShowRider(FriendCandidate rider) =>
        ShowRider(rider.Profile, rider.Player.PlayerName, rider.Player.Level, rider.Player.LastLoginDt);

    /// <summary>
    /// Takes single values because the sources differ: a friend's name and level come from his
    /// Friend and his last login from his Profile, while a candidate has all three in Player.
    /// </summary>
    protected void ShowRider(vt_Profile profile, string? name, int level, DateTime lastLogin)
    {
        Portrait.SetEnemyProfileInfo(profile);
        (NameLabel.Text, GuildLabel.Text) = (ForeignText.Line(name), ForeignText.Line(profile.GuildName));
        LevelLabel.Text = LocalSwitch.GetLocalSystemMassage(SYSTEM_MESSAGE.LEVEL_FORMAT_TYPE).SafeFormat(level);
        ArenaLabel.Text = ArenaShowUtil.GetArenaName(profile.ArenaRank);
        LoginLabel.Text = UIHelper.GetLastLoggedString(profile.IsOnline, lastLogin);
        LoginLabel.Colour = profile.IsOnline ? Palette.Green : Palette.Quiet;
    }
}
