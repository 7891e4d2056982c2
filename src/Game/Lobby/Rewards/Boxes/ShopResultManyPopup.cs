namespace Game.Lobby;

/// <summary>Several things at a glance, as many as the dialog has places.</summary>
public sealed class ShopResultManyPopup : BaseDialog
{
    public CardSlot[] ItemPositionArr = [];

    public override EPopUpType Type => EPopUpType.ShopResultManyPopup;

    public void SetItemData(List<vt_PlayerItem>? items)
    {
        foreach (var (i, place) in ItemPositionArr.Index())
        {
            var item = items?.ElementAtOrDefault(i);
            place.Owner.IsActive = item is not null;
            if (item is not null) place.Show(item.ItemId, item.Count);
        }
    }

    public void OnOk() => OnClose();
}
