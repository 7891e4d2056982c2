namespace Game.Ui;

public sealed partial class UIManager
{
    private static readonly ItemMainCategory[] Wearable =
        [ItemMainCategory.Weapon, ItemMainCategory.Armor, ItemMainCategory.Costume, ItemMainCategory.Vehicle];

    /// <summary>Hears whether the bag holds something new to wear or ride.</summary>
    public Action<bool>? OnCheckNewItemCallback;

    public void CheckNewItem() => InventoryRpcHelper.GetInventoryItem(failure =>
    {
        if (failure is null) OnCheckNewItemCallback?.Invoke(Wearable.Any(Cache.Me.HasNewItem));
        else RpcExceptionHandling.ShowCommonPopup(failure);
    });
}
