namespace Rules;

public sealed partial class l_SetItem
{
    /// <summary>The only kind of effect that a set has.</summary>
    private const int RaisesStat = 1;

    /// <summary>What it raises, each from so many pieces on.</summary>
    public IEnumerable<(int Pieces, StatOption Stat, int Value)> Bonuses =>
        from tier in Tiers()
        where tier.Effect == RaisesStat
        select (tier.Pieces, (StatOption)tier.Stat, tier.Value);

    /// <summary>A set counts its worn pieces; each of its three tiers gives its bonus from its own count on.</summary>
    public static IEnumerable<(StatOption Stat, int Value)> BonusesOf(IEnumerable<vt_PlayerItem> worn) =>
        from pieces in worn.CountBy(item => item.Item.SetItemId)
        where pieces.Key != 0
        from tier in Find(pieces.Key)?.Bonuses ?? []
        where pieces.Value >= tier.Pieces
        select (tier.Stat, tier.Value);

    private (int Pieces, int Effect, int Stat, int Value)[] Tiers() =>
    [
        (SetActiveCount1, SetEffectType1, SetEffectOption1, SetEffectValue1),
        (SetActiveCount2, SetEffectType2, SetEffectOption2, SetEffectValue2),
        (SetActiveCount3, SetEffectType3, SetEffectOption3, SetEffectValue3),
    ];
}
