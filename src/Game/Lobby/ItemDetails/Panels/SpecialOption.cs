namespace Game.Lobby;

/// <summary>What a piece has beside its main stat: a special option, or one more stat.</summary>
public sealed class SpecialOption : Component
{
    public Picture _iconTexture;
    public SceneObject _specialMain, _normalMain;
    public Label _specialName, _specialLevel, _specialDesc, _normalName, _normalDesc;

    /// <summary>Hidden for a piece that has neither.</summary>
    public void Show(vt_PlayerItem item)
    {
        SetVisible(item.SpecialOption01 != 0 || item.NormalOptionType != StatOption.None);
        if (item.SpecialOption01 != 0) SetSpecialOption(item.SpecialOption01);
        else if (item.NormalOptionType != StatOption.None) SetNormalOption(item.NormalOptionType, item.NormalOptionValue);
    }

    public void SetVisible(bool isShown) => Owner.IsActive = isShown;

    /// <summary>One that the table lacks hides the panel, until <see cref="SetVisible"/> brings it back.</summary>
    public void SetSpecialOption(int id)
    {
        if (l_SpecialOption.Find(id) is not { } option)
        {
            SetVisible(false);
            return;
        }
        (_specialMain.IsActive, _normalMain.IsActive) = (true, false);
        UIHelper.ShowImage(_iconTexture, option.AssetName);
        _specialName.Text = LocalSwitch.GetSpecialOptionMessage(option.Category).NAME;
        _specialLevel.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.LevelNum, option.Level);
        _specialDesc.Text = UIHelper.GetSpecialOptionDescription(option);
    }

    public void SetNormalOption(StatOption stat, int value)
    {
        (_specialMain.IsActive, _normalMain.IsActive) = (false, true);
        if (l_StatType.List.Find(row => row.StatType == (int)stat) is { AssetName: not "" } kind)
            UIHelper.ShowImage(_iconTexture, kind.AssetName);
        (_normalName.Text, _normalDesc.Text) = (ItemInfoParser.GetPropertyIndexToString((int)stat), UIHelper.GetStatValueText(stat, value));
    }
}
