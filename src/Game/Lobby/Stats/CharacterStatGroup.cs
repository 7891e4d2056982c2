namespace Game.Lobby;

/// <summary>Also what equipment and what passive points give alone.</summary>
public sealed class CharacterStatGroup : CharacterStatElementBase
{
    public Label equipStatValueLabel, passiveStatValueLabel;

    public override void UpdateStat(CharacterStatInfo stat)
    {
        base.UpdateStat(stat);
        (equipStatValueLabel.Text, passiveStatValueLabel.Text) = (stat.Written(stat.EquipStatValue), stat.Written(stat.PassiveStatValue));
    }
}
