namespace Game.Lobby;

/// <summary>The two slots for the items that go into a battle. What the player does not have is bought when the battle begins.</summary>
public sealed class PVEUseItem : Component
{
    public const int LeftIndex = 0, RightIndex = 1;
    private static readonly int[] Slots = [LeftIndex, RightIndex];

    public ItemSlotView[] UseItemArry = [];

    public static PVEUseItem? instance => Live<PVEUseItem>.Instance;
    public static bool IsAlive => instance != null;

    /// <summary>The chosen items. When the player cannot pay for them any more, both slots are emptied.</summary>
    public static List<int> Affordable()
    {
        if (Slots.Where(ActionItemHelper.GetSelectItem).Sum(ActionItemHelper.GetUseItemPrice) > Cache.Me.SelectedPlayer?.Gold)
            foreach (var slot in Slots) Put(slot, 0);
        return ActionItemHelper.GetUseItemList().FindAll(itemId => itemId != 0);
    }

    /// <param name="itemId">0 empties the slot.</param>
    public static void Put(int slot, int itemId)
    {
        ActionItemHelper.SetUseItem(slot, itemId);
        ActionItemHelper.SetSelectItem(slot, itemId != 0);
    }

    /// <summary>For a new rider: his own food, and nothing that one before him had chosen.</summary>
    public static void PackOwned()
    {
        var owned = l_Product.List.FindAll(
            row => row.ProductType == ProductType.Buff && ActionItemHelper.GetUseItemFreeCount(row.ItemId) > 0);
        foreach (var slot in Slots) Put(slot, owned.ElementAtOrDefault(slot)?.ItemId ?? 0);
    }

    /// <summary>Writes both slots to the preferences, as empty where nothing is kept.</summary>
    public void OnInit()
    {
        foreach (var slot in Slots)
            if (ActionItemHelper.GetUseItemID(slot) == 0) Put(slot, 0);
    }

    public void OnRefresh()
    {
        Affordable();
        foreach (var (slot, view) in UseItemArry.Index()) view.Show(ActionItemHelper.GetProductData(ActionItemHelper.GetUseItemID(slot)));
        QuestHelper.CheckPvPReadyForm();
    }

    public void OnUseItem01() => ClickSlot(LeftIndex);
    public void OnUseItem02() => ClickSlot(RightIndex);

    protected override void OnEnabled() => Live<PVEUseItem>.Claim(this);
    protected override void OnDisabled() => Live<PVEUseItem>.Release(this);

    private static void ClickSlot(int slot)
    {
        BattleReadySettingPopup.Instance.OrNull()?.OnClose();
        UIManager.BaseScene!.ShowPopUpType<BattleItemSettingPopup>(EPopUpType.BattleItemSettingPopup).OrNull()?.Init(slot);
    }
}
