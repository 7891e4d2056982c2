namespace Game.Lobby;

/// <summary>Asks before one piece or one stack is sold, and tells what it brings. The sale itself is the opener's.</summary>
public sealed class Popup_SellBigPopup : BaseDialog
{
    public CardSlot _itemPos;
    public Label _priceLabel, _fragmentLabel;

    /// <summary>The line of the fragments, for a sale that brings any.</summary>
    public SceneObject Fragments;

    private Action? eventOkFuncLink;

    public override EPopUpType Type => EPopUpType.Popup_SellBigPopup;

    public void SetItemInfo(vt_PlayerItem itemInfo, Action? LinkFunc)
    {
        _itemPos.Show(itemInfo);
        _priceLabel.Text = $"{(long)itemInfo.Item.SellCoinCount * itemInfo.Count:#,#}";
        _fragmentLabel.Text = $"{(long)itemInfo.Item.SellFragmentCount * itemInfo.Count:#,#}";
        Fragments.IsActive = _fragmentLabel.Text != "";
        eventOkFuncLink = LinkFunc;
    }

    public void ClickConfirm()
    {
        if (eventOkFuncLink is null) return;
        RunOnce(ref eventOkFuncLink);
        OnClose();
    }
}
