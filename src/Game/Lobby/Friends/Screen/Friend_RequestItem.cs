/*
 * Shows one asker and passes the player's answer, with the asker that Show stored, to the tab,
 * which does the work and updates the list.
 */
namespace Game.Lobby;

public sealed class Friend_RequestItem : FriendRow
{
    private FriendRequestTab rootHandler = null!;
    private FriendCandidate data = null!;

    public void Show(FriendRequestTab list, FriendCandidate asker)
    {
        (rootHandler, data) = (list, asker);
        ShowRider(asker);
    }

    public void OnAgree() => rootHandler.Agree(data);
    public void OnDeny() => rootHandler.Deny(data);
    public void OnDetailView() => FriendForm.ShowDetailInfo(data.Player.AccountId, data.Player.PlayerId);
}
