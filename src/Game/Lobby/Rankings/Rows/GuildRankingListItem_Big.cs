/*
 * Draws a guild's row and leads on to the guild's screen. Both ways of filling it end in SetData,
 * which keeps the guild for the later click.
 */
namespace Game.Lobby;

public sealed class GuildRankingListItem_Big : UIScrollListBase
{
    public GameUITexture FlagTexture;
    public PlaceView Place;
    public Label LevelLabel, NameLabel, NumberCountLabel, GuildPointLabel;
    public SceneObject Mine;

    private vt_Guild GuildInfo = new();

    /// <summary>
    /// An entry without a guild leaves the row as it was.
    /// </summary>
    public void OnSetItemData(vGuildRanking? entry)
    {
        if (entry?.Guild is { } guild) SetData(guild, entry.Ranking, entry.Point);
    }

    public void SetData(vt_Guild guild, int rank, int point)
    {
        GuildInfo = guild;
        (NameLabel.Text, GuildPointLabel.Text) = (ForeignText.Line(guild.Name), $"{point:N0}");
        LevelLabel.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.LevelNum, guild.Level);
        NumberCountLabel.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.GuildFreeMainGuildDescCount, guild.MemberCount, guild.MemberMaxCount);
        GuildFlags.Show(FlagTexture, guild.FlagId);
        Place.Show(rank);
        // Without a guild of one's own the comparison is with null, so no row is marked.
        Mine.IsActive = guild.GuildId == Cache.Me.GetSelectedGuildInfo()?.GuildId;
    }

    public void ShowGuildDetailInfo()
    {
        // Outside a RankingForm there is no tab to keep.
        if (!GuildInfo.IsPrivateGuild) this.Above<RankingForm>().OrNull()?.KeepTab();
        GuildForm_AfterJoin.Visit(GuildInfo);
    }
}
