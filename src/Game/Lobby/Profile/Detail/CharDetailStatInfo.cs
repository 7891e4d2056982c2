namespace Game.Lobby;

/// <summary>Every stat of a rider, with what his gear and what his skills give to it.</summary>
public sealed class CharDetailStatInfo : BasePopupForm
{
    private const int AttackGroup = 1, DefenceGroup = 2;

    public Label AttackPerSecLabel, ViabilityLabel;
    public UIDraggablePanel2 AttackScrollContent, DefenceScrollContent;

    public override EFormType Type => EFormType.CharDetailStatInfo;

    public void SetData(RiderRecord rider)
    {
        (AttackPerSecLabel.Text, ViabilityLabel.Text) = ($"{rider.Dps:#,0.0}", $"{rider.Viability:#,0.0}");
        MakeList(AttackScrollContent, AttackGroup, rider);
        MakeList(DefenceScrollContent, DefenceGroup, rider);
    }

    /// <summary>Of some forty stats a rider has few: those come first.</summary>
    private static void MakeList(UIDraggablePanel2 list, int group, RiderRecord rider)
    {
        var stats = l_StatType.List.Where(row => row.Group == group).Select(row => (StatOption)row.StatType)
            .Select(stat => (Stat: stat, Gear: rider.FromGear(stat), Skills: rider.FromSkills(stat)))
            .OrderBy(line => line is { Gear: 0, Skills: 0 }).ToList();
        list.Fill<CharDetailStatInfoListitem>(stats.Count, (row, i) => row.SetData(stats[i].Stat, stats[i].Gear, stats[i].Skills));
    }
}
