namespace Game.Lobby;

/// <summary>A row with all that there is to say of a stat.</summary>
public sealed class CharacterDetailListItem : UIScrollListBase
{
    public Label _statName, _power, _level, _equip, _passive, _desc;

    public void UpdateStat(CharacterStatInfo stat)
    {
        (_statName.Text, _desc.Text, _power.Text) = (stat.Texts.Text, stat.Texts.Desc, stat.Written(stat.StatValue));
        (_level.Text, _equip.Text, _passive.Text) = ($"Lv.{stat.StatLevel}", $"{stat.EquipStatLevel}", $"+{stat.PassiveStatLevel}");
    }
}
