namespace Game.Lobby;

/// <summary>One arena: its banner, its name, and the items that come with it.</summary>
public sealed class PVPInfoPopupListItem : Component
{
    /// <summary>Of l_RewardUI.Type.</summary>
    private const int NewItems = 1;

    public Label ArenaNameLabel, ArenaItemTipLabel;
    public Transform FlagPositionOb;
    public UIDraggablePanel2 ScrollContent;

    private SceneObject? ArenaFlagObj;

    public void SetArenaData(int arena)
    {
        ArenaNameLabel.Text = ArenaShowUtil.NameOfArena(arena);
        ArenaItemTipLabel.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.OpenArenaItem, arena);
        RemoveBanner();
        ArenaFlagObj = ArenaShowUtil.RaiseBanner(ArenaRanks.FirstOf(arena), FlagPositionOb);
        RefreshRewardScroll(arena);
    }

    public void RefreshRewardScroll(int arena)
    {
        var rows = l_RewardUI.List.FindAll(row => row.Type == NewItems && row.ContentsId == arena);
        ScrollContent.Fill<CardSlot>(rows.Count, (slot, i) => slot.Show(rows[i].ItemId, 1));
        ScrollContent.CenterSetting();
    }

    public void RemoveBanner() => ArenaFlagObj.OrNull()?.DestroyNow();
}
