namespace Game.Lobby;

/// <summary>The menu of one friend in the list.</summary>
public sealed class FriendDetailButtonPopup : BaseDialog
{
    /// <summary>How far from the window's middle the menu's may lie and leave it whole.</summary>
    private const float Reach = 200;

    public Transform Menu;
    public SceneObject giftBtnObj, timeObj;
    public Label timeLimitLabel;

    private FriendListTab rootHandler = null!;
    private vv_Friend friend = null!;

    public override EPopUpType Type => EPopUpType.FriendDetailButtonPopup;

    public void Initialized(FriendListTab list, FriendPresence data)
    {
        (rootHandler, friend) = (list, data.Friend);
        var wait = FriendGifts.Wait(friend.SendGiftDate, UIHelper.GetNowServerTime());
        (giftBtnObj.IsActive, timeObj.IsActive) = (wait is null, wait is not null);
        timeLimitLabel.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.FriendListItem_07, (int)(wait?.TotalHours ?? 0));
    }

    public void MoveTo(Transform button)
    {
        Menu.Position = button.Position;
        Menu.LocalPosition = new(Menu.LocalPosition.X, Math.Clamp(Menu.LocalPosition.Y, -Reach, Reach), 0);
    }

    public void OnRemoveFriend() => FriendActions.AskToRemove(friend, OnRemoveFriendOk);
    public void OnRemoveFriendOk(vv_Friend removed) => CloseFor(() => rootHandler.RemoveFriend(removed));
    public void OnSendGift() => CloseFor(() => rootHandler.SendGift(friend));
    public void OnDetailView() => CloseFor(() => rootHandler.DetailInfoViewClick(friend));

    public void OnShowPost() =>
        CloseFor(() => PostSendPopUp.Open(friend.FriendPlayerName ?? "", friend.FriendAccountId, friend.FriendPlayerId));
}
