/*
 * Fetches the open requests each time the tab is shown and keeps them in InviteList, which the
 * rows read by index. Each new list, from the server or from Strike, goes through
 * UpdateInviteList, so the rows, the count and the form's sign for new requests agree.
 */
namespace Game.Lobby;

/// <summary>Riders who wait for the player's answer.</summary>
public sealed class FriendRequestTab : BaseTab
{
    public UIDraggablePanel2 Requests;
    public Label CountLabel;

    private List<FriendCandidate> InviteList = [];

    private FriendForm Form => (FriendForm)parentForm!;

    public override void Show()
    {
        base.Show();
        UpdateData();
    }

    public override void UpdateData() => FriendRpcHelper.GetFriendInviteList(
        0, UIHelper.GetSystemVariable(SystemVariable.RequestFriendsCount), this.Then<List<FriendCandidate>>(UpdateInviteList));

    public void Agree(FriendCandidate asker) => Form.AgreeClick(asker);

    public void Deny(FriendCandidate asker) => FriendRpcHelper.RejectFriend(asker.Player.AccountId, asker.Player.PlayerId, failure =>
        this.Then(() => Strike(asker), failed: () =>
        {
            // The two are friends already, so the list here is out of date and is fetched again;
            // after other failures the row stays.
            if (failure is Orin2Exception { ErrorCode: ContentsErrorCode.AlreadyFriendship }) UpdateData();
        })(failure));

    public void Strike(FriendCandidate answered) =>
        UpdateInviteList(InviteList.FindAll(asker => asker.Player.PlayerId != answered.Player.PlayerId));

    /// <summary>
    /// Counts only after Whole has dropped incomplete riders, so the number matches the rows.
    /// </summary>
    private void UpdateInviteList(List<FriendCandidate> askers)
    {
        InviteList = FriendRow.Whole(askers);
        (CountLabel.Text, Form.NewInviteListSpr.IsActive) = ($"{InviteList.Count}", InviteList.Count > 0);
        Requests.Fill<Friend_RequestItem>(InviteList.Count, (row, i) => row.Show(this, InviteList[i]));
    }
}
