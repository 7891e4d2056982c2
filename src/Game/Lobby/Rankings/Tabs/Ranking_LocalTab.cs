namespace Game.Lobby;

/// <summary>The player's region. The lobby has fetched its first list while it started.</summary>
public sealed class Ranking_LocalTab : Ranking_ArenaTab
{
    protected override vArenaRanking Own => OwnRanking.Rider(OwnRanking.Places.LocalRanking);

    protected override void AskAll(Action<List<vArenaRanking>?, Exception?> answer)
    {
        if (Cache.Me.ArenaRankingList is { } known) answer(known, null);
        else ArenaRpcHelper.GetRankings(0, Rows, passed: false, accure: false, local: true, answer);
    }

    protected override void AskWeapon(ItemSubCategory weapon, Action<vWeaponRankingInfo?, Exception?> answer) =>
        ArenaRpcHelper.GetWeaponRankings(0, Rows, passed: false, local: true, weapon, answer);
}
