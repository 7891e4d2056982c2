namespace Game.Lobby;

/// <summary>
/// A rider begins without cap, bracers and charm. The first of a kind that he finds goes on by itself, on his way from fight to fight; when
/// something better takes its place he decides.
/// </summary>
public static class FirstFinds
{
    private static UserCache Me => Cache.Me;

    /// <param name="failure">Of the request that has brought the bag.</param>
    public static void PutOn(Exception? failure)
    {
        if (failure is not null) RpcExceptionHandling.ShowCommonPopup(failure);
        if (failure is not null || Me is not { SelectedPlayer: { } rider, SelectedPlayerCostume: { } worn }) return;
        var finds = Me.ListPlayerItem.Where(item => item.Item.MainCategory == ItemMainCategory.Armor
            && Gear.Fits(item.ItemId, rider.BodyType) && worn.HasRoomFor(item));
        foreach (var kind in finds.GroupBy(item => item.Item.SubCategory).ToList())
            InventoryRpcHelper.Equip(kind.MaxBy(item => item.BaseStatValue)!.ItemUiid, static _ => PresetDataHelper.RefreshEquipItem());
    }
}
