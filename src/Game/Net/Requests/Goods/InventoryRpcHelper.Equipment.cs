namespace Game.Net;

using static LobbyRequest;

/// <summary>What is worn, and the strength and look that follow from it.</summary>
public static partial class InventoryRpcHelper
{
    public static void Equip(long itemUiid, Action<Exception?>? callback = null) =>
        Marking.Fetch<EquipResult>(end => Client.Equip(itemUiid, end), callback, result => HandleEquipResult(result, itemUiid));

    public static void UnEquip(long itemUiid, Action<Exception?>? callback = null) =>
        Marking.Fetch<EquipResult>(end => Client.UnEquip(itemUiid, end), callback, result => HandleEquipResult(result, 0));

    /// <summary>Works out anew what is worn, the strength and the sets. Not before the skill book has come.</summary>
    public static void ReCalculateStatus()
    {
        if (Me.SkillBookInfo is not { Pages.Count: > 0 } || Me.SelectedPlayer is not { } player) return;
        Me.ListPlayerEquipItem = Me.ListEquippedPlayerItem;
        if (l_Character.List.Find(row => row.Level == player.Level) is { } level && Me.WeaponLookup is { } weapon)
            Me.PlayerStatus = c_PlayerStatus.CalculatePlayerStatus(
                Me.GetSkillToStatOption(), Me.ListPlayerEquipItem, level, player.BodyType, weapon);
        SetItemCalc();
    }

    private static void SetItemCalc()
    {
        var counts = Me.ListPlayerSetItemCount;
        counts.Clear();
        foreach (var item in Me.ListPlayerEquipItem)
            if (l_Item.Find(item.ItemId) is { SetItemId: not 0 and var set }) counts[set] = counts.GetValueOrDefault(set) + 1;
    }

    /// <param name="equipItemUiid">What was put on; 0 when something was taken off.</param>
    private static void HandleEquipResult(EquipResult result, long equipItemUiid)
    {
        if (result.PlayerCostume is not { } costume) return;
        Me.ListPlayerCostume.Upsert(costume, known => known.PlayerId == Cache.SelectedPlayerid && known.PageId == costume.PageId);
        Me.ListPlayerEquipItem = Me.ListEquippedPlayerItem;
        ReCalculateStatus();
        Me.CharacterDetailInfo = null;
        PresetDataHelper.RefreshPresetDic();
        AchievementUtil.UpdateEquipItemAchievement(costume, Me.ListEquippedPlayerItem, equipItemUiid);
    }

    private static void HandleInventoryResult(InventoryResult result)
    {
        var before = Me.SelectedPlayerCostume;
        Me.ListPlayerItem = result.ItemList ?? Me.ListPlayerItem;
        if (result.PlayerCostume is { } pages) Me.ListPlayerCostume.Upsert(pages, known => known.PlayerId == Cache.SelectedPlayerid);
        if (Me is { SelectedPlayer: { } player, SelectedPlayerCostume: { } now } && !vt_PlayerCostume.CompareCostume(before, now))
            PresetDataHelper.RefreshEquipModel(vt_PlayerCostume.GetPlayerLook(now, Me.ListPlayerItem, player));
        ReCalculateStatus();
        // It may have been opened while the answer was on its way.
        UIManager.BaseScene.OrNull()?.GetActiveForm<InventoryForm>().OrNull()?.RefreshSeverList();
    }
}
