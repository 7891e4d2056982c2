/*
 * Serves two lists with one row: Show keeps the actions that it is given and lights the buttons
 * that fit them.
 */
namespace Game.Lobby;

/// <summary>A rider who has asked to join, or who may be invited.</summary>
public sealed class GuildInviteRequestListItem : GuildRiderRow
{
    public SceneObject InviteBtnObj, RejectBtnObj, AcceptBtnObj;

    /// <summary>
    /// A null reject marks a row for inviting: it hides both answer buttons and shows the invite
    /// one.
    /// </summary>
    private Action<vt_Profile>? welcome, reject;

    public void OnSetItemDataForRequest(vt_Profile rider, Action<vt_Profile> onAccept, Action<vt_Profile> onReject) =>
        Show(rider, onAccept, onReject);

    public void OnSetItemDataForInvite(vt_Profile rider, Action<vt_Profile> onInvite) => Show(rider, onInvite, null);

    /// <summary>Accepts or invites.</summary>
    public void OnWelcome() => welcome?.Invoke(ProfileInfo);

    public void OnRejectGuildMember() => reject?.Invoke(ProfileInfo);

    private void Show(vt_Profile rider, Action<vt_Profile> onWelcome, Action<vt_Profile>? onReject)
    {
        OnSetData(rider);
        (welcome, reject) = (onWelcome, onReject);
        AcceptBtnObj.IsActive = RejectBtnObj.IsActive = reject is not null;
        InviteBtnObj.IsActive = reject is null;
    }
}
