namespace Game.Lobby;

/// <summary>One thing beside what is worn.</summary>
public static partial class EquipHelper
{
    /// <summary>By the player's rider; in the survival mode as he is there.</summary>
    public static List<vt_PlayerItem> Worn => SurvivalUtil.bInnerSurvival ? SurvivalUtil.EquipItemList ?? [] : Me.ListPlayerEquipItem;

    /// <summary>A page of one of the account's characters wears it.</summary>
    public static bool IsOnPage(vt_PlayerItem item) => PresetDataHelper.GetPresetPageNum(item.ItemUiid) != -1;

    /// <summary>What would have to make room for it.</summary>
    /// <param name="worn">None: what the selected character wears.</param>
    public static vt_PlayerItem? WornInPlaceOf(vt_PlayerItem item, List<vt_PlayerItem>? worn = null)
    {
        var (category, kind) = (item.Item.MainCategory, item.Item.SubCategory);
        var hasOneSlot = category is ItemMainCategory.Weapon or ItemMainCategory.Vehicle;
        return (worn ?? Me.SelectedPlayerEquipItem).Find(other =>
            other.Item.MainCategory == category && (hasOneSlot || other.Item.SubCategory == kind));
    }

    /// <summary>
    /// What the player's rider does in a second with this weapon, and with all else that he wears and has learned; in the survival mode as
    /// he is there.
    /// </summary>
    public static float DpsWith(vt_PlayerItem weapon)
    {
        if (Me.SelectedPlayer is not { } player || l_Character.Find(player.Level) is not { } level) return 0;
        if (l_Weapon.Find(weapon.ItemId) is not { } row) return 0;
        List<vt_PlayerItem> gear = [.. Worn.Where(item => item.Item.MainCategory != ItemMainCategory.Weapon), weapon];
        return UIHelper.getDPS(weapon, SurvivalUtil.bInnerSurvival
            ? SurvivalUtil.Get_SurvivalPlayerStatus(gear)
            : c_PlayerStatus.CalculatePlayerStatus(Me.GetSkillToStatOption(), gear, level, player.BodyType, row));
    }

    /// <summary>1 for better than what is worn, -1 for worse, 0 for equal or not to be compared.</summary>
    public static int IsUpDownType(vt_PlayerItem item, List<vt_PlayerItem>? worn = null)
    {
        if (item.Item.MainCategory is < ItemMainCategory.Weapon or > ItemMainCategory.Vehicle) return 0;
        if (WornInPlaceOf(item, worn) is not { } rival) return 1;
        if (item.Item.MainCategory == ItemMainCategory.Weapon)
            return IsSameCraft(item, rival) ? Math.Sign(DpsWith(item) - DpsWith(rival)) : 0;
        return item.BaseStatType == rival.BaseStatType ? Math.Sign(item.BaseStatValue - rival.BaseStatValue) : 0;
    }

    /// <summary>
    /// On paper every shot is fully drawn, aimed at once and hits. That says little of a bow beside a crossbow, which needs less skill, or
    /// of single bolts beside a magazine, whose every bolt takes its own aim.
    /// </summary>
    private static bool IsSameCraft(vt_PlayerItem weapon, vt_PlayerItem other)
    {
        var (kind, otherKind) = (weapon.Item.SubCategory, other.Item.SubCategory);
        return kind == otherKind || !kind.IsCrossbowType() && !otherKind.IsCrossbowType();
    }
}
