namespace Game.Lobby;

/// <summary>A battle item in the picker. A press moves it into the slot, or takes it out when it is there.</summary>
public sealed class BattleItemSettingListItem : UIScrollListBase
{
    public ItemSlotView View;
    public Label Option;
    /// <summary>What his gear can do with it.</summary>
    public Label Woken;
    public SceneObject IsEquip;

    private BaseDialog? _SettingPopup;
    private l_Product _ProductData = null!;
    private int _SelectIndex;

    /// <summary>The slot that holds the item; -1 for none.</summary>
    private int EquipIndex => Array.FindIndex([0, 1], slot => ActionItemHelper.GetUseItemID(slot) == _ProductData.ItemId);

    /// <summary>What both slots would cost with this item in the one that is being filled.</summary>
    private long TotalPrice =>
        (EquipIndex == 1 - _SelectIndex ? 0 : ActionItemHelper.GetUseItemPrice(1 - _SelectIndex))
        + (ActionItemHelper.GetUseItemFreeCount(_ProductData.ItemId) > 0 ? 0L : _ProductData.MoneyAmount);

    private bool IsTotalPriceEnough => UIHelper.IsEnoughGoods(_ProductData.MoneyType, TotalPrice);

    /// <param name="popup">Closes after a press.</param>
    public void SetData(BaseDialog? popup, l_Product product, int slot)
    {
        (_SettingPopup, _ProductData, _SelectIndex) = (popup, product, slot);
        View.Show(product);
        View.Price.Colour = IsTotalPriceEnough || TutorialManager.I.IsPlaying ? Palette.Text : Palette.Red;
        Option.Text = LocalSwitch.GetLocalItemMessage(product.ItemId).Desc;
        var skill = l_Item.find(product.ItemId).SkillId1;
        Woken.Text = string.Join(", ",
            from piece in EquipHelper.Worn
            from option in piece.getSpecialOptions()
            where option.IsFor(skill)
            select LocalSwitch.GetSpecialOptionMessage(option.Category).NAME);
        Woken.Owner.IsActive = Woken.Text != "";
        IsEquip.IsActive = EquipIndex >= 0;
    }

    public void OnEquip()
    {
        var held = EquipIndex;
        if (held != _SelectIndex && !IsTotalPriceEnough)
            ShopDataHelper.ShowGoodsCharge(UIHelper.GetDifferenceGoods(_ProductData.MoneyType, TotalPrice), _ProductData.MoneyType);
        else
        {
            if (held >= 0) PVEUseItem.Put(held, 0);
            if (held != _SelectIndex) PVEUseItem.Put(_SelectIndex, _ProductData.ItemId);
        }
        PVEUseItem.instance.OrNull()?.OnRefresh();
        SoundController.I.playOneShot("UI", "UI_EquipConsumable", 0);
        if (_SettingPopup) _SettingPopup.OnClose();
    }
}
