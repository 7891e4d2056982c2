using System.Text.Json;

namespace Game.Net;

/// <summary>Makes an account playable whose parts contradict each other or the tables. A sound one stays as it is.</summary>
internal static class AccountRepair
{
    /// <summary>Answers whether there was anything to mend.</summary>
    /// <exception cref="JsonException">A character is past recognition.</exception>
    public static bool Mend(OfflineAccount account)
    {
        var before = SavedRecords.Write(account);
        account.Mails.RemoveAll(mail => mail is null);
        account.ChestDays.RemoveAll(day => day is null);
        foreach (var character in account.Characters) DropStrays(character);
        account.LastId = account.Characters.SelectMany(Ids).Append(account.LastId).Max();
        foreach (var character in account.Characters) MendPages(character, account);
        if (account.Characters.TrueForAll(character => character.Player.PlayerId != account.Account.LastPlayerId))
            account.Account.LastPlayerId = account.Characters.MaxBy(character => character.Player.LastLoginDt)?.Player.PlayerId ?? 0;
        return !SavedRecords.Write(account).SequenceEqual(before);
    }

    private static void DropStrays(OfflineCharacter? character)
    {
        if (character?.Player is not { PlayerId: > 0, BodyType: BodyType.Normal or BodyType.Big or BodyType.Small } player)
            throw new JsonException("A character has no id or no build.");
        player.Level = Math.Clamp(player.Level, 1, l_Character.List.Max(row => row.Level));
        character.Items.RemoveAll(item => item is not { Count: > 0 } || l_Item.Find(item.ItemId) is null);
        character.Gifts.RemoveAll(gift => gift is not { Count: > 0 } || l_Item.Find(gift.ItemId) is null);
        character.Chests.Boxes.RemoveAll(box => box is null || l_Item.Find(box.ItemId) is null);
        character.FreeDraws.RemoveAll(draw => draw is null);
        character.Buffs.RemoveAll(buff => buff is null || l_Buff.Find(buff.BuffId) is null);
        character.WeaponRecords.RemoveAll(record => record?.AccureArenaBattleInfo is null || record.SeasonArenaBattleInfo is null);
        character.Stages.RemoveAll(stage => stage is null);
        character.Costumes.RemoveAll(page => page is null);
        character.SkillPages = character.SkillPages.ConvertAll(page => page?.FindAll(skill => skill is not null) ?? []);
    }

    private static IEnumerable<long> Ids(OfflineCharacter character) =>
    [
        character.Player.PlayerId, .. character.Items.Select(item => item.ItemUiid), .. character.Gifts.Select(gift => gift.GiftId),
        .. character.Chests.Boxes.Select(box => box.Itemuiid),
    ];

    private static void MendPages(OfflineCharacter character, OfflineAccount account)
    {
        var player = character.Player;
        if (character.SkillPages.Count == 0) character.SkillPages.Add([]);
        player.TotalSkillPages = character.SkillPages.Count;
        player.CurrentSkillPages = Math.Clamp(player.CurrentSkillPages, 0, player.TotalSkillPages - 1);
        while (character.Costumes.Count < player.TotalSkillPages)
            character.Costumes.Add(new() { PlayerId = player.PlayerId, PageId = character.Costumes.Count });

        foreach (var (index, page) in character.Costumes.Index().ToList())
        {
            if (page.ActionItem is { Count: 2 } && page.AllItemUiids.All(uiid => uiid == 0 || Owns(uiid))) continue;
            var worn = vt_PlayerItem.GetEquippedItemList(page, character.Items);
            if (!Owns(page.Weapon)) Replace(EquipSlotType.Weapon, worn);
            if (!Owns(page.Vehicle)) Replace(EquipSlotType.Vehicle, worn);
            character.Costumes[index] = vt_PlayerCostume.CreatePlayerCostume(player.PlayerId, worn);
            character.Costumes[index].PageId = index;
        }

        bool Owns(long uiid) => character.Items.Exists(item => item.ItemUiid == uiid);

        // Nobody is left without a bow or a mount.
        void Replace(EquipSlotType slot, List<vt_PlayerItem> worn) =>
            worn.AddRange(character.Receive(l_Equip.GetBaseLookItemId(player.BodyType, slot), 1, account));
    }
}
