namespace Game.Lobby;

/// <summary>A piece that another player wears, only to be looked at. It stands inside the dialog that shows him.</summary>
public sealed class ItemDetailInfoPopup_FriendItem2 : Component
{
    public ItemDetailHost Detail;
    public Label _haveItemCount;

    private Action? OnClose;

    public vt_PlayerItem? PlayerItem { get; private set; }

    public void SetDetailItem(vt_PlayerItem? item, Action? onClose)
    {
        (PlayerItem, OnClose) = (item, onClose);
        _haveItemCount.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.IhaveThisItems, 1, 1);
        if (item is not null) Detail.Show(null, item);
    }

    public void OnCloseWindw()
    {
        OnClose?.Invoke();
        Owner.Destroy();
    }
}
