namespace Game.Lobby;

/// <summary>The world in the last season.</summary>
public sealed class Ranking_PreGlobalTab : Ranking_ArenaTab
{
    protected override vArenaRanking Own => OwnRanking.Rider(OwnRanking.Places.GlobalPrevRanking);

    protected override void AskAll(Action<List<vArenaRanking>?, Exception?> answer) =>
        ArenaRpcHelper.GetRankings(0, Rows, passed: true, accure: false, local: false, answer);

    protected override void AskWeapon(ItemSubCategory weapon, Action<vWeaponRankingInfo?, Exception?> answer) =>
        ArenaRpcHelper.GetWeaponRankings(0, Rows, passed: true, local: false, weapon, answer);
}
