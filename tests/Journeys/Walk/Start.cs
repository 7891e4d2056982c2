namespace Journeys;

/// <summary>
/// Where a seasoned random player begins: with a bow that lacks one level, and on a server on a day with much news, which chance would
/// hardly bring about.
/// </summary>
/// <param name="novelties">What the game does not know of that server's, if anything.</param>
/// <param name="lastStage">How far he has come on the road.</param>
/// <param name="guild">With a server: 0 without a guild, 1 as the master of one, else as a deputy.</param>
internal sealed class Start(int lastStage, bool isOnline, Novelties? novelties, int guild) : LobbySheet
{
    private const int BoxOfChoice = 15102;

    public override bool IsOnline => isOnline;

    protected override void Prepare(OfflineAccount saved)
    {
        var bow = saved.Selected.Items.Find(item => item.Item.MainCategory == ItemMainCategory.Weapon)!;
        bow.Elv = ItemGrowth.MaximumOf(bow).Elv - 1;
        SeasonedAccount.WinStages(saved, lastStage);
        saved.Selected.Player.Level = 7 + lastStage / 2;
        if (!isOnline) return;
        Server.World.Novelties = novelties;
        var (player, seats, altansarnai) = (Server.Player, Server.World.Guilds[0].Seats, Server.World["Altansarnai"]);
        var ranking = player.Service<RankingService>();
        (ranking.IsRewardWaiting, ranking.IsRaceResultWaiting) = (true, guild == 0);
        ranking.RivalState = guild == 0 ? RivalRankingState.Result : RivalRankingState.Start;
        player.Rider.Player.NationalAthlete = 1;
        MailService.Present(altansarnai, player, "Choose!", BoxOfChoice, 1);
        if (guild == 0) seats.Remove(player);
        else if (guild == 1) (seats[altansarnai].Grade, seats[player].Grade) = (Guild.Deputy, Guild.Master);
    }
}
