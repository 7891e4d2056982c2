namespace Rules;

/// <summary>The area of the shop that shows a tab.</summary>
public enum ViewPlace
{
    None, GoldenZone, Normal, Event,
}

/// <summary>The goods that a tab sells.</summary>
public enum DirectType
{
    None, Money, Consumable, Cash, Shortcut, GiftPackage, GoldArrow, EventCoin,
}

public enum ProductType
{
    Normal = 1, Package, Gacha, Buff, FreeGacha,
}

public enum ProductStatus
{
    Normal = 1, SoldOut, Ended, Empty,
}

public enum EAdsKind
{
    Unknown, EngineAds, AdMob,
}

public enum EBuyExtraAction
{
    ArenaAchieve4 = 1, ArenaNewAchieve, LevelNewAchieve, _bitwise_base = 32,
}

public enum RechargeActivityType
{
    FirstPay = 1, Push, AccumulatedCharge, WealthComes, Consumption,
}

public enum RechargeActivityCode
{
    RechargeAchieveTarget = 1, ArenalvlReached, EnhancementlvlReached, AccumulatedRecharge, AccumulatedConsumption,
    logOn, WealthComes,
}
