namespace Game.Lobby;

/// <summary>The figures of armour, a charm or a costume, and of the outfit that it belongs to.</summary>
public sealed class ArmorAccDetailInfo : EquipDetailInfo
{
    private const int GivesSpecialOption = 2;
    private const float UnearnedAlpha = 0.5f;

    public Label _BaseType, _BaseValue, _BaseUpDown;

    /// <summary>A costume has no levels, and may have no stat either.</summary>
    public SceneObject Growth, BaseStat;

    public SceneObject _setOtionObj;
    public Label _setOptionName;

    /// <summary>Helmet, chest, arms, boots and charm: lit when that piece of the outfit is worn.</summary>
    public SceneObject[] _setOptionIconOn = [], _setOptionIconOff = [];

    public Widget _setOption1, _setOption2, _setOption3;
    public Label _setOptionType1, _setOptionValue1, _setOptionType2, _setOptionValue2, _setOption3Name;
    public SpecialOption _setSpecials;
    public ColourTween _setOption3Color;

    public void SetArmorInfo(vt_PlayerItem? compared, vt_PlayerItem item)
    {
        ShowBaseStat(_BaseType, _BaseValue, _BaseUpDown, compared, item);
        ShowPiece(item);
        // The best pieces have one more stat beside their special option. In place of their own words they tell whom their outfit is for.
        if (item.SpecialOption01 != 0 && item.NormalOptionType != StatOption.None)
        {
            var bonus = UIHelper.GetLocalSwitchUI(UI_MESSAGE.ItemStatTitleActive, BonusText(item.NormalOptionType, item.NormalOptionValue));
            Desc.Text = l_SetItem.Find(item.Item.SetItemId) is { } set && LocalSwitch.GetSetItemMessage(set.Id).Desc is not "" and var whom
                ? $"{bonus}\n{whom}" : bonus;
        }
        Growth.IsActive = item.Item.MainCategory != ItemMainCategory.Costume;
        BaseStat.IsActive = item.BaseStatType != StatOption.None;
        CheckSetItem(item);
    }

    private void CheckSetItem(vt_PlayerItem item)
    {
        var set = l_SetItem.Find(item.Item.SetItemId);
        _setOtionObj.IsActive = set is not null;
        if (set is null) return;
        var gear = SurvivalUtil.bInnerSurvival ? SurvivalUtil.EquipItemList ?? [] : Cache.Me.ListEquippedPlayerItem;
        var worn = gear.FindAll(piece => piece.Item.SetItemId == set.Id);
        ShowPieces(set, worn);

        (_setOption1.Owner.IsActive, _setOption2.Owner.IsActive) = (set.SetEffectType1 != 0, set.SetEffectType2 != 0);
        ShowTier(_setOption1, _setOptionType1, set.SetActiveCount1, worn.Count);
        ShowTier(_setOption2, _setOptionType2, set.SetActiveCount2, worn.Count);
        ShowTier(_setOption3, _setOption3Name, set.SetActiveCount3, worn.Count);
        ShowBonus(_setOptionValue1, (StatOption)set.SetEffectOption1, set.SetEffectValue1);
        ShowBonus(_setOptionValue2, (StatOption)set.SetEffectOption2, set.SetEffectValue2);

        _setSpecials.SetVisible(true);
        if (set.SetEffectType3 == GivesSpecialOption) _setSpecials.SetSpecialOption(set.SetEffectOption3);
        else _setSpecials.SetNormalOption((StatOption)set.SetEffectOption3, set.SetEffectValue3);
        _setOption3Color.Reset();
        _setOption3Color.IsOn = worn.Count >= set.SetActiveCount3;
    }

    private void ShowPieces(l_SetItem set, List<vt_PlayerItem> worn)
    {
        (int Count, ItemSubCategory Kind)[] slots =
        [
            (set.IsSetHelmet, ItemSubCategory.Helmet), (set.IsSetChest, ItemSubCategory.Chest),
            (set.IsSetVambrace, ItemSubCategory.Vambrace), (set.IsSetBoots, ItemSubCategory.Boots),
            (set.IsSetAccessory, ItemSubCategory.Accessory),
        ];
        foreach (var (i, slot) in slots.Index())
        {
            var isWorn = worn.Exists(piece => piece.Item.SubCategory == slot.Kind);
            _setOptionIconOn[i].IsActive = slot.Count != 0 && isWorn;
            _setOptionIconOff[i].IsActive = slot.Count != 0 && !isWorn;
        }
        var count = UIHelper.GetLocalSwitchUI(UI_MESSAGE.SetItemTitleCount, worn.Count, slots.Sum(slot => slot.Count));
        _setOptionName.Text = $"{LocalSwitch.GetSetItemMessage(set.Id).Name} {count}";
    }

    private static void ShowTier(Widget tier, Label pieces, int needed, int worn) =>
        (pieces.Text, tier.Alpha) = (UIHelper.GetLocalSwitchUI(UI_MESSAGE.SetItemCount, needed), worn >= needed ? 1 : UnearnedAlpha);

    private static void ShowBonus(Label label, StatOption stat, int value)
    {
        label.Owner.IsActive = l_StatType.List.Exists(row => row.StatType == (int)stat);
        if (label.Owner.IsActive) label.Text = BonusText(stat, value);
    }

    private static string BonusText(StatOption stat, int value) =>
        $"{ItemInfoParser.GetPropertyIndexToString((int)stat)} {UIHelper.GetStatValueText(stat, value)}";
}
