namespace Rules;

/// <summary>The main kind of an item. Weapons, armour and mounts are equipment.</summary>
public enum ItemMainCategory
{
    None, Money, Weapon, Armor, Costume, Vehicle, WeaponMaterial, ItemMaterial, VehicleMaterial, Etc = 10,
    ItemFrame = 12,
}

/// <summary>The exact kind of an item, and the currency of a price or a reward (8 to 20).</summary>
public enum ItemSubCategory
{
    None, Fragment = 8, EventCoin, PassExp, IAP, Goldbar, Gold, GoldenArrow, Honor, FreeCash, ArenaToken1,
    MysteryCrystal, LuckyBag, GuildCoin, ShortBow, CompositeBow, LongBow, Crossbow, RepeatCrossbow, HandCrossbow,
    Helmet = 31, Chest, Vambrace, Boots, Accessory, Face = 41, Hair, Top, Arm, Bottom, Horse = 51, Wolf, Tiger,
    Bear, Buffalo, WeaponMaterical1 = 61, WeaponMaterical2, WeaponMaterical3, ItemMaterical1 = 71, ItemMaterical2,
    ItemMaterical3, VehicleMaterical1 = 81, VehicleMaterical2, VehicleMaterical3, RandomBox = 101, ExchangeBox,
    Buff, EnchantMaterial = 105, LimitCount, ArenaBox, AllGiveBox, FreeBox, CharacterFrame, ChooseBox,
}

/// <summary>Where a costume page wears an item. There is no slot 0.</summary>
public enum EquipSlotType
{
    None = 1, Weapon, Accessory, MonsterCard, Helmet, Chest, Arms, Boots, CostumeHelmet, CostumeChest, CostumeArms,
    CostumeBoots, ActionItem1, ActionItem2, BattleBuff, Vehicle, Saddle, Dress, Hoof, SpecialArrow1, SpecialArrow2,
    Face,
}

/// <summary>The tabs of the inventory.</summary>
public enum InvenMainTab
{
    None = -1, All, Equip, Costume, Others, Vehicle, VehicleEquip, BattleConsume,
}

/// <summary>The rank of an item, raised by evolution.</summary>
public enum ItemRank
{
    None, Normal, High, Rare, Hero, Legend,
}

/// <summary>The class of an item, from the points of its rolled values.</summary>
public enum ItemQuality
{
    None, Rank_E, Rank_D, Rank_C, Rank_B, Rank_A, Rank_S, Rank_SS, Rank_SSS,
}
