/*
 * Shows one friend with his level, guild and presence, and invites him into the team whose id came
 * with the row's data. A row can be given another friend, so each starts as not invited, and the
 * label changes only once the server confirms.
 */
namespace Game.Lobby;

/// <summary>A friend who can be asked into the team.</summary>
public sealed class TeamInvitationListItem : UIScrollListBase
{
    private const int FriendOffline = 8197, InvitedAlready = 36885;

    public Label LvLabel, NameLabel, GuildLabel, IsOnlineLabel, InvitationLabel;
    public ProfileItem profileItem;

    private long _teamId;
    private vt_Profile _friend = null!;
    private bool isInvited;

    public void OnSetFriendItemData(long teamId, FriendPresence friend)
    {
        (_teamId, _friend) = (teamId, friend.Profile);
        LvLabel.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.LevelNum, _friend.Level);
        (NameLabel.Text, GuildLabel.Text) = (UIHelper.GetNationalAthleteName(_friend), ForeignText.Line(_friend.GuildName));
        IsOnlineLabel.Text = UIHelper.GetLastLoggedString(_friend.IsOnline, _friend.LastLoginDt);
        profileItem.SetEnemyProfileInfo(_friend);
        ShowInvited(false);
    }

    public void InvitationPlayer()
    {
        var friend = _friend;
        // Being offline is named first, even if he was invited before.
        if (!friend.IsOnline || isInvited) TeamTexts.Refuse(friend.IsOnline ? InvitedAlready : FriendOffline);
        else TeamRpcHelper.InviteFriendJoinMyTeam(_teamId, friend.PlayerId, (isSent, _) =>
        {
            // The reply may come when the row is gone or shows another friend; then nothing is
            // marked.
            if (this && isSent && friend == _friend) ShowInvited(true);
        });
    }

    private void ShowInvited(bool invited) =>
        (isInvited, InvitationLabel.Text) = (invited, UIHelper.GetLocalSwitchUI(invited ? UI_MESSAGE.TeamInvited : UI_MESSAGE.TeamInvite));
}
