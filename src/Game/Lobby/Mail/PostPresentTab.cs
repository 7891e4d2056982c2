namespace Game.Lobby;

/// <summary>The gifts that wait. Boxes are taken only one by one, to see or to choose what comes out.</summary>
public sealed class PostPresentTab : BaseTab
{
    /// <summary>Shared with the choice of a gift: one is received at a time.</summary>
    private const PacketHolder._PACKET_TYPE_ Receiving = PacketHolder._PACKET_TYPE_.RECEIVE_POSTPRESENT_START;

    public UIDraggablePanel2 Gifts;
    public Label CountLabel;
    public Button ReceiveAll;

    private List<vt_Gift> giftList = [];

    private PostForm Form => (PostForm)parentForm!;

    /// <summary>What was claimed on other screens is not in the cached list yet.</summary>
    public override void Show()
    {
        base.Show();
        (CountLabel.Text, ReceiveAll.IsOn) = (UIHelper.GetLocalSwitchUI(UI_MESSAGE.PostForm_08, giftList.Count), false);
        RequestGifts();
    }

    public override void UpdateData()
    {
        var wasFilled = giftList.Count > 0;
        giftList = Cache.Me.ListGift ?? [];
        Form.RefreshNewMarks();
        CountLabel.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.PostForm_08, giftList.Count);
        ReceiveAll.IsOn = Loose().Any();
        if (wasFilled) Gifts.Refill(giftList.Count);
        else Gifts.Fill<Post_PresentItem>(giftList.Count, (row, i) => row.Show(giftList[i], Receive));
    }

    public void OnReceiveAllGift()
    {
        if (!HasRoomFor(Loose())) return;
        Send(MailRpcHelper.ReceiveAllGifts, _ =>
        {
            SimpleToastPopup.CreateSimpleToastPopup(LocalSwitch.GetLocalSystemMassage(SYSTEM_MESSAGE.POST_NOTICE_01));
            UISoundPlayer.PlayRewardSound();
        });
    }

    private void Receive(vt_Gift gift)
    {
        if (l_Item.Find(gift.ItemId) is not { } item || !HasRoomFor([item])) return;
        if (item.SubCategory == ItemSubCategory.ChooseBox)
        {
            Form.Root!.ShowPopUpType<RewardOptionalPopup>(EPopUpType.RewardOptionalPopup).OrNull()
                ?.SetSelectItemData(gift.GiftId, item.Id, Received);
        }
        else Send(end => MailRpcHelper.ReceveGift(gift.GiftId, end), items => ShowReceived(item, gift.Count, items));
    }

    private static void ShowReceived(l_Item gift, int count, List<vt_PlayerItem>? items)
    {
        if (gift.SubCategory is ItemSubCategory.RandomBox or ItemSubCategory.AllGiveBox or ItemSubCategory.CharacterFrame)
        {
            AnalyticsUtil.TrackEvent("Recieve_Post_Gacha", items);
            ShopGatchyaPopup.Reveal(items, gift.Id, null);
            return;
        }
        if (gift.SubCategory == ItemSubCategory.Goldbar) AnalyticsUtil.TrackEvent("Recieve_Post_Goldbar", (float)count);
        RewardToast.Show([new(gift.Id, count)], isMailed: _ => false);
    }

    /// <summary>Bag and purse are read anew also when the screen has gone meanwhile.</summary>
    private void Send(Action<Action<List<vt_PlayerItem>?, Exception?>> request, Action<List<vt_PlayerItem>?> show)
    {
        if (PacketHolder.I.isPacketSend(Receiving)) return;
        PacketHolder.I.setPacketSend(Receiving, true);
        request((items, failure) =>
        {
            PacketHolder.I.setPacketSend(Receiving, false);
            if (failure is not null) LobbyArenaBoxUtil.RequestInventoryFull(failure);
            else
            {
                LobbyTopHud.FetchBelongings();
                if (this) show(items);
            }
            Received();
        });
    }

    private void Received()
    {
        if (!this) return;
        Form.NewItem = true;
        RequestGifts();
    }

    private void RequestGifts() => MailRpcHelper.GetGifts(this.Then(UpdateData, failed: UpdateData));

    private bool HasRoomFor(IEnumerable<l_Item> items) =>
        items.All(item => item.MainCategory == ItemMainCategory.Money) || !Form.Root!.CheckInventoryFull();

    private IEnumerable<l_Item> Loose() => giftList.Select(gift => l_Item.Find(gift.ItemId)).OfType<l_Item>()
        .Where(item => item.SubCategory is not (ItemSubCategory.RandomBox or ItemSubCategory.AllGiveBox or ItemSubCategory.ChooseBox));
}
