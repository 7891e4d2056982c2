namespace Game.Lobby;

/// <summary>The teams of all raids.</summary>
public sealed class TeamRaidTab : BaseTab
{
    private const int RaidTeams = 0;

    public UIDraggablePanel2 ScrollContent;
    public SceneObject NeedsServer;

    private List<vNewPrivateRaidRoom> teams = [];

    public override void Show()
    {
        base.Show();
        NeedsServer.IsActive = NetworkNevlinController.IsOffline;
        RequestTeamRaidList();
    }

    public override void UpdateData() => RequestTeamRaidList();

    private void RequestTeamRaidList()
    {
        if (NeedsServer.IsActive) return;
        TeamRpcHelper.GetRaidRoomListRequest(RaidTeams,
            this.ThenQuietly<List<vNewPrivateRaidRoom>>(SetScrollList, () => ScrollContent.Empty!.IsActive = false));
    }

    /// <summary>A list that renews itself stays where the player has scrolled it.</summary>
    private void SetScrollList(List<vNewPrivateRaidRoom>? list)
    {
        var isFirst = teams.Count == 0;
        teams = list ?? [];
        if (isFirst) ScrollContent.Fill<TeamRoomListItem>(teams.Count, (row, i) => row.OnSetItemData(teams[i]));
        else ScrollContent.Refill(teams.Count);
    }
}
