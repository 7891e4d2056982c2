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
        var worn = character.Costumes.Where(page => page is not null).SelectMany(page => page.Parts).ToHashSet();
        foreach (var item in character.Items.Where(item => item is not null && worn.Contains(item.ItemUiid)))
        {
            var (rare, heroic) = l_Item.Find(item.ItemId)?.MainCategory switch
            {
                ItemMainCategory.Weapon => (FirstGetRareWeapon, FirstGetHeroicWeapon),
                ItemMainCategory.Armor => (FirstGetRareArmor, FirstGetHeroicArmor),
                _ => default,
            };
            if (rare == default) continue;
            if (item.Rank >= (int)ItemRank.Rare) character.Deeds.Ever.Counts.TryAdd(rare, 1);
            if (item.Rank >= (int)ItemRank.Hero) character.Deeds.Ever.Counts.TryAdd(heroic, 1);
        }
    }

    /// <summary>The tasks of the pass counted what had ever been done, and came only once. The first season goes on where he stands.</summary>
    private static void BeginSeason(Deeds deeds)
    {
        deeds.Season.Counts = new(deeds.Ever.Counts);
        deeds.Season.Taken = deeds.Ever.Taken.FindAll(id => l_Achievement.Find(id)?.Type == AchievementType.PassCurrent);
    }
}
