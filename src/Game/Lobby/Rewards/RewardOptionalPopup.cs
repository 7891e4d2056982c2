namespace Game.Lobby;

/// <summary>A gift in the mail that lets the player choose one of several things. Closed without a choice, the gift stays there.</summary>
public sealed class RewardOptionalPopup : BaseDialog
{
    /// <summary>Shared with the mail screen: one gift is received at a time.</summary>
    private const PacketHolder._PACKET_TYPE_ Receiving = PacketHolder._PACKET_TYPE_.RECEIVE_POSTPRESENT_START;

    public UIDraggablePanel2 scrollContent;
    public Label OptionalTitleLabel, OptionalTipLabel;
    public Button Confirm;

    private long giftId;
    private PassBuyLevelItem? chosen;
    private Action? received;

    public override EPopUpType Type => EPopUpType.RewardOptionalPopup;

    public override void Show()
    {
        base.Show();
        Confirm.IsOn = false;
    }

    /// <param name="onReceived">Runs when the chosen thing has arrived.</param>
    public void SetSelectItemData(long gift, int boxItemId, Action? onReceived)
    {
        giftId = gift;
        received = onReceived;
        chosen = null;
        Confirm.IsOn = false;
        if (l_Item.Find(boxItemId) is not { } box) return;
        var texts = ItemMessage.GetItemMessage(box.Id);
        OptionalTitleLabel.Text = texts.Name;
        if (!box.ChooseItemID.Contains(';')) return;
        var options = RewardText.List(box.ChooseItemID);
        OptionalTipLabel.Text = $"{texts.Desc}\n{UIHelper.GetLocalSwitchUI(UI_MESSAGE.ChooseItem, options.Count)}";
        scrollContent.Fill<RewardReceiveItem>(
            options.Count, (row, i) => row.SetChooseItemData(options[i], ChooseAction, ReferenceEquals(options[i], chosen)));
        scrollContent.CenterSetting();
    }

    public void ChooseAction(PassBuyLevelItem option)
    {
        (chosen, Confirm.IsOn) = (option, true);
        scrollContent.Refill();
    }

    public void ConfirmChooseItem()
    {
        if (giftId == 0 || chosen is null || PacketHolder.I.isPacketSend(Receiving)) return;
        PacketHolder.I.setPacketSend(Receiving, true);
        var taken = chosen;
        MailRpcHelper.ReceiveCanSelectGift(giftId, taken.Item.Id, (items, failure) =>
        {
            PacketHolder.I.setPacketSend(Receiving, false);
            if (failure is not null) RpcExceptionHandling.ShowCommonPopup(failure);
            else OnReciveGacha(taken, items);
        });
    }

    public void NextChoose() => OnClose();

    public void RefreshGold() => LobbyTopHud.FetchBelongings();

    /// <summary>The bag and the mail have changed, also when the dialog was left meanwhile.</summary>
    private void OnReciveGacha(PassBuyLevelItem taken, List<vt_PlayerItem>? items)
    {
        UISoundPlayer.PlayRewardSound();
        if (taken.Item.SubCategory is ItemSubCategory.RandomBox or ItemSubCategory.AllGiveBox)
        {
            AnalyticsUtil.TrackEvent("Recieve_Post_ChooseBox_Gacha", items);
            ShopGatchyaPopup.Reveal(items, taken.Item.Id, RefreshGold);
        }
        else RefreshGold();
        if (taken.Item.SubCategory == ItemSubCategory.Goldbar)
            AnalyticsUtil.TrackEvent("Recieve_Post_ChooseBox_Goldbar", (float)taken.Count);
        if (this) OnClose();
        received?.Invoke();
    }
}
