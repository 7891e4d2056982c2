/*
 * Keeps the team's member list and seats in step with the server's notices, and runs the panel of
 * actions on one member. A changed list comes in through OnBattleTeamPlayerChange, and
 * RefreshTeamPlayer turns it into _users, where a member's index is also his seat. ShowOperate
 * stores the chosen player's id rather than his seat, since each refresh may reorder the seats.
 * Kicking and handing over pass through Ask, which sends the request only after the player
 * confirms.
 */
namespace Game.Lobby;

/// <summary>Who sits where, and what the player can do with one of them.</summary>
public sealed partial class TeamRoomPopup
{
    private const int Removed = 1, MadeOwner = 2;

    public TeamRoomInfo[] Seats = [];
    /// <summary>What can be done with a member, and the part of it that only the owner may.</summary>
    public SceneObject OperateObj, OwnerOperations;

    /// <summary>In the order of the seats.</summary>
    private List<vPrivateRaidUser> _users = [];
    /// <summary>The player for whom the operations are open. Seats change under an open panel, and under a question.</summary>
    private long operatedId;

    private vPrivateRaidUser? Me => Member(Cache.SelectedPlayerid);

    public int GetTeamNumber() => _users.Count;
    public bool IsRoomOwner() => Me?.IsOwner() == true;

    public void OnBattleTeamPlayerChange(long teamId, int raidId, List<vPrivateRaidUser> users, bool isAutoApprove)
    {
        // The refresh assigns a new list instead of changing this one, so the old members remain
        // here for comparison.
        var before = _users;
        RefreshTeamPlayer(isAutoApprove, users);
        // With equal counts there is no toast, even if one member has replaced another.
        if (before.Count == _users.Count) return;
        // Going from 3 members to 4, the new list is the longer one and the news is a joining;
        // from 4 to 3 it is the old list, and a leaving. The first player missing from the shorter
        // list is named.
        var (more, fewer, news) = before.Count > _users.Count
            ? (before, _users, UI_MESSAGE.TeamLeft)
            : (_users, before, UI_MESSAGE.TeamJoined);
        if (more.Find(user => !fewer.Exists(other => other.PlayerId == user.PlayerId)) is { } rider)
            SimpleToastPopup.Tell(news, TeamTexts.Highlighted(rider.PlayerName));
    }

    /// <summary>
    /// Choosing the same member again closes the panel. The slot must be one that a member
    /// occupies, as it indexes _users directly.
    /// </summary>
    public void ShowOperate(int slot)
    {
        if (IsTooLate()) return;
        var member = _users[slot].PlayerId;
        LobbyChatLeftUI.Shut();
        (OperateObj.IsActive, operatedId) = member == operatedId ? (false, 0) : (true, member);
        OwnerOperations.IsActive = IsRoomOwner();
        OperateObj.Transform.Position = OperateObj.Transform.Position with { X = Seats[slot].Transform.Position.X };
    }

    public void KickOutRoom() => Ask(UI_MESSAGE.TeamKickQuestion, id => TeamRpcHelper.KickPlayerOutRaidRoomRequest(_teamId, id));

    public void Transferor() => Ask(UI_MESSAGE.TeamHandOverQuestion, id => TeamRpcHelper.ChangeRaidRoomMasterRequest(_teamId, id));

    public void AddFriend()
    {
        // The member is looked up before the panel closes, because closing resets operatedId to 0.
        if (Member(operatedId) is not { } member) return;
        CloseOperate();
        FriendActions.Propose(member.AccountId, member.PlayerId, member.PlayerName);
    }

    private vPrivateRaidUser? Member(long playerId) => _users.Find(user => user.PlayerId == playerId);

    private void CloseOperate() => (OperateObj.IsActive, operatedId) = (false, 0);

    private void Ask(UI_MESSAGE question, Action<long> send)
    {
        // Copied because CloseOperate clears the field before the question is answered.
        var member = operatedId;
        CloseOperate();
        UIManager.I.ShowLabelOnlyWithUIString(UI_MESSAGE.NoResourcesPopup_01, question, () =>
        {
            // By the time of the answer the room may be gone or the member may have left; then
            // nothing is sent.
            if (this && Member(member) is not null) send(member);
        }, null, E_BUTTONSTYLE.BUTTON_OKCANCEL, E_LABELSTYLE.LABEL_ONLY);
    }

    private void RefreshTeamPlayer(bool isAutoApprove, List<vPrivateRaidUser> users)
    {
        // Highest Position first, cut to the number of seats so that each member has one.
        // IsRoomOwner and ShowControls below read this new list, so it must be set first.
        _users = [.. users.OrderByDescending(user => user.Position).Take(Seats.Length)];
        stand.Clear();
        foreach (var (slot, seat) in Seats.Index())
        {
            var user = _users.ElementAtOrDefault(slot);
            seat.Show(user, hasFigure: user is not null && stand.Put(slot, user.Bodytype, user.PlayerLook));
        }
        CloseOperate();
        SetNotAgree(isAutoApprove);
        ShowControls();
        _teamBackRoom.RefreshTxt();
        // Applications and recruiting stay open for the owner only, so a player who has lost that
        // role has them closed here.
        if (IsRoomOwner()) return;
        CloseApplyList();
        _teamRecruit.Close();
    }

    private void OnBattleTeamSendToPlayer(int operation)
    {
        if (operation == MadeOwner) SimpleToastPopup.Tell(UI_MESSAGE.TeamYouLead);
        else if (operation == Removed)
        {
            Leave();
            SimpleToastPopup.Tell(UI_MESSAGE.TeamLost);
        }
    }
}
