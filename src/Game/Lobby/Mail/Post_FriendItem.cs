namespace Game.Lobby;

/// <summary>A friend or a member of the guild; a press makes him the one to write to.</summary>
public sealed class Post_FriendItem : UIScrollListBase
{
    public ProfileItem Portrait;
    public Label NameLabel, LevelLabel, GuildLabel;

    private vt_Profile rider = null!;
    private Action<string>? select;

    /// <param name="guildName">None: the one that his profile names.</param>
    public void Show(vt_Profile profile, string? guildName, Action<string> onSelect)
    {
        (rider, select) = (profile, onSelect);
        Portrait.SetEnemyProfileInfo(rider, onSelectBtn);
        NameLabel.Text = UIHelper.GetNationalAthleteName(rider);
        LevelLabel.Text = UIHelper.GetLevelText(rider.Level);
        GuildLabel.Text = ForeignText.Line(guildName ?? (rider.GuildId > 0 ? rider.GuildName : null));
    }

    public void onSelectBtn() => select?.Invoke(rider.PlayerName ?? "");
}
