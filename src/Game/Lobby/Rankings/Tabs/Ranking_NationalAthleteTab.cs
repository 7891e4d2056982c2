namespace Game.Lobby;

/// <summary>Those who ride for the player's nation. He has no row of his own here.</summary>
public sealed class Ranking_NationalAthleteTab : Ranking_ArenaTab
{
    protected override vArenaRanking? Own => null;

    protected override void AskAll(Action<List<vArenaRanking>?, Exception?> answer) => ArenaRpcHelper.GetNationalRankings(0, Rows, answer);

    protected override void AskWeapon(ItemSubCategory weapon, Action<vWeaponRankingInfo?, Exception?> answer) =>
        ArenaRpcHelper.GetNationalWeaponRankings(0, Rows, weapon, (rows, failure) => answer(new() { Rankings = rows! }, failure));
}
