namespace Game.Lobby;

/// <summary>The tab of the player's own profile that lists his last duels.</summary>
public sealed class CharacterBattleRecord : Component
{
    public UIDraggablePanel2 ScrollContent;

    public void Init()
    {
        var records = RecentBattleRecord.I.GetListWithLoading();
        ScrollContent.Fill<BattleRecordListItem>(records.Count, (row, i) => row.SetData(records[i], () => ScrollContent.Refill()));
    }
}
