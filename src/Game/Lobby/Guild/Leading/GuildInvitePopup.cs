/*
 * Searches for riders by name and lists them with an invite button; whoever is invited leaves the
 * list. Each search or invitation replaces the whole result through SearchList. Answers go through
 * ThenAsMember, so a player who has lost his place is led to a fresh guild screen.
 */
namespace Game.Lobby;

using static GuildWords;

/// <summary>Finds riders by their name, and invites them by mail.</summary>
public sealed class GuildInvitePopup : GuildPopup
{
    public UIDraggablePanel2 scrollContent;
    public TextInput searchNameInput;
    public Label searchTitleLabel;

    private List<vt_Profile> searchResultList = [];

    public override EFormType Type => EFormType.GuildInvitePopup;

    public override void Show()
    {
        base.Show();
        searchNameInput.Placeholder = Text(UI_MESSAGE.GuildRiderName);
        // Drops what an earlier opening has found.
        SearchList([]);
    }

    public void SearchFriend()
    {
        var name = searchNameInput.Value.Trim();
        // A name that cannot be searched for stops here, before the server is asked.
        if (!FriendActions.CanBeFound(name)) return;
        GuildRpcHelper.SearchGuildMember(name, this.ThenAsMember<List<vt_Profile>>(found =>
        {
            searchTitleLabel.Text = Text(UI_MESSAGE.FriendSearchLabel, ForeignText.Line(name), found.Count);
            SearchList(found);
            scrollContent.ResetPosition();
        }));
    }

    private void InviteGuildMember(vt_Profile rider) => GuildRpcHelper.InviteGuildMember(rider.PlayerId, this.ThenAsMember(() =>
    {
        Say(Text(UI_MESSAGE.GuildPopupInviteSuccess, ForeignText.Line(rider.PlayerName)));
        // Takes the rider from the list now kept, which a later search may have replaced.
        SearchList(searchResultList.FindAll(other => other != rider));
    }));

    private void SearchList(List<vt_Profile> riders)
    {
        searchResultList = riders;
        scrollContent.Renew<GuildInviteRequestListItem>(riders.Count, (row, i) => row.OnSetItemDataForInvite(riders[i], InviteGuildMember));
    }
}
