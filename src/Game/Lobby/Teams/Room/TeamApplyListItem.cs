/*
 * Shows one applicant and sends the verdict on him to the server; only when that succeeds does the
 * row call back, so that the list which filled it can drop him.
 */
namespace Game.Lobby;

/// <summary>A rider who asks to join.</summary>
public sealed class TeamApplyListItem : UIScrollListBase
{
    public Label LvLabel, NameLabel, GuildLabel;
    public ProfileItem profileItem;

    private vPrivateRaidUser _user = null!;
    private Action<vPrivateRaidUser>? decided;

    /// <param name="onDecided">Hears that the server has no such request any more.</param>
    public void OnSetApplyItemData(vPrivateRaidUser user, Action<vPrivateRaidUser>? onDecided = null)
    {
        (_user, decided) = (user, onDecided);
        user.ShowOn(profileItem, LvLabel, NameLabel, GuildLabel);
    }

    public void AgreePlayer() => Decide(_user, TeamReply.Agreed);
    public void RefusePlayer() => Decide(_user, TeamReply.Declined);

    /// <summary>
    /// The rider is passed in, so a late reply still reports him after the row was refilled.
    /// </summary>
    private void Decide(vPrivateRaidUser user, int operation) =>
        TeamRpcHelper.ApprovePlayerEnterRoom(user.PlayerId, operation, (_, failure) =>
        {
            if (failure is null) decided?.Invoke(user);
        });
}
