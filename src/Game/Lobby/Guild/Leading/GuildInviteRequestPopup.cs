/*
 * Loads the requests when it opens, and strikes a rider once he has been accepted or rejected.
 * Each new list passes through RefreshList, which also keeps the cached request flag true to it.
 * The opener reads NeedSync at closing.
 */
namespace Game.Lobby;

using static GuildWords;

/// <summary>The riders who have asked to join.</summary>
public sealed class GuildInviteRequestPopup : GuildPopup
{
    public UIDraggablePanel2 scrollContent;

    private List<vt_Profile> RequestedMembers = [];

    public override EFormType Type => EFormType.GuildInviteRequestPopup;

    /// <summary>Somebody was taken in.</summary>
    public bool NeedSync { get; private set; }

    public override void Show()
    {
        base.Show();
        GuildRpcHelper.GetRequestedMembers(this.ThenAsMember<List<vt_Profile>>(RefreshList));
    }

    private void AcceptGuildMember(vt_Profile rider) => GuildRpcHelper.AcceptGuildMember(rider.PlayerId, this.ThenAsMember(() =>
    {
        // Only taking a rider in changes the members, so a rejection leaves this alone.
        NeedSync = true;
        Say(Text(UI_MESSAGE.GuildPopupAcceptJoin, ForeignText.Line(rider.PlayerName)));
        Strike(rider);
    }));

    private void RejectGuildMember(vt_Profile rider) =>
        GuildRpcHelper.RejectGuildMember(rider.PlayerId, this.ThenAsMember(() => Strike(rider)));

    private void Strike(vt_Profile rider) => RefreshList(RequestedMembers.FindAll(other => other != rider));

    private void RefreshList(List<vt_Profile> riders)
    {
        RequestedMembers = riders;
        // Striking the last rider clears the flag: one request left gives true, none gives false.
        // Without a cached entrance nothing is written.
        Cache.Me.CachedGuildEnterance?.ExistRequestJoin = riders.Count > 0;
        scrollContent.Renew<GuildInviteRequestListItem>(
            riders.Count, (row, i) => row.OnSetItemDataForRequest(riders[i], AcceptGuildMember, RejectGuildMember));
    }
}
