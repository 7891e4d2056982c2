using System.Text.RegularExpressions;

namespace Game.Ui;

/// <summary>A tooltip's panel for equipment: what pieces of this kind can roll. It reads the table, never an owned piece.</summary>
public sealed partial class ToolTipInfo_Equip : Component
{
    public Label Name, BaseStatName, BaseStatValue, NormalStatName, NormalStatValue, SpecialName, SpecialLv, SpecialDesc;
    public Picture SpecialIcon;

    /// <summary>Only the best pieces have both.</summary>
    public SceneObject NormalObj, SpecialObj;

    /// <summary>Stands in for the stats of what only changes the look.</summary>
    public Label Desc;

    public void UpdateData(l_Item item)
    {
        var texts = ItemMessage.GetItemMessage(item.Id);
        (Name.Text, Desc.Text) = (UIHelper.GetRankColorStr(texts.Name, item.Rank), texts.Desc);
        Desc.Owner.IsActive = item.BaseOptionType == StatOption.None;
        BaseStatName.Transform.Parent!.Owner.IsActive = !Desc.Owner.IsActive;
        var (least, most) = UIHelper.GetShotRange(item.Id, item.BaseOptionValueMin, item.BaseOptionValueMax);
        ShowRange(BaseStatName, BaseStatValue, item.BaseOptionType, least, most);

        var special = item.SpecialOption1 != 0 ? item.SpecialOption1 : item.SpecialOption2;
        SpecialObj.IsActive = special != 0;
        NormalObj.IsActive = item.NormalOptionType != StatOption.None;
        if (SpecialObj.IsActive) ShowSpecial(special);
        if (NormalObj.IsActive)
            ShowRange(NormalStatName, NormalStatValue, item.NormalOptionType, item.NormalOptionValueMin, item.NormalOptionValueMax);
    }

    private static void ShowRange(Label name, Label range, StatOption stat, int min, int max)
    {
        name.Text = ItemInfoParser.GetPropertyIndexToString((int)stat);
        range.Text =
            UIHelper.GetLocalSwitchUI(UI_MESSAGE.Range, UIHelper.GetStatValueText(stat, min), UIHelper.GetStatValueText(stat, max));
    }

    /// <summary>Its level is that of the single piece, so none of its figures is known.</summary>
    private void ShowSpecial(int category)
    {
        var texts = LocalSwitch.GetSpecialOptionMessage(category);
        SpecialName.Text = texts.NAME;
        SpecialLv.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.ToolTipSpecialLv);
        SpecialDesc.Text = Figure().Replace(texts.DESC, _ => UIHelper.GetLocalSwitchUI(UI_MESSAGE.ToolTipRandomCount));
        if (l_SpecialOption.List.Find(row => row.Category == category) is { } option) UIHelper.ShowImage(SpecialIcon, option.AssetName);
    }

    [GeneratedRegex("<[A-Z]+[1-3]?>")]
    private static partial Regex Figure();
}
