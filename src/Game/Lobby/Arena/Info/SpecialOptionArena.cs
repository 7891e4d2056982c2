/*
 * Fills one entry of an arena's offers from the stat or the special option tables; SetData clears
 * the entry first, then one of two lookups names it and has Show add picture and tooltip.
 */
namespace Game.Lobby;

using static ToolTipController;

/// <summary>A stat or a special option among an arena's offers, with its tooltip.</summary>
public sealed class SpecialOptionArena : Component
{
    public Label NameLabel;
    /// <summary>A skill that is used in battle has a larger picture than what works by itself.</summary>
    public Picture ActiveIconTexture, PassiveIconTexture;

    public void SetData(RewardUIType type, int id)
    {
        // Both lookups below can return early, so the picture, name and tooltip of an earlier
        // filling have to go first.
        ActiveIconTexture.Owner.IsActive = PassiveIconTexture.Owner.IsActive = false;
        NameLabel.Text = "";
        this.Require<ClickController>().SetLongClick(null);
        if (type == RewardUIType.Stat) SetStatData(id);
        else SetSpecialOptionData(id);
    }

    private void SetStatData(int statType)
    {
        NameLabel.Text = LocalSwitch.GetLocalStatOptionMessage(statType).Text;
        if (l_StatType.List.Find(row => row.StatType == statType) is not { } stat) return;
        // The first group row of this stat decides; without such a row the comparison is false and
        // the passive picture is used.
        var isSkill = l_StatOptionGroup.List.Find(row => row.StatType == statType)?.UseEquipBtn == 1;
        Show(isSkill ? ActiveIconTexture : PassiveIconTexture, stat.AssetName, () => Shared.SetToolTipDetail(ToolTipType.Etc, Owner, stat));
    }

    private void SetSpecialOptionData(int id)
    {
        // An id without a row leaves the entry blank, whereas a stat without one still has its
        // name.
        if (l_SpecialOption.Find(id) is not { } option) return;
        NameLabel.Text = LocalSwitch.GetSpecialOptionMessage(option.Category).NAME;
        Show(PassiveIconTexture, option.AssetName, () => Shared.SetToolTipDetail(ToolTipType.Etc, Owner, option));
    }

    private void Show(Picture icon, string assetName, Action toolTip)
    {
        icon.Owner.IsActive = true;
        UIHelper.ShowImage(icon, assetName);
        this.Require<ClickController>().SetLongClick(null, (_, _) => toolTip());
    }
}
