namespace Game.Lobby;

/// <summary>The best in survival. After a failure it shows as empty, and is asked for again when it is chosen again.</summary>
public sealed class Ranking_SurvivalTab : Ranking_BaseTab
{
    private vSurviveRanking? data;

    public override void ShowOn(RankingBoard board, int index)
    {
        if (data?.StateInfo is { Profile: not null } mine) board.OwnRider().OnSetItemData(mine);
        else board.HideOwn();
        var rows = data?.RivalRankings ?? [];
        board.ShowRiders(rows.Count, (row, i) => row.OnSetItemData(rows[i]));
    }

    protected override void Request() => ArenaRpcHelper.GetSurviveRanking(0, Rows, Screen.Then<vSurviveRanking>(Take, OnFailed));

    private void Take(vSurviveRanking ranking)
    {
        data = ranking;
        Arrive();
    }

    private void OnFailed()
    {
        Arrive();
        AskAgainLater();
    }
}
