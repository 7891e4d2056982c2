namespace Game.Net;

using static AchievementCode;

/// <summary>Deeds of accounts from before seasons had counts of their own.</summary>
internal static class EarlierDeeds
{
    public static void Carry(OfflineCharacter character)
    {
        CountWornGear(character);
        BeginSeason(character.Deeds);
    }

    /// <summary>
    /// What had become finer while it was worn did not count as put on, and nobody can take off his weapon. What is Heroic now has been Rare,
    /// or is better than that.
    /// </summary>
    private static void CountWornGear(OfflineCharacter character)
    {
        foreach (var page in character.Costumes.Where(page => page is not null))
        {
            var ranks = character.Items.Where(item => item is not null && page.Parts.Contains(item.ItemUiid))
                .ToLookup(item => l_Item.Find(item.ItemId)?.MainCategory, item => item.Rank);
            var (weapon, armour) = (ranks[ItemMainCategory.Weapon], ranks[ItemMainCategory.Armor]);
            Reach(weapon.DefaultIfEmpty().Max(), FirstGetRareWeapon, FirstGetHeroicWeapon);
            Reach(armour.DefaultIfEmpty().Max(), FirstGetRareArmor, FirstGetHeroicArmor);
            if (page.Accessory != 0) Reach(weapon.Concat(armour).DefaultIfEmpty().Min(), AllEquipRare, AllEquipHeroic);
        }

        void Reach(int rank, AchievementCode rare, AchievementCode heroic)
        {
            if (rank >= (int)ItemRank.Rare) character.Deeds.Ever.Counts.TryAdd(rare, 1);
            if (rank >= (int)ItemRank.Hero) character.Deeds.Ever.Counts.TryAdd(heroic, 1);
        }
    }

    /// <summary>The tasks of the pass counted what had ever been done, and came only once. The first season goes on where he stands.</summary>
    private static void BeginSeason(Deeds deeds)
    {
        deeds.Season.Counts = new(deeds.Ever.Counts);
        deeds.Season.Taken = deeds.Ever.Taken.FindAll(id => l_Achievement.Find(id)?.Type == AchievementType.PassCurrent);
    }
}
