namespace Game.Lobby;

using static AchievementCode;

/// <summary>What is done in the lobby, and told at once.</summary>
public static partial class AchievementUtil
{
    private const int WholeSet = 5;

    public static int FilledSkillSlots => PresetDataHelper.GetEquipSkillInfo(false).Count(skill => skill is not null);

    /// <summary>With a charm, and nothing common among weapon and armour.</summary>
    public static bool IsWellEquipped =>
        Me.ListEquippedPlayerItem.Select(item => item.Item)
            .Where(row => row.MainCategory is ItemMainCategory.Weapon or ItemMainCategory.Armor).ToList() is var worn
        && worn.Exists(row => row.SubCategory == ItemSubCategory.Accessory) && worn.TrueForAll(row => row.Rank > (int)ItemRank.Normal);

    public static bool WearsWholeOutfit => Me.ListPlayerSetItemCount.ContainsValue(WholeSet);

    /// <param name="uiid">What was just put on; 0 for nothing.</param>
    public static void UpdateEquipItemAchievement(vt_PlayerCostume costume, List<vt_PlayerItem> worn, long uiid)
    {
        if (uiid > 0 && worn.Find(item => item.ItemUiid == uiid) is { } piece) CountPiece(piece.Item);
        if (costume.Accessory != 0) CountRanks(worn);
        UpdateWornQuest();
        long[] dress = [costume.CostumeArms, costume.CostumeBoots, costume.CostumeChest, costume.CostumeHelmet];
        if (!dress.Contains(0))
        {
            if (Me.ListPlayerEquipItem.Where(item => dress.Contains(item.ItemUiid)).All(item => item.Quality == (int)ItemQuality.Rank_S))
                TellQuest(QuestCode.CostumeAllS);
            Tell(SetCostumeJoinArena);
        }
        if (WearsWholeOutfit) TellQuest(QuestCode.SetItem5);
    }

    /// <summary>
    /// Gear that becomes finer while it is worn counts as if it had just been put on. A quest that this completes is told by the screen
    /// that comes after the ceremony.
    /// </summary>
    public static void UpdateEvolvedGear(long uiid)
    {
        var worn = Me.ListEquippedPlayerItem;
        if (worn.Find(item => item.ItemUiid == uiid) is not { } piece) return;
        CountPiece(piece.Item);
        if (Me.SelectedPlayerCostume!.Accessory != 0) CountRanks(worn);
    }

    public static void UpdateEnchatAchievement(EnchantResult result)
    {
        Tell(FirstEnchant);
        if (result.TargetItem?.Elv == l_SystemVariable.GetData<int>("EnchantMaxLevel")) Tell(MaxEnchant);
    }

    /// <summary>Enchanting for money serves the quest that asks for it, and the one that asks for any enchanting.</summary>
    public static void UpdateImmediatelyEnchantAchievement(Action? endCallback)
    {
        var code = QuestHelper.IsOn(QuestCode.GoldEnchant) ? QuestCode.GoldEnchant : QuestCode.EnchantAnyGear;
        IncreaseQuestCount(code, false, 1, endCallback);
    }

    /// <summary>A stage was swept so many times.</summary>
    public static void UpdateUseMysteryCrystal(int count, List<BattlePVESingleImmediateEachResult>? results)
    {
        IncreaseAchievementCount(UseCrystal, count);
        IncreaseAchievementCount(GetGear, results?.Sum(run => (run.Rewards?.Count ?? 0) + (run.DestroyedPartsRewards?.Count ?? 0)) ?? 0);
    }

    /// <summary>The quest's count follows the filled slots, downwards too.</summary>
    public static void UpdateEquipSkill()
    {
        if (QuestHelper.GetCurrentQuest() is not { ActionCode: (int)QuestCode.EquipAnySkill } quest) return;
        IncreaseQuestCount(QuestCode.EquipAnySkill, true, FilledSkillSlots - quest.CurrentCount);
    }

    /// <summary>Also for when nothing is put on: the goal may have been reached by evolving what is worn.</summary>
    public static void UpdateWornQuest()
    {
        if (IsWellEquipped) TellQuest(QuestCode.AllPartRareEquip);
    }

    public static void UpdateSteal() => TellQuest(QuestCode.Steal3);
    public static void UpdateFriend() => TellQuest(QuestCode.MakeFriendArranged);

    /// <summary>A chest that a duel has just brought is in the list already.</summary>
    public static void UpdateArenaBoxQuest()
    {
        if (QuestHelper.GetCurrentQuest() is not { ActionCode: (int)QuestCode.GoldChestCollector }) return;
        if (GetArenaBoxCount((int)ItemRank.Hero) >= l_SystemVariable.GetData<int>(SystemVariable.ArenaBoxSlotMax))
            TellQuest(QuestCode.GoldChestCollector);
    }

    public static int GetArenaBoxCount(int rank) => Me.ListTimeBox.Count(box => l_Item.Find(box.ItemId)?.Rank == rank);

    private static void CountPiece(l_Item piece)
    {
        if (piece.MainCategory == ItemMainCategory.Costume) Tell(FirstEquipCostume);
        if (piece is { MainCategory: ItemMainCategory.Armor, SubCategory: ItemSubCategory.Accessory }) Tell(FirstGetAccessary);
        switch (piece.MainCategory, (ItemRank)piece.Rank)
        {
            case (ItemMainCategory.Armor, ItemRank.Rare): Tell(FirstGetRareArmor); break;
            case (ItemMainCategory.Armor, ItemRank.Hero): Tell(FirstGetHeroicArmor); break;
            case (ItemMainCategory.Weapon, ItemRank.Rare): Tell(FirstGetRareWeapon); break;
            case (ItemMainCategory.Weapon, ItemRank.Hero): Tell(FirstGetHeroicWeapon); break;
        }
    }

    private static void CountRanks(List<vt_PlayerItem> worn)
    {
        var ranks = worn.Select(item => item.Item).Where(row => row.MainCategory is ItemMainCategory.Weapon or ItemMainCategory.Armor)
            .Select(row => (ItemRank)row.Rank).ToList();
        if (ranks.TrueForAll(rank => rank == ItemRank.Rare)) Tell(AllEquipRare);
        if (ranks.TrueForAll(rank => rank == ItemRank.Hero)) Tell(AllEquipHeroic);
    }

    private static void Tell(AchievementCode code) => IncreaseAchievementCount(code, 1);
    private static void TellQuest(QuestCode code) => IncreaseQuestCount(code, true, 1);
}
