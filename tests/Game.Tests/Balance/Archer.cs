namespace Game.Tests.Balance;

/// <summary>A rider on the way through the chapters, who wears the best that he finds and learns what most players do.</summary>
internal sealed class Archer
{
    public const long Id = 1;

    /// <summary>What most players spend their first points on, one level of each in turn.</summary>
    private static readonly StatOption[] Favourites =
        [StatOption.AttackPer, StatOption.HealthPer, StatOption.MobAttackPer, StatOption.ShieldPer];

    /// <summary>Of his gear, by chapter.</summary>
    private static readonly int[] Levels = [1, 1, 7, 7, 9, 8, 9, 9];

    private readonly OfflineCharacter rider;
    private long lastItem;

    public Archer(BodyType body, OfflineContent.Outfit outfit, long id = Id) =>
        rider = OfflineOutfitter.Make(id, id, "Maren", body, outfit, () => ++lastItem);

    /// <summary>The rider of an account, who looks after himself.</summary>
    public Archer(OfflineCharacter own) => (rider, lastItem) = (own, own.Items.Max(item => item.ItemUiid));

    public int Level => rider.Player.Level;

    /// <summary>What he takes into each fight, and how many of each.</summary>
    public int[] Bag { get; set; } = [];
    public int Each { get; set; } = 1;
    /// <summary>He eats whenever he can, not only when he is hurt.</summary>
    public bool IsHungry { get; set; }

    public l_Weapon Weapon => l_Weapon.Find(Worn(EquipSlotType.Weapon)!.Id)!;

    /// <summary>Rewards the first clear of a stage. Answers whether the rider now wears something better.</summary>
    public bool Earn(l_Stage stage, bool wears = true)
    {
        rider.Learn(stage.Exp);
        Learn();
        var found = l_Item.Find(stage.Reward)!;
        if (Rewards.IsBox(found)) found = l_Item.find(Rewards.Draw(found.RewardGroup, rider.Arena, rider.Player.BodyType).Single().ItemID);
        if (!wears || Worn(l_Item.GetEquipSlotType(found))?.Rank >= found.Rank) return false;
        Wear(found);
        return true;
    }

    /// <summary>
    /// Gains experience, and has all that he wears raised to this rank and enchanted to this strength, with the options of the rank.
    /// </summary>
    public void Grow(int experience, (int Rank, int Percent) gear)
    {
        rider.Learn(experience);
        Learn();
        foreach (var item in vt_PlayerItem.GetEquippedItemList(rider.Costume, rider.Items).ToArray())
        {
            var row = item.Item;
            while (row.Rank < gear.Rank) row = l_Item.find(row.EvolutionItemId);
            WearFound(row, gear.Percent);
        }
    }

    /// <summary>
    /// From the third chapter on the road asks for gear that was worked on: he has all that he wears at the level that a daily player
    /// has reached there.
    /// </summary>
    public void Strengthen(int chapter)
    {
        if (chapter < 3) return;
        var level = Levels[Math.Min(chapter, Levels.Length) - 1];
        foreach (var item in vt_PlayerItem.GetEquippedItemList(rider.Costume, rider.Items).Where(item => item.IsEquipment).ToArray())
            Wear(item.Item, 94 + 6 * level);
    }

    /// <summary>Puts on a piece as the offline game hands it out, with a middling roll.</summary>
    public void Wear(l_Item row, int percent = 100)
    {
        var item = vt_PlayerItem.CreateItem(rider.Player.PlayerId, row.Id, 1, false)!;
        item.ItemUiid = ++lastItem;
        item.BaseStatValue = (row.BaseOptionValueMin + row.BaseOptionValueMax) / 2 * percent / 100;
        rider.Items.Add(item);
        vt_PlayerCostume.Equip(rider.Costume, item);
    }

    /// <summary>Puts on another kind of what he has in a place, of the same rank.</summary>
    public void Exchange(EquipSlotType slot, ItemSubCategory kind)
    {
        var rank = Worn(slot)!.Rank;
        Wear(l_Item.List.First(item => item.SubCategory == kind && item.Rank == rank));
    }

    /// <summary>Takes another kind of weapon, of the same rank and as strong.</summary>
    public void Rearm(ItemSubCategory kind)
    {
        var old = rider.Item(rider.Costume.Weapon);
        Exchange(EquipSlotType.Weapon, kind);
        Wear(rider.Items[^1].Item, old.BaseStatValue * 200 / (old.Item.BaseOptionValueMin + old.Item.BaseOptionValueMax));
    }

    /// <summary>The same with the special option that it has when it is found.</summary>
    public void WearFound(l_Item row, int percent)
    {
        Wear(row, percent);
        rider.Items[^1].SpecialOption01 = row.SpecialOption1;
    }

    /// <summary>Special options of what he wears, piece by piece, in place of all that were there.</summary>
    public void Carry(params int[] options)
    {
        foreach (var (i, item) in vt_PlayerItem.GetEquippedItemList(rider.Costume, rider.Items).Where(item => item.IsEquipment).Index())
            (item.SpecialOption01, item.SpecialOption02) = (options.ElementAtOrDefault(i), 0);
    }

    public void Join(BattleSetup battle, int team = 1)
    {
        rider.Items.AddRange(Bag.Select(id => vt_PlayerItem.CreateItem(rider.Player.PlayerId, id, Each, false)!));
        battle.Add(rider, team, Bag, false);
        rider.Items.RemoveAll(item => Bag.Contains(item.ItemId));
    }

    private l_Item? Worn(EquipSlotType slot) =>
        vt_PlayerItem.GetEquippedItemList(rider.Costume, rider.Items).Find(item => l_Item.GetEquipSlotType(item.Item) == slot)?.Item;

    public void Learn()
    {
        var points = rider.Book.SkillPoints;
        rider.Skills.RemoveAll(skill => Favourites.Contains(skill.StatType));
        for (var turn = 0; turn < 5 * Favourites.Length; turn++)
        {
            var (stat, level) = (Favourites[turn % Favourites.Length], turn / Favourites.Length + 1);
            var step = l_StatOption.List.Find(row => row.StatType == stat && row.StatOptionLevel == level)!;
            if (step.NeedCharecterLevel > Level || (points -= step.NeedSp) < 0) return;
            rider.Skills.RemoveAll(skill => skill.StatType == stat);
            rider.Skills.Add(new() { StatType = stat, StatOptionLevel = level });
        }
    }
}
