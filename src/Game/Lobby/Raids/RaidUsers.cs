namespace Game.Lobby;

/// <summary>How the riders of a team or a private room are shown.</summary>
public static class RaidUsers
{
    private const int OwnersPosition = 1;

    public static bool IsOwner(this vPrivateRaidUser user) => user.Position == OwnersPosition;

    public static string ShownName(this vPrivateRaidUser user) => ForeignText.Line(user.PlayerName);

    public static void ShowOn(this vPrivateRaidUser user, ProfileItem badge) =>
        badge.SetProfileInfo("", user.ProfileImage, false, user.ProfileFrame, user.Arenarank, user.MyRank);

    public static void ShowOn(this vPrivateRaidUser user, ProfileItem badge, Label level, Label name, Label guild)
    {
        user.ShowOn(badge);
        level.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.LevelNum, user.Level);
        (name.Text, guild.Text) = (user.ShownName(), ForeignText.Line(user.GuildName));
    }
}
