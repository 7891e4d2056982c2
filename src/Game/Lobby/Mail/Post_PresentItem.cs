namespace Game.Lobby;

public sealed class Post_PresentItem : UIScrollListBase
{
    public CardSlot Slot;
    public Label NameLabel, TypeLabel, RemainLabel, ButtonLabel;

    private vt_Gift gift = null!;
    private Action<vt_Gift>? receive;

    public vt_Gift GetData() => gift;

    public void Show(vt_Gift shown, Action<vt_Gift> onReceive)
    {
        (gift, receive) = (shown, onReceive);
        Slot.Show(gift.ItemId, gift.Count);
        var name = ItemMessage.GetItemMessage(gift.ItemId).Name;
        NameLabel.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.MailItemLabel, name, UIHelper.TextCommaFormat(gift.Count));
        (TypeLabel.Text, RemainLabel.Text) = (MailText.Title(gift), MailText.TimeLeft(gift.ExpireDt));
        ButtonLabel.Text = LocalSwitch.GetLocalUIString(l_Item.Find(gift.ItemId)?.SubCategory switch
        {
            ItemSubCategory.RandomBox or ItemSubCategory.AllGiveBox => UI_MESSAGE.MailOpenBox,
            ItemSubCategory.ChooseBox => UI_MESSAGE.MailChoose,
            _ => UI_MESSAGE.PostForm_11,
        });
    }

    public void onReciveBtn() => receive?.Invoke(gift);
}
