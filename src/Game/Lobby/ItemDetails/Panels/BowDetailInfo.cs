namespace Game.Lobby;

/// <summary>The figures of a weapon.</summary>
public sealed class BowDetailInfo : EquipDetailInfo
{
    private static readonly (string Min, string Max) View = ("MinAimFOV", "MaxAimFOV"), Reload = ("ReloadTimeMin", "ReloadTimeMax"),
        Draw = ("PullingTimeMin", "PullingTimeMax"), Hold = ("MinAimDuration", "MaxAimDuration");

    public Label _DPS, _DPSCompare, _Attack, _BowCount, _BowCountCompare;
    public CompareSlider _ExpandGraph, _ReloadGraph, _LoadGraph, _BlockGraph;
    public Label _ExpandLabel, _ReloadLabel, _LoadLabel, _BlockLabel;

    /// <param name="compared">Counts only if it is a weapon too.</param>
    public void SetBowInfo(vt_PlayerItem? compared, vt_PlayerItem item)
    {
        ShowPiece(item);
        // There is room for only one of the two texts.
        Desc.Owner.IsActive = item.SpecialOption01 == 0;
        if (l_Weapon.Find(item.ItemId) is not { } own) return;
        var other = compared is null ? null : l_Weapon.Find(compared.ItemId);

        var dps = EquipHelper.DpsWith(item);
        _DPS.Text = $"{dps:#,0.0}";
        var (weakest, strongest) = UIHelper.GetShotRange(item.ItemId, item.BaseStatValue, item.BaseStatValue);
        _Attack.Text = $"{weakest}~{strongest}";
        _BowCount.Text = $"{own.MaxMAG}";
        ShowDifference(_DPSCompare, other is null ? null : EquipHelper.DpsWith(compared!), dps);
        ShowDifference(_BowCountCompare, other?.MaxMAG, own.MaxMAG);
        ShowHandling(other, own);
    }

    private void ShowHandling(l_Weapon? other, l_Weapon own)
    {
        ShowBar(_ExpandGraph, other?.MaxAimFOV, own.MaxAimFOV, View);
        ShowBar(_ReloadGraph, other?.ReloadTime, own.ReloadTime, Reload);
        ShowBar(_LoadGraph, other?.PullingTime, own.PullingTime, Draw);
        ShowBar(_BlockGraph, other?.MaxAimDuration, own.MaxAimDuration, Hold);

        var zoom = own.MaxAimFOV == 0 ? 0 : (int)((float)l_SystemVariable.GetData<int>(View.Min) / own.MaxAimFOV * 100);
        var holdsForEver = own.MaxAimDuration >= l_SystemVariable.GetData<int>(Hold.Max);
        _ExpandLabel.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.JustPercent, zoom);
        (_ReloadLabel.Text, _LoadLabel.Text) = (Seconds(own.ReloadTime), Seconds(own.PullingTime));
        _BlockLabel.Text = holdsForEver ? UIHelper.GetLocalSwitchUI(UI_MESSAGE.EmptyString) : Seconds(own.MaxAimDuration);
    }
}
