/*
 * Sorts shop tabs, products, ads and recharge events into plain enums without logic. Each member's
 * number is written out, so new members or another order leave the old numbers alone. Where the
 * numbers start at 1, a default value of 0 matches no member.
 */
namespace Rules;

/// <summary>The area of the shop that shows a tab.</summary>
public enum ViewPlace
{
    None = 0, GoldenZone = 1, Normal = 2, Event = 3,
}

/// <summary>The goods that a tab sells.</summary>
public enum DirectType
{
    None = 0, Money = 1, Consumable = 2, Cash = 3, Shortcut = 4, GiftPackage = 5, GoldArrow = 6, EventCoin = 7,
}

public enum ProductType
{
    Normal = 1, Package = 2, Gacha = 3, Buff = 4, FreeGacha = 5,
}

public enum ProductStatus
{
    Normal = 1, SoldOut = 2, Ended = 3, Empty = 4,
}

public enum EAdsKind
{
    Unknown = 0, EngineAds = 1, AdMob = 2,
}

public enum EBuyExtraAction
{
    /// <summary>
    /// The first three count up and are no flags: 3 is LevelNewAchieve, not 1 and 2 together.
    /// </summary>
    ArenaAchieve4 = 1, ArenaNewAchieve = 2, LevelNewAchieve = 3, _bitwise_base = 32,
}

public enum RechargeActivityType
{
    FirstPay = 1, Push = 2, AccumulatedCharge = 3, WealthComes = 4, Consumption = 5,
}

public enum RechargeActivityCode
{
    RechargeAchieveTarget = 1, ArenalvlReached = 2, EnhancementlvlReached = 3, AccumulatedRecharge = 4, AccumulatedConsumption = 5,
    logOn = 6, WealthComes = 7,
}
