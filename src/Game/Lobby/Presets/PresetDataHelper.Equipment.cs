namespace Game.Lobby;

public static partial class PresetDataHelper
{
    /// <summary>Page by worn item.</summary>
    private static readonly Dictionary<long, long> PlayerCostumeDic = [];

    /// <summary>Looks anew which page wears what, over all characters; an item that several pages name belongs to the first.</summary>
    public static void RefreshPresetDic()
    {
        PlayerCostumeDic.Clear();
        foreach (var costume in Me.ListPlayerCostume)
            foreach (var uiid in costume.AllItemUiids)
                if (uiid != 0) PlayerCostumeDic.TryAdd(uiid, costume.PageId);
    }

    /// <summary>-1 for an item that no page wears.</summary>
    public static long GetPresetPageNum(long uiid) => PlayerCostumeDic.GetValueOrDefault(uiid, -1);

    /// <summary>Dresses the rider in the lobby in what the selected page wears.</summary>
    public static void RefreshEquipItem()
    {
        if (Me is not { SelectedPlayer: { } player, SelectedPlayerCostume: { } costume }) return;
        RefreshEquipModel(Cache.Practice.SavedLook = vt_PlayerCostume.GetPlayerLook(costume, Me.ListPlayerItem, player));
    }

    /// <summary>Lets him try these things on: the look is shown, but not kept.</summary>
    public static void RefreshEquipItem_Manual(List<vt_PlayerItem> items)
    {
        if (Me is { SelectedPlayer: { } player, SelectedPlayerCostume: { } costume })
            RefreshEquipModel(vt_PlayerCostume.GetPlayerLook_Manual(player, costume, items));
    }

    /// <summary>Nothing happens while the rider has no model.</summary>
    public static void RefreshEquipModel(PlayerLook look)
    {
        if (Me.SelectedPlayer is not { } player || ModelManager.I.MyCharacter is not { } rider || !rider.SkeletalSceneObject) return;
        var parts = new NetLookInfo((int)player.BodyType, look);
        ModelManager.I.ChangeMyPartWithCostume(parts);
        ModelManager.I.EnchantCheck(rider);
        ModelManager.I.ChangeMyVechicleWithCostume(parts);
    }
}
