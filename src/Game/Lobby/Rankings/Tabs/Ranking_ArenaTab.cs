namespace Game.Lobby;

/// <summary>A ranking of the arena: first the list for all weapons, then one for each kind, each asked when the last has come.</summary>
public abstract class Ranking_ArenaTab : Ranking_BaseTab
{
    private const int WeaponKinds = 6;

    private readonly List<(List<vArenaRanking> Rows, vArenaRanking? Mine)> lists = [];

    public override bool IsTopTab => true;

    /// <summary>The player's row in the list for all weapons.</summary>
    protected abstract vArenaRanking? Own { get; }

    public List<vArenaRanking> GetRankingList(int index) => lists.ElementAtOrDefault(index).Rows ?? [];

    public vArenaRanking? GetMyRanking(int index) => lists.ElementAtOrDefault(index).Mine;

    public override void ShowOn(RankingBoard board, int index)
    {
        if (GetMyRanking(index) is { Profile: not null } mine) board.OwnRider().OnSetItemData(mine);
        else board.HideOwn();
        var rows = GetRankingList(index);
        board.ShowRiders(rows.Count, (row, i) => row.OnSetItemData(rows[i]));
    }

    protected abstract void AskAll(Action<List<vArenaRanking>?, Exception?> answer);

    protected virtual void AskWeapon(ItemSubCategory weapon, Action<vWeaponRankingInfo?, Exception?> answer) =>
        ArenaRpcHelper.GetWeaponRankings(0, Rows, false, false, weapon, answer);

    protected sealed override void Request() => AskAll(Screen.Then<List<vArenaRanking>>(rows => Take(rows, Own), () => Take(null, Own)));

    private void Take(List<vArenaRanking>? rows, vArenaRanking? mine)
    {
        lists.Add((rows ?? [], mine));
        Arrive();
        if (!IsTopTab || lists.Count > WeaponKinds) return;
        AskWeapon(ItemSubCategory.ShortBow + (lists.Count - 1),
            Screen.Then<vWeaponRankingInfo>(info => Take(info.Rankings, info.MyRank), () => Take(null, null)));
    }
}
