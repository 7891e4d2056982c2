/*
 * Opens one shared panel, either for applicants or for online friends, and holds the switch for
 * automatic approval. The commands that open something first stop if it is too late, then call
 * CloseOperate. The lists open only once the server has answered; ShowApplyList picks the side,
 * and the button below acts by the side that is open.
 */
namespace Game.Lobby;

/// <summary>How the owner fills the seats: with those who ask, with friends, or by a call in the chat.</summary>
public sealed partial class TeamRoomPopup
{
    private const int NobodyAsked = 36884;

    public SceneObject ListObj, ApplyNew, AutoAgreeMark, Applicants, Friends;
    public UIDraggablePanel2 ListApplyScrollContent, ListInvitScrollContent;
    public Label ListTitle, ListButtonLabel;

    public void RecruitTeam()
    {
        if (IsTooLate()) return;
        CloseOperate();
        _teamRecruit.Init(this);
    }

    public void ApplyList()
    {
        if (IsTooLate()) return;
        CloseOperate();
        TeamRpcHelper.GetApplyEnterRoomPlayerList(this.ThenQuietly<List<vPrivateRaidUser>>(applicants =>
        {
            // The list has now been fetched, so the mark for new requests goes out even if nobody
            // is on it.
            ShowApplyNew(false);
            if (applicants.Count == 0)
            {
                SimpleToastPopup.CreateSimpleToastPopup(LocalSwitch.GetLocalErrorMessage(NobodyAsked).Text);
                return;
            }
            ShowApplyList(true);
            // The rows read from the same list that Decided shortens: when one of three applicants
            // is agreed to, two remain, and the rows use positions 0 and 1.
            ListApplyScrollContent.Fill<TeamApplyListItem>(applicants.Count, (row, i) => row.OnSetApplyItemData(applicants[i], Decided));

            void Decided(vPrivateRaidUser applicant)
            {
                // Remove returns false for one already taken out, so a second reply changes
                // nothing.
                if (!this || !applicants.Remove(applicant)) return;
                ListApplyScrollContent.Refill(applicants.Count);
                if (applicants.Count == 0) CloseApplyList();
            }
        }));
    }

    public void AddTeamMember()
    {
        if (IsTooLate()) return;
        CloseOperate();
        if (Refuses(!IsRoomOwner(), UI_MESSAGE.TeamOnlyOwnerInvites)) return;
        FriendRpcHelper.GetFriendList(this.Then<List<FriendPresence>>(friends =>
        {
            // Leaves out friends without a profile, those offline and those who have a seat
            // already.
            var newFriends = friends.FindAll(friend => friend.Profile is { IsOnline: true } him && Member(him.PlayerId) is null);
            if (Refuses(newFriends.Count == 0, UI_MESSAGE.TeamNoFriendOnline)) return;
            ShowApplyList(false);
            ListInvitScrollContent.Fill<TeamInvitationListItem>(newFriends.Count,
                (row, i) => row.OnSetFriendItemData(_teamId, newFriends[i]));
        }));
    }

    /// <summary>The button below the list: it declines all applicants, or closes the friends.</summary>
    public void ApplyOnClick()
    {
        if (Friends.IsActive) CloseApplyList();
        else TeamRpcHelper.ClearApplyPlayerList((isCleared, _) =>
        {
            if (this && isCleared) CloseApplyList();
        });
    }

    public void CloseApplyList() => ListObj.IsActive = false;

    public void AutoAgree()
    {
        // Worked out at the click; the mark itself turns only when the server has accepted the
        // setting.
        var wanted = !AutoAgreeMark.IsActive;
        TeamRpcHelper.SetRaidRoomConfigRequest(wanted, (isSet, _) =>
        {
            if (this && isSet) SetNotAgree(wanted);
        });
    }

    private void SetNotAgree(bool isAutoApprove) => AutoAgreeMark.IsActive = isAutoApprove;

    private void OnBattleApplyMyTeam() => ShowApplyNew(true);

    /// <summary>
    /// The bar carries the same mark, so that a request is seen while the room is folded.
    /// </summary>
    private void ShowApplyNew(bool isNew) => ApplyNew.IsActive = _teamBackRoom.HasApplyNew.IsActive = isNew;

    private void ShowApplyList(bool ofApplicants)
    {
        (ListObj.IsActive, Applicants.IsActive, Friends.IsActive) = (true, ofApplicants, !ofApplicants);
        ListTitle.Text = UIHelper.GetLocalSwitchUI(ofApplicants ? UI_MESSAGE.TeamRequests : UI_MESSAGE.TeamInviteFriends);
        ListButtonLabel.Text = UIHelper.GetLocalSwitchUI(ofApplicants ? UI_MESSAGE.TeamDeclineAll : UI_MESSAGE.TeamCloseList);
    }
}
