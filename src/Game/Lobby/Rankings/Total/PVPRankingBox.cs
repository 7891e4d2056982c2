namespace Game.Lobby;

/// <summary>A choice between world and nation over a list of the entries that it is given. It asks for none itself.</summary>
public sealed class PVPRankingBox : Component
{
    public enum E_RankingTab { None = -1, World, Nation }

    public Toggle[] m_RankingTab = [];
    public UIDraggablePanel2 scrollContent;

    private PVPBattleReadyForm? matchingRoom;

    public E_RankingTab selectTab { get; private set; } = E_RankingTab.None;
    public List<vArenaRanking> rankinfolist { get; } = [];

    public void InitData(PVPBattleReadyForm room)
    {
        (matchingRoom, m_RankingTab[0].Value) = (room, true);
        OnSelectTab();
    }

    public void OnSelectTab()
    {
        if (matchingRoom == null) return;
        rankinfolist.Clear();
        selectTab = (E_RankingTab)Array.FindIndex(m_RankingTab, tab => tab.Value);
    }

    public void ChangeData() => scrollContent.Fill<RankingListItem>(rankinfolist.Count, (row, _) => row.OnSetItemData());
}
