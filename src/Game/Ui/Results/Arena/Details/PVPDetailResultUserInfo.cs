namespace Game.Ui;

/// <summary>What a rider took into a duel: his gear, and what he had learned.</summary>
public sealed class PVPDetailResultUserInfo : Component
{
    public Label AttackPerSecLabel, ViabilityLabel, ShootingPointLabel, SurvivePointLabel, TechniquePointLabel;
    public UIDraggablePanel2 ItemScrollContent, SkillScrollContent;

    public void Init(BattleUserInfo rider)
    {
        (AttackPerSecLabel.Text, ViabilityLabel.Text) = ($"{rider.Dps:#,0.0}", $"{rider.Viability:#,0.0}");
        var gear = (rider.PlayerItemList ?? []).OrderBy(PlaceOf).ToList();
        ItemScrollContent.Fill<ItemCard>(gear.Count, (card, i) => ShowItem(card, gear[i], rider.BodyType));

        List<vt_StatOption> learned =
        [
            .. Branch(rider.ShootingStatOptionList, ShootingPointLabel), .. Branch(rider.SurviveStatOptionList, SurvivePointLabel),
            .. Branch(rider.TechniqueStatOptionList, TechniquePointLabel),
        ];
        SkillScrollContent.Fill<PassiveSkillListItem>(learned.Count, (node, i) => node.ShowInList(learned[i]));
    }

    /// <summary>Shows the points that went into a branch of the tree, and gives its stats in the tree's order.</summary>
    private static IEnumerable<vt_StatOption> Branch(List<vt_StatOption>? stats, Label points)
    {
        points.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.Just_StatPointUnit, PresetDataHelper.GetUseSpCount(stats));
        return (stats ?? []).OrderBy(stat =>
            l_StatOptionGroup.List.Find(row => row.StatType == (int)stat.StatType) is { } node ? (node.ArenaRank, node.Position) : default);
    }

    private static void ShowItem(ItemCard card, vt_PlayerItem item, BodyType wearer)
    {
        card.UpdateItem(ItemCard.ItemCardSize.Small, item, true, wearer);
        card.EnableDetailToolTip(true);
        card.MarkDeActive();
        card.MultiCheckActive(false);
        card.NotSaleActive(false);
        card.NewActive(false);
        card.LockActive(false);
    }

    /// <summary>The weapon comes first.</summary>
    private static int PlaceOf(vt_PlayerItem item) => l_Item.Find(item.ItemId)?.SubCategory switch
    {
        ItemSubCategory.Horse or ItemSubCategory.Wolf => 1,
        ItemSubCategory.Helmet => 2,
        ItemSubCategory.Chest => 3,
        ItemSubCategory.Vambrace => 4,
        ItemSubCategory.Boots => 5,
        ItemSubCategory.Accessory => 6,
        ItemSubCategory.Hair => 7,
        ItemSubCategory.Top => 8,
        ItemSubCategory.Arm => 9,
        ItemSubCategory.Bottom => 10,
        _ => 0,
    };
}
