namespace Game.Ui;

/// <summary>A tooltip's panel of a name and a description.</summary>
public sealed class ToolTipInfo_ETC : Component
{
    public Label Name, Desc;

    public void UpdateData(string name, string description) => (Name.Text, Desc.Text) = (name, description);

    public void UpdateData(vt_PlayerItem item)
    {
        var texts = ItemMessage.GetItemMessage(item.ItemId);
        UpdateData(UIHelper.GetRankColorStr(texts.Name.Replace(@"\n", " "), item.Item.Rank), texts.Desc);
    }

    public void SetText(l_SpecialOption option) =>
        UpdateData(UIHelper.GetSpecialOptionTitle(option), UIHelper.GetSpecialOptionDescription(option));
}
