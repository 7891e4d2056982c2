namespace Game.Lobby;

using static AchievementCode;

/// <summary>What a kind of weapon counts for.</summary>
/// <param name="Bit">Stands for the kind in the achievements that ask for all weapons: their count is a set of these bits.</param>
public sealed record WeaponCodes(int Bit, AchievementCode ArenaWin, AchievementCode Kill)
{
    public const int Kinds = 6;

    public static readonly WeaponCodes[] All =
    [
        new(1, ShortBowWinArena, ShortBowKill), new(2, CompositeWinArena, CompositeKill), new(4, LongBowWinArena, LongBowKill),
        new(8, CrossBowWinArena, CrossBowKill), new(16, RepeatBowWinArena, RepeatBowKill),
        new(32, HandRepeatBowWinArena, HandRepeatBowKill),
    ];

    /// <summary>How many wins with a kind of weapon each degree of mastery takes, from the highest.</summary>
    public static readonly (AchievementCode Code, int Wins)[] Degrees =
        [(AllWeaponGrandMaster, 100), (AllWeaponMaster, 50), (AllWeaponPractice, 10)];

    /// <summary>Whether the achievement's count is a set of kinds, and no sum.</summary>
    public static bool CountsKinds(AchievementCode code) => code is >= AllWeaponUse and <= AllWeaponGrandMaster;

    /// <summary>The kinds in which so many wins have been counted.</summary>
    public static int KindsWith(int wins, IReadOnlyDictionary<AchievementCode, int> counts) =>
        All.Where(kind => counts.GetValueOrDefault(kind.ArenaWin) >= wins).Sum(kind => kind.Bit);

    public static WeaponCodes? Of(ItemSubCategory weapon) => weapon switch
    {
        ItemSubCategory.ShortBow => All[0],
        ItemSubCategory.CompositeBow => All[1],
        ItemSubCategory.LongBow => All[2],
        ItemSubCategory.Crossbow => All[3],
        ItemSubCategory.RepeatCrossbow => All[4],
        ItemSubCategory.HandCrossbow => All[5],
        _ => null,
    };
}
