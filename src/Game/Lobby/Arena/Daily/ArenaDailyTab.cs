namespace Game.Lobby;

/// <summary>The rewards of one day, a row for each arena that has any; the player's own is in view.</summary>
public sealed class ArenaDailyTab : BaseTab
{
    public UIDraggablePanel2 scrollContent;

    public void SetArenaDailyReward(List<l_ArenaDailyReward> rewards, vEnterArena standing)
    {
        var arenas = rewards.GroupBy(row => row.Arena).OrderBy(arena => arena.Key).ToList();
        scrollContent.Fill<ArenaDailyListItem>(arenas.Count, (row, i) => row.SetData(arenas[i], standing));
        var own = ArenaRanks.ArenaOf(Cache.Me.SelectedPlayer!.ArenaRank);
        scrollContent.StartSetPosition(arenas.FindIndex(arena => arena.Key == own) - 1);
    }
}
