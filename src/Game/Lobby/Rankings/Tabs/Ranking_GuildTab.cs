namespace Game.Lobby;

/// <summary>All guilds, and the player's own. A failure only leaves its part empty.</summary>
public sealed class Ranking_GuildTab : Ranking_BaseTab
{
    private List<vGuildRanking> rankingList = [];

    public override void ShowOn(RankingBoard board, int index)
    {
        board.ShowOwnGuild(OwnRanking.Guild);
        board.ShowGuilds(rankingList);
    }

    protected override void Request()
    {
        if (Cache.Me.GuildRankingList is { } known) Take(known);
        else GuildRpcHelper.GetGuildRankings(0, Rows, false, (guilds, _) =>
        {
            if (Screen) Take(guilds ?? []);
        });
    }

    private void Take(List<vGuildRanking> guilds)
    {
        rankingList = guilds;
        // The place that is known may be that of a guild which he has left.
        Cache.Me.GuildRankingInfo = null;
        if (Cache.Me.GetSelectedGuildInfo() is not { } own) Arrive();
        else GuildRpcHelper.GetGuildRankingInfo(own.GuildId, Screen.ThenQuietly<vGuildRankingInfo>(_ => Arrive(), Arrive));
    }
}
