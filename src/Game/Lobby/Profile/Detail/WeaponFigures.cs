namespace Game.Lobby;

/// <summary>The arena figures of one kind of weapon, or of all together.</summary>
public sealed class WeaponFigures(List<BattleStatisticsInfo> entries)
{
    /// <summary>In the order of the rows and bars.</summary>
    public static readonly (ItemSubCategory Kind, UI_MESSAGE Name)[] Weapons =
    [
        (ItemSubCategory.CompositeBow, UI_MESSAGE.CompositeBow), (ItemSubCategory.ShortBow, UI_MESSAGE.ShortBow),
        (ItemSubCategory.LongBow, UI_MESSAGE.LongBow), (ItemSubCategory.Crossbow, UI_MESSAGE.Crossbow),
        (ItemSubCategory.RepeatCrossbow, UI_MESSAGE.RepeatCrossbow), (ItemSubCategory.HandCrossbow, UI_MESSAGE.HandCrossbow),
    ];

    public int Shots => entries.Sum(entry => entry.AccureArenaBattleInfo?.ShotCount ?? 0);

    /// <param name="kind">None for all.</param>
    public static WeaponFigures Of(List<BattleStatisticsInfo> all, ItemSubCategory kind) =>
        new(kind == ItemSubCategory.None ? all : [.. all.Where(entry => entry.WeaponCategory == kind).Take(1)]);

    /// <summary>Without its fraction; 0 of nothing.</summary>
    public static int Percent(int part, int whole) => whole > 0 ? (int)(part * 100L / whole) : 0;

    /// <summary>Against riders with this kind of weapon.</summary>
    public (int Wins, int Battles) Against(ItemSubCategory kind)
    {
        var met = entries.SelectMany(entry => entry.Competitions ?? []).Where(record => record.WeaponCategory == kind).ToList();
        return (met.Sum(record => record.WinCount), met.Sum(record => record.TotalBattleCount));
    }

    /// <param name="point">Any that is not counted by itself stands for the misses.</param>
    public int ShotsAt(HitPoint point) => point switch
    {
        HitPoint.Head => entries.Sum(entry => entry.HeadShot),
        HitPoint.Body => entries.Sum(entry => entry.BodyShot),
        HitPoint.HorseHead => entries.Sum(entry => entry.HorseHeadShot),
        HitPoint.HorseBody => entries.Sum(entry => entry.HorseBodyShot),
        HitPoint.PvpWeak => entries.Sum(entry => entry.WeakPointShot),
        _ => Shots - entries.Sum(it => it.HeadShot + it.BodyShot + it.HorseHeadShot + it.HorseBodyShot + it.WeakPointShot),
    };

    /// <summary>Of all shots, cut to three decimals.</summary>
    public float ShareAt(HitPoint point) => Shots > 0 ? ShotsAt(point) * 1000L / Shots / 1000f : 0;
}
