namespace Game.Lobby;

/// <summary>The world over all seasons.</summary>
public sealed class Ranking_AccuGlobalTab : Ranking_ArenaTab
{
    public override bool IsTopTab => false;

    protected override vArenaRanking Own => OwnRanking.Rider(OwnRanking.Places.GlobalAccureRanking);

    protected override void AskAll(Action<List<vArenaRanking>?, Exception?> answer) =>
        ArenaRpcHelper.GetRankings(0, Rows, passed: false, accure: true, local: false, answer);
}
