namespace Game.Lobby;

/// <summary>The world in this season.</summary>
public sealed class Ranking_GlobalTab : Ranking_ArenaTab
{
    protected override vArenaRanking Own => OwnRanking.Rider(OwnRanking.Places.GlobalRanking);

    protected override void AskAll(Action<List<vArenaRanking>?, Exception?> answer) =>
        ArenaRpcHelper.GetRankings(0, Rows, passed: false, accure: false, local: false, answer);
}
