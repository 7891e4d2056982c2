namespace Game.Lobby;

using static AchievementCode;

/// <summary>What a kind of weapon counts for.</summary>
/// <param name="Bit">Stands for the kind in the achievements that ask for all weapons: their count is a set of these bits.</param>
public sealed record WeaponCodes(int Bit, AchievementCode ArenaWin, AchievementCode Kill)
{
    public const int Kinds = 6;

    /// <summary>Whether the achievement's count is a set of kinds, and no sum.</summary>
    public static bool CountsKinds(AchievementCode code) => code is >= AllWeaponUse and <= AllWeaponGrandMaster;

    public static WeaponCodes? Of(ItemSubCategory weapon) => weapon switch
    {
        ItemSubCategory.ShortBow => new(1, ShortBowWinArena, ShortBowKill),
        ItemSubCategory.CompositeBow => new(2, CompositeWinArena, CompositeKill),
        ItemSubCategory.LongBow => new(4, LongBowWinArena, LongBowKill),
        ItemSubCategory.Crossbow => new(8, CrossBowWinArena, CrossBowKill),
        ItemSubCategory.RepeatCrossbow => new(16, RepeatBowWinArena, RepeatBowKill),
        ItemSubCategory.HandCrossbow => new(32, HandRepeatBowWinArena, HandRepeatBowKill),
        _ => null,
    };
}
