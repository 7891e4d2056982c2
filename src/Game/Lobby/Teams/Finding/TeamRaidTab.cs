/*
 * Fills a scrolling list with raid teams from the server, once when the tab is shown and again on
 * each UpdateData; the reply redraws the rows through SetScrollList.
 */
namespace Game.Lobby;

/// <summary>The teams of all raids.</summary>
public sealed class TeamRaidTab : BaseTab
{
    private const int RaidTeams = 0;

    public UIDraggablePanel2 ScrollContent;
    public SceneObject NeedsServer;

    public override void Show()
    {
        base.Show();
        NeedsServer.IsActive = NetworkNevlinController.IsOffline;
        RequestTeamRaidList();
    }

    public override void UpdateData() => RequestTeamRaidList();

    private void RequestTeamRaidList()
    {
        // Show has set this notice from the offline state, so without a server nothing is
        // requested.
        if (NeedsServer.IsActive) return;
        TeamRpcHelper.GetRaidRoomListRequest(RaidTeams,
            this.ThenQuietly<List<vNewPrivateRaidRoom>>(SetScrollList, () => ScrollContent.Empty!.IsActive = false));
    }

    private void SetScrollList(List<vNewPrivateRaidRoom>? teams) =>
        ScrollContent.Renew<TeamRoomListItem>(teams?.Count ?? 0, (row, i) => row.OnSetItemData(teams![i]));
}
