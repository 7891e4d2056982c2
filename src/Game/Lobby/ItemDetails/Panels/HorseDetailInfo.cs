namespace Game.Lobby;

/// <summary>The figures of a mount.</summary>
public sealed class HorseDetailInfo : EquipDetailInfo
{
    public Label _OptionType, _OptionValue, _OptionValueCompare;

    /// <summary>Speed, the time to turn, and the time that it stands still.</summary>
    public CompareSlider[] _Graph = [];
    public Label[] _GraphLabel = [];

    public void SetHorseInfo(vt_PlayerItem? compared, vt_PlayerItem item)
    {
        ShowBaseStat(_OptionType, _OptionValue, _OptionValueCompare, compared, item);
        ShowPiece(item);
        if (l_Vehicle.Find(item.ItemId) is not { } own) return;
        var other = compared is null ? null : l_Vehicle.Find(compared.ItemId);

        ShowBar(_Graph[0], other?.Speed, own.Speed, ("MinSpeed", "MaxSpeed"));
        ShowBar(_Graph[1], other?.DirectionSwitch, own.DirectionSwitch, ("MinDirectionSwitch", "MaxDirectionSwitch"));
        ShowBar(_Graph[2], other?.FreezeDuration, own.FreezeDuration, ("MinFreezeDuration", "MaxFreezeDuration"));
        _GraphLabel[0].Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.BattleResultGetNum02, own.Speed / 1000f);
        (_GraphLabel[1].Text, _GraphLabel[2].Text) = (Seconds(own.DirectionSwitch), Seconds(own.FreezeDuration));
    }
}
