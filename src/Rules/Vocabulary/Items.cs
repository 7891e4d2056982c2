namespace Rules;

/// <summary>The main kind of an item. Weapons, armour and mounts are equipment.</summary>
public enum ItemMainCategory
{
    None = 0, Money = 1, Weapon = 2, Armor = 3, Costume = 4, Vehicle = 5, WeaponMaterial = 6, ItemMaterial = 7, VehicleMaterial = 8,
    Etc = 10, ItemFrame = 12,
}

/// <summary>The exact kind of an item, and the currency of a price or a reward (8 to 20).</summary>
public enum ItemSubCategory
{
    None = 0, Fragment = 8, EventCoin = 9, PassExp = 10, IAP = 11, Goldbar = 12, Gold = 13, GoldenArrow = 14, Honor = 15, FreeCash = 16,
    ArenaToken1 = 17, MysteryCrystal = 18, LuckyBag = 19, GuildCoin = 20, ShortBow = 21, CompositeBow = 22, LongBow = 23, Crossbow = 24,
    RepeatCrossbow = 25, HandCrossbow = 26, Helmet = 31, Chest = 32, Vambrace = 33, Boots = 34, Accessory = 35, Face = 41, Hair = 42,
    Top = 43, Arm = 44, Bottom = 45, Horse = 51, Wolf = 52, Tiger = 53, Bear = 54, Buffalo = 55, WeaponMaterical1 = 61,
    WeaponMaterical2 = 62, WeaponMaterical3 = 63, ItemMaterical1 = 71, ItemMaterical2 = 72, ItemMaterical3 = 73, VehicleMaterical1 = 81,
    VehicleMaterical2 = 82, VehicleMaterical3 = 83, RandomBox = 101, ExchangeBox = 102, Buff = 103, EnchantMaterial = 105, LimitCount = 106,
    ArenaBox = 107, AllGiveBox = 108, FreeBox = 109, CharacterFrame = 110, ChooseBox = 111,
}

/// <summary>Where a costume page wears an item. There is no slot 0.</summary>
public enum EquipSlotType
{
    None = 1, Weapon = 2, Accessory = 3, MonsterCard = 4, Helmet = 5, Chest = 6, Arms = 7, Boots = 8, CostumeHelmet = 9, CostumeChest = 10,
    CostumeArms = 11, CostumeBoots = 12, ActionItem1 = 13, ActionItem2 = 14, BattleBuff = 15, Vehicle = 16, Saddle = 17, Dress = 18,
    Hoof = 19, SpecialArrow1 = 20, SpecialArrow2 = 21, Face = 22,
}

/// <summary>The tabs of the inventory.</summary>
public enum InvenMainTab
{
    None = -1, All = 0, Equip = 1, Costume = 2, Others = 3, Vehicle = 4, VehicleEquip = 5, BattleConsume = 6,
}

/// <summary>The rank of an item, raised by evolution.</summary>
public enum ItemRank
{
    None = 0, Normal = 1, High = 2, Rare = 3, Hero = 4, Legend = 5,
}

/// <summary>The class of an item, from the points of its rolled values.</summary>
public enum ItemQuality
{
    None = 0, Rank_E = 1, Rank_D = 2, Rank_C = 3, Rank_B = 4, Rank_A = 5, Rank_S = 6, Rank_SS = 7, Rank_SSS = 8,
}
